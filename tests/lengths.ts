import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { baseLayer } from '#core/MainLayer';
import { BitmapLabel } from '#kit/BitmapLabel';
import { Button } from '#kit/Button';
import { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label, labelRules } from '#kit/Label';
import { Scroller } from '#kit/lists/Scroller';
import { InBuffer } from '#net/messages/InBuffer';
import { lending } from './harness/rows';
import { type Area, areaOf, cardOf, SLACK } from './harness/shown';

/** A character that no sample table has: whatever shows it was made longer. */
const SIGN = '鲸';
const PERSON = `S1234.独孤求败之剑${SIGN}`;
/** How long an operator's names are, and his texts; what is longer than `SHORT` is a text. */
const [NAME, SHORT, TEXT] = [12, 15, 150];
/** What goals ask for; some only have a name. */
const [GOAL, GOAL_NAME] = [30, 6];
/** Amounts, not years, times or the numbers of servers. Those of five digits and more are of the kind that grows. */
const AMOUNT = /(?<![A-Z:\d.])(?!20[0-3]\d)\d{3,}(?!:)/g;
const LARGEST = 9_876_543_210;
const larger = (amount: string): string => String(amount.length < 5 ? 987_654 : LARGEST);
/** Words: no lists, no conditions, no links. */
const WORDS = /^(?=.*[一-鿿])[^#|&_/@=A-Za-z]+$/;
/** Words may have colours and new lines. */
const MARKS = /<[^>]*>/g;
/** Tables whose names have their lengths by agreement: of attributes, and below the signs of activities. */
const FIXED = /^attr|^activebuttons$/;
/** Smaller text can't be read on a phone; windows may still be opening. */
const SMALLEST = 13;

const longer = (text: string): string =>
    WORDS.test(text.replace(MARKS, '')) ? text.padEnd(text.length > SHORT ? TEXT : NAME, SIGN) : text;

const longerGoal = (text: string): string =>
    WORDS.test(text) && text.length > GOAL_NAME ? text.padEnd(GOAL, SIGN) : longer(text);

function lengthenAll(entries: object): void {
    for (const [key, value] of Object.entries(entries))
        if (typeof value === 'string')
            Reflect.set(entries, key, key === 'goalShow' ? longerGoal(value) : longer(value));
        else if (value && typeof value === 'object') lengthenAll(value);
}

let isLong = false;

/** From now on tables have names and texts, and the server's people names, as long as they may get. */
export function lengthen(): void {
    if (isLong) return;
    isLong = true;
    lending.change = (name, entries) => {
        if (!FIXED.test(name)) lengthenAll(entries);
    };
    for (const [name, table] of Object.entries(cm)) if (table && typeof table === 'object') lending.change(name, table);
    const { readString } = InBuffer.prototype;
    InBuffer.prototype.readString = function (): string {
        const text = readString.call(this);
        return /^[一-鿿]{2,7}$/.test(text) ? PERSON : text;
    };
    for (const [name, shorten] of Object.entries(Html))
        if (name.startsWith('numToWan'))
            Reflect.set(Html, name, (value: number) => shorten(Math.abs(value) < 1000 ? value : LARGEST));
    const { rewrite } = labelRules;
    labelRules.rewrite = text => rewrite(text).replace(AMOUNT, larger);
    const painted = Object.getOwnPropertyDescriptor(BitmapLabel.prototype, 'text');
    Object.defineProperty(BitmapLabel.prototype, 'text', {
        ...painted,
        set(text: string | number) {
            painted?.set?.call(this, String(text).replace(AMOUNT, larger));
        },
    });
}

const isLonger = ({ text }: Label | BitmapLabel): boolean =>
    text.includes(SIGN) || text.includes('98.7') || text.search(AMOUNT) >= 0;

/** Where a label's characters stand. */
function inkOf(label: Label): Area {
    const { lines } = label.layout;
    const [left, right] = [lines.map(({ x }) => x), lines.map(({ x, width }) => x + width)];
    const bottom = lines.map(({ y, height }) => y + height);
    return areaOf(label, Math.min(...left), lines[0]?.y, Math.max(...right), Math.max(...bottom));
}

const common = (a: Area, b: Area): Area => [
    Math.max(a[0], b[0]),
    Math.max(a[1], b[1]),
    Math.min(a[2], b[2]),
    Math.min(a[3], b[3]),
];
const meet = (a: Area, b: Area): boolean => {
    const [left, top, right, bottom] = common(a, b);
    return right - left > SLACK && bottom - top > SLACK;
};
const holds = ([left, top, right, bottom]: Area, [x, y, toX, toY]: Area): boolean =>
    x >= left - SLACK && y >= top - SLACK && toX <= right + SLACK && toY <= bottom + SLACK;

interface Seen {
    control: Control;
    area: Area;
    /** What scrolls, or hides the rest of it. */
    window: Area | null;
}

/** The texts, buttons and pictures that can be seen, in the order in which they are drawn. */
function seenIn(control: Control, around: Area | null, seen: Seen[]): Seen[] {
    if (!control.visible || !control.alpha) return seen;
    const clip = control instanceof Scroller ? control : control.mask instanceof Control ? control.mask : null;
    const own = clip && areaOf(clip);
    const window = own && around ? common(own, around) : (own ?? around);
    const isText = (control instanceof Label || control instanceof BitmapLabel) && control.text.trim();
    if (isText || control instanceof Button || (control instanceof Image && control.source)) {
        const whole = control instanceof Label ? inkOf(control) : areaOf(control);
        const area = window ? common(whole, window) : whole;
        if (area[0] < area[2] && area[1] < area[3]) seen.push({ control, area, window });
    }
    if (control instanceof Group) for (const child of control.children) seenIn(child, window, seen);
    return seen;
}

const isIn = (control: Control | null, group: Control): boolean =>
    control !== null && (control === group || isIn(control.parent, group));

/** Whether two of them stand on each other, with no picture between them. */
function collide(one: Seen, other: Seen, seen: readonly Seen[]): boolean {
    if (!meet(one.area, other.area) || isIn(one.control, other.control) || isIn(other.control, one.control))
        return false;
    const [from = 0, to = 0] = [seen.indexOf(one), seen.indexOf(other)].sort((a, b) => a - b);
    const below = seen[from]?.control;
    const shared = common(one.area, other.area);
    return !seen
        .slice(from + 1, to)
        .some(({ control, area }) => control instanceof Image && holds(area, shared) && below && !isIn(control, below));
}

/** What is wrong with a text that has become longer. */
function faultOf(text: Seen, seen: readonly Seen[]): string {
    const { control, area, window } = text;
    const other = seen.find(
        one =>
            !(one.control instanceof Image) &&
            !(one.control instanceof Button && holds(one.area, area)) &&
            collide(text, one, seen),
    );
    if (other) return `covers ${nameOf(other.control)}`;
    const card = cardOf(control);
    const [left, , right, bottom] = card ? areaOf(card) : area;
    if (!window && (area[0] < left - SLACK || area[2] > right + SLACK || area[3] > bottom + SLACK))
        return 'leaves its place';
    return control instanceof Label &&
        control.layout.lines.some(line => line.height * control.view.worldTransform.a < SMALLEST)
        ? 'is too small'
        : '';
}

/** The part's name in the view that has it. */
function nameOf(control: Control): string {
    for (let view = control.parent; view; view = view.parent) {
        const id = Object.entries(view).find(([, part]) => part === control)?.[0];
        if (id) return `${view.constructor.name}.${id}`;
    }
    return control.constructor.name;
}

/** Tells which long texts cover others or buttons, leave their place, or can't be read. */
export function lengths(): string[] {
    return [baseLayer.popLayer, baseLayer.mainLayer]
        .flatMap(layer => layer.children)
        .flatMap(view => {
            const seen = seenIn(view, null, []);
            return seen
                .filter(
                    ({ control }) => (control instanceof Label || control instanceof BitmapLabel) && isLonger(control),
                )
                .filter(({ control }) => control.toStage().x >= 0) // the panel at the left edge may be folded away
                .map(one => [nameOf(one.control), faultOf(one, seen)])
                .filter(([, fault]) => fault)
                .map(words => words.join(' '));
        });
}
