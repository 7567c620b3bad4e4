import { circlePath, fill, radial, stroke } from '../paint';
import type { Recipe } from './recipes';

const [WHEEL, SECTORS] = [420, 8];
const LACQUER = ['#7a2018', '#4a1412'];

/** A wheel of eight fields, on which prizes lie. */
export const wheel: Recipe = {
    w: WHEEL,
    h: WHEEL,
    draw(g) {
        const middle = WHEEL / 2;
        circlePath(g, middle, middle, middle - 2);
        fill(g, radial(g, middle, middle, middle, ['#fff0b0', '#c8862e', '#6a3812']));
        const radius = middle - 16;
        for (let sector = 0; sector < SECTORS; sector++) {
            const from = (sector / SECTORS - 0.25) * 2 * Math.PI;
            g.beginPath();
            g.moveTo(middle, middle);
            g.arc(middle, middle, radius, from, from + (2 * Math.PI) / SECTORS);
            g.closePath();
            fill(g, LACQUER[sector % 2] ?? '');
            stroke(g, '#d8a44a', 2);
        }
        circlePath(g, middle, middle, 66);
        fill(g, radial(g, middle, middle, 66, ['#fff0b0', '#c8862e', '#6a3812']));
    },
};

/** Rays of light behind something precious. */
export const glow: Recipe = {
    w: 260,
    h: 260,
    draw(g) {
        g.globalAlpha = 0.55;
        for (let ray = 0; ray < 12; ray++) {
            g.beginPath();
            g.moveTo(130, 130);
            g.arc(130, 130, 126, ((ray - 0.22) / 6) * Math.PI, ((ray + 0.22) / 6) * Math.PI);
            g.closePath();
            fill(g, radial(g, 130, 130, 126, ['rgba(255,214,110,1)', 'rgba(255,190,80,0.5)', 'rgba(255,180,60,0)']));
        }
    },
};
