/*
 * Draws the icons of items and skills, and bare signs. Items and skills are built in layers at
 * full size: first a ground, then the sign in relief with its shadow, with added light where it is
 * wanted, and at last the whole is shrunk. The grounds of items and the placing of things are
 * shared with other icons, while skills have grounds of their own and are kept once drawn.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import {
    apart,
    type Context,
    circlePath,
    fill,
    linear,
    radial,
    randomFrom,
    roundPath,
    shadowed,
    stroke,
} from '../interface/paint';
import { type ReliefStyle, relief, shrink } from './relief';

/** Everything is drawn at this size and then made smaller. */
const FULL = 128;
/**
 * Measured at full size: an icon of 64 has corners of 9.
 */
const CORNER = 18;

/** Middle, dark and light colour of an item's quality. */
export const QUALITY = {
    white: ['#8f8a84', '#3a3634', '#d8d2c8'],
    green: ['#4f9a4a', '#16301f', '#9ae07a'],
    blue: ['#3f78c8', '#12203f', '#8ac8ff'],
    purple: ['#8a4ac8', '#26123f', '#d8a0ff'],
    orange: ['#d8802a', '#40200c', '#ffd070'],
    red: ['#c8342e', '#3c0c14', '#ff9a7a'],
    gold: ['#d8a830', '#40300c', '#fff0a0'],
} as const;
export type Quality = keyof typeof QUALITY;

/** Light, middle and dark colour of an element. */
const ELEMENT = {
    fire: ['#ffb03a', '#c8381e', '#2c0810'],
    ice: ['#a8ecff', '#2f74c8', '#0a1434'],
    lightning: ['#f4e0ff', '#7a4ae0', '#160a38'],
    heal: ['#e8ffb0', '#3fa860', '#08261e'],
    poison: ['#d8f06a', '#5a8a2a', '#141c0a'],
    holy: ['#fff4c0', '#d89a2e', '#2e1608'],
    steel: ['#e0e8f0', '#6a7a94', '#12141f'],
    blood: ['#ffb0a0', '#b02430', '#26060c'],
    shade: ['#d8b8ff', '#5a2f8a', '#12081f'],
} as const;
export type Element = keyof typeof ELEMENT;

interface Sign extends ReliefStyle {
    /** A sign of the game-icons collection. */
    sign: string;
    /**
     * May be left out for a skill, which then takes the light and middle colour of its element.
     */
    colours?: readonly string[];
}
export interface ItemSign extends Sign {
    colours: readonly string[];
    /**
     * Without it the icon has no ground and no rounded corners.
     */
    quality?: Quality;
    glow?: boolean;
}
export interface SkillSign extends Sign {
    element: Element;
}

/** Rays of light on the colour of a quality: the ground of an item's icon. */
export function qualityGround(g: Context, n: number, quality: Quality): void {
    // The order here is middle, dark, light; `ELEMENT` has light, middle, dark.
    const [middle, dark, light] = QUALITY[quality];
    g.fillStyle = radial(g, n * 0.5, n * 0.52, n * 0.76, [middle, dark, '#0c080c'], 0, -n * 0.08);
    g.fillRect(0, 0, n, n);
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        g.translate(n / 2, n / 2);
        for (let i = 0; i < 12; i++) {
            // The turns add up: twelve times 30 degrees make the full circle.
            g.rotate(Math.PI / 6);
            g.beginPath();
            g.moveTo(0, 0);
            // Each ray ends at 0.72 n, but its light is gone at 0.62 n, so no edge shows: for 128
            // that is 92 and 79.
            g.lineTo(-n * 0.075, -n * 0.72);
            g.lineTo(n * 0.075, -n * 0.72);
            // The two digits appended are the alpha, 38 being about 22 percent. This needs colours
            // of six digits.
            fill(g, linear(g, 0, 0, 0, -n * 0.62, `${light}38`, `${light}00`));
        }
    });
    g.fillStyle = linear(g, 0, n * 0.6, 0, n, `${light}00`, `${light}55`);
    g.fillRect(0, n * 0.6, n, n * 0.4);
}

/** An item: its thing on the ground of its quality, or on nothing. */
export function itemIcon(entry: ItemSign, size = 64): Canvas {
    const canvas = createCanvas(FULL, FULL);
    const g = canvas.getContext('2d');
    if (entry.quality) {
        roundPath(g, 0, 0, FULL, FULL, CORNER);
        // The clip holds until the icon is done, so shadow and glow are cut at the round corners
        // too.
        g.clip();
        qualityGround(g, FULL, entry.quality);
    }
    const thing = relief(entry.sign, entry.colours, entry);
    placeThing(g, thing, entry.glow ?? false);
    return shrink(canvas, size);
}

/** Puts a drawn thing on an icon's ground, with its shadow. */
export function placeThing(g: Context, thing: Canvas, glow = false): void {
    // Centres things of any size, but on a canvas of `FULL`: a thing 100 wide starts at x = 14.
    const [x, y] = [(FULL - thing.width) / 2, (FULL - thing.height) / 2];
    apart(g, () => {
        g.shadowColor = 'rgba(0, 0, 0, 0.75)';
        g.shadowBlur = 7;
        g.shadowOffsetX = 3;
        g.shadowOffsetY = 5;
        g.drawImage(thing, x, y);
    });
    if (glow)
        apart(g, () => {
            // The same thing once more, blurred and added to what is there: it brightens the thing
            // and spreads light around it. It is drawn apart from the first, so it casts no second
            // shadow.
            g.globalCompositeOperation = 'lighter';
            g.globalAlpha = 0.55;
            g.filter = 'blur(7px)';
            g.drawImage(thing, x, y);
        });
}

/** Swirling strokes of an element. */
function elementGround(g: Context, n: number, element: Element, seed: string): void {
    const [light, middle, dark] = ELEMENT[element];
    // Seeded, so a sign gets the same strokes on every run. One more or one less call of `random`
    // shifts all that follow.
    const random = randomFrom(seed);
    g.fillStyle = radial(g, n / 2, n / 2, n * 0.74, [middle, dark, '#060308']);
    g.fillRect(0, 0, n, n);
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        g.lineCap = 'round';
        for (let i = 0; i < 70; i++) {
            const [radius, start, length] = [14 + random() * 62, random() * 6.28, 0.35 + random() * 0.9];
            g.beginPath();
            for (let k = 0; k <= 8; k++) {
                // The reach shrinks to 0.72 of the radius at k = 8, which bends the arc into a
                // spiral.
                const [turn, reach] = [start + (length * k) / 8, radius * (1 - k * 0.035)];
                // The first `lineTo` after `beginPath` only sets the starting point, so no
                // `moveTo` is needed.
                g.lineTo(n / 2 + Math.cos(turn) * reach, n / 2 + Math.sin(turn) * reach * 0.92);
            }
            g.globalAlpha = 0.05 + random() * 0.16;
            stroke(g, random() < 0.35 ? light : middle, 1 + random() * 6);
        }
        for (let i = 0; i < 26; i++) {
            g.globalAlpha = 0.5 * random();
            circlePath(g, random() * n, random() * n, 0.6 + random() * 1.8);
            fill(g, light);
        }
    });
}

/**
 * Kept at full size, so all sizes of a skill share one drawing. The key is the entry object
 * itself: an equal copy is drawn anew, and a later change to an entry has no effect.
 */
const skillsDrawn = new Map<SkillSign, Canvas>();

/** A skill: a shining sign in its element. */
export function skillIcon(entry: SkillSign, size = 64): Canvas {
    const drawn = skillsDrawn.get(entry) ?? drawSkill(entry);
    skillsDrawn.set(entry, drawn);
    return shrink(drawn, size);
}

function drawSkill(entry: SkillSign): Canvas {
    const canvas = createCanvas(FULL, FULL);
    const g = canvas.getContext('2d');
    const [light, middle] = ELEMENT[entry.element];
    elementGround(g, FULL, entry.element, entry.sign);
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        // A blurred copy in the middle colour lies under the sharp sign as its halo.
        g.filter = 'blur(9px)';
        g.globalAlpha = 0.9;
        g.drawImage(relief(entry.sign, [middle], { ...entry, solid: false }), 0, 0);
    });
    // The entry may replace `fill` and `gloss`, but not `solid`, which comes after it.
    const style = { fill: 0.78, gloss: 1, ...entry, solid: false };
    shadowed(g, 'rgba(0, 0, 0, 0.7)', 5, 3, () =>
        g.drawImage(relief(entry.sign, entry.colours ?? [light, middle], style), 0, 0),
    );
    return canvas;
}

/** A sign alone, for small marks and currencies: drawn at twice its size, which is fine enough. */
export const signIcon = (entry: ItemSign, size: number): Canvas =>
    shrink(relief(entry.sign, entry.colours, { fill: 0.94, ...entry, size: Math.min(FULL, size * 2) }), size);
