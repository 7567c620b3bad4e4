/*
 * Turns a list of `Content` into controls in one group, from top to bottom. `fill` threads a y
 * through `add`, which picks the method for the kind of content and answers where the next one
 * begins. Pictures and glows answer the y they were given, so the following block lies beside
 * them. While filling, the attributes of a basic block are kept in `basic`, in the form that
 * `ArrowsFactory.compare` takes. `fill` only adds, so `clear` has to come before another piece is
 * shown.
 */
import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Long } from '#net/messages/Long';
import { AttrComponent } from '../../attributes/AttrComponent';
import { UISceneEffectAnimation } from '../../previews/UISceneEffectAnimation';
import { BagEquipRender } from '../../slots/BagEquipRender';
import { textSize } from '../textSize';
import type { Content, Entry, ItemLine } from './Content';

const LEFT = 14;
const TEXT_WIDTH = 324;
const LINE_WIDTH = 326;
/** Room after a text, and around a line. */
const [AFTER_TEXT, AROUND_LINE] = [12, 8];
/** Scale of an item's slot beside its name, and beside texts. */
const [SMALL, HALF] = [0.3, 0.6];

/** Puts the parts of a tip one below the other. Everything that adds something answers where the next part begins. */
export class TipBody {
    /** The block whose attributes are compared, and its text. */
    basic: { shown: AttrComponent; text: string } | null = null;

    constructor(private readonly group: Group) {}

    /**
     * Forgets the compared block together with its control, so that nobody is handed a disposed
     * one.
     */
    clear(): void {
        this.basic = null;
        this.group.disposeChildren();
    }

    fill(contents: readonly Content[], top: number): number {
        return contents.reduce((y, content) => this.add(content, y), top);
    }

    /** A line, then texts. `marker`: a sign of one or the other kind behind each attribute. */
    addBlock(top: number, entries: readonly Entry[], marker = 0): number {
        // `top` already holds the 12 after the last text; that is swapped for 8 around the line. A
        // text ending at 100 gives top 112, the line lies from 108 to 116, and the new texts begin
        // at 124.
        let y = this.addLine(top - AFTER_TEXT + AROUND_LINE) + AROUND_LINE;
        for (const { txt, attr, txt2 } of entries) {
            if (txt) y = this.addText(txt, y);
            if (attr) y = this.addAttributes(attr, y - 2, 12, marker);
            if (txt2) y = this.addText(txt2, y, 16);
        }
        return y;
    }

    private add(content: Content, y: number): number {
        if ('block' in content) {
            const bottom = this.addBlock(y, content.block);
            // Has to follow `addBlock` directly, since it looks at the last child of the group.
            if (content.isBasic) this.basic = this.lastAttributes(content.block);
            return bottom;
        }
        if ('item' in content) return this.addItem(content.item, y);
        if ('stone' in content) return this.addStone(content.stone, y);
        // Answers y unchanged. A block that follows draws its own line at the same y - 4, so the
        // two coincide.
        if ('line' in content) this.addLine(y - 4);
        else if ('picture' in content) this.addSlot(content.picture, HALF, y + 35);
        else this.play(content.glow, y);
        return y;
    }

    private addLine(y: number): number {
        const line = Object.assign(new Image('com_line_yellow'), { x: LEFT, y, width: LINE_WIDTH, height: 8 });
        return this.bottomOf(line);
    }

    private addText(text: string, y: number, size = 14): number {
        const label = Object.assign(new Label(), { x: LEFT, y, lineSpacing: 6, maxWidth: TEXT_WIDTH });
        Object.assign(label, { size: textSize(size), color: BRIGHT, runs: Html.toEle(text) });
        return this.bottomOf(label) + AFTER_TEXT;
    }

    private addAttributes(text: string, y: number, size = 14, marker = 0): number {
        const shown = new AttrComponent(textSize(size), TEXT_WIDTH, 0, size < 14 ? 4 : 0);
        shown.setInfo(text, marker);
        return this.bottomOf(Object.assign(shown, { x: LEFT, y })) + AFTER_TEXT;
    }

    private addItem({ itemId, style, gap = 3, txt, attr }: ItemLine, top: number): number {
        const slot = this.addSlot(itemId, SMALL, top + 2);
        // The slot's height does not include its scale, so it is applied here: 82 high gives 24.6,
        // rounded up to 25.
        const size = Math.ceil(slot.height * SMALL);
        const name = new Label(slot.data?.config?.[ITEM.name] ?? '');
        Object.assign(name, { x: LEFT + size + gap, y: top + 5, size: textSize(16), color: Logic.getCol(style) });
        // Continues below the lower of picture and name, as a long name or a large slot may reach
        // further down.
        let y = Math.max(slot.y + size, this.bottomOf(name)) + 5;
        if (txt) y = this.addText(txt, y);
        return attr ? this.addAttributes(attr, y) : y;
    }

    private addStone({ icon, txt, attr, isFirst }: StoneLine, top: number): number {
        // The first stone gets the same distances as a block: line at top - 4, text at top + 12.
        const y = isFirst ? this.addLine(top - 4) + AROUND_LINE : top;
        const textBottom = this.addText(txt, y);
        const size = 24;
        const picture = Object.assign(new Image(icon), { x: 10, width: size, height: size });
        // Counted from the bottom, because the text may have several lines. With a text ending at
        // 100 and letters of 14, the middle of the last line is 93 and the picture begins at 81.
        picture.y = textBottom - AFTER_TEXT - textSize(14) / 2 - size / 2; // beside the name, the last line of the text
        this.group.addChild(picture);
        return attr ? this.addAttributes(attr, textBottom) : textBottom;
    }

    private addSlot(itemId: number, scale: number, y: number): BagEquipRender {
        const slot = Object.assign(new BagEquipRender(), { x: LEFT, y, scaleX: scale, scaleY: scale });
        this.group.addChild(slot);
        slot.touchChildren = false;
        // A record made from the number alone, enough for the picture and for the name that
        // `addItem` reads from it.
        slot.data = GridFactory.createEquipGridVo(itemId, Long.Zero, 0);
        return slot;
    }

    private play(effectId: number, top: number): void {
        const effect = Object.assign(new UISceneEffectAnimation(), { x: 25, y: top + 32 });
        // The effect gets the group through `init` and is not measured, so it takes no room in the
        // column.
        effect.init(this.group, effectId, 50);
    }

    private bottomOf(part: Control): number {
        // Expects a part that already has its text, size and y, since its height is read at once
        // to place the next one.
        this.group.addChild(part);
        return part.y + part.height;
    }

    private lastAttributes(entries: readonly Entry[]): TipBody['basic'] {
        // Works only if the attributes are the last thing in the block: a `txt2` after them makes
        // the last child a label, and the answer is null.
        const shown = this.group.children[this.group.children.length - 1];
        const text = entries[entries.length - 1]?.attr;
        return shown instanceof AttrComponent && text ? { shown, text } : null;
    }
}

type StoneLine = Extract<Content, { stone: unknown }>['stone'];
const BRIGHT = 0xe1dac0;
