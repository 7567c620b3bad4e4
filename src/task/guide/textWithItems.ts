import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { horizontal, vertical } from '#kit/layouts';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A place for an item in a text. */
const TOKEN = /itemId:(\d+)/g;
const BREAK = /<br>/i;
/** Heights of a line and of an empty one. */
const [LINE, EMPTY] = [60, 20];
const STYLE = 46;

export const hasItems = (text: string): boolean => text.search(TOKEN) >= 0;

/** Fills a group with the lines of a text, whose items are slots among the words. */
export function layOut(group: Group, text: string, { gap, top }: { gap: number; top: number }): void {
    group.removeChildren();
    group.layout = vertical({ gap, top });
    let row: Group | null = null;
    const newRow = (): Group => {
        const made = group.addChild(Object.assign(new Group(), { touchEnabled: false }));
        made.layout = horizontal({ gap: 6, top, align: 'center' });
        return made;
    };
    const pieces = text.split(TOKEN); // words, item, words, item, …
    pieces.forEach((piece, at) => {
        if (at % 2) {
            row ??= newRow();
            const slot = row.addChild(new BagEquipRender());
            slot.data = GridFactory.createEquipGridVo(Number(piece), null, 1);
            return;
        }
        if (!piece) return;
        const lines = piece.split(BREAK);
        lines.forEach((line, place) => {
            if (line) {
                if (place > 0 || !row) row = newRow();
                row.addChild(wordsOf(line));
            } else if (place > 0 && !lines[place - 1]) {
                newRow().height = EMPTY;
                row = null;
            }
        });
    });
}

function wordsOf(line: string): Label {
    const label = Object.assign(new Label(), { style: STYLE, height: LINE, verticalAlign: 'middle', wrap: false });
    label.runs = Html.toEle(line);
    return label;
}
