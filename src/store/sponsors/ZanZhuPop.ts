import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIData } from '#core/UIData';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { PopCommon } from '#ui/PopCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { ZanZhuHuiShou } from './ZanZhuHuiShou';
import { ZanZhuStore } from './ZanZhuStore';
import { FIRST_DROPS, ZanZhuXianShiShouBao } from './ZanZhuXianShiShouBao';

function hasFirstDrops(): boolean {
    const row = cm.activitys[FIRST_DROPS];
    return row !== undefined && ActivityTimeUtil.checkActivityState(row) && Logic.checkCondition(row.conditions);
}

/** What sponsors hand in, win and buy. */
export class ZanZhuPop extends PopCommon {
    protected override readonly tabs: Tabs = [
        { title: '赞助回收', page: ZanZhuHuiShou, hint: () => gd.zanZhu.getHuiShouRedHint() },
        { title: '限时首爆', page: ZanZhuXianShiShouBao },
        { title: '赞助商店', page: ZanZhuStore, data: () => new UIData(StoreConst.Store_zanzhu) },
    ];

    override refr(): void {
        this.nameTabs();
        super.refr();
        this.bindSubject(gd.zanZhu, gd.bag, gd.store);
        StoreModel.ins().send2(StoreConst.Store_zanzhu);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.bagChanged) this.redraw(this.updaRedHint);
        else if (id === Notif.storeListArrived && data === StoreConst.Store_zanzhu) this.redraw(this.listTabs);
    }

    /** Leaves out what has nothing to show now. */
    private nameTabs(): void {
        const shown = [true, hasFirstDrops(), gd.store.getBuyZanZhuStore()];
        this.radioName = this.tabs.map((tab, at) => (shown[at] ? (tab?.title ?? '') : ''));
    }

    private listTabs(): void {
        const before = this.radioName.join();
        this.nameTabs();
        if (this.radioName.join() === before) return;
        this.showRadio();
    }
}
