/*
 * Presents a daily camp task in one of four kinds and starts it. On refr the kind is read from the
 * window's arguments; updateInfo then fills words, grades and cost from it and picks the config
 * row that the button handlers use afterwards. Away from the site the popup offers the way there;
 * on the site grp_site takes the place of that button. The handlers first check camp and daily
 * limit and, except for the way there, the cool-down.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { deliverToFindNpc } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { gradesOf, isSpying, KIND, slotOf, wordsOf } from './kinds';

const COURT = 1;

/**
 * A row of the list: globalL is the id of the thing, used for its icon, and globalR the reward
 * text that goes with it.
 */
interface Grade {
    index: number;
    showType: number;
    globalL: number;
    globalR: string;
}

/** What one grade of the thing brings. */
export class ZhenYingTaskRender extends skinned(ItemRendererBase<Grade>, 'ZhenYingTaskSkin.list_task') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_desc.text = Lang.get(wordsOf(data.showType).grades[data.index] ?? '');
        this.img_icon.source = CommonUtils.getMoneyIcon(data.globalL);
        this.list_reward.items = BoxUtil.getItemOrBox(data.globalR);
    }
}

/** A daily task of the camps: what it brings, and the way there or its beginning. */
export class ZhenYingTaskPop extends skinned(PopUpBase, 'ZhenYingTaskSkin') {
    showType: number = KIND.bricks;
    private cfg: Row<'zhenyingbanzhuan'> | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = ZhenYingTaskRender;
        this.addAutoEventListener(this.go, this.btn_go);
        this.addAutoEventListener(this.begin, this.btn_begin);
        this.addAutoEventListener(this.buyBest, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task, gd.zhenying);
        this.showType = Number(this.opd.args[0]) || KIND.bricks;
        ZhenyingModel.ins().send11();
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.campTaskStateChanged || id === Notif.taskListChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { showType } = this;
        const words = wordsOf(showType);
        this.txt_desc.runs = Html.toEle(Lang.getId(words.text));
        this.img_title.source = words.title;
        this.btn_go.label = Lang.get(words.go);
        this.btn_begin.label = Lang.get(words.begin);
        this.btn_get.label = Lang.get(words.best);
        this.list_task.items = gradesOf(showType).map(({ item, reward }, index) => ({
            index,
            showType,
            globalL: item,
            globalR: reward,
        }));
        const isThere = showType === KIND.onBricks || showType === KIND.onSpying;
        this.btn_go.visible = !isThere;
        this.grp_site.visible = isThere;
        // Also stored in gd, because ZhenYingTips reads bzCfg there when the player agrees to
        // replace what he holds.
        this.cfg = gd.zhenying.bzCfg = gd.zhenying.getZhenYingBanZhaunCfg(showType) ?? null;
        // Only the second part of best, split at "|", is passed on as the cost, and only on the
        // site.
        this.addCost(this.gp_cost, isThere ? this.cfg?.best.split('|')[1] : null);
    }

    /**
     * Reading this has an effect, as a refusal shows its message. Read it once per tap, or the
     * player is told twice.
     */
    private get isAllowed(): boolean {
        const { chooseZhenYing, ctCount, bzCount } = gd.zhenying;
        const isLeft = this.cfg && (isSpying(this.showType) ? ctCount : bzCount) < this.cfg.limit;
        if (chooseZhenYing && isLeft) return true;
        ncm.err(Lang.get(chooseZhenYing ? '今日完成次数已达上限' : '请先加入阵营！'));
        return false;
    }

    private get isReady(): boolean {
        if (!this.cfg || !this.isAllowed) return false;
        // A slot without a time counts as 0, so the task is ready; at the very moment of the end
        // it still counts as cooling down.
        if (DateUtil.serverNow() > (gd.zhenying.banzhuanTime[slotOf(this.cfg)] ?? 0)) return true;
        ncm.err(Lang.get('正在冷却中，请等待冷却时间结束'));
        return false;
    }

    private go(): void {
        if (!this.isAllowed) return;
        // With "12&15" camp 1 gets 12 and the other camp 15; a single number serves both.
        const [court, lakes = court] = globalText(wordsOf(this.showType).ways).split('&').map(Number);
        const id = (gd.zhenying.chooseZhenYing === COURT ? court : lakes) ?? 0;
        const place = cm.deliver[id];
        if (place?.toMapId === gd.map.curMapId) gd.map.gotoStagePoint(place.x, place.y, place.toMapId);
        else deliverToFindNpc(id, true);
        this.closeUI();
    }

    private begin(): void {
        if (!this.isReady) return;
        // A held thing leads to ZhenYingTips, which asks before it is replaced; otherwise the
        // progress bar starts with the config row.
        const held = gd.zhenying.checkBagItemByType(this.showType);
        const [window, data] = held ? [UIType.ZhenYingTips, held] : [UIType.ZhenYingLoading, this.cfg];
        if (!uim.getUI(window)) uim.show(window, new UIData(data));
    }

    private buyBest(): void {
        if (this.isReady && this.cfg) ZhenyingModel.ins().send9(this.cfg.id);
    }
}
