import type { Size } from '../Box';

interface Squeezed {
    scale: number;
    /** What the cells take; more than the room has where they have to roll by. */
    width: number;
    placeOf(index: number): { x: number; y: number };
}

/**
 * Puts more cells into a room than it is wide for: smaller, and in as many lines as leave them largest. Where they would
 * get smaller than `least`, the room's end cuts a cell in its middle, so that everybody sees that more follow.
 */
export function squeeze(cell: Size, gap: number, count: number, { width, height }: Size, least: number): Squeezed {
    const step = { x: cell.width + gap, y: cell.height + gap };
    const inLines = (lines: number, scaleOf: (across: number) => number) => {
        const perLine = Math.ceil(count / lines);
        const [across, down] = [perLine * step.x - gap, Math.ceil(count / perLine) * step.y - gap];
        return { scale: Math.min(1, scaleOf(across), height / down), perLine, across, down };
    };
    const fitting = Array.from({ length: count }, (_, at) => inLines(at + 1, across => width / across));
    let best = fitting.reduce((largest, tried) => (tried.scale > largest.scale ? tried : largest));
    if (best.scale < least) {
        const seen = Math.max(0, Math.floor(width / least / step.x - 0.5)) + 0.5;
        const lines = Math.floor((height / least + gap) / step.y);
        best = inLines(Math.max(1, lines), () => width / step.x / seen);
    }
    const { scale, perLine, across, down } = best;
    const [left, top] = [Math.max(0, (width - across * scale) / 2), (height - down * scale) / 2];
    return {
        scale,
        width: across * scale,
        placeOf: index => ({
            x: left + (index % perLine) * step.x * scale,
            y: top + Math.floor(index / perLine) * step.y * scale,
        }),
    };
}
