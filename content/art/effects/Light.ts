import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import type { Picture } from '../render/draw';
import { clamp } from '../render/vector';

export type Point = readonly [x: number, y: number];

/** "#rrggbb" with a strength from 0 to 1. */
export function tint(colour: string, strength: number): string {
    const value = Number.parseInt(colour.slice(1), 16);
    return `rgba(${(value >> 16) & 255},${(value >> 8) & 255},${value & 255},${clamp(strength).toFixed(3)})`;
}

/** Faster at first, then slower. */
export const ease = (t: number): number => 1 - (1 - clamp(t)) ** 3;
/** From 0 up to 1 and back. */
export const swell = (t: number): number => Math.sin(clamp(t) * Math.PI);

/** Numbers from 0 to 1 that are the same each time for one seed. */
export function dice(seed: number): () => number {
    let state = (seed * 2654435761) >>> 0 || 1;
    return () => {
        state ^= state << 13;
        state >>>= 0;
        state ^= state >>> 17;
        state ^= state << 5;
        state >>>= 0;
        return state / 4294967296;
    };
}

/**
 * One frame of light on black: whatever is drawn adds up. The feet are the origin, up is below 0.
 * A `solid` one is an ordinary picture.
 */
export class Light {
    readonly g: SKRSContext2D;
    private readonly canvas: Canvas;

    constructor(
        private readonly width: number,
        private readonly height: number,
        private readonly x: number,
        private readonly y: number,
        readonly random: () => number,
        private readonly solid = false,
    ) {
        this.canvas = createCanvas(width, height);
        this.g = this.canvas.getContext('2d');
        if (!solid) {
            this.g.fillStyle = '#000';
            this.g.fillRect(0, 0, width, height);
            this.g.globalCompositeOperation = 'lighter';
        }
        this.g.translate(x, y);
    }

    /** A soft ball of light. */
    glow(x: number, y: number, radius: number, colour: string, strength: number, wide = 1, high = 1): void {
        if (radius <= 0 || strength <= 0) return;
        const { g } = this;
        g.save();
        g.translate(x, y);
        g.scale(wide, high);
        const shade = g.createRadialGradient(0, 0, 0, 0, 0, radius);
        shade.addColorStop(0, tint(colour, strength));
        shade.addColorStop(0.35, tint(colour, strength * 0.55));
        shade.addColorStop(1, tint(colour, 0));
        g.fillStyle = shade;
        g.fillRect(-radius, -radius, 2 * radius, 2 * radius);
        g.restore();
    }

    line(points: readonly Point[], width: number, colour: string, strength: number): void {
        const { g } = this;
        g.strokeStyle = tint(colour, strength);
        g.lineWidth = width;
        g.lineCap = g.lineJoin = 'round';
        g.beginPath();
        for (const [x, y] of points) g.lineTo(x, y);
        g.stroke();
    }

    ring(radius: number, width: number, colour: string, strength: number): void {
        if (radius <= 0 || strength <= 0) return;
        const { g } = this;
        g.strokeStyle = tint(colour, strength);
        g.lineWidth = width;
        g.beginPath();
        g.arc(0, 0, radius, 0, 7);
        g.stroke();
    }

    /** A sparkle with four rays. */
    star(x: number, y: number, size: number, colour: string, strength: number): void {
        if (size <= 0 || strength <= 0) return;
        const { g } = this;
        this.glow(x, y, size * 2.4, colour, strength * 0.7);
        g.fillStyle = tint('#ffffff', strength);
        g.beginPath();
        for (let i = 0; i < 8; i++) {
            const [angle, far] = [(i * Math.PI) / 4, i & 1 ? size * 0.22 : size];
            g.lineTo(x + Math.sin(angle) * far, y - Math.cos(angle) * far);
        }
        g.fill();
    }

    /** A beam that stands on the origin, soft at its sides and fading upwards. */
    beam(half: number, high: number, colour: string, strength: number): void {
        if (half <= 0 || strength <= 0) return;
        const { g } = this;
        const side = g.createLinearGradient(-half, 0, half, 0);
        side.addColorStop(0, tint(colour, 0));
        side.addColorStop(0.5, tint(colour, strength));
        side.addColorStop(1, tint(colour, 0));
        g.fillStyle = side;
        const SLICES = 40;
        for (let slice = 0; slice < SLICES; slice++) {
            g.globalAlpha = (1 - slice / SLICES) ** 1.5;
            g.fillRect(-half, (-high * (slice + 1)) / SLICES, half * 2, high / SLICES);
        }
        g.globalAlpha = 1;
    }

    /** What `draw` draws lies flat on the ground. */
    onGround(draw: () => void): void {
        this.g.save();
        this.g.scale(1, 0.5);
        draw();
        this.g.restore();
    }

    /** Lets it bloom, turns black into nothing and cuts it to what is lit. */
    develop(): Picture {
        const { width, height, g } = this;
        if (!this.solid) this.bloom();
        const { data } = g.getImageData(0, 0, width, height);
        if (!this.solid) clearBlack(data);
        return cut(data, width, height, this.x, this.y);
    }

    private bloom(): void {
        const { canvas, width, height, g } = this;
        const soft = createCanvas(width, height);
        const blurred = soft.getContext('2d');
        blurred.filter = 'blur(5px)';
        blurred.drawImage(canvas, 0, 0);
        g.setTransform(1, 0, 0, 1, 0, 0);
        g.globalAlpha = 0.5;
        g.drawImage(soft, 0, 0);
    }
}

/** Brightness becomes alpha. The colour below needs few steps, fewer where it is faint: that keeps files small. */
function clearBlack(data: Uint8ClampedArray): void {
    for (let i = 0; i < data.length; i += 4) {
        const brightest = Math.max(data[i] ?? 0, data[i + 1] ?? 0, data[i + 2] ?? 0);
        const lit = brightest < 6 ? 0 : brightest;
        const step = lit < 90 ? 32 : 12;
        for (let channel = i; channel < i + 3; channel++) {
            data[channel] = lit ? Math.round(((data[channel] ?? 0) * 255) / lit / step) * step : 0;
        }
        data[i + 3] = lit;
    }
}

/** The part of a picture that holds anything. `x` and `y`: its origin. */
function cut(data: Uint8ClampedArray, width: number, height: number, x: number, y: number): Picture {
    let [left, top, right, bottom] = [width, height, -1, -1];
    for (let row = 0, at = 3; row < height; row++) {
        for (let column = 0; column < width; column++, at += 4) {
            if (!data[at]) continue;
            left = Math.min(left, column);
            right = Math.max(right, column);
            top = Math.min(top, row);
            bottom = row;
        }
    }
    if (right < 0) return { pixels: new Uint8ClampedArray(4), width: 1, height: 1, x: 0, y: 0 };
    const [w, h] = [right - left + 1, bottom - top + 1];
    const pixels = new Uint8ClampedArray(w * h * 4);
    for (let row = 0; row < h; row++) {
        const from = ((row + top) * width + left) * 4;
        pixels.set(data.subarray(from, from + w * 4), row * w * 4);
    }
    return { pixels, width: w, height: h, x: x - left, y: y - top };
}
