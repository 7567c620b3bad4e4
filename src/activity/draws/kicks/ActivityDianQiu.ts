/*
 * Runs the penalty kick page from request to landing. A kick sends its row's id and blocks further
 * kicks; the answer arrives as kickStateChanged and starts the flight of the ball, whose end is
 * announced as kickBallLanded, and that notification redraws the list and frees the button. A
 * timer lands the ball if no answer comes. The list shows the table in reverse, so places are
 * converted in revealNext and took.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { Easing } from '#platform/tween';
import { ActivityPage } from '../../ActivityPage';
import { ActivityDianQiuRender } from './ActivityDianQiuRender';

const RULES = 2810;
/** How long the ball flies, stays in the net and leaves; after `PATIENCE` no answer comes any more. */
const [FLIES, STAYS, LEAVES, PATIENCE] = [200, 100, 300, 3000];
const A_MINUTE = 60_000;
const BALL = 54;
/** The keeper always dives to the wrong side. */
const DIVE = 110;

/** Penalty kicks: recharges earn them, and the server says into which zone each one goes. */
export class ActivityDianQiu extends skinned(ActivityPage, 'ActivityDianQiuSkin') {
    /** From the request to the ball's landing. */
    private fly = false;
    /**
     * Cancels the timer of the kick under way. It starts as an empty function so that took and
     * land can call it when no kick was made here.
     */
    private stopWaiting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityDianQiuRender;
        this.addAutoEventListener(this.kick, this.btn_dq);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.head_face.figure = ''; // beside the goal there is only room for the name
        this.fly = false;
        this.showTimeLeft(this.txt_time, { prefixStyle: null, ended: '活动已结束' });
        this.showAll();
        this.revealNext();
        ActivityModel.ins().send255(this.actMsg.id);
        this.every(A_MINUTE, () => this.redraw(this.showCounts)); // the day is settled while the page is open
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.kickBallLanded) this.land();
        else if (id === Notif.kickStateChanged) this.took(data as In<4256>);
    }

    /** In table order; the list begins with the last one. */
    private get kicks(): readonly Row<'dianqiu'>[] {
        return cm.dianqiu[this.actMsg.id] ?? [];
    }

    /**
     * The first number of the activity's param decides this; a missing one counts as 0.
     */
    private get isSettled(): boolean {
        return DateUtil.judgeTodayTime(readNumbers(String(this.actMsg.param))[0] ?? 0);
    }

    private showAll(): void {
        this.list.items = [...this.kicks].reverse();
        this.showCounts();
    }

    /** The ball flies from there. */
    private revealNext(): void {
        const taken = gd.activity.dianQiuInfo?.dianQiuRandomBeanList.length ?? 0;
        // Converts table order into the reversed list: with 10 kicks and 3 taken, the next is row
        // 3, at place 10 - 1 - 3 = 6. Once the kicks are used up the result would be -1, hence the
        // lower bound.
        this.list.reveal(Math.max(0, this.kicks.length - 1 - taken));
    }

    private showCounts(): void {
        const { isSettled } = this;
        const { availableCount = 0, obtainCount = 0, rechargeMoney = 0 } = gd.activity.dianQiuInfo ?? {};
        // Finds the next goal only if the goals rise in table order. With 30 recharged and a goal
        // of 100, the label names 70.
        const next = this.kicks.find(({ goal }) => goal > rechargeMoney);
        const styled = (count: number): string => Html.str(count, Logic.getCol(TextStyle.good));
        this.txt_1.text = next ? Lang.get('再充值{0}元可获得1次点球机会', next.goal - rechargeMoney) : '';
        this.txt_2.runs = Html.toEle(`${Lang.get('已拥有')}${styled(availableCount)}${Lang.get('次点球机会')}`);
        this.txt_3.runs = Html.toEle(`${Lang.get('还可获得')}${styled(obtainCount)}${Lang.get('次')}`);
        for (const label of [this.txt_1, this.txt_2, this.txt_3]) label.visible = !isSettled;
        this.btn_dq.label = Lang.get(isSettled ? '今日已结算' : '立即点球');
        this.btn_dq.filters = isSettled ? [FilterUtil.FILTER_GRAY] : null;
        this.img_hint.visible = availableCount > 0 && !isSettled;
    }

    /**
     * Having no kicks left is reported to the player, whereas a tap during a flight or after the
     * last row is ignored. The row is chosen by the number of kicks already taken.
     */
    private kick(): void {
        const state = gd.activity.dianQiuInfo;
        if (!state || state.availableCount <= 0) return ncm.err(Lang.get('次数不足！'));
        const next = this.kicks[state.dianQiuRandomBeanList.length];
        if (this.fly || !next) return;
        // Scrolls before the request goes out, because took needs the cell of this kick to start
        // the ball from.
        this.revealNext();
        this.fly = true;
        this.stopWaiting = this.later(PATIENCE, () => this.land());
        ActivityModel.ins().send257(this.actMsg.id, next.id);
    }

    /**
     * Handles both plain state and the result of a kick. A negative randomNumber carries no kick:
     * the counts are refreshed, but the list is left alone during a flight, as redrawing it would
     * disturb the cell whose ball is in the air.
     */
    private took({ randomNumber, dianQiuRandomBeanList: taken }: In<4256>): void {
        this.redraw(this.showCounts);
        if (randomNumber < 0) {
            if (!this.fly) this.redraw(this.showAll);
            return;
        }
        this.stopWaiting();
        // The taken list already includes this kick: with 10 kicks and 4 taken the place is 6, the
        // same one that revealNext chose when 3 were taken.
        const cell = this.list.getCell(this.kicks.length - taken.length);
        const zone = this.group_end.children[randomNumber - 1];
        // Without a cell or a zone there is nothing to animate, but the landing must still be
        // announced, or fly would stay set and block the button.
        if (!(cell instanceof ActivityDianQiuRender) || !zone) return gd.activity.sendNotif(Notif.kickBallLanded);
        // Set again because the timer may have cleared it before a late answer arrived.
        this.fly = true;
        // The rest position centres the keeper in the goal. Zones 1, 4, 7 and so on send him 110
        // to the right, the others 110 to the left.
        const [rest, side] = [
            this.group_end.x + (this.group_end.width - this.img_keeper.width) / 2,
            DIVE * (randomNumber % 3 === 1 ? 1 : -1),
        ];
        this.tween(this.img_keeper)
            .to({ x: rest + side }, FLIES, Easing.Cubic.Out)
            .wait(STAYS)
            .to({ x: rest }, LEAVES);
        const place = (x: number, y: number) => this.fromStage(x, y);
        const from = cell.img_qiu.toStage(0, 0);
        // The cell and the zone have different parents, so both points go through stage
        // coordinates into those of the page, where the ball is added.
        const to = zone.toStage((zone.width - BALL) / 2, (zone.height - BALL) / 2);
        const ball = this.addChild(
            Object.assign(new Image('bg_fight_3'), { width: BALL, height: BALL, touchEnabled: false }),
        );
        Object.assign(ball, place(from.x, from.y));
        cell.kick();
        const end = this.hold(() => ball.dispose());
        this.tween(ball)
            .to({ ...place(to.x, to.y), rotation: 360 }, FLIES, Easing.Cubic.Out)
            .wait(STAYS)
            .to({ y: this.height, alpha: 0 }, LEAVES, Easing.Cubic.In)
            .call(() => {
                end();
                gd.activity.sendNotif(Notif.kickBallLanded);
            });
    }

    /**
     * Reached from the notification and from the timer. Both ways must clear fly before the list
     * is redrawn with the zone's number.
     */
    private land(): void {
        this.stopWaiting();
        this.fly = false;
        this.redraw(this.showAll);
    }
}
