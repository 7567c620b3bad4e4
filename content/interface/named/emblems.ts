/*
 * Builds recipes, each a fixed size with a function that draws it, for emblems, dice, eggs, beads,
 * the red packet, heaps of money and small marks. Nothing is painted when a recipe is made; the
 * values passed in are kept and used once `draw` runs. Shapes are layered from ink over metal to
 * colour, and a sign goes on top, either as a finished image or as a flat shape in the current
 * fill style. That style therefore has to be set right before each flat sign.
 */
import { signIcon } from '../../icons/icons';
import { flatSign } from '../../icons/relief';
import { gold, INK } from '../materials';
import { circlePath, fill, linear, polygonPath, radial, roundPath, shadowed, stroke } from '../paint';
import { CARD, type Recipe, sign, upTo } from './recipes';

/**
 * The order is the ranking, from the plainest to the richest, and `tier` looks colours up by
 * position.
 */
const TIERS = [CARD.grey, CARD.green, CARD.blue, CARD.purple, CARD.orange, CARD.red, CARD.gold] as const;

/**
 * Negative numbers count as 0, and numbers past the end start over: 7 is grey again and 8 is
 * green. A fraction finds no entry and falls back to grey.
 */
export const tier = (i: number) => TIERS[Math.max(0, i) % TIERS.length] ?? CARD.grey;

/** A ladder's emblem: a shield that grows richer with the rank. */
export const emblem = (rank: number, size = 88): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        const colours = tier(rank);
        // Wings appear from rank 3. They are painted first, so the shield covers their inner ends.
        if (rank > 2) {
            g.fillStyle = linear(g, 0, 0, size, size, '#fff0b0', '#c88a34');
            flatSign(g, 'feathered-wing', size * 0.24, size * 0.5, size * 0.46);
            flatSign(g, 'feathered-wing', size * 0.76, size * 0.5, size * 0.46, true);
        }
        // `k` moves the outline inwards as a share of the size. From 0.02 to 0.07 a gold rim stays
        // visible, 4.4 wide at a size of 88. The lower tip moves 1.3 times as far, because a rim
        // of even width needs more room at a sharp point.
        const path = (k: number): void =>
            polygonPath(g, [
                [size * (0.22 + k), size * (0.16 + k)],
                [size * 0.5, size * (0.08 + k)],
                [size * (0.78 - k), size * (0.16 + k)],
                [size * (0.76 - k), size * 0.6],
                [size * 0.5, size * (0.93 - k * 1.3)],
                [size * (0.24 + k), size * 0.6],
            ]);
        path(0);
        fill(g, INK);
        path(0.02);
        fill(g, gold(g, 0, 0, size, size));
        path(0.07);
        fill(g, linear(g, 0, size * 0.1, 0, size * 0.9, ...colours));
        // The sign is 0.42 of the size wide and starts at 0.29, so its middle is at 0.29 + 0.21 =
        // 0.5. The crown replaces the swords from rank 6.
        g.drawImage(
            signIcon(
                { sign: rank > 5 ? 'crown' : 'crossed-swords', colours: ['#fff4c0', '#e0a040'] },
                Math.round(size * 0.42),
            ),
            size * 0.29,
            size * 0.26,
        );
    },
});

/** A die that shows `value` eyes. */
export const die = (value: number, golden: boolean): Recipe => ({
    w: 64,
    h: 64,
    draw(g) {
        roundPath(g, 3, 3, 58, 58, 12);
        fill(g, INK);
        roundPath(g, 5, 5, 54, 54, 10);
        fill(
            g,
            golden
                ? linear(g, 5, 5, 59, 59, '#fff4b8', '#f0c050', '#b0701c')
                : linear(g, 5, 5, 59, 59, '#ffffff', '#f0e8dc', '#c0b4a4'),
        );
        // Eyes are added in groups: the middle for odd values, one diagonal from 2, the other from
        // 4, and the middle of both sides for 6. So 5 is 1 + 2 + 2 and 6 is 2 + 2 + 2. Values have
        // to be whole numbers from 1 to 6; a 7 would show five eyes.
        const spots: [number, number][] = [];
        if (value % 2) spots.push([32, 32]);
        if (value > 1) spots.push([19, 19], [45, 45]);
        if (value > 3) spots.push([45, 19], [19, 45]);
        if (value === 6) spots.push([19, 32], [45, 32]);
        for (const [x, y] of spots) {
            // A single eye is larger, and the eyes of 1 and 4 are red.
            circlePath(g, x, y, value === 1 ? 8 : 5.4);
            fill(g, value === 1 || value === 4 ? '#c8281e' : '#2a1a1c');
        }
    },
});

export const egg = (open: boolean): Recipe => ({
    w: 110,
    h: 130,
    draw(g) {
        shadowed(g, 'rgba(0, 0, 0, 0.6)', 8, 4, () => {
            g.beginPath();
            // For an open egg the arc stops after half a turn, which is the lower half since y
            // grows downwards. It ends at the left, at 11, 70.
            g.ellipse(55, 70, 44, 54, 0, 0, open ? Math.PI : Math.PI * 2);
            // The crack starts at that same point and zigzags to the right: 11, 70, then 20.8, 82,
            // and so on. `crack` is a constant declared further down, so `draw` must not run
            // before the module has loaded.
            if (open) for (const [x, y] of crack()) g.lineTo(x, y);
            g.closePath();
            fill(g, radial(g, 55, 70, 60, ['#fff4b0', '#f0b838', '#a05a14'], -16, -24));
        });
        // The path is still the shell's, as it is not part of the state that a canvas saves and
        // restores. Stroked out here, the outline casts no shadow.
        stroke(g, INK, 3);
        if (open) g.drawImage(signIcon({ sign: 'sparkles', colours: ['#fffbe0', '#ffd04a'] }, 72), 19, 0);
        else {
            g.fillStyle = 'rgba(200, 60, 30, 0.75)';
            flatSign(g, 'lotus', 55, 74, 46);
        }
    },
});

/** The jagged edge of an open shell. */
const crack = (): [number, number][] => upTo(9, 0).map((i): [number, number] => [11 + i * 9.8, i % 2 ? 82 : 70]);

export const bead = (colour: readonly string[], size = 56): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        const r = size / 2;
        circlePath(g, r, r, r - 2);
        fill(g, INK);
        circlePath(g, r, r, r - 3.4);
        fill(g, radial(g, r, r, r, colour, -r * 0.3, -r * 0.36));
        g.fillStyle = 'rgba(255, 255, 255, 0.5)';
        flatSign(g, 'round-star', r, r + 2, size * 0.42);
    },
});

/**
 * Each triple goes from light over the full colour to dark, the order in which `bead` hands it to
 * its gradient.
 */
export const BEADS = [
    ['#fff0e0', '#ff6a3a', '#8a1a10'],
    ['#fff8d0', '#ffb030', '#9a4a08'],
    ['#fffbd8', '#f0e040', '#8a7008'],
    ['#f0ffe0', '#6ad84a', '#146a1c'],
    ['#e8ffff', '#4ac8e0', '#0c5a7a'],
    ['#e8f0ff', '#4a7af0', '#142a8a'],
    ['#fbe8ff', '#b85af0', '#4a148a'],
] as const;

export const redPacket: Recipe = {
    w: 76,
    h: 96,
    draw(g) {
        roundPath(g, 3, 3, 70, 90, 8);
        fill(g, linear(g, 0, 0, 0, 96, '#f0503c', '#b01a1c'));
        stroke(g, '#5a0c10', 3);
        g.beginPath();
        // The curve of the flap sinks to 39 in the middle, halfway between its ends at 22 and the
        // control point at 56. The seal reaches from 29 to 55 and so covers the lowest part.
        g.moveTo(4, 22);
        g.quadraticCurveTo(38, 56, 72, 22);
        stroke(g, '#ffd070', 2);
        circlePath(g, 38, 42, 13);
        fill(g, radial(g, 38, 42, 14, ['#fff8d0', '#ffc840', '#b0701c'], -4, -4));
        g.fillStyle = '#a82018';
        flatSign(g, 'two-coins', 38, 42, 17);
    },
};

/** A growing heap of money. */
export function coins(amount: number, colours: readonly string[]): Recipe {
    const heaps = [
        'two-coins',
        'coins',
        'coins-pile',
        'gold-stack',
        'gold-nuggets',
        'gold-bar',
        'open-chest',
        'chest',
        'open-treasure-chest',
        'locked-chest',
        'swap-bag',
        'diamond-trophy',
    ];
    // Amounts count from 1, so 1 gives two coins and 12 the trophy. Zero or anything above 12
    // falls back to plain coins.
    return sign(heaps[amount - 1] ?? 'coins', colours, 84);
}

export function mark(name: string, colour: string): Recipe {
    return {
        w: 26,
        h: 26,
        draw(g) {
            // The sign is 22 in a field of 26, which leaves 2 on each side for the shadow.
            shadowed(g, '#000000', 2, 1, () => {
                g.fillStyle = colour;
                flatSign(g, name, 13, 13, 22);
            });
        },
    };
}
