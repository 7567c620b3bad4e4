import type { TextRun } from '#platform/text/TextRun';

/**
 * The tag language of the game's texts: `font` with `color` and `size`, `u`, `a` with "event:" and a payload,
 * and `br`. Anything else between "<" and ">" is text.
 */
type Style = Omit<TextRun, 'text'>;

const TAG = /<(\/?)(font|u|a|br)\b([^<>]*?)\/?>/gi;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/gi;
const EVENT = 'event:';
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", '#39': "'" };

/** Makes a text that a player typed harmless inside rich text: it shows as it was typed. */
export const escapeText = (text: string): string =>
    text.replace(/[<>&]/g, sign => (sign === '&' ? '&amp;' : sign === '<' ? '&lt;' : '&gt;'));

const decode = (text: string): string =>
    text.includes('&') ? text.replace(/&(lt|gt|amp|quot|apos|#39);/g, (all, name) => ENTITIES[name] ?? all) : text;

/** A colour as texts write it: a decimal number, "#rrggbb" or "0xrrggbb". */
function readColour(text: string): number | undefined {
    const hex = /^(?:#|0x)([0-9a-f]{1,6})$/i.exec(text);
    const colour = hex?.[1] ? Number.parseInt(hex[1], 16) : text === '' ? Number.NaN : Number(text);
    return Number.isInteger(colour) && colour >= 0 && colour <= 0xffffff ? colour : undefined;
}

function styleOf(tag: string, attributes: string): Style {
    if (tag === 'u') return { underline: true };
    const style: Style = {};
    for (const [, name = '', double, single, bare = ''] of attributes.matchAll(ATTRIBUTE)) {
        const value = decode(double ?? single ?? bare);
        const key = name.toLowerCase();
        if (tag === 'a') {
            if (key === 'href' && value.startsWith(EVENT)) style.link = value.slice(EVENT.length);
        } else if (key === 'color') style.color = readColour(value);
        else if (key === 'size' && Number(value) > 0) style.size = Number(value);
    }
    return style;
}

/** Reads a text in the tag language. A tag that is closed without being open, or never closed, does no harm. */
export function parseRichText(text: string): TextRun[] {
    const runs: TextRun[] = [];
    const open: { tag: string; style: Style }[] = [];
    const add = (part: string): void => {
        if (part) runs.push({ text: decode(part), ...open[open.length - 1]?.style });
    };
    let from = 0;
    for (const { index = 0, 0: all, 1: closing, 2: name = '', 3: attributes = '' } of text.matchAll(TAG)) {
        add(text.slice(from, index));
        from = index + all.length;
        const tag = name.toLowerCase();
        if (tag === 'br') add('\n');
        else if (closing) {
            const at = open.map(entry => entry.tag).lastIndexOf(tag);
            if (at >= 0) open.splice(at);
        } else open.push({ tag, style: { ...open[open.length - 1]?.style, ...known(styleOf(tag, attributes)) } });
    }
    add(text.slice(from));
    return runs;
}

/** Without what is not set: it must not cover the look around it. */
const known = (style: Style): Style =>
    Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
