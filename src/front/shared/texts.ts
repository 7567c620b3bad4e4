import { qufu } from '#front/qufu';
import { copyright } from '#front/settings';
import type { Image } from '#kit/Image';
import type { TextRun } from '#platform/text/TextRun';

/** The publication notice, one part a line; the page's own where the operator gives none. */
export const publicationNotice = (): string => (qufu.edition ? qufu.edition.split(',').join('\n') : copyright());

/** Shows the mark that names the youngest players the game is meant for, if there is one. */
export function showAge(image: Image): void {
    const age = qufu.agetips.nExt7 ?? '';
    image.visible = age !== '';
    image.source = age === '' ? '' : `bg_sl_0${age}`;
}

const TAG = /<(\/?)(font|u|b|br|p)\b([^<>]*)>/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', nbsp: ' ' };
type Look = Omit<TextRun, 'text'>;

/** The operator's rich text: `font` with `color` and `size`, `u`, `b`, `br` and `p`. */
export function richText(text: string): TextRun[] {
    const runs: TextRun[] = [];
    const open: { tag: string; look: Look }[] = [];
    const add = (part: string): void => {
        const shown = part.replace(/&(\w+);/g, (all, name: string) => ENTITIES[name] ?? all);
        if (shown) runs.push({ text: shown, ...open[open.length - 1]?.look });
    };
    let from = 0;
    for (const { index = 0, 0: all, 1: closing, 2: name = '', 3: attributes = '' } of text.matchAll(TAG)) {
        add(text.slice(from, index));
        from = index + all.length;
        const tag = name.toLowerCase();
        if (tag === 'br' || (tag === 'p' && closing)) add('\n');
        else if (closing) open.splice(Math.max(0, open.map(entry => entry.tag).lastIndexOf(tag)));
        else if (tag !== 'p') open.push({ tag, look: { ...open[open.length - 1]?.look, ...lookOf(tag, attributes) } });
    }
    add(text.slice(from));
    return runs;
}

function lookOf(tag: string, attributes: string): Look {
    if (tag === 'u') return { underline: true };
    if (tag === 'b') return { bold: true };
    const color = /\bcolor\s*=\s*["']?(?:#|0x)([0-9a-f]{6})/i.exec(attributes)?.[1];
    const size = /\bsize\s*=\s*["']?(\d+)/i.exec(attributes)?.[1];
    return { ...(color && { color: Number.parseInt(color, 16) }), ...(size && { size: Number(size) }) };
}
