import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Notif, TASK_NEWS } from '#core/Notif';
import { UIData } from '#core/UIData';
import { XiuluozhanchangcjModel } from '#net/messages/groups/XiuluozhanchangcjModel';
import { PopCommon } from '#ui/PopCommon';
import { XiuLuoAchievement } from './XiuLuoAchievement';
import { XiuLuoXunZhang } from './XiuLuoXunZhang';
import { XiuLuoZhanChangPanel } from './XiuLuoZhanChangPanel';

export const XiuLuoPopRadio = { zhanChang: 0, shop: 1, xunZhang: 2, chengJiu: 3 } as const;

const DOTS: readonly number[] = [
    ...TASK_NEWS,
    Notif.redDotsChanged,
    Notif.medalChanged,
    Notif.ladderAchievementChanged,
];

/** The ladder: battles of three against three, what they pay, and what they make of a player. */
export class XiuLuoPop extends PopCommon {
    protected override readonly tabs = [
        { title: '战场', page: XiuLuoZhanChangPanel },
        { title: '商店', page: 'Store', data: () => new UIData(StoreConst.Store_XiuLuo) },
        { title: '勋章', page: XiuLuoXunZhang, hint: () => gd.xiuluoxunzhang.redHint },
        { title: '成就', page: XiuLuoAchievement, hint: () => gd.xiuLuoAchievement.getAchievementPanelRedHint() },
    ];

    override myCreated(): void {
        super.myCreated();
        XiuluozhanchangcjModel.ins().send1();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xiuluoxunzhang, gd.xiuLuoAchievement, gd.task);
        const wanted = Number(this.opd.args[3]);
        if (wanted >= XiuLuoPopRadio.shop && wanted <= XiuLuoPopRadio.chengJiu) this.onRadioSelected(wanted);
    }

    override update(id: number): void {
        if (DOTS.includes(id)) this.redraw(this.updaRedHint);
    }
}
