/*
 * Sells numbers for an evening draw out of the first row of one store list, singly or ten at a
 * time. `refr` listens to store and bag, leaves the activity in `gd.activity.tianXuanActCfg` for
 * the page of own numbers, sets up the model and draws what is known. `beginDay` requests the
 * store list and runs the clock; the answer comes back through `update`, which redraws with
 * `showAll`. Until that list has arrived `row` is undefined, and prices, tips and purchases wait
 * for it.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { StoreConst } from '#core/contracts/StoreContract';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { filters } from '#platform/filters';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { ActivityPage } from '../../ActivityPage';
import { lookOf } from '../../hunts/generals/ActivityMingjiangXunbaoRender';

/** Sales end so many seconds after midnight. */
const CLOSES = 20 * 3600;
/**
 * Count bought by the second button, and the factor of the second price.
 */
const MANY = 10;
const STORE = StoreConst.Store_TianXuanZhiRen;
/**
 * Positions in `tabs` of `ActivityTianXuanZhiRenPop`; a change of order there must be made here
 * too.
 */
const [OWN_NUMBERS, PRIZES] = [0, 1];
/**
 * A look of this `type` is worn by a figure of the player; other looks are played as a scene
 * effect.
 */
const CLOTHES = 1;
/**
 * News that can change something `showAll` reads: the offer, the server's sales, the player's
 * numbers or the money held.
 */
const NEWS: readonly number[] = [
    Notif.storeListArrived,
    Notif.storePurchased,
    Notif.luckyNumbersChanged,
    Notif.currenciesChanged,
    Notif.bagChanged,
];

/** Sells numbers for the draw of the evening. */
export class ActivityTianXuanDuoBao extends skinned(ActivityPage, 'ActivityTianXuanDuoBaoSkin') {
    private readonly effect = new UISceneEffectAnimation();
    private figure: UIPlayerAnimation | null = null;
    private stopClock = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.buy(1), this.btn_buyone);
        this.addAutoEventListener(() => this.buy(MANY), this.btn_buyten);
        this.addAutoEventListener(() => this.openPrizes(PRIZES), this.btn_yulan);
        this.addAutoEventListener(() => this.openPrizes(OWN_NUMBERS), this.txt_mynum);
        // The row is read when the tip opens, so the icons can be wired once, before the store
        // list is there.
        for (const icon of [this.img_cost0, this.img_cost1])
            tipOn(icon, ({ x, y }) => {
                if (this.row) showItemTip(GridFactory.createItemGridVo(this.row.moneyType, null, 1), x, y);
            });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        gd.activity.tianXuanActCfg = this.actMsg;
        this.showModel();
        this.showAll();
        this.asks(this.beginDay);
    }

    override update(id: number, data?: unknown): void {
        // Lists of other stores arrive under the same notification, with the store's id as data;
        // only this store's list matters here.
        if (id === Notif.storeListArrived && Number(data) !== STORE) return;
        if (NEWS.includes(id)) this.redraw(this.showAll);
    }

    override dispose(): void {
        this.effect.dispose();
        this.figure?.dispose();
        super.dispose();
    }

    /** What is sold; `undefined`: the server has not told yet. */
    private get row(): Row<'store'> | undefined {
        // A list that is absent or empty leaves `first` undefined, and so the row as well.
        const [first] = gd.store.storeListDic[STORE] ?? [];
        return first && cm.store[first.id];
    }

    /**
     * The count of own numbers does not depend on the store, so it is written before the early
     * return; the rest needs the row.
     */
    private showAll(): void {
        const { row } = this;
        const count = gd.activity.tianXuanInfo?.selfNums.length ?? 0;
        this.txt_mynum.runs = Html.getHTML(Lang.get('我的数字({0}个)', count), Logic.getCol(TextStyle.good), true);
        if (!row) return;
        // The `null` defaults clear a slot when the box holds fewer than two things.
        const [first = null, second = null] = BoxUtil.getItemOrBox(row.itemId);
        this.item1.data = first;
        this.item2.data = second;
        const price = gd.store.getNextPrice(row);
        this.label_cost.text = price;
        this.img_cost0.source = this.img_cost1.source = CommonUtils.getMoneyIcon(row.moneyType);
        const held = gd.bag.getCount(row.moneyType, true);
        // Each price is coloured by itself: at a price of 30 with 120 held, the single purchase
        // (30) shows as good and the ten (300) as bad.
        for (const [label, cost] of [
            [this.txt_cost0, price],
            [this.txt_cost1, MANY * price],
        ] as const) {
            label.text = cost;
            label.color = Logic.getCol(held >= cost ? TextStyle.good : TextStyle.bad);
        }
        // The second number of `allLimit` is the server's daily stock. With 500 in stock and 496
        // bought, 4 are left: the single button stays open while the one for ten reads as sold
        // out. A row without store info counts as unsold, and the result never drops below zero.
        const [, most = 0] = readNumbers(row.allLimit);
        const left = Math.max(0, most - (gd.store.storeInfoDic[row.id]?.serverDayBuyNum ?? 0));
        this.txt_sysl.text = `${Lang.get('全服剩余数量：')}${left}`;
        offer(this.btn_buyone, '抢购一次', left >= 1);
        offer(this.btn_buyten, '抢购10次', left >= MANY);
    }

    /** Counts down to the evening's draw, and asks what is left for today. */
    private beginDay(): void {
        StoreModel.ins().send2(STORE); // answered by `storeListArrived`
        // Ends the clock of an earlier run, or two would write into the same label. The empty
        // function it starts with makes the first call harmless.
        this.stopClock();
        // Midnight is in milliseconds but the countdown takes seconds, hence the division before
        // the 72,000 seconds up to 20:00 are added.
        this.stopClock = this.countDown(gd.serv.curZeroTime / 1000 + CLOSES, left => {
            this.txt_time.color = Logic.getCol(left > 0 ? TextStyle.good : TextStyle.bad);
            // Shows one second less than is left, so the last step reads as zero before the text
            // changes to the closing word.
            this.txt_time.text = left > 0 ? DateUtil.getTimeStrHMS(left - 1) : Lang.get('已结束');
            this.item2.filters = left > 0 ? null : [filters.gray];
        });
    }

    /** The second thing of the first prize. */
    private showModel(): void {
        // Several rows may carry index 1; the first whose conditions hold is the one shown.
        const prize = Object.values(cm.tianXuanZhiZi).find(
            ({ index, openConditions }) => index === 1 && Logic.checkCondition(openConditions),
        );
        // Entry 1 is the second thing of the reward; without it the id falls back to 0.
        const item = readCost(prize?.reward ?? '')[1]?.id ?? 0;
        // The item's model is tried as a key of the title table first, and `lookOf` is asked only
        // when that finds nothing.
        const look = cm.title[Number(cm.item[item]?.[ITEM.model])] ?? lookOf(item);
        // A figure or effect that is already there is kept, so a repeated `refr` does not build a
        // second one.
        if (!look?.model || this.figure || this.effect.config) return;
        const { width, height } = this.grp_model;
        if (look.type === CLOTHES) {
            this.figure = Object.assign(new UIPlayerAnimation(this.grp_model), { x: width / 2, y: height });
            this.figure.showLook(gd.player.sex, look, 1.3);
        } else {
            Object.assign(this.effect, { x: width / 2, y: height });
            this.effect.init1(this.grp_model, Logic.getModleBySex(gd.player.sex, look.model));
        }
    }

    private buy(count: number): void {
        if (this.row) gd.store.commonBuy(this.row, count);
    }

    private openPrizes(tab: number): void {
        uim.show(UIType.ActivityTianXuanZhiRenPop, new UIData(undefined, tab));
    }
}

/**
 * Text and state change together, so a disabled button always reads as sold out, even if a smaller
 * purchase is still possible.
 */
function offer(button: Button, label: string, isLeft: boolean): void {
    button.label = Lang.get(isLeft ? label : '已售完');
    button.enabled = isLeft;
}
