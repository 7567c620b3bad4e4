import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { MengZhuLing } from './MengZhuLing';

/** Tabs of the window. */
export const MengzhuLingPopRadio = { begin: -1, mengZhuLing: 0, faQi: 1 } as const;

const NEWS: readonly number[] = [
    Notif.privilegesChanged,
    Notif.dailyRechargeChanged,
    Notif.goalVipChanged,
    Notif.bagChanged,
];

/** Perks that last for ever, and the divine weapon. */
export class MengZhuLingPop extends PopCommon {
    protected override readonly tabs: Tabs = [
        { title: '唯一顶赞', page: MengZhuLing, hint: () => gd.privilege.checkRedHint() },
        { title: '剧毒神器', page: 'GoalVipPanel', hint: () => gd.goalVipData.checkRedhint() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.goalVipData, gd.bag, gd.privilege, gd.recharge);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (NEWS.includes(id)) this.redraw(this.updaRedHint);
    }
}
