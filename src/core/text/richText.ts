/**
 * The tag language of the game's texts: `font` with `color` and `size`, `u`, `a` with "event:" and a payload,
 * and `br`. Anything else between "<" and ">" is text.
 */
export interface TextStyle {
    textColor?: number;
    size?: number;
    underline?: boolean;
    /** "event:" and what the text field's link event carries. */
    href?: string;
}

/** A piece of text of one look. */
export interface TextElement {
    text: string;
    style?: TextStyle;
}

const TAG = /<(\/?)(font|u|a|br)\b([^<>]*?)\/?>/gi;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", '#39': "'" };

/** Makes a text that a player typed harmless inside rich text: it shows as it was typed. */
export const escapeText = (text: string): string =>
    text.replace(/[<>&]/g, sign => (sign === '&' ? '&amp;' : sign === '<' ? '&lt;' : '&gt;'));

const decode = (text: string): string =>
    text.includes('&') ? text.replace(/&(lt|gt|amp|quot|apos|#39);/g, (all, name) => ENTITIES[name] ?? all) : text;

/** A colour as texts write it: a decimal number, "#rrggbb" or "0xrrggbb". */
export function readColour(text: string): number | undefined {
    const hex = /^(?:#|0x)([0-9a-f]{1,6})$/i.exec(text);
    const colour = hex?.[1] ? Number.parseInt(hex[1], 16) : text === '' ? Number.NaN : Number(text);
    return Number.isInteger(colour) && colour >= 0 && colour <= 0xffffff ? colour : undefined;
}

function styleOf(tag: string, attributes: string): TextStyle {
    if (tag === 'u') return { underline: true };
    const style: TextStyle = {};
    for (const [, name = '', double, single, bare = ''] of attributes.matchAll(ATTRIBUTE)) {
        const value = decode(double ?? single ?? bare);
        const key = name.toLowerCase();
        if (tag === 'a') {
            if (key === 'href' && value.startsWith('event:')) style.href = value;
        } else if (key === 'color') style.textColor = readColour(value);
        else if (key === 'size' && Number(value) > 0) style.size = Number(value);
    }
    return style;
}

/** Reads a text in the tag language. A tag that is closed without being open, or never closed, does no harm. */
export function parseRichText(text: string): TextElement[] {
    const pieces: TextElement[] = [];
    const open: { tag: string; style: TextStyle }[] = [{ tag: '', style: {} }];
    const add = (part: string): void => {
        if (!part) return;
        const style = open[open.length - 1]?.style ?? {};
        const before = pieces[pieces.length - 1];
        if (before && before.style === (open.length > 1 ? style : undefined)) before.text += decode(part);
        else pieces.push(open.length > 1 ? { text: decode(part), style } : { text: decode(part) });
    };
    let from = 0;
    for (const { index = 0, 0: all, 1: closing, 2: name = '', 3: attributes = '' } of text.matchAll(TAG)) {
        add(text.slice(from, index));
        from = index + all.length;
        const tag = name.toLowerCase();
        if (tag === 'br') add('\n');
        else if (closing) {
            const at = open.map(entry => entry.tag).lastIndexOf(tag);
            if (at > 0) open.splice(at);
        } else {
            const style = { ...open[open.length - 1]?.style };
            for (const [key, value] of Object.entries(styleOf(tag, attributes)))
                if (value !== undefined) Object.assign(style, { [key]: value });
            open.push({ tag, style });
        }
    }
    add(text.slice(from));
    return pieces;
}
