import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { TreasuremapModel } from '#net/messages/groups/TreasuremapModel';
import { Store } from '../window/Store';
import { TreasureMapStoreItemRender } from './TreasureMapStoreItemRender';

/** What the mystery store has drawn for the player. */
export class TreasureMapStorePanel extends Store {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = TreasureMapStoreItemRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.cangbaotu);
    }

    override update(id: number): void {
        if (id === Notif.treasureStoreDrawn) this.redraw(this.updateBaseInfo);
        else if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.updateBagMoney);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.TreasureMapStoreBuyItemAlert);
    }

    override updateBaseInfo(): void {
        const drawn = gd.cangbaotu.cangBaoTuStoreInfo?.randomCfgId ?? [];
        this.list_item.items = drawn.flatMap(id => cm.shenMiStore[id] ?? []).map(cfg => ({ cfg }));
        this.grp_none.visible = !drawn.length;
    }

    override showMoneyIcon(): void {
        super.showMoneyIcon();
        this.grp_xuelong.visible = true;
    }

    protected override askForList(): void {
        TreasuremapModel.ins().send6(); // answered by `treasureStoreDrawn`
    }
}
