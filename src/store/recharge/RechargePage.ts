import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { grid } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { UIBase } from '#ui/UIBase';
import { LargeRechargePopRenderer } from './LargeRechargePopRenderer';
import { RechargePopRenderer } from './RechargePopRenderer';

const LISTED = 1;
/** So few products fill the page in larger cells. */
const FEW = 4;
/** The light around the cells needs room. */
const PLACES = { gapX: 4, gapY: 4, left: 6, right: 6, top: 6, bottom: 6 };
const NEWS: readonly number[] = [Notif.vipLevelChanged, Notif.vipAwardsChanged, Notif.boughtProductsChanged];

/** Lists what is sold for money. */
export abstract class RechargePage extends skinned(UIBase, 'RechargePopSkin') {
    /** The recharges that it lists. */
    protected abstract readonly kind: number;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.recharge, gd.bag);
        RechargeModel.ins().send1();
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.RechargeAlert);
    }

    abstract updateInfo(): void;

    /** `isOffered`: which of the rows that follow no other one. */
    protected listProducts(isOffered: (row: Row<'recharge'>) => boolean): void {
        const products = Object.values(cm.recharge).filter(row => {
            if (row.type !== LISTED || row.chongzhileixing !== this.kind) return false;
            if (!Logic.checkCondition(row.condition)) return false;
            return row.preId ? row.preId <= gd.recharge.maxRechargeId : isOffered(row);
        });
        const isShort = products.length <= FEW;
        this._list.itemRenderer = isShort ? LargeRechargePopRenderer : RechargePopRenderer;
        this._list.layout = grid({ columns: isShort ? 2 : 4, ...PLACES });
        this._list.items = products;
    }
}
