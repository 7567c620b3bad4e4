import { cm } from '../cm';

const WHITE = 0xffffff;

/** The colour of a numbered text style. */
export function getCol(style: number | string): number {
    const colour = Number.parseInt(cm.textstyle[style]?.textColor ?? '', 16);
    return Number.isNaN(colour) ? WHITE : colour;
}
