import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas';

export type Context = SKRSContext2D;
/** Paints one picture of the given size; the canvas is empty and the origin its upper left corner. */
export type Draw = (g: Context, w: number, h: number) => void;
type Paint = Context['fillStyle'];

export function paint(w: number, h: number, draw: Draw): Canvas {
    const canvas = createCanvas(w, h);
    draw(canvas.getContext('2d'), w, h);
    return canvas;
}

/** A row of numbers from 0 to 1 that is the same in every build. */
export function randomFrom(seed: number | string): () => number {
    let state = typeof seed === 'number' ? seed : [...seed].reduce((sum, c) => (sum * 31 + c.charCodeAt(0)) | 0, 7);
    state = (Math.abs(state) % 2147483646) + 1;
    return () => {
        state = (state * 16807) % 2147483647;
        return state / 2147483647;
    };
}

const withStops = (gradient: ReturnType<Context['createLinearGradient']>, colours: readonly string[]): Paint => {
    colours.forEach((colour, i) => {
        gradient.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
    });
    return gradient;
};

/** A gradient of evenly spaced colours from one point to another. */
export const linear = (
    g: Context,
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    ...colours: readonly string[]
): Paint => withStops(g.createLinearGradient(x0, y0, x1, y1), colours);

/** Evenly spaced colours from a centre outwards; `dx`, `dy` move the first colour towards the light. */
export const radial = (
    g: Context,
    x: number,
    y: number,
    radius: number,
    colours: readonly string[],
    dx = 0,
    dy = 0,
): Paint => withStops(g.createRadialGradient(x + dx, y + dy, 0, x, y, radius), colours);

export function roundPath(g: Context, x: number, y: number, w: number, h: number, radius: number): void {
    g.beginPath();
    g.roundRect(x, y, w, h, Math.max(0, Math.min(radius, w / 2, h / 2)));
}

export function circlePath(g: Context, x: number, y: number, radius: number): void {
    g.beginPath();
    g.arc(x, y, radius, 0, Math.PI * 2);
}

export function polygonPath(g: Context, points: readonly (readonly [x: number, y: number])[]): void {
    g.beginPath();
    for (const [x, y] of points) g.lineTo(x, y);
    g.closePath();
}

/** Fills the current path. */
export function fill(g: Context, style: Paint): void {
    g.fillStyle = style;
    g.fill();
}

/** Strokes the current path. */
export function stroke(g: Context, style: Paint, width: number): void {
    g.strokeStyle = style;
    g.lineWidth = width;
    g.stroke();
}

/** Runs `draw` and restores the drawing state. */
export function apart(g: Context, draw: () => void): void {
    g.save();
    draw();
    g.restore();
}

/** Runs `draw` with the current path as the only place where it shows. */
export function inside(g: Context, draw: () => void): void {
    g.save();
    g.clip();
    draw();
    g.restore();
}

/** Runs `draw` with a soft shadow below everything it paints. */
export function shadowed(g: Context, colour: string, blur: number, down: number, draw: () => void): void {
    g.save();
    g.shadowColor = colour;
    g.shadowBlur = blur;
    g.shadowOffsetY = down;
    draw();
    g.restore();
}

/** A diamond: the small ornament of buttons, frames and lines. */
export function diamond(g: Context, x: number, y: number, radius: number, style: Paint): void {
    polygonPath(g, [
        [x - radius, y],
        [x, y - radius],
        [x + radius, y],
        [x, y + radius],
    ]);
    fill(g, style);
}
