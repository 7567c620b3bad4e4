import { createCanvas, ImageData } from '@napi-rs/canvas';
import { palettePng } from '../interface/sheets/png';
import type { Picture } from './render/draw';

/** A frame as the client reads it: where it lies, and the place of the feet in it. */
interface SheetFrame {
    x: number;
    y: number;
    w: number;
    h: number;
    sx: number;
    sy: number;
    ox: number;
    oy: number;
}

export interface Sheet {
    rate: number;
    show: number;
    /** The picture's file, if it does not have the sheet's own name and the ending png. */
    image?: string;
    frames: SheetFrame[];
}

/** Older phones refuse larger pictures. */
const WIDEST = 2048;
const GAP = 1;

/** Puts frames side by side, in rows where they would get too wide. */
export function pack(pictures: readonly Picture[], rate: number): { sheet: Sheet; picture: Picture } {
    const frames: SheetFrame[] = [];
    let [left, top, rowHeight, width] = [0, 0, 0, 0];
    for (const picture of pictures) {
        if (left + picture.width > WIDEST) {
            top += rowHeight + GAP;
            left = rowHeight = 0;
        }
        const { width: w, height: h, x: sx, y: sy } = picture;
        frames.push({ x: left, y: top, w, h, sx, sy, ox: 0, oy: 0 });
        left += w + GAP;
        width = Math.max(width, left - GAP);
        rowHeight = Math.max(rowHeight, h);
    }
    const height = top + rowHeight;
    const pixels = new Uint8ClampedArray(width * height * 4);
    pictures.forEach((picture, i) => {
        const { x, y } = frames[i] ?? { x: 0, y: 0 };
        for (let row = 0; row < picture.height; row++) {
            const from = row * picture.width * 4;
            pixels.set(picture.pixels.subarray(from, from + picture.width * 4), ((y + row) * width + x) * 4);
        }
    });
    return { sheet: { rate, show: 100, frames }, picture: { pixels, width, height, x: 0, y: 0 } };
}

/** Soft light moves, so that nobody sees what the packing takes away. */
const SOFT_QUALITY = 80;

/** 255 colours are enough for figures. */
export function encode({ pixels, width, height }: Picture): Promise<Buffer> {
    return palettePng(pixels, width, height);
}

/** A WebP: soft light needs all colours, or it shows rings. */
export function encodeSoft({ pixels, width, height }: Picture, quality = SOFT_QUALITY): Promise<Buffer> {
    const canvas = createCanvas(width, height);
    canvas.getContext('2d').putImageData(new ImageData(pixels, width, height), 0, 0);
    return canvas.encode('webp', quality);
}
