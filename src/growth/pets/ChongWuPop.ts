/*
 * Puts the companion's pages under tabs and keeps their red dots current. A notice goes to the
 * base class first; the dots are then redrawn if its id is in HINTS.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ChongwuModel } from '#net/messages/groups/ChongwuModel';
import { PopCommon } from '#ui/PopCommon';
import { ChongWuLevelUpPanel } from './ChongWuLevelUpPanel';
import { ChongWuSelectPanel } from './ChongWuSelectPanel';

/** What changes the red dots of its tabs. */
const HINTS: readonly number[] = [
    ...[Notif.petChanged, Notif.bagChanged],
    ...[Notif.petEquipChanged, Notif.petStrengthChanged, Notif.beastArtsChanged],
];

/** The companion: which one it is, and how it grows. */
export class ChongWuPop extends PopCommon {
    /**
     * A page is given as a class or by its name; a tab without `hint`, such as the third, brings
     * no test for a red dot.
     */
    protected override readonly tabs = [
        { title: '侠侣', page: ChongWuSelectPanel, hint: () => gd.chongWu.getSelectHit() },
        { title: '升级', page: ChongWuLevelUpPanel, hint: () => gd.chongWu.getLevelUpHint() },
        { title: '兽决', page: 'ShouJuePanel' },
        { title: '强化', page: 'QiangHuaShouJuePanel', hint: () => gd.shouJue.getQiangHuaHint() },
        { title: '装备', page: 'ChongWuEquipPanel', hint: () => gd.chongWuEquip.getStrengthenHint() },
    ];

    override myCreated(): void {
        super.myCreated();
        // The same request as at login, sent again when the window is made; the first two pages
        // redraw when petChanged comes.
        ChongwuModel.ins().send5();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.chongWu, gd.chongWuEquip, gd.shouJue);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
    }
}
