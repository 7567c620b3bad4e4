import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { MingyunzhilunModel } from '#net/messages/groups/MingyunzhilunModel';
import { Long } from '#net/messages/Long';
import { ActivityPage } from '../ActivityPage';
import { ArrowRun } from '../draws/ArrowRun';
import { flyFrom } from '../draws/flyFrom';
import { square } from '../draws/square';
import { ActivityLuckyRouletteRender } from './ActivityLuckyRouletteRender';
import { LuckyWheelItem } from './LuckyWheelItem';

const [PLACES, CELL, STEPS] = [14, 54, 28];
const [BAR, CENTS] = [502, 100];
/** Rows of `global`: yuan for a draw, and the most draws. */
const [PRICE, MOST] = [43165, 43166];
const LINK = 4033;

/** The wheel of fate: an arrow runs to each prize that was won. */
export class ActivityLuckyRoulette extends skinned(ActivityPage, 'ActivityLuckyRouletteSkin') {
    private readonly arrow = new ArrowRun(this, {
        places: PLACES,
        steps: () => STEPS,
        show: () => this.showArrow(),
        end: () => this.finish(),
        cut: () => this.lock(false),
    });

    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = LuckyWheelItem;
        this.list_reward.layout = square(5, 4, CELL + 6);
        this.list_reward0.itemRenderer = ActivityLuckyRouletteRender;
        this.list_reward0.onItemTap(row => MingyunzhilunModel.ins().send4((row as Row<'zhuanpanbaodi'>).id));
        this.check_skip.onChange(isSkipped => {
            gd.xunbao.XunBaoShowEff = !isSkipped;
        });
        this.addAutoEventListener(() => this.draw(1), this.btn_one);
        this.addAutoEventListener(() => this.draw(10), this.btn_ten);
        this.addAutoEventListener(() => uim.show(UIType.XunBaoPopWarehouse), this.btn_warehouse);
        this.addAutoEventListener(() => uim.show(UIType.XunbaoGailvPop, new UIData(this.actMsg.id)), this.txt_ran);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.luckyRoulerre, gd.bag, gd.recharge);
        this.head_face.figure = '';
        this.txt_ran.runs = Html.toEle(Html.str(`<u>${Lang.get('概率展示')}</u>`, getCol(LINK)));
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        this.list_reward.items = this.prizes.map(({ id, count }) => GridFactory.createItemGridVo(id, Long.Zero, count));
        this.check_skip.selected = !gd.xunbao.XunBaoShowEff;
        this.lock(false);
        this.showCounts();
        this.showMilestones();
        this.updaRedHint();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.rouletteResult) this.took(data as In<263003>);
        else if (id === Notif.newDailyRechargeChanged) this.redraw(this.showCounts);
        else if (id === Notif.huntWarehouseChanged) this.redraw(this.updaRedHint);
        else if (id === Notif.rouletteChanged) {
            this.redraw(this.showCounts);
            if (!this.arrow.isRunning) this.redraw(this.showMilestones);
        }
    }

    override updaRedHint(): void {
        this.updateHint(this.btn_warehouse, gd.xunbao.checkXunbaoRecycleHint());
    }

    private get prizes(): ReturnType<typeof readCost> {
        return Object.values(cm.fuliwheel[this.actMsg.id] ?? {}).flatMap(({ item }) => readCost(item)[0] ?? []);
    }

    private get drawsLeft(): number {
        const { totalCount = 0, usedCount = 0 } = gd.luckyRoulerre.luckyRouletteData ?? {};
        return totalCount - usedCount;
    }

    private get cells(): LuckyWheelItem[] {
        return this.list_reward.items.source.flatMap((_, at) => {
            const cell = this.list_reward.getCell(at);
            return cell instanceof LuckyWheelItem ? cell : [];
        });
    }

    private draw(times: 1 | 10): void {
        if (this.drawsLeft < times) ncm.err(Lang.get('抽奖次数不足'));
        else MingyunzhilunModel.ins().send2(this.actMsg.id, times);
    }

    private showCounts(): void {
        const yuan = Html.str(`${gd.recharge.dayTotalRechargeNew / CENTS}${Lang.get('元')}`, getCol(TextStyle.good));
        this.txt_cz.runs = Html.toEle(Lang.get('今日已充值：') + yuan);
        this.txt_cs.text = Lang.get('累计抽奖次数：') + (gd.luckyRoulerre.luckyRouletteData?.totalCount ?? 0);
        this.txt_count.text = Lang.get('可用抽奖次数：') + this.drawsLeft;
        this.txt_info.text = Lang.get('活动规则：1.每充值{0}元可获得1次抽奖次数', cm.global[PRICE]?.value ?? 0);
        this.txt_info1.text = Lang.get('2.最多可抽奖次数{0}次', cm.global[MOST]?.value ?? 0);
        this.updateHint(this.btn_one, this.drawsLeft > 0);
    }

    private showMilestones(): void {
        const rows = cm.zhuanpanbaodi[this.actMsg.id] ?? [];
        this.list_reward0.items = rows;
        const labels = [this.txt_bd0, this.txt_bd1, this.txt_bd2, this.txt_bd3, this.txt_bd4];
        for (const [at, label] of labels.entries()) label.text = rows[at]?.times ?? '';
        this.grp_progress.width = barOf(gd.luckyRoulerre.luckyRouletteData?.usedCount ?? 0);
    }

    private took(result: In<263003>): void {
        const { prizes } = this;
        const places = result.flatMap(won => {
            const place = prizes.findIndex(({ id, count }) => id === won?.itemId && count === won.count);
            return place < 0 ? [] : place;
        });
        this.list_reward.draw(); // the first result may come before the first picture
        if (places.length && (gd.xunbao.XunBaoShowEff || this.arrow.isRunning)) {
            this.lock(true);
            this.arrow.run(places);
        } else {
            this.arrow.reveal(places);
            this.finish();
        }
    }

    private showArrow(): void {
        const { nowIndex, tempIndex, isRunning } = this.arrow;
        for (const [at, cell] of this.cells.entries()) {
            if (isRunning) cell.setShow(at === nowIndex);
            cell.setEff(tempIndex.includes(at));
        }
    }

    private finish(): void {
        this.lock(false);
        this.showMilestones();
        const { cells } = this;
        flyFrom(
            this.arrow.tempIndex.flatMap(at => cells[at] ?? []),
            this.btn_warehouse,
        );
    }

    private lock(isLocked: boolean): void {
        this.btn_one.enabled = this.btn_ten.enabled = !isLocked;
    }
}

/** Up to so many draws the bar grows from one share of its width to the next. */
const PARTS = [
    { to: 5, at: () => 0 },
    { to: 10, at: (used: number) => (used / 10) * 0.2 },
    { to: 20, at: (used: number) => (used / 20) * 0.4 },
    { to: 30, at: (used: number) => (used / 30) * 0.6 },
    { to: 50, at: (used: number) => 0.6 + ((used - 30) / 20) * 0.2 },
    { to: 100, at: (used: number) => 0.8 + ((used - 50) / 50) * 0.2 },
];

const barOf = (used: number): number => BAR * (PARTS.find(({ to }) => used <= to)?.at(used) ?? 1);
