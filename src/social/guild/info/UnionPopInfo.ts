/*
 * Shows the player's own guild and lets those with a high enough position change its announcement.
 * refr sends two requests but paints at once from what gd.union already holds; update repaints
 * when a notification from NEWS comes in. updateBaseInfo works everything out anew from gd.union
 * and the cm.union row of the guild's level, so it may run as often as needed. Editing goes
 * through grp_gg: a tap on txt_gg shows it, a tap on grp_gg hides it and sends the text.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { UnionConst } from '#core/contracts/UnionContract';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, TASK_NEWS } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { YaoqianshuModel } from '#net/messages/groups/YaoqianshuModel';
import { Easing } from '#platform/tween';
import { hasWindow } from '#ui/hasWindow';
import { UIBase } from '#ui/UIBase';
import { followEnd } from '../../shared/followEnd';
import { hasTaskHint } from '../activities/hints';
import { toGetLogLang } from './guildNews';

/** The offer of the guild, which money buys. */
const OFFER = 200481;
/** Until that day of the server the announcement stays as it is. */
const SILENT_DAYS = 3;
/**
 * The log takes the first five entries as gd.union holds them; nothing is sorted here.
 */
const MOST_NEWS = 5;
const [BAR, BAR_TIME] = [195, 100];
/**
 * The task notifications belong here because updateBaseInfo also sets the hint on btn_task.
 */
const NEWS: readonly number[] = [...TASK_NEWS, Notif.guildInfoChanged, Notif.guildLevelExpChanged];

/** The guild: who leads it, how far it has come, and what has happened. */
export class UnionPopInfo extends skinned(UIBase, 'UnionPopInfoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.txt_gg.multiline = true;
        this.btn_yaoqianshu.visible = this.btn_juyi.visible = this.grp_juyi.visible = false;
        this.btn_list.visible = hasWindow(UIType.UnionPopList);
        this.addAutoEventListener(this.editNotice, this.txt_gg);
        this.addAutoEventListener(this.saveNotice, this.grp_gg);
        this.addAutoEventListener(() => {
            UnionModel.ins().send72();
            uim.hide(UIType.UnionPop);
        }, this.btn_enter);
        this.addAutoEventListener(() => {
            uim.showOrHide(UIType.UnionTaskPop);
            uim.hide(UIType.UnionPop);
        }, this.btn_task);
        this.addAutoEventListener(() => uim.hide(UIType.UnionPop), this.btn_yaoqianshu);
        this.addAutoEventListener(() => uim.show(UIType.UnionPurchase), this.btn_purchase);
        this.addAutoEventListener(() => uim.show(UIType.UnionPopList), this.btn_list);
        followEnd(this, this.sc_log);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.angler, gd.task);
        this.grp_gg.visible = false;
        // Emptied so that showExperience finds a different width and lets the bar grow from zero
        // at every refresh.
        this.img_bar.width = 0;
        UnionModel.ins().send10();
        YaoqianshuModel.ins().send1();
        this.btn_purchase.visible = checkShowPurchaseBtn();
        this.updateBaseInfo();
        this.updaRedHint();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateBaseInfo);
        else if (id === Notif.redDotsChanged) this.redraw(this.updaRedHint);
    }

    override updaRedHint(): void {
        this.updateHint(this.btn_yaoqianshu, gd.angler.yaoqianshuHint);
    }

    private updateBaseInfo(): void {
        const { unionInfo, unionLevel, unionLogList } = gd.union;
        const row = cm.union[unionLevel];
        // Positions are compared as numbers, so a higher number has to mean a higher post.
        const mayWrite = gd.union.getUnionPosition() >= UnionConst.UNION_FHZ;
        // Touch depends on the position alone, typing also on the day. On day 2 a leader's tap can
        // thus still reach editNotice, which explains the refusal.
        this.txt_gg.touchEnabled = mayWrite;
        this.txt_gg.enabled = mayWrite && !js_gameVars.didableUnionNoticeInput && gd.serv.openDay > SILENT_DAYS;
        this.btn_task.visible = Logic.checkOpenLevel(UIType.UnionTaskPop);
        this.updateHint(this.btn_task, hasTaskHint());
        this.txt_name.text = unionInfo?.unionName ?? '';
        this.txt_leader.text = unionInfo?.leaderName ?? '';
        this.txt_level.text = unionLevel;
        this.txt_juyi.text = Lang.get('聚义等级：') + unionLevel;
        // A level without a row in cm.union counts as needing 0, which showExperience treats as
        // the highest level.
        this.showExperience(row?.needGodl ?? 0);
        const colour = getCol(TextStyle.good);
        const buff = row?.buff && CommonUtils.getAttrByDisplay3(row.buff, true, colour, colour);
        this.txt_attr.runs = Html.toEle(buff || Lang.get('\n\n暂无属性'));
        this.txt_post.text = gd.union.getUnionPositionLang(gd.union.getUnionPosition());
        const members = Html.str(unionInfo?.unionNum ?? 0, colour);
        this.txt_num.runs = Html.toEle(members + Html.str(`/${row?.member ?? 0}`, getCol(TextStyle.plain)));
        // A notification may arrive while somebody is writing; without this check the repaint
        // would replace the draft with the stored announcement.
        if (!this.txt_gg.isFocused && !this.grp_gg.visible) this.txt_gg.text = unionInfo?.announcement ?? '';
        // The lines are joined with nothing between them because toGetLogLang ends each with a
        // line break.
        this.txt_log.runs = Html.toEle(unionLogList.slice(0, MOST_NEWS).map(toGetLogLang).join(''));
    }

    /**
     * Draws the experience as text and bar. A need of 0 stands for the highest level: full bar, no
     * numbers. Experience beyond the need is cut off, so 150 of 120 reads 120/120.
     */
    private showExperience(needed: number): void {
        const shown = Math.min(gd.union.unionJuYiExp, needed);
        this.txt_exp.text = needed ? `${shown}/${needed}` : Lang.get('已满级');
        // With 30 of 120 the bar gets ceil(0.25 * 195) = 49. Rounding up keeps the smallest
        // progress visible.
        const width = needed ? Math.ceil((shown / needed) * BAR) : BAR;
        // Repaints that leave the width unchanged start no tween.
        if (width !== this.img_bar.width) this.tween(this.img_bar).to({ width }, BAR_TIME, Easing.Sinusoidal.In);
    }

    /** Only who leads the guild gets here. */
    private editNotice(): void {
        if (gd.serv.openDay <= SILENT_DAYS) ncm.err(Lang.get('开服前三天不允许修改公告'));
        else this.grp_gg.visible = true;
    }

    /**
     * Hiding grp_gg first ends the state in which updateBaseInfo leaves the text alone. The text
     * goes out just as it was typed.
     */
    private saveNotice(): void {
        this.grp_gg.visible = false;
        UnionModel.ins().send6(this.txt_gg.text);
    }
}

/** Whether the guild's offer is open and not sold out. */
function checkShowPurchaseBtn(): boolean {
    const activity = cm.activitys[OFFER];
    // The stage with the highest index decides whether the offer is sold out. Sorting touches just
    // the array that Object.values creates, not the configuration.
    const last = Object.values(cm.purchase[OFFER] ?? {})
        .sort((a, b) => a.index - b.index)
        .at(-1);
    if (!activity || !last || !ActivityTimeUtil.checkActivityState(activity)) return false;
    const bought = gd.recharge.PurchaseInfo[last.id];
    // No record of a purchase means nothing was bought yet, so the offer stays. With a limit of 3,
    // a count of 2 keeps the button and a count of 3 hides it.
    return Logic.checkCondition(activity.conditions) && !(bought && last.time - bought.count === 0);
}
