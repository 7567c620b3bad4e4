/*
 * Runs a prize wheel whose outcome the server decides. The button sends a request; the result
 * comes back as a slot number, the pointer turns to it, and only when it stops is the prize marked
 * as won. Prizes, slots won and turns taken come from the ground's data, and the price depends on
 * how many turns were taken. Slot numbers, list positions and angles must agree, since a slot is
 * used for all three.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { readAmounts } from '#core/text/lists';
import { ring } from '#kit/layouts';
import { skinned } from '#kit/skins/skinned';
import { UnionbaodiModel } from '#net/messages/groups/UnionbaodiModel';
import { Easing } from '#platform/tween';
import { PopUpBase } from '#ui/PopUpBase';
import { LuckDialItem52, type PrizeState } from '#ui/slots/LuckDialItem52';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

/**
 * The global setting with the prices, one for each turn in order.
 */
const PRICES = 43190;
const SPINS = 8;
/**
 * Eight slots of 45 degrees fill the circle. The pointer makes four full turns within 3000
 * milliseconds before it settles.
 */
const [SLOT, FULL_TURN, TURNS, TURN_TIME] = [45, 360, 4, 3000];
const RADIUS = 138;
const [FREE, SHORT, USED_UP] = [TextStyle.good, '49', TextStyle.bad];
const SEEN = 5;

/** The wheel of the treasure ground: eight prizes, each to be won once. */
export class UnionBaoDiZhuanPan extends skinned(PopUpBase, 'UnionBaoDiZhuanPanSkin') {
    /** The slots whose prizes have been won. */
    hasget: number[] = [];
    /** What the next turn is paid with. */
    moneyId = 0;
    /** Where the pointer stands, and where it goes, in degrees. */
    roation = 0;
    /**
     * Points at the middle of a slot and stays below 360.
     */
    finalRoation = 0;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LuckDialItem52;
        // Starting half a slot in puts the prizes at 22.5, 67.5 and so on, the same angles that
        // turnTo aims at.
        this.list_item.layout = ring({ radius: RADIUS, start: SLOT / 2 });
        this.addAutoEventListener(() => UnionbaodiModel.ins().send7(), this.btn_cj);
        this.hold(
            tipOn(this.img_cost, ({ x, y }) => {
                // moneyId is read when the tip opens, so it follows the price of the current turn.
                showItemTip(GridFactory.createItemGridVo(this.moneyId, null, 1), x, y, SEEN);
            }),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.baodi);
        this.rotationGro0.visible = false;
        // Gives the button back if an earlier turn left it grey.
        this.setBusy(false);
        this.showPrizes();
        this.showCost();
    }

    override update(id: number, data?: unknown): void {
        // A negative result starts no turn, and neither does a missing one, because
        // Number(undefined) is NaN and fails the comparison.
        if (id === Notif.treasureWheelChanged) this.redraw(this.showCost);
        else if (id === Notif.treasureWheelResult && Number(data) >= 0) this.turnTo(Number(data));
    }

    private showPrizes(): void {
        const { rewardItems = [], rewardedList = [] } = gd.baodi.zhuanPan ?? {};
        // Turns the prize ids won into slots: with prizes 11, 12, 13 and 12 won, this is [1].
        this.hasget = [...rewardItems.keys()].filter(slot => rewardedList.includes(rewardItems[slot] ?? 0));
        this.list_item.items = rewardItems.flatMap((id, slot) => {
            const cell = BoxUtil.getOne(cm.baoDiZhuanPan[id]?.item ?? '');
            // The state is 1 for a prize already won and 0 for one still to be had.
            const param: PrizeState = { state: Number(this.hasget.includes(slot)) };
            return cell ? Object.assign(cell, { param }) : [];
        });
    }

    private showCost(): void {
        const turned = gd.baodi.zhuanPan?.turnedCount ?? 0;
        // The count of turns taken is the index of the next price: after two turns it is the third
        // entry.
        const price = readAmounts(globalText(PRICES))[turned];
        // A turn below the limit with no price, or a price of 0, is free; from eight turns on
        // there is none left.
        const isPaid = turned < SPINS && price !== undefined && price.count > 0;
        this.img_cost.visible = isPaid;
        this.moneyId = price?.id ?? 0;
        if (isPaid) {
            this.img_cost.source = CommonUtils.getMoneyIcon(price.id);
            this.txt_cost.text = price.count;
            this.txt_cost.style = gd.bag.getCount(price.id, true) >= price.count ? TextStyle.good : SHORT;
        } else {
            this.txt_cost.text = Lang.get(turned < SPINS ? '免费' : '次数已用完');
            this.txt_cost.style = turned < SPINS ? FREE : USED_UP;
        }
    }

    private turnTo(slot: number): void {
        this.roation %= FULL_TURN;
        // Slot 3 gives 3 * 45 + 22.5 = 157.5.
        this.finalRoation = slot * SLOT + SLOT / 2;
        this.rotationGro0.visible = false;
        this.setBusy(true);
        this.tween(this.grp_pointer)
            .set({ rotation: this.roation })
            .to({ rotation: TURNS * FULL_TURN + this.finalRoation }, TURN_TIME, Easing.Cubic.InOut)
            .call(() => this.stopped(slot));
    }

    private stopped(slot: number): void {
        // Stores the angle without the full turns, so the next turn starts from 157.5 and not from
        // 1597.5.
        this.roation = this.finalRoation;
        Object.assign(this.rotationGro0, { visible: true, rotation: this.finalRoation });
        this.setBusy(false);
        this.hasget.push(slot);
        const prize = this.list_item.items.getItemAt(slot) as GridData | undefined;
        // The same object is changed and put back in its place, which tells the list to draw that
        // cell again.
        if (prize) this.list_item.items.replaceItemAt(Object.assign(prize, { param: { state: 1 } }), slot);
    }

    private setBusy(isBusy: boolean): void {
        // Blocks taps as well as greying the button, so a second request cannot start from it
        // while the pointer turns.
        this.btn_cj.touchEnabled = !isBusy;
        this.btn_cj.filters = isBusy ? [FilterUtil.FILTER_GRAY] : null;
    }
}
