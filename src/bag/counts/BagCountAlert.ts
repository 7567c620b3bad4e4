import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { MapModel } from '#net/messages/groups/MapModel';
import { CountPop } from './CountPop';

/** Asks how many of a stack are dropped; the stack's id is its second argument. */
export class BagCountAlert extends CountPop {
    private get stack() {
        return gd.bag.bagDic[String(this.opd.args[1])];
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showNum = 1;
        this.showStack();
    }

    /** The stack may shrink meanwhile, or be gone. */
    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged && data) this.redraw(this.showStack);
    }

    protected override act(): void {
        if (!this.stack) return;
        gd.bag.updatecck(this.stack.lid);
        MapModel.ins().send46(this.stack.lid, this.showNum);
    }

    private showStack(): void {
        if (!this.stack) return this.closeUI();
        const { itemId, lid, count } = this.stack;
        const cell = GridFactory.createItemGridVo(itemId, lid, count);
        this.ask(Lang.get('丢弃物品'), Lang.get('丢 弃'), cell, count);
    }
}
