/*
 * Shows a wheel of up to ten prizes whose draws are paid from the day's recharge. `refr` asks the
 * server for counts and records, builds the groups from the table and lets `pick` settle on one.
 * The choice lives in `gd.activity.selectGroup` as a place in the padded strip, and prizes and
 * price are derived from it. `draw` sends the request, `took` receives the result and turns the
 * dial, and `stopped` tells the prize and asks for the records again. While `isDrawing` is set,
 * news of the wheel is held back.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { escapeText } from '#core/text/richText';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ActivityPage } from '../ActivityPage';
import { DialSpin } from '../draws/DialSpin';
import { showWon } from '../draws/showWon';
import { RuyiItemCell } from './RuyiItemCell';
import { RuyiReward } from './RuyiReward';

type Prize = Row<'actRuyiConfigs'>;

/**
 * CELL is the width of one place in the strip, by which scroll positions become places and back;
 * CENTS turns the table's price into the amount shown in the description.
 */
const [CELL, CENTS, SECTORS] = [71, 100, 10];
const RECHARGED: readonly number[] = [Notif.dailyRechargeChanged, Notif.newDailyRechargeChanged];
/** The row of `global` with the most draws. */
const MOST = 43148;
const [NO_DRAWS, RECORD] = [209, 2778];
/** Empty places beside the groups, so that each can rest in the strip's second place. */
const [BEFORE, BEHIND] = [1, 2];

/** What is paid on a day turns this wheel; the player chooses the prizes. */
export class ActivityRuyiNew extends skinned(ActivityPage, 'ActivityRuYi2Skin') {
    /** The groups that the player may choose, each in its own order. */
    private groups: Prize[][] = [];
    /**
     * Set by `took` when the dial starts, cleared by `stopped` and `refr`. While it is set, `pick`
     * keeps the group, because the sector that is being turned to is an index into the chosen
     * prizes.
     */
    private isDrawing = false;
    private readonly records = new RadioGroup();
    private dial: DialSpin | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = RuyiReward;
        this.list_cfg.itemRenderer = RuyiItemCell;
        const { rotationGro: pointer, rotationGro0: glow } = this;
        this.dial = new DialSpin(this, { pointer, glow, buttons: [this.btn_go], sectors: SECTORS });
        for (const [value, tab] of [this.r_1, this.r_2].entries()) Object.assign(tab, { group: this.records, value });
        this.records.onChange(() => this.showRecords());
        this.ck.onChange(isSkipped => {
            gd.activity.isCheckBox = isSkipped;
        });
        this.list_cfg.onItemTap((_, { index }) => this.pick(index));
        // A drag may end between two places, so the nearest one is taken: scrollX 150 gives 150 /
        // 71 = 2.11, rounded 2, plus 1 is place 3, which is `groups[2]`.
        this.sc.onDragEnd(() => this.pick(Math.round(this.sc.scrollX / CELL) + BEFORE));
        this.addAutoEventListener(this.draw, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.head_face.figure = '';
        this.isDrawing = false;
        this.rotationGro0.visible = false;
        this.asks(this.ask);
        this.showTimeLeft(this.txt_time);
        // The rows are copied before sorting, so that the shared table keeps its order. A group
        // counts as open by the conditions of its first row after sorting, and that same row
        // supplies the strip's icon and the price.
        this.groups = Object.values(cm.actRuyiConfigs[this.actMsg.id] ?? {})
            .map(rows => [...rows].sort((a, b) => a.order - b.order).slice(0, SECTORS))
            .filter(([first]) => first !== undefined && Logic.checkCondition(first.conditions));
        const none = (count: number): null[] => Array.from({ length: count }, () => null);
        const shown = this.groups.map(([first]) => GridFactory.createItemGridVo(first?.show ?? 0, null, 1));
        // Three groups give null, g0, g1, g2, null, null: places 1 to 3 can be chosen, and the
        // empty ones have no group behind them.
        this.list_cfg.items = [...none(BEFORE), ...shown, ...none(BEHIND)];
        this.ck.selected = gd.activity.isCheckBox;
        this.records.selectedValue = 0;
        this.showRecords();
        // The strip is scrolled once it has been laid out, and then the listener removes itself.
        // As `stop` is a constant that the callback uses, the callback must not run before
        // `onLayout` has returned.
        const stop = this.sc.onLayout(() => {
            stop();
            this.pick(gd.activity.selectGroup);
        });
        this.showWheel();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.ruyiResult) this.took(data as In<4230>);
        else if (id === Notif.ruyiRecordsChanged) this.redraw(this.showRecords);
        else if (id === Notif.ruyiWheelChanged) this.redraw(this.showNews);
        else if (RECHARGED.includes(id)) this.redraw(this.showCounts);
    }

    private ask(): void {
        ActivityModel.ins().send226(this.actMsg.id); // answered by `ruyiWheelChanged`
        ActivityModel.ins().send228(this.actMsg.id); // answered by `ruyiRecordsChanged`
    }

    /** A draw comes with news that would tell its end. */
    private showNews(): void {
        if (this.isDrawing) return;
        this.showCounts();
        this.showRecords();
    }

    private get wheel(): In<4229> | undefined {
        return gd.activity.ruyiZhuanpan[this.actMsg.id];
    }

    /**
     * Empty when the remembered place has no group, for instance because this activity has fewer
     * groups than the one looked at before.
     */
    private get prizes(): Prize[] {
        return this.groups[gd.activity.selectGroup - BEFORE] ?? [];
    }

    /** What a draw of the chosen group costs, in cents. */
    private get price(): number {
        return this.prizes[0]?.money ?? 0;
    }

    /** How many draws the rest of the day's money pays. */
    private get paidDraws(): number {
        // With 1000 paid today, 300 already used and a price of 200, the rest of 700 pays 3 draws.
        // A price of 0 would divide by zero and counts as no draws; a negative rest does too.
        const rest = gd.recharge.dayTotalRecharge - gd.activity.getTakenOut(this.actMsg.id).money;
        return this.price ? Math.max(0, Math.floor(rest / this.price)) : 0;
    }

    private get most(): number {
        return Number(cm.global[MOST]?.value ?? 0);
    }

    /** Chooses a place of the strip, which then comes to rest there. */
    private pick(place: number): void {
        const { activity } = gd;
        const isGroup = this.groups[place - BEFORE] !== undefined;
        // An empty place, or any tap during a draw, leaves the old choice standing, and the lines
        // below move selection and strip back to it. If the old choice has no prizes either, the
        // first group is taken.
        if (isGroup && !this.isDrawing) activity.selectGroup = place;
        else if (!this.prizes.length) activity.selectGroup = BEFORE;
        this.list_cfg.selectedIndex = activity.selectGroup;
        this.sc.scrollTo({ x: CELL * (activity.selectGroup - BEFORE) });
        this.showWheel();
    }

    private showWheel(): void {
        this.list_item.items = this.prizes;
        this.rotationGro0.visible = false;
        this.showCounts();
    }

    private showCounts(): void {
        // Without an answer from the server or without a group there is nothing to count, and the
        // labels keep their text.
        if (!this.wheel || !this.price) return;
        const { useCount } = this.wheel;
        // The tighter of two limits: 3 paid draws with 8 of 10 used leave 2.
        const left = Math.min(this.paidDraws, Math.max(0, this.most - useCount));
        this.txt_cost.text = Lang.get('剩余次数：') + left;
        this.txt_taken.text = Lang.get('已抽次数：') + useCount;
        this.hint_Img.visible = left > 0;
        this.txt_info.runs = Html.toEle(this.actMsg.description.replaceAll('{1}', String(this.price / CENTS)));
    }

    private draw(): void {
        if (!this.wheel) return;
        // The day's limit is tested before the money, so that nobody is sent to pay for draws that
        // can't be made any more.
        if (this.wheel.useCount >= this.most) ncm.err(Lang.get('次数已达上限'));
        else if (!this.paidDraws) {
            const answered = (answer: number): void => {
                if (AlertDialog.isAgreed(answer)) Logic.openPay();
            };
            AlertDialog.showAlertById(NO_DRAWS, new CallBack3(answered));
        } else ActivityModel.ins().send227(this.actMsg.id, this.prizes[0]?.group ?? 0);
    }

    private took({ activityId, cfgId }: In<4230>): void {
        if (activityId !== this.actMsg.id) return;
        const sector = this.prizes.findIndex(({ id }) => id === cfgId);
        // Without a sector there is nowhere to turn to, and with the box ticked the player wants
        // no turning; both go straight to the end, so that bag messages held back until then still
        // come out.
        if (sector < 0 || gd.activity.isCheckBox) return this.stopped(sector); // the player has chosen another group meanwhile
        this.isDrawing = true;
        this.dial?.spin(sector, () => this.stopped(sector));
    }

    /** What was won is only told now. */
    private stopped(sector: number): void {
        this.isDrawing = false;
        gd.bag.showErrArrs2();
        showWon(this, BoxUtil.getOne(this.prizes[sector]?.reward ?? ''));
        this.showCounts();
        // The answer redraws the records, and with them the wheel's own list that `showNews`
        // skipped during the spin.
        ActivityModel.ins().send228(this.actMsg.id);
    }

    private showRecords(): void {
        const { id } = this.actMsg;
        // The first tab takes its entries from the wheel's state, the other one from the answer to
        // the request for records.
        const record = this.records.selectedValue === 0 ? this.wheel : gd.activity.ruyiJilu[id];
        // All groups are searched, not just the open ones, since a record may name a prize from a
        // group that this player can't choose.
        const rows = Object.values(cm.actRuyiConfigs[id] ?? {}).flat();
        // Missing entries drop out here, and `flatMap` makes a new array, so sorting the newest to
        // the top doesn't reorder the received message.
        const lines = (record?.beans ?? [])
            .flatMap(bean => bean ?? [])
            .sort((a, b) => b.time.toNumber() - a.time.toNumber())
            .map(({ time, name, cfgId }) => {
                const [won] = readCost(rows.find(row => row.id === cfgId)?.reward ?? '');
                const prize = won ? `${cm.item[won.id]?.[ITEM.name] ?? ''}*${won.count}` : '';
                const when = DateUtil.getTimeStrYMDHM(time.toNumber(), DateUtil.font_6);
                // The name was typed by a player and goes into marked-up text, so it is escaped
                // first.
                return Lang.get(RECORD, when, escapeText(name), prize);
            });
        this.txt_desc.runs = Html.toEle(lines.join('<br>'));
        this.txt_empty.visible = lines.length === 0;
    }
}
