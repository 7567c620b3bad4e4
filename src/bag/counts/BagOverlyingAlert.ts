import type { BagItem } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { Lang } from '#core/Lang';
import { CountPop } from './CountPop';

/** Asks how many of a stack, with which it is opened, to split off. */
export class BagOverlyingAlert extends CountPop {
    private get info(): Pick<BagItem, 'itemId' | 'lid' | 'count'> {
        return this.opd.data as BagItem;
    }

    override refr(): void {
        super.refr();
        const { itemId, lid, count } = this.info;
        this.showNum = 1;
        const cell = GridFactory.createItemGridVo(itemId, lid, count);
        this.ask(Lang.get('拆分物品'), Lang.get('拆 分'), cell, Math.max(1, count - 1));
    }

    /** No server splits stacks yet. */
    protected override act(): void {}
}
