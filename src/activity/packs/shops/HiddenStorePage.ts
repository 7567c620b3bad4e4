/*
 * Runs a store page that offers a changing choice of rows and can be refilled, free at set times
 * or for a price in between. Opening it asks the server for the store and draws what is already
 * known; later notices redraw the goods or the refresh button. A timer keeps the countdown going.
 * Requests, rows and refresh times all go by `storeClassId`, so a subclass changes the store by
 * overriding that one getter.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ActivityPage } from '../../ActivityPage';

interface Parts {
    txt_desc: Label;
    txt_time: Label;
    /** When it is filled anew free of charge. */
    txt_lefttime: Label;
    btn_refresh: Button;
    /** What it sells now, and what it may sell. */
    list_store: List;
    list_show: List;
}

const ASK_FIRST = 191;
/**
 * The kinds of refill that the server is asked for in `onClick`.
 */
const [FREE, PAID] = [0, 1];
/** The use of boxes. */
const OPENS = 2;
/** Seconds; a refresh time below it is how long it takes, not when it comes. */
const YEAR = 31_536_000;

/** Prices tell whether the player can pay them. */
const WARE_NEWS: readonly number[] = [Notif.storeListArrived, Notif.storePurchased, Notif.bagChanged];

/** A store that offers only a few of its rows, until it is filled anew. */
export abstract class HiddenStorePage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly usualStore: number;
    protected abstract readonly cell: RendererClass;
    /** Boxes that may be looked into stand for what they hold. */
    protected readonly looksIntoBoxes: boolean = false;

    override myCreated(): void {
        super.myCreated();
        // A subclass sets `cell` in a field initialiser, which runs after this class's
        // constructor, so it could not be read there.
        this.list_store.itemRenderer = this.cell;
        this.list_show.itemRenderer = BagEquipRender;
        this.addAutoEventListener(this.onClick, this.btn_refresh);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        StoreModel.ins().send2(this.storeClassId); // answered by `storeListArrived`
        // Both parts are drawn from what is known now; the goods are drawn again when the answer
        // arrives.
        this.updateInfo();
        this.updateBaseInfo();
        this.showTimeLeft(this.txt_time, { prefix: '剩余时间：' });
        this.every(1000, () => this.showRefresh());
        // Shows the countdown and the button's state at once instead of leaving them blank until
        // the timer's first tick.
        this.showRefresh();
    }

    override update(id: number, data?: unknown): void {
        // A list for another store changes nothing on this page.
        if (id === Notif.storeListArrived && data !== this.storeClassId) return;
        if (WARE_NEWS.includes(id)) this.redraw(this.updateBaseInfo);
        if (id === Notif.mysteryStoreRefreshed) this.redraw(this.showRefresh);
    }

    updateInfo(): void {
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        // `flatMap` puts the contents of opened boxes in line with the rest: one plain item and
        // one box of three things make four entries.
        this.list_show.items = BoxUtil.getItemOrBox(String(this.actMsg.param)).flatMap(thing => this.inside(thing));
    }

    updateBaseInfo(): void {
        this.list_store.items = gd.store
            .getStroeListById(this.storeClassId)
            .filter(({ showCondition }) => Logic.checkCondition(showCondition))
            .sort((a, b) => a.index - b.index);
    }

    protected get storeClassId(): number {
        return this.usualStore;
    }

    private inside(thing: ItemGridData): ItemGridData[] {
        const { itemId, config } = thing;
        // Three things must hold: the page allows it, the item is used by opening, and the box's
        // own row permits showing its contents. Otherwise the box stands for itself.
        const isShown = this.looksIntoBoxes && config?.[ITEM.useType] === OPENS && cm.box[itemId]?.isShow;
        return isShown ? BoxUtil.getAllBox(itemId) : [thing];
    }

    /** Seconds until it can be filled anew free of charge; 0: now. */
    private get waits(): number {
        // A store without a known time counts as 0, and so as free to refill now.
        const next = gd.store.getFreshTimeById(this.storeClassId) ?? 0;
        // 3600 is taken as it is, an hour. 1,700,000,000 is a moment in seconds: with the server's
        // clock at 1,699,999,400,500 ms, 599.5 seconds remain and are rounded up to 600. A moment
        // that has passed gives 0.
        return next < YEAR ? next : Math.max(0, Math.ceil(next - DateUtil.serverNow() / 1000));
    }

    private showRefresh(): void {
        const { waits } = this;
        this.txt_lefttime.text = waits ? `${Lang.get('下次刷新：')}${DateUtil.getTimeStrHMS(waits)}` : '';
        this.btn_refresh.label = Lang.get(waits ? '立即刷新' : '免费刷新');
        this.updateHint(this.btn_refresh, !waits);
    }

    private onClick(): void {
        const refresh = (kind: number): void => StoreModel.ins().send7(kind, this.storeClassId);
        // The wait is worked out again at the tap, so a refill that has just become free is not
        // paid for.
        if (!this.waits) return refresh(FREE);
        if (!gd.store.smStoreRefreshCostAlert) return refresh(PAID);
        const { AGREE_SELECT, CANCEL_SELECT, CLOSE_SELECT } = AlertDialog;
        const answered = new CallBack3((answer: number) => {
            // These three answers stop the question from coming again, whether or not they agree
            // to pay. The flag lies in `gd.store`, so it holds for the other hidden stores too.
            if ([AGREE_SELECT, CANCEL_SELECT, CLOSE_SELECT].includes(answer)) gd.store.smStoreRefreshCostAlert = false;
            if (AlertDialog.isAgreed(answer)) refresh(PAID);
        });
        AlertDialog.showAlertById(ASK_FIRST, answered);
    }
}
