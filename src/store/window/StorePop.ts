import { StoreConst } from '#core/contracts/StoreContract';
import { Lang } from '#core/Lang';
import { Vars } from '#core/Vars';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import type { Tabs } from '#ui/tabs/TabPage';
import { StoreWindow } from './StoreWindow';

/** Tabs of the store window. */
export const StoreRadio = {
    sc: 0,
    bs: 1,
    /** Recharging. */
    cz: 2,
    sanguobi: 3,
    shengHuoLing: 4,
    activity: 5,
    jntp: 6,
    fy: 7,
    xuyuan: 8,
    ryzc: 9,
} as const;

/** The host on which coins are sold, too. */
const SELLS_COINS = 3;

/** The stores that the main screen leads to, and recharging. */
export class StorePop extends StoreWindow {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs: Tabs = [
        this.storeTab('元宝', StoreConst.Store_Prop),
        this.storeTab('灵符', StoreConst.Store_Gem),
        { title: Vars.banshu ? '' : '充值', page: 'RechargePop' },
        { title: !Vars.banshu && Vars.loginType === SELLS_COINS ? '三国币' : '', page: 'RechargePop2' },
        this.storeTab('', StoreConst.Store_ShengHuoLing),
        this.storeTab('', StoreConst.Store_Activity),
        this.storeTab('', StoreConst.Store_JNTP),
        this.storeTab('', StoreConst.Store_Fengyun),
        this.storeTab('', StoreConst.Store_XuYuan),
        { title: '' },
    ];

    override refr(): void {
        super.refr();
        ActivityModel.ins().send217();
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        const isWish = tab === StoreRadio.xuyuan;
        if (isWish) this.setLabelTitle(Lang.get('许愿商店'));
        if (this.radioList) this.radioList.visible = !isWish;
    }
}
