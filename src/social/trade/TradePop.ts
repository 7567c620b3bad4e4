/*
 * Shows both sides' offers and confirmations, and lets the player take things back, add gold or
 * confirm. Offers come from gd.bag and states from gd.trade, each redrawn on its own notification.
 * A changed offer starts a reading time in which the confirm button is off; showStates alone
 * decides about that button, so whatever touches stopReading must call it afterwards. Closing the
 * window cancels the trade unless tradeClose says that it is already over.
 */
import type { BagItem, In } from '#core/contracts/messages';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { TradeModel } from '#net/messages/groups/TradeModel';
import type { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';
import { BagEquipRenderBg } from '#ui/slots/BagEquipRenderBg';
import { TradeMaxCount } from './TradeData';

const GOLD = 1;
/** Places of slots: a tap takes one's own things back, and opens the tips of the other one's. */
const [OWN, OTHERS] = [28, 0];
const CONFIRMED = 3;
/** For so many ms after a change of an offer there is nothing to confirm: one would tap on what lay there before. */
const READS = 1000;

/** What both sides of a trade offer; the bag stands beside it. */
export class TradePop extends skinned(PopUpBase, 'TradePopSkin') {
    /** What lay on the table last, and what ends the time to read it; `null`: it has been read. */
    private offers = '';
    /**
     * Doubles as a flag: while it is set, showStates keeps the confirm button off.
     */
    private stopReading: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        for (const list of [this.list_other, this.list_own]) list.itemRenderer = BagEquipRenderBg;
        this.hold(
            (this.list_own as List<BagEquipGridData>).onItemTap(({ lid, itemId, config }) => {
                // A cell without config or lid is passed over. The count 0 takes the whole thing
                // off the table.
                if (config && lid) BagModel.ins().send29(lid, itemId, 0);
            }),
        );
        this.addAutoEventListener(() => TradeModel.ins().send5(), this.btn_ok);
        this.addAutoEventListener(() => uim.show(UIType.TradeMoneyAlert), this.btn_money);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.trade, gd.bag);
        GameEventCenter.Instance.addListener(GameEvent.reconnected, this);
        // Pairs the listener with its removal, so that the centre doesn't go on calling a window
        // that is gone.
        this.hold(() => GameEventCenter.Instance.removeListener(GameEvent.reconnected, this));
        this.txt_other.text = (this.opd.data as In<104004>).name;
        this.txt_own.text = gd.player.roleName;
        // Forgets the last trade's offers and timer, so the new one is compared from scratch.
        this.offers = '';
        this.stopReading = null;
        this.showOffers();
        // showOffers returns early if the offers haven't changed, and then wouldn't draw the
        // states.
        this.showStates();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showOffers);
        if (id === Notif.tradeStateChanged) this.redraw(this.showStates);
    }

    /** Whoever lost the line has lost the trade, too, and nobody tells. */
    override centerEventHandler(id: number): void {
        super.centerEventHandler(id);
        if (id === GameEvent.reconnected) this.closeUI();
    }

    override closed(): void {
        // Closing by hand tells the server and empties the local state, as otherwise the next
        // trade would open with old offers and confirmations.
        if (!gd.trade.tradeClose) {
            TradeModel.ins().send6();
            gd.trade.tradeState = {};
            gd.bag.tradeItem = {};
            gd.bag.myTradeItemByLid = {};
        }
        uim.hide(UIType.TradeMoneyAlert);
        super.closed();
    }

    private showOffers(): void {
        const { tradeTargetUid } = gd.trade;
        this.showOffer(this.list_other, this.txt_money_other, tradeTargetUid, OTHERS);
        this.showOffer(this.list_own, this.txt_money_own, gd.player.uid, OWN);
        // Joins lid, item id and count of both sides' things into one text, so a change on either
        // side counts.
        const offers = Object.values(gd.bag.tradeItem)
            .flatMap(offer => offer?.itemList ?? [])
            .map(item => `${item?.lid} ${item?.itemId} ${item?.count}`)
            .join();
        // A bag change that leaves the table as it was doesn't start the reading time again.
        if (offers === this.offers) return;
        this.offers = offers;
        // Stops the earlier timer, which would otherwise end the new reading time too soon: with
        // changes at 0 and 600 ms the button comes back at 1600, not at 1000.
        this.stopReading?.();
        this.stopReading = this.later(READS, () => {
            this.stopReading = null;
            this.showStates();
        });
        // Comes after stopReading is set, so the button goes off at once.
        this.showStates();
    }

    /**
     * Splits an offer into gold and things. With 600 gold and one sabre the label reads 600, and
     * the list gets the sabre and nine empty cells to make up TradeMaxCount.
     */
    private showOffer(list: List, money: Label, uid: Long | null, place: number): void {
        const items = (uid && gd.bag.tradeItem[uid.toString()]?.itemList) || [];
        const offered = items.filter((item): item is BagItem => item !== null);
        money.text = offered.find(({ itemId }) => itemId === GOLD)?.count ?? 0;
        const cells = offered.flatMap(item =>
            item.itemId === GOLD ? [] : (GridFactory.getEquipGrid(item, place) ?? []),
        );
        while (cells.length < TradeMaxCount) cells.push(new BagEquipGridData());
        list.items = cells;
    }

    private showStates(): void {
        const { tradeState, tradeTargetUid } = gd.trade;
        const hasConfirmed = (uid: Long | null): boolean => tradeState[uid?.toString() ?? ''] === CONFIRMED;
        this.img_other.visible = hasConfirmed(tradeTargetUid);
        this.img_own.visible = hasConfirmed(gd.player.uid);
        // Needs both: the player hasn't confirmed yet and the reading time is over.
        this.btn_ok.enabled = !hasConfirmed(gd.player.uid) && !this.stopReading;
        this.btn_ok.label = hasConfirmed(gd.player.uid) ? '等待对方' : '确认交易';
    }
}
