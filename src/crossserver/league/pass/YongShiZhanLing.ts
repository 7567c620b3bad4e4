/*
 * Runs the page of the season pass: tasks by day and week, the level list, the last level in its
 * own panel, the sale of experience and the time left. The data lie in gd.peak; creating the page
 * requests them, and a notification redraws everything through showAll. The task and level cells
 * work out their own states from the same data. Centring the level list is kept apart from
 * showAll, so that ordinary updates do not move it.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PeakModel } from '#net/messages/groups/PeakModel';
import { UIBase } from '#ui/UIBase';
import { confirm } from '../../confirm';
import { today } from '../bracket';
import { type PassTask, TASK, YongShiZhanLingRender } from './YongShiZhanLingRender';
import { LEVEL, levelState, YongShiZhanLingRewardRender } from './YongShiZhanLingRewardRender';

const [SHARE, PURCHASE, LAST_DAY] = [43343, 43346, 43367];
const USUAL = { purchase: '6#1000#1000#1', lastDay: 22 };
const [DAILY, WEEKLY] = [1, 2];
/**
 * Sorting goes by position in this list, not by the state's number: rewards to take come first,
 * then running tasks, then those already taken.
 */
const ORDER: readonly number[] = [TASK.ready, TASK.running, TASK.taken];
const HELP = 2839;
const [DAY, TIME] = [86_400, 50];

/** On this day the pass is sold without limit, and with it the season of the pass ends. */
const lastDay = (): number => globalNumber(LAST_DAY) || USUAL.lastDay;
/**
 * Four numbers: the item to pay with, its amount, the experience gained and the purchases allowed.
 * '6#1000#1000#1' takes 1000 of item 6 for 1000 experience, once.
 */
const purchase = (): readonly number[] => readNumbers(globalText(PURCHASE) || USUAL.purchase);

/**
 * Joins the task table with the server's progress. A row without progress is left out, and so is
 * one whose opening conditions are not met.
 */
function tasksOf(kind: number): PassTask[] {
    return gd.peak.getTaskCfgs(kind).flatMap(row => {
        const info = gd.peak.taskInfoList.find(task => task?.id === row.id);
        return info && (!row.openConditions || Logic.checkCondition(row.openConditions)) ? { row, info } : [];
    });
}
const stateOf = ({ info }: PassTask): number => gd.peak.getBeanState(info);

/** The pass of the league's season: its tasks, its levels, and what each of them brings. */
export class YongShiZhanLing extends skinned(UIBase, 'YongShiZhanLingSkin') {
    /** 0 the tasks of the day, 1 those of the week. */
    tabIndex = 0;
    private firstUpdate = true;

    override myCreated(): void {
        super.myCreated();
        PeakModel.ins().send3();
        this.list_task.itemRenderer = YongShiZhanLingRender;
        this.list_level.itemRenderer = YongShiZhanLingRewardRender;
        const share = globalNumber(SHARE);
        // The share is stored in hundredths of a percent: 2500 is shown as 25%. At 0 the line
        // stays empty.
        this.txt_share.text = share
            ? `${Lang.get('勇士令状销售额度的')}${Math.round(share / 100)}%${Lang.get('将会作为本联赛奖励')}`
            : '';
        this.rg_tab.selectedValue = this.tabIndex;
        this.hold(
            this.rg_tab.onChange(value => {
                this.tabIndex = Number(value);
                this.showTasks();
            }),
        );
        this.addHelp(this.btn_help, HELP);
        this.addAutoEventListener(buy, this.btn_buy);
        this.addAutoEventListener(this.takeLast, this.grp_last);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.peak);
        this.showAll();
        this.showLevel();
        this.checkTime();
    }

    override update(id: number): void {
        if (id !== Notif.warriorOrderChanged) return;
        this.redraw(this.showAll);
        // The first notification can bring the level that was not yet known on opening, so the
        // list is centred again; afterwards the player's own scrolling is left alone.
        if (this.firstUpdate) this.redraw(this.showLevel);
        this.firstUpdate = false;
    }

    private showAll(): void {
        const { peak } = gd;
        // There is no next level at the top of the pass. The bar is hidden then, and its maximum
        // falls back to 1.
        const next = peak.getCurSeasonLevelCfg(peak.lv + 1);
        this.txt_level.text = peak.lv;
        this.grp_bar.visible = next !== undefined;
        Object.assign(this.bar_exp, { maximum: next?.exp || 1, value: peak.exp });
        this.txt_exp.text = `${peak.exp}/${next?.exp ?? 0}`;
        const [, , , allowed = 0] = purchase();
        // On the last day the button shows even at the top level or past the limit. On other days
        // it needs a next level and fewer purchases than allowed.
        this.btn_buy.visible = today() === lastDay() || (next !== undefined && peak.buyExpCount < allowed);
        const isReady = (kind: number): boolean => tasksOf(kind).some(task => stateOf(task) === TASK.ready);
        this.updateHint(this.btn_daily, isReady(DAILY));
        this.updateHint(this.btn_weekly, isReady(WEEKLY));
        this.showTasks();
        const levels = peak.getCurSeasonCfgArr();
        const last = levels.at(-1);
        // A season without levels ends here, with the tasks already drawn.
        if (!last) return;
        // The last level is cut from the list because its reward has a panel of its own.
        this.list_level.items = levels.slice(0, -1);
        this.list_last.items = BoxUtil.getEach(last.reward);
        this.txt_last.text = Lang.get('{0}级', last.level);
        const state = levelState(last);
        // While the reward can be taken, the items inside do not react, so a tap serves for taking
        // it.
        this.list_last.touchChildren = state !== LEVEL.ready;
        this.img_last.visible = state === LEVEL.taken;
        this.updateHint(this.grp_last, state === LEVEL.ready);
    }

    private showTasks(): void {
        const order = (task: PassTask): number => ORDER.indexOf(stateOf(task));
        // Tabs count from 0 and task kinds from 1, so tab 1 shows the weekly kind 2. tasksOf
        // builds a new array, which may be sorted in place.
        this.list_task.items = tasksOf(this.tabIndex + 1).sort((a, b) => order(a) - order(b));
    }

    /** The current level comes into the middle, with what it has brought and what comes next. */
    private showLevel(): void {
        // The list index is one below the level: level 5 centres index 4, and level 0 is held at
        // index 0.
        this.list_level.center(Math.max(0, gd.peak.lv - 1));
    }

    private takeLast(): void {
        const last = gd.peak.getCurSeasonCfgArr().at(-1);
        if (last && levelState(last) === LEVEL.ready) gd.peak.receiveAllReward();
    }

    private checkTime(): void {
        const end = new Date(DateUtil.serverNow());
        end.setHours(0, 0, 0, 0);
        // The end is the midnight after the last day: with 22 it is the 23rd at 0:00. A day beyond
        // the month's length rolls over into the next month.
        end.setDate(lastDay() + 1);
        const show = (text: string): void => {
            this.txt_time.runs = [{ text: Lang.get('剩余时间：'), color: getCol(TIME) }, { text }];
        };
        this.countDown(
            end.getTime() / 1000,
            left => show(left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left)),
            () => show(Lang.get('活动已结束')),
        );
    }
}

function buy(): void {
    const [item = 0, amount = 0, exp = 0] = purchase();
    const name = cm.item[item]?.[ITEM.name] ?? '';
    const text = `${Lang.get('是否花费')}${amount}${name}${Lang.get('购买')}${exp}${Lang.get('点令状经验')}`;
    confirm(text, () => PeakModel.ins().send1());
}
