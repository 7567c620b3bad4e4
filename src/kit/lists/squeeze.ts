import type { Size } from '../Box';

interface Squeezed {
    scale: number;
    placeOf(index: number): { x: number; y: number };
}

/** Puts more cells into a room than it is wide for: smaller, and in as many lines as leave them largest. */
export function squeeze(cell: Size, gap: number, count: number, { width, height }: Size): Squeezed {
    const step = { x: cell.width + gap, y: cell.height + gap };
    let best = { scale: 0, perLine: count, across: 0, down: 0 };
    for (let lines = 1; lines <= count; lines++) {
        const perLine = Math.ceil(count / lines);
        const [across, down] = [perLine * step.x - gap, Math.ceil(count / perLine) * step.y - gap];
        const scale = Math.min(1, width / across, height / down);
        if (scale > best.scale) best = { scale, perLine, across, down };
    }
    const { scale, perLine, across, down } = best;
    const [left, top] = [(width - across * scale) / 2, (height - down * scale) / 2];
    return {
        scale,
        placeOf: index => ({
            x: left + (index % perLine) * step.x * scale,
            y: top + Math.floor(index / perLine) * step.y * scale,
        }),
    };
}
