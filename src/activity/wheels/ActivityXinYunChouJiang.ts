/*
 * Runs a draw on a square ring of prizes, paid with something from the bag. The state lies in
 * `gd.activity.fuliWheelInfo`, and `took` decides what a new one means: the first after `refr`
 * builds the slots and shows past wins, a later one that names a slot starts the frame. `doTween`
 * locks the button and leaves `finish` behind, which settles the result at the end of the walk or
 * earlier if need be. Cost and hint are redrawn apart from this, whenever the bag or the
 * currencies change.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { escapeText } from '#core/text/richText';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { ActivityPage } from '../ActivityPage';
import { showWon } from '../draws/showWon';
import { square } from '../draws/square';
import { pathTo, walk } from '../draws/walk';
import { ActivityXingYunChouJiangItem } from './ActivityXingYunChouJiangItem';

type Win = NonNullable<In<4087>['beans'][number]>;

const [STEP, STEPS] = [78, 50];
/** The last steps take longer; the last one first. */
const SLOWER = [300, 200, 100];
const PACE = 50;
const SCROLL = 100;
/** From where the tip of the cost was opened. */
const SEEN = 5;
const [HELD, SHORT] = [TextStyle.good, 49];

/** Who has won one of the best prizes. */
class ActivityXinYunChouJiangRender extends skinned(ItemRendererBase<Win>, 'ActivityXinYunChouJiangRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        // The first number of the first entry is the item's id; a win without items gives 0.
        const [itemId = 0] = readNumbers(this.data.items[0] ?? '');
        const name = Html.str(escapeText(this.data.name), getCol(HELD));
        const prize = Html.str(cm.item[itemId]?.[ITEM.name] ?? '', getCol(SHORT));
        this.label.runs = Html.toEle(`${Lang.get('玩家')}${name}${Lang.get('获得了极品奖励')}${prize}`);
    }
}

/** A frame runs round twelve prizes and stops on the one that was won. */
export class ActivityXinYunChouJiang extends skinned(ActivityPage, 'ActivityXinYunChouJiangSkin') {
    /** Where the frame stands; -1: nowhere yet. */
    private rewardIndex = -1;
    private items: ActivityXingYunChouJiangItem[] = [];
    /**
     * Settles the current run; does nothing until `doTween` has put a real one here.
     */
    private finish = (): void => {};
    /**
     * The state that was handled last, compared by identity: news of another wheel leaves this
     * one's object as it was, and `took` then ignores it.
     */
    private seen: In<4087> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityXinYunChouJiangRender;
        this.grp_slots.layout = square(4, 4, STEP);
        tipOn(this.img_money, ({ x, y }) => {
            const [thing] = readCost(this.next?.cost ?? '');
            if (thing) showItemTip(GridFactory.createItemGridVo(thing.id, null, 0), x, y, SEEN);
        });
        this.addAutoEventListener(() => ActivityModel.ins().send88(this.actMsg.id), this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showTimeLeft(this.txt_time);
        this.head_face.figure = '';
        // No slot has index -1, so this hides the frame. `seen` must be cleared before `took`, or
        // a known state would be skipped and the slots not built for this activity.
        this.setRewardIndex(-1);
        this.seen = undefined;
        this.took();
    }

    override update(id: number): void {
        if (id === Notif.wheelStateChanged) this.took();
        else if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.updateLabel);
    }

    private get wheel(): In<4087> | undefined {
        return gd.activity.fuliWheelInfo[this.actMsg.id];
    }

    /** The price of the next draw. */
    private get next(): Row<'fuliwheel'> | undefined {
        // The number of draws made so far is the key of the row to pay next. Past the last row
        // there is no price, and `updateLabel` hides icon and amount.
        return cm.fuliwheel[this.actMsg.id]?.[this.wheel?.roundTimes ?? 0];
    }

    private took(): void {
        const { wheel, seen } = this;
        if (!wheel || wheel === seen) return;
        this.seen = wheel;
        if (!seen) this.initItems();
        // `thisIndex` is a key of the table, while the walk needs a position in `items`, hence the
        // search; -1 means that no slot was named.
        const won = this.items.findIndex(({ index }) => index === wheel.thisIndex);
        if (seen && won >= 0) this.doTween(won);
        else if (this.btn_go.touchEnabled) this.showWins();
        this.updateLabel();
    }

    private initItems(): void {
        // `refr` can run again on the same page, so the old slots are removed before new ones are
        // added.
        for (const item of this.items) item.dispose();
        this.items = Object.entries(cm.fuliwheel[this.actMsg.id] ?? {}).map(([key, { item }]) => {
            const slot = this.grp_slots.addChild(new ActivityXingYunChouJiangItem());
            slot.index = Number(key);
            slot.setData(BoxUtil.getOne(item, ';', gd.player.career));
            return slot;
        });
    }

    private setRewardIndex(index: number): void {
        this.rewardIndex = index;
        const slot = this.items[index];
        this.img_select.visible = slot !== undefined;
        // The frame is larger than a slot and starts further up and left: a slot at 78, 0 puts it
        // at 70, -9.
        if (slot) Object.assign(this.img_select, { x: slot.x - 8, y: slot.y - 9 });
    }

    /** The frame ends where the server said, also when the page closes on the way. */
    private doTween(won: number): void {
        // A run still under way is settled first. This has to come before the lock, because
        // settling unlocks the button.
        this.finish();
        this.btn_go.touchEnabled = false;
        // The pause depends on the steps left: with 4 or more it is 50, then 100, 200 and 300 for
        // the last. The final callback looks `finish` up when it runs, as the field is set only
        // after `walk` has returned.
        const stop = walk(
            this,
            pathTo(this.rewardIndex, won, this.items.length, STEPS),
            left => SLOWER[left - 1] ?? PACE,
            place => this.setRewardIndex(place),
            () => this.finish(),
        );
        this.finish = this.hold(() => {
            // Stopping comes first, so that no later step moves the frame away from the prize.
            stop();
            this.setRewardIndex(won);
            this.btn_go.touchEnabled = true;
            gd.bag.showErrArrs2();
            showWon(this, this.items[won]?.prize);
            this.showWins();
        });
    }

    private showWins(): void {
        if (!this.wheel) return;
        const { alreadyExtractIndex, beans } = this.wheel;
        for (const slot of this.items) slot.setTick(alreadyExtractIndex.includes(slot.index));
        this.list.items = beans.flatMap(win => win ?? []);
        this.txt_empty.visible = beans.length === 0;
        // The list was just given new rows, so scrolling waits a moment; the huge number means the
        // bottom, whatever the height.
        if (this.inView) this.later(SCROLL, () => this.s1.scrollTo({ y: Number.MAX_SAFE_INTEGER }));
    }

    private updateLabel(): void {
        const cost = this.wheel && this.next?.cost;
        const [thing] = readCost(cost ?? '');
        this.img_money.visible = this.label_money.visible = thing !== undefined;
        // With no cost the hint stays off, even though there would be nothing to pay.
        this.updateHint(this.btn_go, Boolean(cost) && checkCostItems(cost));
        if (!thing) return;
        this.img_money.source = CommonUtils.getMoneyIcon(thing.id);
        const held = gd.bag.getCount(thing.id);
        // Holding 3 where 5 are needed shows 3/5, with the 3 in the warning colour.
        const count = Html.str(held, getCol(held < thing.count ? SHORT : HELD));
        this.label_money.runs = Html.toEle(`${count}/${thing.count}`);
    }
}
