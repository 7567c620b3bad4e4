/*
 * Lets the player choose how many of an item to use, counted over its stacks and those of its
 * twin. `showStacks` adds them up and hands the total to `ask` as the limit; on agreement `act`
 * spreads the chosen number over the same stacks.
 */
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { BagModel } from '#net/messages/groups/BagModel';
import { CountPop } from './CountPop';

/** Uses many of a thing at once; it is opened with the item's id. */
export class BatchItemUseAlert extends CountPop {
    /** The stacks of the thing and of its bound or free twin. */
    private get stacks(): BagItem[] {
        const itemId = Number(this.opd.data);
        const twin = cm.item[itemId]?.[ITEM.boundTwin];
        return gd.bag.itemList.filter(item => item.itemId === itemId || item.itemId === twin);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        // `ask` cuts this down to what is held: stacks of 5 and 7 give 12.
        this.showNum = Number.MAX_SAFE_INTEGER; // all of them at first
        this.showStacks();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged && data) this.redraw(this.showStacks);
    }

    protected override act(): void {
        // Stacks are used up in bag order, with one request for each: 6 out of stacks of 5 and 7
        // sends 5, then 1. Once `left` is 0, the remaining stacks are skipped.
        let left = this.showNum;
        for (const { itemId, lid, count } of this.stacks) {
            const part = Math.min(left, count);
            if (part > 0) BagModel.ins().send4(part, itemId, lid, 0);
            left -= part;
        }
    }

    private showStacks(): void {
        const held = this.stacks.reduce((sum, { count }) => sum + count, 0);
        const cell = GridFactory.createItemGridVo(Number(this.opd.data), null, held);
        // The last of them may go while the window is open; then there is nothing left to ask.
        if (held) this.ask(Lang.get('批量使用'), Lang.get('使 用'), cell, held);
        else this.closeUI();
    }
}
