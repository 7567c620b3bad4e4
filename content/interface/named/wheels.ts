/*
 * Draws a prize wheel, the rays behind a prize and the pointer. All three use fixed coordinates
 * and ignore the size passed to draw, so changing w or h alone would not scale them.
 */
import { circlePath, fill, radial, stroke } from '../paint';
import type { Recipe } from './recipes';

const WHEEL = 420;
const LACQUER = ['#7a2018', '#4a1412'];

/** A wheel of fields, on which prizes lie; the first one begins at the top. */
export const wheel = (sectors = 8): Recipe => ({
    w: WHEEL,
    h: WHEEL,
    draw(g) {
        const middle = WHEEL / 2;
        circlePath(g, middle, middle, middle - 2);
        fill(g, radial(g, middle, middle, middle, ['#fff0b0', '#c8862e', '#6a3812']));
        // Leaves a golden rim 14 pixels wide, since the disc below reaches 2 pixels from the edge.
        const radius = middle - 16;
        for (let sector = 0; sector < sectors; sector++) {
            // Canvas angles start at the right and run clockwise, so a quarter turn is taken off
            // to begin at the top. With 8 fields, field 1 starts at -45 degrees.
            const from = (sector / sectors - 0.25) * 2 * Math.PI;
            g.beginPath();
            g.moveTo(middle, middle);
            g.arc(middle, middle, radius, from, from + (2 * Math.PI) / sectors);
            g.closePath();
            fill(g, LACQUER[sector % 2] ?? '');
            stroke(g, '#d8a44a', 2);
        }
        circlePath(g, middle, middle, 66);
        fill(g, radial(g, middle, middle, 66, ['#fff0b0', '#c8862e', '#6a3812']));
    },
});

/** Rays of light behind something precious. */
export const glow: Recipe = {
    w: 260,
    h: 260,
    draw(g) {
        g.globalAlpha = 0.55;
        for (let ray = 0; ray < 12; ray++) {
            g.beginPath();
            g.moveTo(130, 130);
            // Rays stand 30 degrees apart, each 13.2 degrees wide.
            g.arc(130, 130, 126, ((ray - 0.22) / 6) * Math.PI, ((ray + 0.22) / 6) * Math.PI);
            g.closePath();
            fill(g, radial(g, 130, 130, 126, ['rgba(255,214,110,1)', 'rgba(255,190,80,0.5)', 'rgba(255,180,60,0)']));
        }
    },
};

/** What points at one of its fields, standing on the wheel's middle. */
export const dialPointer: Recipe = {
    w: 48,
    h: 130,
    draw(g) {
        g.beginPath();
        g.moveTo(24, 2);
        g.lineTo(44, 56);
        g.lineTo(31, 48);
        g.lineTo(31, 128);
        g.lineTo(17, 128);
        g.lineTo(17, 48);
        g.lineTo(4, 56);
        g.closePath();
        fill(g, radial(g, 24, 40, 90, ['#fff6c8', '#f0b840', '#a85c18']));
        stroke(g, '#5a2408', 2);
    },
};
