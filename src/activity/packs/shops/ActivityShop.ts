/*
 * Runs a store page whose store and money both come from the activity's `param`. Opening the page
 * reads the two numbers, empties the list and asks the server for the store; the notices that
 * follow fill the list and keep the money count current. Each row goes to its cell wrapped as a
 * `ShopWare`. A purchase also sends the item's icon flying from its cell to the bag.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { moneyTipOn } from '#ui/tips/itemTips';
import { bagFlight } from '#world/entities/bagFlight';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';

interface Parts {
    list: List;
    txt_time: Label;
    icon_money: Image;
    txt_coin: Label;
    /** Leads to where the money is earned. */
    btn_qh: Button;
}

/** What a cell of these shops shows. */
export interface ShopWare {
    cfg: Row<'store'>;
    bg: string;
}

/** The icon's middle, from the corner of its cell. */
const ICON = { x: 66, y: 60 };

/** A store that takes the money of an activity: `param` names both. */
export abstract class ActivityShop extends needs<Parts>()(ActivityPage) {
    protected abstract readonly cell: RendererClass;
    protected storeType = 0;
    protected moneyType = 0;
    protected itemBgSource = '';

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = this.cell;
        this.addAutoEventListener(this.earn, this.btn_qh);
        moneyTipOn(this.icon_money, () => this.moneyType);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        // The first number is the store and the second the money; a missing one becomes 0. This
        // must come before `updateCoin` and the request, which both read these fields.
        [this.storeType = 0, this.moneyType = 0] = readNumbers(String(this.actMsg.param));
        // The page may have shown another store before, and its rows must not stay while the
        // answer is on its way.
        this.list.items = [];
        this.showTimeLeft(this.txt_time);
        this.updateCoin();
        StoreModel.ins().send2(this.storeType); // answered by `storeListArrived`
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.updateCoin);
        // Comes before the redraw is asked for, so that the cell is looked up in the list from
        // which the player bought.
        if (id === Notif.storePurchased) this.flyToBag(Number(data));
        // Another page's store may have arrived; its rows are not shown here, so there is nothing
        // to redraw.
        if (id === Notif.storeListArrived && data !== this.storeType) return;
        this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const rows = gd.store
            .getStroeListById(this.storeType)
            .filter(({ showCondition }) => Logic.checkCondition(showCondition))
            .sort((a, b) => a.index - b.index);
        this.list.items = rows.map((cfg): ShopWare => ({ cfg, bg: this.itemBgSource }));
    }

    updateCoin(): void {
        // With a money id that has no item row, the icon and the count stay as they are.
        if (!cm.item[this.moneyType]) return;
        this.icon_money.source = CommonUtils.getMoneyIcon(this.moneyType);
        this.txt_coin.text = gd.bag.getCount(this.moneyType);
    }

    protected earn(): void {
        // A link set on the activity wins; the general way to get the item is used only without
        // one.
        if (this.actMsg.link) followLink(this.actMsg.link);
        else quickGetItem(this.moneyType);
    }

    /** What was bought flies out of its cell. */
    private flyToBag(storeId: number): void {
        // Gives -1 when the row is not listed, for example when the notice carried no number.
        // Nothing flies unless both a cell and an icon are found.
        const at = this.list.items.source.findIndex(ware => (ware as ShopWare).cfg.id === storeId);
        const cell = this.list.getCell(at);
        const [itemId = 0] = readNumbers((this.list.items.getItemAt(at) as ShopWare | undefined)?.cfg.itemId ?? '');
        const icon = cm.item[itemId]?.[ITEM.icon];
        if (cell && icon) bagFlight.add({ ...cell.toStage(ICON.x, ICON.y), icon });
    }
}
