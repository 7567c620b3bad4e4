import { ColorMatrixFilter } from './display';

type Row = [red: number, green: number, blue: number, alpha: number, plus: number];

/** A colour matrix that also works where pictures are painted without WebGL, by a close enough CSS filter. */
class Shade extends ColorMatrixFilter {
    constructor(
        rows: [Row, Row, Row],
        private readonly css: string,
    ) {
        super({ resolution: 'inherit', antialias: 'inherit' });
        this.matrix = [...rows[0], ...rows[1], ...rows[2], 0, 0, 0, 1, 0];
    }

    /** Asked by the renderer without WebGL. */
    getCanvasFilterString(): string {
        return this.css;
    }
}

const GREY = [0.3, 0.59, 0.11] as const;

/** Moves every colour towards shades of one: `amount` 1 leaves nothing of the old colour. */
function toned(color: [red: number, green: number, blue: number], amount: number, css: string): Shade {
    const row = (index: 0 | 1 | 2): Row => {
        const [red, green, blue] = GREY.map(
            (part, from) => part * color[index] * amount + (from === index ? 1 - amount : 0),
        );
        return [red ?? 0, green ?? 0, blue ?? 0, 0, 0];
    };
    return new Shade([row(0), row(1), row(2)], css);
}

/** Makes colours brighter: each of red, green and blue by a factor, and a little by itself. */
const lit = (factors: [number, number, number], plus: [number, number, number], css: string): Shade =>
    new Shade(
        [
            [factors[0], 0, 0, 0, plus[0]],
            [0, factors[1], 0, 0, plus[1]],
            [0, 0, factors[2], 0, plus[2]],
        ],
        css,
    );

/** Shared by everything that uses them: `icon.filters = [filters.gray]`, and `null` to take them off. */
export const filters = {
    /** What can't be used now. */
    gray: toned([1, 1, 1], 1, 'grayscale(1)'),
    /** Poisoned. */
    green: toned([0.55, 1.5, 0.45], 0.75, 'sepia(1) hue-rotate(60deg) saturate(2)'),
    red: toned([1.7, 0.5, 0.45], 0.75, 'sepia(1) hue-rotate(310deg) saturate(3)'),
    frozen: toned([0.75, 1.15, 1.7], 0.85, 'sepia(1) hue-rotate(170deg) saturate(2)'),
    /** Paralysed: like stone. */
    numb: toned([1.05, 0.95, 0.8], 0.9, 'grayscale(0.9)'),
    /** A chosen button. */
    yellowGlow: lit([1.3, 1.22, 0.9], [0.06, 0.05, 0], 'brightness(1.25) sepia(0.3)'),
    /** Under the pointer. */
    highlight: lit([1.2, 1.2, 1.2], [0.05, 0.05, 0.05], 'brightness(1.3)'),
};
