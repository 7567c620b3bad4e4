/*
 * Makes the picture recipes that pages share: each holds a width, a height and a draw function,
 * and the recipes written out here paint only when draw runs. Small makers turn a sign and a
 * palette, or a colour and a size, into a recipe, and some recipes call the draw of another to
 * build on it. The table at the end gathers them by name, while ingots, cardWith and light can
 * also be called from outside with other measures.
 */
import { signIcon } from '../../icons/icons';
import { flatSign, relief } from '../../icons/relief';
import { gold, goldEdge, INK, lacquer } from '../materials';
import {
    apart,
    type Context,
    circlePath,
    diamond,
    fill,
    linear,
    paint,
    radial,
    roundPath,
    shadowed,
    stroke,
} from '../paint';
import { die, egg, redPacket } from './emblems';
import { CARD, card, many, medal, type Pictures, type Recipe, upTo } from './recipes';

const SIZE = 128;

/** A treasure, large enough for the head of a page or the middle of a card. */
const art = (sign: string, colours: readonly string[]): Recipe => ({
    w: SIZE,
    h: SIZE,
    draw: g => void g.drawImage(signIcon({ sign, colours, angle: 90 }, SIZE), 0, 0),
});

/** A building that stands large behind the floors of a tower. */
const tower = (sign: string, colours: readonly string[]): Recipe => ({
    w: 400,
    h: 400,
    draw: (g, size) => void g.drawImage(relief(sign, colours, { fill: 0.94, size }), 0, 0),
});

/**
 * Each palette runs from light over middle to dark. The names are bound by position, so a palette
 * put in or moved here needs the same change in the list of names: the fourth row is BLUE only
 * because it is fourth.
 */
const [GOLD, RED, JADE, BLUE, PURPLE, STEEL, WOOD, PINK] = [
    ['#fff0a0', '#f0b030', '#a05a14'],
    ['#ffd08a', '#f0502c', '#a0181c'],
    ['#e8fff0', '#5ac8a0', '#1a6a58'],
    ['#e0f6ff', '#5aa8f0', '#1f4aa0'],
    ['#fbe8ff', '#b070f0', '#5a24a0'],
    ['#ffffff', '#b8c8d8', '#5a6a80'],
    ['#ffe0a0', '#c88a4a', '#6a3a18'],
    ['#fff0f0', '#ff9ab0', '#c83a5a'],
] as const;

/** Name -> sign and colours. */
const TREASURES: Readonly<Record<string, readonly [sign: string, colours: readonly string[]]>> = {
    chest: ['open-treasure-chest', GOLD],
    chest_shut: ['locked-chest', WOOD],
    gift: ['present', RED],
    coins: ['coins', GOLD],
    purse: ['swap-bag', WOOD],
    gems: ['gems', JADE],
    diamond: ['cut-diamond', BLUE],
    crystal: ['crystal-growth', PURPLE],
    pearl: ['dragon-orb', BLUE],
    beads: ['pearl-necklace', GOLD],
    ring: ['ring', GOLD],
    token: ['crown-coin', GOLD],
    ticket: ['ticket', RED],
    key: ['key', GOLD],
    cup: ['trophy-cup', GOLD],
    crown: ['crown', GOLD],
    laurel: ['laurel-crown', JADE],
    star: ['star-medal', GOLD],
    podium: ['podium-winner', GOLD],
    flag: ['flying-flag', RED],
    drum: ['drum', RED],
    lantern: ['asian-lantern', RED],
    rocket: ['firework-rocket', RED],
    lotus: ['lotus', PINK],
    peach: ['peach', PINK],
    cake: ['cake-slice', PINK],
    cauldron: ['cauldron', WOOD],
    potion: ['round-bottom-flask', RED],
    book: ['spell-book', PURPLE],
    scroll: ['tied-scroll', WOOD],
    map: ['treasure-map', WOOD],
    letter: ['envelope', WOOD],
    seal: ['stamper', JADE],
    calendar: ['calendar', RED],
    hourglass: ['hourglass', GOLD],
    cart: ['shopping-cart', GOLD],
    shop: ['shop', RED],
    abacus: ['abacus', WOOD],
    anvil: ['anvil', STEEL],
    sword: ['broadsword', STEEL],
    swords: ['crossed-swords', STEEL],
    armour: ['breastplate', BLUE],
    shield: ['dragon-shield', JADE],
    wings: ['feathered-wing', GOLD],
    fan: ['handheld-fan', BLUE],
    dragon: ['sea-dragon', JADE],
    dragon_head: ['dragon-head', GOLD],
    tiger: ['tiger-head', GOLD],
    bird: ['eagle-emblem', RED],
    turtle: ['turtle', JADE],
    horse: ['horse-head', WOOD],
    skull: ['daemon-skull', PURPLE],
    pagoda: ['pagoda', GOLD],
    castle: ['castle', WOOD],
    tower: ['stone-tower', STEEL],
    flame: ['flame', RED],
    sun: ['sun', GOLD],
    moon: ['moon', BLUE],
    yinyang: ['yin-yang', STEEL],
    heart: ['heart-wings', PINK],
    rings: ['linked-rings', GOLD],
    tree: ['tree-growth', JADE],
    stairs: ['stairs-goal', GOLD],
};

/** A boat-shaped ingot, its middle at x, y. */
function ingot(g: Context, x: number, y: number, size: number): void {
    // ingots draws several of these with places counted from one origin, so the shift and scale
    // stay inside apart; left in force, they would displace and resize the next ingot.
    apart(g, () => {
        g.translate(x, y);
        // The shape is drawn on a grid 100 units wide, from -50 to 50, so size is the finished
        // width. Line widths scale along: at size 50 the outline of 6 becomes 3.
        g.scale(size / 100, size / 100);
        g.beginPath();
        g.moveTo(-50, -24);
        g.bezierCurveTo(-34, -10, 34, -10, 50, -24);
        g.bezierCurveTo(52, 6, 34, 30, 24, 30);
        g.lineTo(-24, 30);
        g.bezierCurveTo(-34, 30, -52, 6, -50, -24);
        g.closePath();
        g.lineJoin = 'round';
        // The outline is stroked before the body is filled, so the fill covers its inner half and
        // 3 of the 6 units remain around the edge.
        shadowed(g, 'rgba(0, 0, 0, 0.6)', 6, 4, () => stroke(g, '#4a2408', 6));
        fill(g, linear(g, -30, -24, 26, 34, '#fff3a8', '#f8c23c', '#b8701a', '#e8a430'));
        g.beginPath();
        g.ellipse(0, -15, 27, 17, 0, 0, 2 * Math.PI);
        fill(g, linear(g, -20, -32, 20, 2, '#fffbd8', '#ffd85a', '#d8902a'));
        stroke(g, 'rgba(120, 64, 12, 0.75)', 2);
        g.beginPath();
        g.ellipse(-9, -21, 9, 5, -0.5, 0, 2 * Math.PI);
        fill(g, 'rgba(255, 255, 255, 0.75)');
        g.beginPath();
        g.moveTo(-38, 2);
        g.quadraticCurveTo(-32, 20, -20, 25);
        g.lineCap = 'round';
        stroke(g, 'rgba(255, 250, 210, 0.7)', 4);
    });
}

/** A heap of so many ingots. */
export const ingots = (count: number, size = SIZE): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        // Each place is x, y and width as shares of size. A count above 3 gives the heap of three;
        // with 0 the index is -1, no list is found and the picture stays empty. For three at size
        // 128 the first lies at 64, 43.52 with a width of 71.68, and the lower two are painted
        // over it.
        const places = [
            [[0.5, 0.56, 0.86]],
            [
                [0.32, 0.6, 0.6],
                [0.7, 0.66, 0.6],
            ],
            [
                [0.5, 0.34, 0.56],
                [0.29, 0.68, 0.56],
                [0.71, 0.7, 0.56],
            ],
        ][Math.min(count, 3) - 1];
        for (const [x = 0, y = 0, part = 0] of places ?? []) ingot(g, x * size, y * size, part * size);
    },
});

/** A card with a thing in its middle. */
export const cardWith = (w: number, h: number, colours: readonly string[], thing: Recipe): Recipe => ({
    w,
    h,
    draw(g) {
        card(w, h, colours).draw(g, w, h);
        // The light is painted as a picture of its own because its draw moves the origin and does
        // not put it back. Its square is 1.2 times as wide as the card: at 150 by 210 it runs from
        // -15 to 165 across and from 4.5 to 184.5 down.
        g.drawImage(paint(320, 320, light('#ffb040').draw), w / 2 - w * 0.6, h * 0.45 - w * 0.6, w * 1.2, w * 1.2);
        g.drawImage(paint(thing.w, thing.h, thing.draw), (w - thing.w) / 2, h * 0.45 - thing.h / 2);
    },
});

const [CARD_W, CARD_H] = [150, 210];
/** An upright card that stretches to any size; its middle lies in the light. */
const stretched = (colours: readonly string[]): Recipe => ({
    w: CARD_W,
    h: CARD_H,
    grid: [24, 40, 24, 40],
    draw(g, w, h) {
        lacquer(g, 2, 2, w - 4, h - 4, 8, colours);
        apart(g, () => {
            // Adding light brightens the lacquer below it. apart keeps this mode from the gold
            // edge and the corner diamonds, which must cover what they lie on.
            g.globalCompositeOperation = 'lighter';
            // Two hex digits are appended for opacity, so the first colour must be written as #
            // and six digits; 88 is 136 of 255, about half.
            g.fillStyle = radial(g, w / 2, h * 0.4, h * 0.5, [`${colours[0]}88`, `${colours[0]}33`, `${colours[0]}00`]);
            g.fillRect(6, 6, w - 12, h - 12);
        });
        goldEdge(g, 0, 0, w, h, 8, 3.2);
        for (const x of [9, w - 9]) for (const y of [9, h - 9]) diamond(g, x, y, 3, '#ffe6a0');
    },
});

/** The back of a card that is still face down. */
const cardBack: Recipe = {
    w: CARD_W,
    h: CARD_H,
    draw(g, w, h) {
        stretched(CARD.red).draw(g, w, h);
        circlePath(g, w / 2, h / 2, w * 0.34);
        // Both strokes follow the same circle: the gold one, 3 wide, leaves 1.5 of the ink showing
        // on either side.
        stroke(g, INK, 6);
        stroke(g, gold(g, 0, 0, w, h), 3);
        g.fillStyle = gold(g, w * 0.2, h * 0.3, w * 0.6, h * 0.4);
        flatSign(g, 'yin-yang', w / 2, h / 2, w * 0.52);
    },
};

/** A round place for a gem or a rune; `sign`: the faint drawing of what belongs there. */
const socket = (sign = '', size = 76): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        // Each disc covers all but the rim of the one before, so the order makes the rings. At
        // size 76 the radii are 37.5 for the ink, 36 for the gold and 33 for the hollow, which
        // leaves 1.5 of ink and 3 of gold.
        const r = size / 2;
        circlePath(g, r, r, r - 0.5);
        fill(g, INK);
        circlePath(g, r, r, r - 2);
        fill(g, gold(g, 0, 0, size, size));
        circlePath(g, r, r, r - 5);
        fill(g, radial(g, r, r, r, ['#4a3030', '#241416', '#120809']));
        circlePath(g, r, r, r - 6);
        stroke(g, 'rgba(0, 0, 0, 0.6)', 2.4);
        if (!sign) return;
        g.fillStyle = 'rgba(236, 190, 120, 0.42)';
        flatSign(g, sign, r, r, size * 0.5);
    },
});

/** Lies around the chosen socket. */
const socketOn: Recipe = {
    w: 88,
    h: 88,
    draw(g, w) {
        const r = w / 2;
        // At a width of 88 the ring has a radius of 39 and is 4 wide, so it spans 37 to 41 and
        // closes around a socket of 76, whose own edge is at 37.5, when both share a centre.
        circlePath(g, r, r, r - 5);
        shadowed(g, '#ffd060', 8, 0, () => stroke(g, '#ffe9a0', 4));
        stroke(g, '#fffbe0', 1.6);
    },
};

/** Soft rays behind what is precious or being made. */
export const light = (colour: string, size = 320): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        const r = size / 2;
        // The colour must be # and six digits here too. Its opacity falls to 00 at the rim, so the
        // square picture shows no corners.
        g.fillStyle = radial(g, r, r, r, [`${colour}e0`, `${colour}70`, `${colour}28`, `${colour}00`]);
        g.fillRect(0, 0, size, size);
        g.translate(r, r);
        for (let ray = 0; ray < 16; ray++) {
            // Sixteen turns of 22.5 degrees make the full circle. Even rays are wider: at size 320
            // they end 21.76 across, odd ones 11.52. The gradient turns with the axes, so the same
            // coordinates serve each ray.
            g.rotate(Math.PI / 8);
            const half = size * (ray % 2 ? 0.018 : 0.034);
            g.beginPath();
            g.moveTo(0, 0);
            g.lineTo(r * 0.96, -half);
            g.lineTo(r * 0.96, half);
            fill(g, linear(g, 0, 0, r * 0.96, 0, '#fffbe0a0', `${colour}40`, `${colour}00`));
        }
    },
});

/** The dark table that something is made on, in the light of a forge. */
const forge: Recipe = {
    w: 400,
    h: 300,
    draw(g, w, h) {
        roundPath(g, 0, 0, w, h, 8);
        fill(g, radial(g, w / 2, h / 2, w * 0.62, ['#6a3420', '#3a1816', '#1a0a0c', '#120809']));
    },
};

/** The ring of gold lines on it; sockets lie on the outer one. */
const forgeRing: Recipe = {
    w: 420,
    h: 420,
    draw(g, w, h) {
        g.translate(w / 2, h / 2);
        for (const [radius, width] of [
            [208, 1.4],
            [200, 3],
            [120, 1.4],
        ] as const) {
            circlePath(g, 0, 0, radius);
            stroke(g, 'rgba(232, 188, 98, 0.42)', width);
        }
        // The turn comes before the diamond, so the first stands at 15 degrees; each third one is
        // large, which puts eight large ones 45 degrees apart. After 24 turns the axes are back
        // where they began, and the sign below stands upright.
        for (let i = 0; i < 24; i++) {
            g.rotate(Math.PI / 12);
            diamond(g, 200, 0, i % 3 ? 3 : 6, 'rgba(255, 220, 140, 0.62)');
        }
        g.globalAlpha = 0.09;
        g.fillStyle = '#ffd890';
        flatSign(g, 'yin-yang', 0, 0, 230);
    },
};

/** Joins what goes into a piece with it. */
const link: Recipe = {
    w: 120,
    h: 18,
    grid: [24, 4, 24, 4],
    draw(g, w, h) {
        const middle = h / 2;
        g.fillStyle = linear(g, 0, 0, 0, h, '#ffb04000', '#ffb04070', '#ffb04000');
        g.fillRect(8, 0, w - 16, h);
        g.fillStyle = linear(g, 0, middle - 1.5, 0, middle + 1.5, '#fff6c8', '#f0b850');
        g.fillRect(6, middle - 1.5, w - 12, 3);
        // The diamonds reach from 2 to 16 units from either end and so lie within the 24 that grid
        // sets aside there; further in, they would be stretched with the middle.
        for (const x of [9, w - 9]) {
            diamond(g, x, middle, 7, INK);
            diamond(g, x, middle, 5.4, '#ffe08a');
        }
    },
};

/** Pictures for every page, by names that say what they show. */
export const general: Pictures = {
    ...Object.fromEntries(
        Object.entries(TREASURES).map(([name, [sign, colours]]) => [`art_${name}`, art(sign, colours)]),
    ),
    tower_gold: tower('pagoda', GOLD),
    tower_wood: tower('pagoda', WOOD),
    art_ingot: ingots(1),
    art_ingots: ingots(3),
    art_egg: egg(false),
    art_egg_open: egg(true),
    art_packet: redPacket,
    ...many('art_die_', upTo(6), value => die(value, false)),
    ...many('art_die_gold_', upTo(6), value => die(value, true)),
    ...many('rank_', upTo(3), medal(64)),
    ...Object.fromEntries(Object.entries(CARD).map(([name, colours]) => [`card_${name}`, stretched(colours)])),
    card_back: cardBack,
    socket: socket(),
    socket_on: socketOn,
    socket_gem: socket('cut-diamond'),
    socket_rune: socket('rune-stone'),
    socket_gear: socket('breastplate'),
    socket_sword: socket('broadsword'),
    socket_scroll: socket('tied-scroll'),
    socket_soul: socket('spark-spirit'),
    socket_add: socket('health-normal'),
    light_gold: light('#ffb040'),
    light_blue: light('#4a9aff'),
    light_purple: light('#b05aff'),
    light_jade: light('#3ad8a0'),
    forge_table: forge,
    forge_ring: forgeRing,
    forge_link: link,
};
