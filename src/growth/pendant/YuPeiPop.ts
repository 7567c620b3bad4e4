/*
 * Draws one page out of gd.yupeiData and the config tables, and turns taps into requests. The show
 * methods read their data afresh, so update can redraw just the part that a notice concerns, while
 * refr draws the whole page. Two fields carry a choice from one tap to the next: showId for the
 * claim button and the arrows, choseid for the finish prompt. Taps that claim, level up or finish
 * a task only send a message through OfficialModel; the page follows when a notice comes in.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { OfficialModel } from '#net/messages/groups/OfficialModel';
import { Long } from '#net/messages/Long';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { careerOrFirst } from '#ui/tips/careerPart';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { BoxState } from './YuPeiData';

const RULES = 2747;
/**
 * Passed to offer, this closes the prompt; that relies on dailytask having no row under -1.
 */
const NO_TASK = -1;
/**
 * Found in nextId of a pendant row that has no successor.
 */
const TOP = -1;

/** Daily goals, the boxes that their points open, and the jade pendant that grows by them. */
export class YuPeiPop extends skinned(UIBase, 'yupeiPopSkin') {
    /** The box that is shown. */
    private showId = 1;
    /** The task that the player may finish at once. */
    private choseid = NO_TASK;
    private readonly aura = new UISceneEffectAnimation();
    /**
     * Effect last handed to the aura; starting at 0 means that a row without an effect starts
     * nothing on the first draw.
     */
    private shownAura = 0;

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
        // showId is read at the tap, so the request names the box on view after any browsing.
        this.addAutoEventListener(() => OfficialModel.ins().send2(this.showId), this.btn_get);
        this.addAutoEventListener(() => this.browse(-1), this.btn_left);
        this.addAutoEventListener(() => this.browse(1), this.btn_right);
        this.addAutoEventListener(this.grow, this.btn_up);
        this.addAutoEventListener(this.finish, this.btn_sure);
        this.addAutoEventListener(() => this.offer(NO_TASK), this.btn_cancel, this.btn_closeQuick);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.yupeiData, gd.bag);
        this.offer(NO_TASK);
        this.showTasks();
        this.showNextBox();
        this.showPendant();
        this.asks(() => OfficialModel.ins().send7());
        gd.angler.updateAnglerChange();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.pendantTasksArrived) this.redraw(this.showTasks);
        // Not joined to the line above by else, because arriving tasks can also change the points
        // and with them the box to show.
        if (id === Notif.pendantTasksArrived || id === Notif.pendantBoxesClaimed) this.redraw(this.showNextBox);
        else if (id === Notif.pendantLevelChanged) this.redraw(this.showPendant);
        else if (id === Notif.bagChanged) this.redraw(this.showCost);
        else if (id === Notif.pendantQuickFinish) this.offer(Number(data));
    }

    override dispose(): void {
        this.aura.dispose();
        super.dispose();
    }

    /** Those that are done and paid come last. */
    private showTasks(): void {
        // A task is left out when its id has no dailytask row or its open conditions do not hold.
        const tasks = Object.values(gd.yupeiData.dailydic).filter(({ id }) => {
            const row = cm.dailytask[id];
            return row && (!row.openConditions || Logic.checkCondition(row.openConditions));
        });
        const isPaid = ({ hasDrawCount, target }: (typeof tasks)[number]): boolean => hasDrawCount === target;
        // Filtering twice keeps the order within both halves: with 1 and 2 paid out of six tasks,
        // the list reads 3, 4, 5, 6, 1, 2.
        this.list_task.items = [...tasks.filter(task => !isPaid(task)), ...tasks.filter(isPaid)];
    }

    private showNextBox(): void {
        // Moves to the box that getCanGetCfg names, even if the player had browsed elsewhere; when
        // it names none, the current box stays and only its state is redrawn.
        this.showId = gd.yupeiData.getCanGetCfg()?.id ?? this.showId;
        this.showBox();
    }

    private browse(step: number): void {
        // Stepping relies on consecutive ids: the first id without a row ends the browsing in that
        // direction.
        if (!cm.dailyReward[this.showId + step]) return;
        this.showId += step;
        this.showBox();
    }

    private showBox(): void {
        const { yupeiData } = gd;
        const box = cm.dailyReward[this.showId];
        const state = yupeiData.checkRewardById(this.showId);
        this.list_reward.items = readCost(box?.reward ?? '').map(({ id, count }) =>
            GridFactory.createItemGridVo(id, Long.Zero, count),
        );
        // A box that is not earned yet keeps its button in sight but disabled; a taken one shows
        // img_got instead.
        this.btn_get.visible = state !== BoxState.taken;
        this.btn_get.enabled = state === BoxState.ready;
        this.img_got.visible = state === BoxState.taken;
        this.txt_need.text = Lang.get('{0}积分宝箱', box?.needPoints ?? 0);
        this.txt_point.text = String(yupeiData.dailyPoint);
        this.btn_left.visible = cm.dailyReward[this.showId - 1] !== undefined;
        this.btn_right.visible = cm.dailyReward[this.showId + 1] !== undefined;
        this.updateHint(this.btn_get, yupeiData.checkHintChoseId(this.showId));
    }

    private showPendant(): void {
        const row = gd.yupeiData.getNowLvCfg();
        const next = row && row.nextId !== TOP ? cm.yupeiDic[row.nextId] : undefined;
        const { career } = gd.player;
        this.cur_attr.runs = Html.toEle(attributesIn(careerOrFirst(row?.attr ?? '', '&', career), NOW));
        this.next_attr.runs = Html.toEle(attributesIn(careerOrFirst(next?.attr ?? '', '&', career), NEXT));
        this.txt_none.visible = !row?.attr;
        // A missing row does not count as the top level: txt_max and grp_up both stay hidden then.
        this.txt_max.visible = row !== undefined && !next;
        this.grp_up.visible = next !== undefined;
        this.img_name.source = row ? `sg_yupei_${row.pic1}` : '';
        this.txt_level.text = row ? Lang.get('{0}级', row.level) : '';
        this.showAura(row?.effect ?? 0);
        this.showCost();
    }

    private showAura(effect: number): void {
        // A new level with the same effect must not initialise the running animation again.
        if (effect === this.shownAura) return;
        this.shownAura = effect;
        this.aura.init(this.grp_effect, effect);
    }

    /**
     * Kept apart from showPendant because the bag can change while the level does not; the hint on
     * btn_up depends on both.
     */
    private showCost(): void {
        const cost = gd.yupeiData.getNowLvCfg()?.cost;
        this.addCost(this.gp_cost, cost);
        this.updateHint(this.btn_up, gd.yupeiData.checkCanUp());
    }

    private grow(): void {
        const cost = gd.yupeiData.getNowLvCfg()?.cost;
        if (cost && gd.bag.checkEnoughCost(cost)) OfficialModel.ins().send8();
    }

    /** Asks whether a task is to be finished for its price. */
    private offer(taskId: number): void {
        // The first entry of the cost decides: without one the prompt is hidden and choseid falls
        // back to NO_TASK.
        const [price] = readCost(cm.dailytask[taskId]?.cost ?? '');
        this.choseid = price ? taskId : NO_TASK;
        this.grp_quick.visible = price !== undefined;
        if (!price) return;
        const name = cm.item[price.id]?.[ITEM.name] ?? '';
        this.txt_quick.runs = Html.toEle(
            `${Lang.get('立即完成该任务需要消耗')}${price.count}${name},${Lang.get('是否确定？')}`,
        );
    }

    private finish(): void {
        const task = this.choseid;
        const cost = cm.dailytask[task]?.cost;
        // offer resets choseid, so task and cost are read before this call. The prompt closes even
        // if the bag cannot pay and nothing is sent.
        this.offer(NO_TASK);
        if (cost && gd.bag.checkEnoughCost(cost)) OfficialModel.ins().send5(task);
    }
}
