import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { MojinModel } from '#net/messages/groups/MojinModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { type Faction, factionOf, factions, type Level, ownLevel } from './factions';

const RULES = 2887;
const PRODUCT = 43474;
const LISTED = 1;
const MARGIN = 20;
const FARTHEST = 550;

/** The rank of tomb raiders: four factions, and what the next level of one of them brings. */
export class MojinPanel extends skinned(UIBase, 'MojinPanelSkin') {
    tipsStr = '';
    private shown: Faction | undefined;
    /** All factions are in view, not the rank in one. */
    private isChoosing = false;
    private readonly effect = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
        this.addAutoEventListener(this.select, this.btn_select);
        this.addAutoEventListener(this.showFactions, this.btn_exit);
        this.addAutoEventListener(() => MojinModel.ins().send3(), this.btn_up);
        this.addAutoEventListener(() => Logic.toPay(Number(globalText(PRODUCT))), this.btn_buy);
        this.addAutoEventListener(() => uim.show(UIType.TequanPop), this.txt_go);
        this.addAutoEventListener(() => this.showTip(null), this.grp_obstacle);
        this.hold(this.img_skill.onTap(event => this.showTip(event, this.tipsStr, true)));
        this.txt_go.runs = [{ text: Lang.get('前往获取'), underline: true, color: getCol(TextStyle.good) }];
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.mojin, gd.player, gd.bag);
        MojinModel.ins().send1();
        this.showTip(null);
        this.shown = undefined;
        this.isChoosing = false;
        this.showNext();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.tombRaiderChanged || id === Notif.bagChanged) this.redraw(this.showNext);
        else if (id === Notif.productCountsChanged) this.redraw(this.showPrivilege);
        else if (id === Notif.factionSkillTapped)
            this.showTip(data.evt as ControlEvent, (data.cfg as Level).des, false);
    }

    override dispose(): void {
        super.dispose();
        this.effect.dispose();
    }

    /** The faction in which the next level lies, unless the player looks at another one. */
    private showNext(): void {
        const own = ownLevel();
        if (!own) {
            this.grp_up.visible = this.grp_select.visible = false;
            return;
        }
        this.list_select.items = factions();
        this.shown ??= factions().find(({ first, top }) => top.level > own.level && first.level <= own.level + 1);
        this.shown ??= factionOf(own.type);
        if (!this.isChoosing) this.showRank(own);
    }

    /** Lets the player choose among all of them. */
    showFactions(): void {
        this.list_select.items = factions();
        this.list_select.selectedIndex = factions().findIndex(({ type }) => type === this.shown?.type);
        this.isChoosing = this.grp_select.visible = true;
        this.grp_up.visible = false;
    }

    private select(): void {
        const faction = factions()[this.list_select.selectedIndex];
        const own = ownLevel();
        if (!faction) return ncm.err(Lang.get('请选择需要升阶的派系'));
        const { condition } = faction.first;
        if (!Logic.checkCondition(condition)) return ncm.err(Logic.getConditionListShow(condition));
        this.shown = faction;
        this.isChoosing = false;
        if (own) this.showRank(own);
    }

    private showRank(own: Level): void {
        const { shown } = this;
        if (!shown) return;
        const { type, first, top } = shown;
        const isOwn = own.type === type;
        const isAhead = !isOwn && own.level < first.level;
        const isDone = !isOwn && own.level > top.level;
        const now = isDone ? top : isOwn && own.showattribute ? own : undefined;
        const isTop = isDone || (isOwn && own.level === top.level);
        this.tipsStr = isDone ? top.des : isAhead ? (cm.mojin[own.nextlevel]?.des ?? '') : own.des;
        const rank = isDone ? top.rank : isOwn ? own.rank : 0;
        this.txt_lv.text = rank;
        this.txt_level.text = rank ? `Lv.${rank}` : '';
        this.showNow(now);
        this.showLater(isTop ? undefined : own);
        this.updateHint(this.btn_exit, isTop && gd.mojin.checkMojinHint()); // the next level lies in another faction
        this.img_skill.source = this.img_emblem.source = `sgp_mj_skill_${type}`;
        this.img_desc1.source = `sgp_mj_word_text_${type}`;
        this.img_desc2.source = `sgp_pxsj_word_desc_${type}`;
        this.img_title.source = `sgp_pxsj_word_title_${type}`;
        this.item.data = GridFactory.createEquipGridVo(first.itemid, null, 1);
        this.effect.init(this.grp_effect, first.effectid);
        this.showPrivilege();
        this.grp_up.visible = true;
        this.grp_select.visible = false;
    }

    private showNow(row: Level | undefined): void {
        if (row) this.txt_cur_attr.runs = Html.toEle(gainsOf(row, TextStyle.plain));
        else tell(this.txt_cur_attr, '当前派系未激活', TextStyle.bad);
        tell(this.txt_state, row ? '已激活' : '未激活', row ? TextStyle.good : TextStyle.bad);
    }

    private showLater(row: Level | undefined): void {
        const next = row?.nextlevel ? cm.mojin[row.nextlevel] : undefined;
        this.btn_up.visible = next !== undefined;
        this.txt_condition.text = '';
        this.addCost(this.gp_cost, next && row?.cost);
        if (!row || !next) {
            this.updateHint(this.btn_up, false);
            tell(this.txt_next_attr, '当前派系已满阶', TextStyle.bad);
            return;
        }
        const isOpen = Logic.checkCondition(row.condition);
        this.btn_up.enabled = isOpen;
        if (!isOpen) this.txt_condition.runs = Html.toEle(Logic.getConditionListShow(row.condition));
        this.updateHint(this.btn_up, isOpen && Logic.checkCostItems(row.cost));
        this.txt_next_attr.runs = Html.toEle(gainsOf(next, TextStyle.good));
    }

    private showPrivilege(): void {
        const row = Object.values(cm.zhigouCfg).find(
            ({ type, index }) => type === LISTED && index === this.shown?.type,
        );
        this.txt_buy.visible = (gd.player.rechargeInfo[row?.id ?? 0] ?? 0) > 0;
        this.txt_go.visible = !this.txt_buy.visible;
    }

    /** Opens a text at the finger: above and left of it, or below and right. */
    private showTip(event: ControlEvent | null, text = '', isAbove = false): void {
        this.grp_tips.visible = this.grp_obstacle.visible = event !== null;
        if (!event) return;
        this.txt_tips.runs = Html.toEle(text);
        this.txt_tips.validate();
        const { x, y } = this.toStage();
        const height = this.txt_tips.height + MARGIN;
        this.img_tips.height = height;
        this.grp_tips.x = Math.min(FARTHEST, event.x - x - (isAbove ? this.grp_tips.width : 0));
        this.grp_tips.x = Math.max(0, this.grp_tips.x);
        this.grp_tips.y = Math.min(this.height - height, event.y - y - (isAbove ? height : 0));
    }
}

function tell(label: Label, text: string, colour: number): void {
    label.runs = [{ text: Lang.get(text), color: getCol(colour) }];
}

function gainsOf({ showattribute, text }: Level, colour: number): string {
    const shade = getCol(colour);
    const gains = CommonUtils.getAttrByDisplay3(showattribute, true, shade, shade);
    return text ? `${gains}\n${Html.str(text, shade)}` : gains;
}
