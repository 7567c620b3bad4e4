import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { SkillModel } from '#net/messages/groups/SkillModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { awakeningSuitText } from './awakeningSuit';
import type { AwakenedSkill } from './H5SkillJueXinBtnRender';
import { keyPicture } from './skillPictures';

const EFFECT = 92992;
const RULES = 2750;
/** Levels that add something special. */
const MILESTONES = [5, 10, 15, 20, 25];
const [AHEAD, SHORT] = [TextStyle.bad, 49];
/** Where its tips say they were asked for. */
const [FROM_COST, FROM_PAGE] = [5, 3];

/** Awakens skills: each level adds attributes, some add more. */
export class H5SkillJueXinPanel extends skinned(UIBase, 'H5SkillJueXinPanelSkin') {
    _listIndex = 0;
    /** The chosen skill. */
    cfg: AwakenedSkill | null = null;
    /** The things that the next level costs. */
    private moneyIds: number[] = [];

    override myCreated(): void {
        super.myCreated();
        this.hold(
            this.list_skill.onItemTap((_, { index }) => {
                this._listIndex = index;
                this.updateInfo();
            }),
        );
        this.addAutoEventListener(this.upgrade, this.btn_upgrade);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_gz);
        this.hold(tipOn(this.btn_info, event => this.showTotleAttr(event)));
        for (const [at, level] of MILESTONES.entries())
            this.hold(tipOn(this.part(Image, `img_${at}`), event => this.showMilestone(level, event)));
        for (const at of [0, 1])
            this.hold(
                tipOn(this.part(Image, `img_icon${at}`), ({ x, y }) =>
                    showItemTip(GridFactory.createItemGridVo(this.moneyIds[at] ?? 0, null, 0), x, y, FROM_COST),
                ),
            );
        new UISceneEffectAnimation().init(this.grp_effect, EFFECT);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.skill, gd.bag);
        this.updateInfo();
        SkillModel.ins().send8();
    }

    override update(id: number): void {
        if (id === Notif.skillAwakeningsChanged || id === Notif.bagChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { skillDic = {} } = gd.skill.roleSkillObject ?? {};
        const skills = gd.skill.skillJueXin.flatMap((entry): AwakenedSkill[] => {
            const [skillInfo, awareness] = [skillDic[entry?.skill ?? 0], cm.skillawareness[entry?.skill ?? 0]];
            const { lv = 0 } = entry ?? {};
            return skillInfo && awareness?.[lv] ? [{ skillInfo, lv, awareness: awareness[lv] }] : [];
        });
        this.list_skill.items = skills;
        this.list_skill.selectedIndex = this._listIndex;
        this.txt_none.visible = !skills.length;
        this.cfg = skills[this._listIndex] ?? null;
        this.showAttributes();
        this.showCost();
        const { lv = 0 } = this.cfg ?? {};
        this.txt_lv.text = this.cfg ? Lang.get('{0}级', lv) : '';
        for (const [at, level] of MILESTONES.entries())
            this.part(Label, `txt_lv${at}`).color = getCol(lv >= level ? TextStyle.good : AHEAD);
    }

    private showAttributes(): void {
        const { skillInfo, lv = 0, awareness } = this.cfg ?? {};
        const { skillId = 0 } = skillInfo ?? {};
        this.img_title.source = awareness ? `jx${awareness.skillName}` : '';
        this.img_skill.source = keyPicture(skillId);
        const sides = [
            { label: this.cur_attr, none: this.txt_no, style: TextStyle.plain, text: awareness?.attribute },
            {
                label: this.next_attr,
                none: this.txt_no0,
                style: TextStyle.good,
                text: cm.skillawareness[skillId]?.[lv + 1]?.attribute,
            },
        ];
        for (const { label, none, style, text } of sides) {
            label.runs = Html.toEle(CommonUtils.getAttrByDisplay3(text, true, getCol(style), getCol(style)));
            none.visible = !text;
        }
    }

    private showCost(): void {
        const { skillInfo, lv = 0, awareness } = this.cfg ?? {};
        const costs = readCost(awareness?.cost ?? '').slice(0, 2);
        this.moneyIds = costs.map(({ id }) => id);
        this.group_jx.visible = costs.length > 0;
        this.img_red.visible = costs.length > 0 && gd.skill.checkSKillJueXinHint(skillInfo?.skillId ?? 0, lv);
        for (const at of [0, 1]) {
            const [icon, label] = [this.part(Image, `img_icon${at}`), this.part(Label, `txt_cost${at}`)];
            const cost = costs[at];
            icon.visible = label.visible = cost !== undefined;
            if (!cost) continue;
            icon.source = CommonUtils.getMoneyIcon(cost.id);
            label.text = String(cost.count);
            label.color = getCol(gd.bag.getCount(cost.id, true) >= cost.count ? TextStyle.good : SHORT);
        }
    }

    private upgrade(): void {
        if (!this.cfg) return;
        const { skillInfo, awareness } = this.cfg;
        if (!skillInfo.level) ncm.err(Lang.get('请先学习该技能'));
        else if (awareness.cost) SkillModel.ins().send10(skillInfo.skillId, 1);
        else ncm.err(Lang.get('当前已为最高等级'));
    }

    /** What all awakenings together give. */
    private showTotleAttr({ x, y }: ControlEvent): void {
        const text = awakeningSuitText(gd.skill.getSkillJueXinTotleLv());
        TipsManager.Instance.showTips(TipKind.text, text, FROM_PAGE, x, y, 1, 200);
    }

    private showMilestone(level: number, { x, y }: ControlEvent): void {
        const text = cm.skillawareness[this.cfg?.skillInfo.skillId ?? 0]?.[level]?.special_information;
        if (text) TipsManager.Instance.showTips(TipKind.text, text, FROM_PAGE, x, y, 1, 120);
    }
}
