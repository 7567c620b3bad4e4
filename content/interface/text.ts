import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import type { Context } from './paint';
import { linear } from './paint';

/** The shipped font's weights that pictures use, and the brush of titles. */
export type Weight = 500 | 900 | 'brush';

const require = createRequire(import.meta.url);
const registered = new Set<Weight>();

const fileOf = (part: string, weight: Weight): string =>
    weight === 'brush'
        ? `@fontsource/ma-shan-zheng/files/ma-shan-zheng-${part}-400-normal.woff2`
        : `@fontsource/noto-sans-sc/files/noto-sans-sc-${part}-${weight}-normal.woff2`;

/** Whether the brush is installed; it may be left out, and titles are plainer then. */
function hasBrush(): boolean {
    try {
        return Boolean(require.resolve(fileOf('latin', 'brush')));
    } catch {
        return false;
    }
}

/** A font setting of the shipped font: digits and letters come from its latin file. What the brush lacks is written plainly. */
export function font(size: number, weight: Weight = 500): string {
    if (!registered.has(weight)) {
        registered.add(weight);
        if (weight !== 'brush' || hasBrush())
            for (const part of ['latin', 'chinese-simplified'])
                GlobalFonts.registerFromPath(require.resolve(fileOf(part, weight)), `${part} ${weight}`);
    }
    const own = `${size}px "latin ${weight}", "chinese-simplified ${weight}"`;
    return weight === 'brush' ? own + font(size, 900).slice(`${size}px`.length).replace(/^/, ',') : own;
}

export function textWidth(text: string, size: number, weight: Weight = 900): number {
    const g = createCanvas(1, 1).getContext('2d');
    g.font = font(size, weight);
    return g.measureText(text).width;
}

export interface Lettering {
    size: number;
    weight?: Weight;
    /** From top to bottom. */
    colours?: readonly string[];
    edge?: string;
    edgeWidth?: number;
    align?: 'left' | 'center' | 'right';
}

export const GOLD_LETTERS = ['#fffbe0', '#ffe08a', '#e89a3a', '#ffd47a'] as const;

/** One line of text, its middle at `y`: filled from top to bottom, with a dark edge and a soft shadow. */
export function letters(g: Context, text: string, x: number, y: number, style: Lettering): void {
    const { size, weight = 900, colours = GOLD_LETTERS, edge = '#3a1208', align = 'center' } = style;
    const edgeWidth = style.edgeWidth ?? Math.max(2.5, size * 0.16);
    g.save();
    g.font = font(size, weight);
    g.textAlign = align;
    g.textBaseline = 'alphabetic';
    const base = y + size * 0.37;
    g.lineJoin = 'round';
    if (edgeWidth > 0) {
        g.shadowColor = 'rgba(0, 0, 0, 0.6)';
        g.shadowBlur = size * 0.12;
        g.shadowOffsetY = size * 0.06;
        g.strokeStyle = edge;
        g.lineWidth = edgeWidth;
        g.strokeText(text, x, base);
        g.shadowColor = 'transparent';
    }
    g.fillStyle = linear(g, 0, base - size * 0.86, 0, base + size * 0.1, ...colours);
    g.fillText(text, x, base);
    g.restore();
}
