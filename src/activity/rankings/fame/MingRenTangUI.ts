import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { SectionToChinese } from '#core/text/numbers';
import { UIData } from '#core/UIData';
import type { RadioValue } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { removeTweens } from '#platform/tween';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { GOAL_NEWS } from '../../goals/goalStatus';
import { nextScore } from '../places';
import { type Celebrity, famed, famePlaces, periodOf, rankTypeOf } from './hall';
import { MingRenTangRewardUI } from './MingRenTangRewardUI';
import { MingRenTangRongYaoUI } from './MingRenTangRongYaoUI';
import { MingrenTangLeiChongUI } from './MingrenTangLeiChongUI';

const [CELEBRITIES, REWARDS, RECHARGES] = [0, 1, 2];
const PANELS = [MingRenTangRongYaoUI, MingRenTangRewardUI, MingrenTangLeiChongUI];
const VALUE = TextStyle.heading;
const LISTED = 10;
const SCALE = 1.44;
const [A_MINUTE, DAY] = [60, 86_400];
const CENTS = 100;
const [PAUSE, AGAIN] = [10_000, 20_000];
const [TURN, ROUND] = [5000, -360];

/** Who spends or recharges most in a period, what that brings, and rewards for the recharges of each day. */
export class MingRenTangUI extends skinned(UIBase, 'MingRenTangPopSkin') {
    private hall: Row<'activitys'> | null = null;
    private panel: UIBase | null = null;
    private index = -1;
    private figure: UIPlayerAnimation | null = null;
    /** Whose place was tapped; `null`: a vacant one, none: the first one is shown. */
    private tapped: Celebrity | null | undefined;
    /** The player has just asked for news. */
    private isResting = false;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.askAgain, this.btn_refresh);
        this.addAutoEventListener(this.showHelp, this.btn_help);
    }

    override refr(): void {
        super.refr();
        const { activity } = gd;
        activity.RankType = this.kind;
        this.hall = this.currentHall;
        activity.curMingRenTangActMsg = this.hall;
        this.isResting = false;
        this.bindSubject(activity, gd.recharge, gd.serv);
        this.grp_all.visible = this.hall !== null;
        this.grp_none.visible = this.hall === null;
        if (!this.hall) return;
        this.txt_period.text = Lang.get('第{0}期', SectionToChinese(periodOf(this.hall)));
        this.showTimes(this.hall);
        this.ask();
        this.every(AGAIN, this.ask);
        this.turnRefresh();
        this.hold(this.rg_panel.onChange(this.setTabIndex));
        this.index = -1;
        this.rg_panel.selectedValue = REWARDS;
        this.setTabIndex(REWARDS);
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.celebrityRanksArrived) this.redraw(this.updateInfo);
        else if (id === Notif.celebrityTapped) {
            this.tapped = (data as Celebrity | null) ?? null;
            this.showPerson(this.tapped);
        }
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateRed);
        if (id === Notif.serverDayChanged) this.redraw(this.followPeriod);
    }

    override hide(): void {
        this.closePanel();
        super.hide();
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    /** Spenders or rechargers. */
    private get kind(): number {
        return Number(this.opd.data) || 1;
    }

    private get currentHall(): Row<'activitys'> | null {
        return gd.activity.checkMingRenTangActMsg(gd.activity.getShowType(this.kind) ?? 0);
    }

    /** The next period may have begun while the window was open. */
    private followPeriod(): void {
        if (this.currentHall !== this.hall) this.refr();
    }

    private showTimes(hall: Row<'activitys'>): void {
        const time = ActivityTimeUtil.checkActivityLastTime(hall);
        const minutes = readNumbers(String(hall.param))[1] ?? 0;
        const end = (hall.fixOverTime || time?.endtime || 0) - A_MINUTE * minutes;
        const stop = Html.str(DateUtil.getTimeStrYMDHM(end * 1000, DateUtil.font_5), getCol(TextStyle.good));
        const what = Lang.get(rankTypeOf(hall) ? '充值' : '消费');
        this.txt_stop.runs = Html.toEle(Lang.get('本期活动将在：{0}停止数据更新（{1}不再计入排行）', stop, what));
        if (time) {
            this.countDown(time.endtime, left => {
                const shown = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left);
                const text = left ? Html.str(shown, getCol(TextStyle.good)) : Lang.get('活动已结束');
                this.txt_time.runs = Html.toEle(Lang.get('活动倒计时：') + text);
            });
        }
    }

    private readonly setTabIndex = (value: RadioValue): void => {
        const index = Number(value);
        if (index === this.index || !this.hall) return;
        this.closePanel();
        this.index = index;
        this.tapped = undefined;
        const Panel = PANELS[index] ?? MingRenTangRewardUI;
        this.panel = new Panel();
        this.grp_page.addChild(this.panel);
        this.panel.show(new UIData(cm.activitys[Number(this.hall.showGroup)]));
        this.btn_refresh.visible = index === CELEBRITIES;
        this.updateInfo();
    };

    private closePanel(): void {
        this.panel?.hide();
        this.panel?.preDis();
        this.panel = null;
    }

    private updateInfo(): void {
        const told = famed();
        this.updateRed();
        this.txt_gap.text = '';
        this.txt_rank.text = '';
        if (this.index !== RECHARGES) {
            if (told) this.txt_rank.text = Lang.get('我的排名：') + (told.myRank || Lang.get('未上榜'));
            const score = Html.str(String(told?.myScore ?? 0), getCol(VALUE));
            this.txt_info.runs = Html.toEle(
                this.index === REWARDS
                    ? Html.str(Lang.get('活动结束后排名奖励通过邮件发放'), getCol(TextStyle.plain))
                    : Lang.get(rankTypeOf(this.hall) ? '累计充值：' : '累计消费灵符：') + score,
            );
        }
        if (this.index === CELEBRITIES) this.updateChaJu();
        const first = told?.rankList.find(one => one?.rank === 1) ?? null;
        this.showPerson(this.tapped === undefined ? first : this.tapped);
    }

    /** How far the next place is. */
    private updateChaJu(): void {
        const { myRank = 0, myScore = 0 } = famed() ?? {};
        if (myRank === 1) {
            this.txt_gap.text = Lang.get('当前排名第一');
            return;
        }
        const places = famePlaces();
        const own = myRank > LISTED ? undefined : places.find(({ rank }) => rank === myRank);
        const gap = Math.max(0, nextScore(places, own, ({ score }) => score) - myScore);
        this.txt_gap.runs = Html.toEle(Lang.get('距离上一名还差：') + Html.str(String(gap), getCol(TextStyle.bad)));
    }

    private showPerson(one: Celebrity | null): void {
        this.img_vacant.visible = !one;
        this.txt_name.text = one?.name ?? Lang.get('虚位以待');
        this.txt_union.text = one ? one.unionName || Lang.get('无') : Lang.get('虚位以待');
        this.txt_server.text = one?.serverName ?? Lang.get('虚位以待');
        this.figure ??= new UIPlayerAnimation(this.grp_model);
        const look = one?.simpleInfo;
        if (!look) return this.figure.dispose();
        const { sex, weapon, cloth, wing, fashionCloth, fashionWeapon, douLiFashionId } = look;
        this.figure.init2(sex, weapon, cloth, 0, 0, wing, 0, fashionCloth, fashionWeapon, douLiFashionId, SCALE);
    }

    private updateRed(): void {
        const daily = Number(this.hall?.showGroup);
        this.updateHint(this.btn_wangQiMingRen, gd.activity.getDaBiaoRed(daily));
        if (this.index !== RECHARGES) return;
        const goal = gd.activity.getDaBiaoGoal(daily);
        const text = goal
            ? Lang.get('今日累充{0}元可达标', Html.str(String(goal / CENTS), getCol(TextStyle.good)))
            : Html.str(Lang.get('已全部领取'), getCol(TextStyle.good));
        this.txt_info.runs = Html.toEle(text);
    }

    private readonly ask = (): void => {
        ActivityModel.ins().send100(periodOf(this.hall), rankTypeOf(this.hall)); // answered by `celebrityRanksArrived`
    };

    private askAgain(): void {
        if (this.isResting) return ncm.err('请于10秒后再点击！');
        this.isResting = true;
        removeTweens(this.btn_refresh);
        this.ask();
        this.later(PAUSE, () => {
            this.isResting = false;
            this.turnRefresh();
        });
    }

    /** It turns as long as the player may ask for news. */
    private turnRefresh(): void {
        this.btn_refresh.rotation = 0;
        this.tween(this.btn_refresh).to({ rotation: ROUND }, TURN).set({ rotation: 0 }).loop();
    }

    private showHelp(): void {
        if (this.hall?.description) uim.showOrHide(UIType.HelpDescPop, new UIData(0, this.hall.description));
    }
}
