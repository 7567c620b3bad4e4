import type { LayoutValues, SkinReference, SkinValue } from '#kit/skins/SkinTree';
import type { Form } from './ClassReader';
import type { Attribute } from './xml';

const NUMBER = /^-?(?:\d+\.?\d*|\.\d+)$/;
const COLOR = /^(?:#|0x)([\da-f]{6})$/i;

const toNumbers = (text: string): number[] => text.split(/[ ,]+/).map(Number);

/** What an attribute's text stands for; `null`: nothing of this form. */
export function readForm(form: Form, text: string): SkinValue | null {
    if (typeof form !== 'string') return form.includes(text) ? text : null;
    switch (form) {
        case 'text':
            return text;
        case 'value':
            return NUMBER.test(text) ? Number(text) : text;
        case 'number': {
            const color = COLOR.exec(text)?.[1];
            return color ? Number.parseInt(color, 16) : NUMBER.test(text) ? Number(text) : null;
        }
        case 'truth':
            return text === 'true' ? true : text === 'false' ? false : null;
        case 'numbers': {
            const numbers = toNumbers(text);
            return numbers.some(Number.isNaN) ? null : numbers;
        }
        case 'layout':
            return null; // read with its options
        default:
            return /^\w+$/.test(text) ? ({ [form]: text } as unknown as SkinReference) : null;
    }
}

const MEANING: Record<string, string> = {
    number: 'a number',
    truth: 'true or false',
    numbers: 'a list of numbers',
    layout: 'a layout',
};

export const describe = (form: Form): string =>
    typeof form === 'string' ? (MEANING[form] ?? 'a name') : `one of ${form.join(', ')}`;

const LINE = ['gap', 'align', 'pack', 'padding'];
const LAYOUTS: Record<string, readonly string[]> = {
    vertical: LINE,
    horizontal: LINE,
    tiles: ['gap', 'gapX', 'gapY', 'columns', 'rows', 'tileWidth', 'tileHeight', 'align', 'padding'],
    ring: ['radius', 'start', 'step'],
    places: ['places'],
};
const OPTIONS = new Set(Object.values(LAYOUTS).flat());
const ALIGNS = ['start', 'center', 'end', 'justify'];

export const isLayoutOption = (name: string): boolean => name === 'layout' || OPTIONS.has(name);

/** Reads a layout from the attributes that describe it; `fail` gets the one that is wrong. */
export function readLayout(
    attributes: ReadonlyMap<string, Attribute>,
    fail: (attribute: Attribute, text: string) => never,
): SkinReference | null {
    const kind = attributes.get('layout');
    if (!kind) {
        for (const [name, attribute] of attributes) fail(attribute, `"${name}" needs a layout`);
        return null;
    }
    const allowed = LAYOUTS[kind.value];
    if (!allowed) return fail(kind, `layout="${kind.value}" is not one of ${Object.keys(LAYOUTS).join(', ')}`);
    const options: LayoutValues = {};
    for (const [name, attribute] of attributes) {
        const { value } = attribute;
        if (name === 'layout') continue;
        if (!allowed.includes(name)) fail(attribute, `a ${kind.value} layout has no "${name}"`);
        if (name === 'align' || name === 'pack') {
            if (!ALIGNS.includes(value)) fail(attribute, `${name}="${value}" is not one of ${ALIGNS.join(', ')}`);
            options[name] = value;
            continue;
        }
        const numbers = toNumbers(value);
        if (numbers.some(Number.isNaN)) fail(attribute, `${name}="${value}" is not a number`);
        const [first = 0, second = first, third = first, fourth = second] = numbers;
        if (name === 'places') options.places = numbers.flatMap((x, at) => (at % 2 ? [] : [[x, numbers[at + 1] ?? 0]]));
        else if (name === 'padding') Object.assign(options, { left: first, top: second, right: third, bottom: fourth });
        else if (name === 'gap' && kind.value === 'tiles')
            Object.assign(options, { gapX: first, gapY: first, ...options });
        else options[name] = first;
    }
    return { layout: kind.value, options };
}

/** The name that was most likely meant, for messages. */
export function nearest(name: string, names: Iterable<string>): string | null {
    let best: string | null = null;
    let least = Math.max(2, name.length / 3) + 0.5;
    for (const other of names) {
        const distance = distanceOf(name.toLowerCase(), other.toLowerCase(), least);
        if (distance >= least) continue;
        least = distance;
        best = other;
    }
    return best;
}

/** How many letters have to be added, taken out or changed; gives up at `most`. */
function distanceOf(from: string, to: string, most: number): number {
    if (Math.abs(from.length - to.length) >= most) return most;
    let row = Array.from({ length: to.length + 1 }, (_, at) => at);
    for (let i = 1; i <= from.length; i++) {
        const next = [i];
        for (let j = 1; j <= to.length; j++) {
            const same = from[i - 1] === to[j - 1] ? 0 : 1;
            next.push(Math.min((next[j - 1] ?? 0) + 1, (row[j] ?? 0) + 1, (row[j - 1] ?? 0) + same));
        }
        row = next;
    }
    return row[to.length] ?? most;
}
