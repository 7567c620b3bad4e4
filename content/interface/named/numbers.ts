/*
 * Turns numbers, ranks and bars into small pictures, gathered in tables for different places of
 * the screen. In the glyph tables several keys may show the same character. The double ball is an
 * animation: liquid and surface make one picture for each of twelve moments, so the division by 12
 * and the range passed to upTo must agree.
 */
import { signIcon } from '../../icons/icons';
import { type Context, circlePath, inside, linear, radial, randomFrom, stroke } from '../paint';
import { letters } from '../text';
import { DIGITS, glyphs, many, type Pictures, plate, type Recipe, tag, upTo } from './recipes';

/**
 * The key ends the picture's name, the value is the character shown. d and the dot, W and 万, E and
 * 亿 are pairs, so a number written in either way finds its pictures.
 */
const SHORT_NUMBERS = {
    ...DIGITS,
    d: '.',
    '.': '.',
    万: '万',
    亿: '亿',
    W: '万',
    E: '亿',
    '+': '+',
    '-': '-',
    '/': '/',
    '%': '%',
};

/**
 * The first title is rank 1. Ranks above 10 get a purple plate, so 偏将军, the eleventh, is the first
 * of these.
 */
const RANKS = [
    '里正',
    '亭长',
    '县尉',
    '县令',
    '都尉',
    '太守',
    '刺史',
    '州牧',
    '校尉',
    '中郎将',
    '偏将军',
    '前将军',
    '骠骑将军',
    '大将军',
    '太尉',
    '司徒',
    '司空',
    '太傅',
    '丞相',
    '大司马',
];

const BALL = 128;
type Ball = readonly [light: string, middle: string, dark: string];

const HEALTH: Ball = ['#ffb09a', '#e03a34', '#7a0e14'];

const MANA: Ball = ['#a8dcff', '#2f7ae0', '#10307a'];

/** One of twelve moments of the liquid in the double ball: health fills its left half, mana its right. */
const liquid = (colours: Ball, left: boolean, moment: number): Recipe => ({
    w: left ? BALL / 2 : BALL,
    h: BALL,
    // Two clips narrow the drawing to half a disc. The left picture is only 64 wide, while the
    // right one keeps the full 128 with its left half empty, so the same coordinates serve both.
    draw(g) {
        const r = BALL / 2;
        g.beginPath();
        g.rect(left ? 0 : r, 0, r, BALL);
        inside(g, () => {
            circlePath(g, r, r, r - 3);
            inside(g, () => swirl(g, r, colours, moment));
        });
    },
});

function swirl(g: Context, r: number, [light, middle, dark]: Ball, moment: number): void {
    // The seed leaves out the moment, so each picture can repeat the same streaks and only turn
    // them; the calls to random must keep their number and order.
    const random = randomFrom(middle);
    g.fillStyle = radial(g, r, r, r * 1.05, [light, middle, middle, dark], 0, r * 0.4);
    g.fillRect(0, 0, 2 * r, 2 * r);
    g.globalCompositeOperation = 'lighter';
    for (let i = 0; i < 24; i++) {
        // Even streaks make one turn in twelve moments, odd ones two: at moment 3 they have moved
        // 90 and 180 degrees. Whole turns let the last picture lead back to the first.
        const start = random() * 6.28 + (moment / 12) * Math.PI * 2 * (1 + (i % 2));
        g.globalAlpha = 0.1 + random() * 0.22;
        g.beginPath();
        g.arc(r, r * 1.1, r * (0.2 + random() * 0.75), start, start + 0.4 + random());
        stroke(g, light, 0.8 + random() * 2);
    }
}

/** The glittering surface on top of the liquid. */
const surface = ([light, middle]: Ball, moment: number): Recipe => ({
    w: 60,
    h: 40,
    draw(g) {
        for (let line = 0; line < 3; line++) {
            g.beginPath();
            // The wave moves by a twelfth of its period per moment. The three lines swing by 3, 2
            // and 1 and thin from 3 to 1.6.
            for (let x = 0; x <= 60; x += 3)
                g.lineTo(x, 20 + line * 2.4 + Math.sin(x * 0.14 + (moment / 12) * 6.283 + line) * (3 - line));
            stroke(g, line ? middle : light, 3 - line * 0.7);
        }
    },
});

export const hudTop: Pictures = {
    ...glyphs('atk_', SHORT_NUMBERS, 24, 'gold'),
    ...glyphs('num_', SHORT_NUMBERS, 17, 'white'),
};

export const hudBottom: Pictures = {
    ...glyphs('y_h_bitl_', { ...DIGITS, d: '.', '.': '.', b: '%', '%': '%', m: ':', ':': ':', '/': '/' }, 15, 'white'),
    ...many('y_h_hp_', upTo(11, 0), i => liquid(HEALTH, true, i)),
    ...many('y_h_mp_', upTo(11, 0), i => liquid(MANA, false, i)),
    ...many('y_h_pl_', upTo(11, 0), i => surface(HEALTH, i)),
    ...many('y_h_mpl_', upTo(11, 0), i => surface(MANA, i)),
};

export const hudPhone: Pictures = {
    ...glyphs('y_h_bitl_', { ...DIGITS, d: '.', '.': '.', b: '%', '%': '%', m: ':', ':': ':', '/': '/' }, 15, 'white'),
    ...glyphs('h_bitl_', { ...SHORT_NUMBERS, m: ':', b: '%' }, 22, 'gold'),
};

/** Numbers and bars over the heads of everybody in the world. */
export const worldPlates: Pictures = {
    ...glyphs('zbload', { ...DIGITS, '.': '.', '-': '/', W: '万', E: '亿', Z: '战', F: '法', D: '道' }, 12, 'white'),
    red_blood: { w: 60, h: 6, draw: (g, w, h) => bloodBar(g, w, h, '#ff8a70', '#c81e1c') },
    public_target_nl: { w: 60, h: 4, draw: (g, w, h) => bloodBar(g, w, h, '#a8dcff', '#2f6ad8') },
    empty_blood: { w: 60, h: 6, draw: (g, w, h) => bloodBar(g, w, h, '#241418', '#0c0608') },
    ...many('guanzhi_', upTo(20), rank =>
        plate(RANKS[(rank - 1) % RANKS.length] ?? '官', 15, rank > 10 ? 'purple' : 'blue'),
    ),
    ...many('icon_birxa_vip_0', upTo(9), level => tag(`贵${level}`, 'gold', 14)),
    kuafu: tag('跨服', 'purple', 10),
    ...membership('blue', ['#e0f4ff', '#3a8af0']),
    ...membership('yellow', ['#fff8c8', '#f0a820']),
};

/** Badges of a platform's members: a stone with the level, richer for luxury members, and the year's mark. */
function membership(colour: string, stone: readonly [string, string]): Pictures {
    const badge = (signName: string, text: string): Recipe => ({
        w: 35,
        h: 32,
        draw(g) {
            g.drawImage(signIcon({ sign: signName, colours: stone }, 30), 0, 1);
            letters(g, text, 25, 22, { size: 15, colours: ['#ffffff'] });
        },
    });
    return {
        [`${colour}Z_n`]: badge('calendar', '年'),
        ...many(`${colour}Z_`, upTo(9), level => badge('cut-diamond', String(level))),
        ...many(`${colour}ZH_`, upTo(9), level => badge('diamond-trophy', String(level))),
    };
}

function bloodBar(g: Context, w: number, h: number, light: string, dark: string): void {
    g.fillStyle = linear(g, 0, 0, 0, h, light, dark);
    g.fillRect(0, 0, w, h);
    // The pale strip is 1 high whatever h is, so it takes a sixth of a bar of 6 and a quarter of
    // one of 4.
    g.fillStyle = 'rgba(255, 255, 255, 0.25)';
    g.fillRect(0, 0, w, 1);
}
