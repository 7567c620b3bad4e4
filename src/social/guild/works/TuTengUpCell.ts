/*
 * Shows one material as an item cell, along with the progress it gives, and draws nothing new if
 * the text names no item.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Something that a totem takes: "type&item#count&progress". */
export class TuTengUpCell extends skinned(ItemRendererBase<string>, 'TuTengUpCellSkin') {
    protected override toInitDataBase(): void {
        // "1&500#1&10" gives the cost "500#1" and the progress "10"; the type in front is skipped.
        const [, cost = '', progress = ''] = this.data?.split('&') ?? [];
        const cell = BoxUtil.getOne(cost);
        if (!cell) return;
        // The cell shows how many the player holds, not the count written in the text.
        cell.count = gd.bag.getCount(cell.itemId, true);
        this.item.data = cell;
        this.txt_progress.text = `${Lang.get('进度+')}${progress}`;
    }
}
