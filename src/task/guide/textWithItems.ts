import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { horizontal, vertical } from '#kit/layouts';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A place for an item in a text. */
const TOKEN = /itemId:(\d+)/g;
const BREAK = /<br>/i;
/** Heights of a line and of an empty one. */
const [LINE, EMPTY] = [60, 20];
/** Between words and items, and the size of these. */
const [GAP, SLOT] = [6, 60];
const STYLE = 46;

export const hasItems = (text: string): boolean => text.search(TOKEN) >= 0;

/** Fills a group with the lines of a text, whose items are slots among the words. `width`: longer lines go on below. */
export function layOut(group: Group, text: string, { gap, top, width }: Record<'gap' | 'top' | 'width', number>): void {
    group.removeChildren();
    group.layout = vertical({ gap, top });
    let row: Group | null = null;
    let room = width;
    const newRow = (): Group => {
        const made = group.addChild(Object.assign(new Group(), { touchEnabled: false }));
        made.layout = horizontal({ gap: GAP, top, align: 'center' });
        room = width;
        return made;
    };
    const add = <P extends Control>(part: P, wide: number): P => {
        if (!row || (row.children.length && wide > room)) row = newRow();
        room -= wide + GAP;
        return row.addChild(part);
    };
    const pieces = text.split(TOKEN); // words, item, words, item, …
    pieces.forEach((piece, at) => {
        if (at % 2) {
            const slot = add(new BagEquipRender(), SLOT);
            slot.data = GridFactory.createEquipGridVo(Number(piece), null, 1);
            return;
        }
        if (!piece) return;
        const lines = piece.split(BREAK);
        lines.forEach((line, place) => {
            if (line) {
                if (place > 0) row = null;
                const words = wordsOf(line, width);
                add(words, words.textWidth);
            } else if (place > 0 && !lines[place - 1]) {
                newRow().height = EMPTY;
                row = null;
            }
        });
    });
}

function wordsOf(line: string, maxWidth: number): Label {
    const label = Object.assign(new Label(), { style: STYLE, minHeight: LINE, maxWidth, verticalAlign: 'middle' });
    label.runs = Html.toEle(line);
    return label;
}
