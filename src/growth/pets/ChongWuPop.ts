import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ChongwuModel } from '#net/messages/groups/ChongwuModel';
import { PopCommon } from '#ui/PopCommon';
import { ChongWuLevelUpPanel } from './ChongWuLevelUpPanel';
import { ChongWuSelectPanel } from './ChongWuSelectPanel';

/** The companion: which one it is, and how it grows. */
export class ChongWuPop extends PopCommon {
    protected override readonly tabs = [
        { title: '侠侣', page: ChongWuSelectPanel, hint: () => gd.chongWu.getSelectHit() },
        { title: '升级', page: ChongWuLevelUpPanel, hint: () => gd.chongWu.getLevelUpHint() },
    ];

    override myCreated(): void {
        super.myCreated();
        ChongwuModel.ins().send5();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.chongWu);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.petChanged || id === Notif.bagChanged) this.redraw(this.updaRedHint);
    }
}
