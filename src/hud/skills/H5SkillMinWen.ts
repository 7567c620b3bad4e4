/*
 * Shows one inscription type at a time, with what it gives now and at the next level, and asks the
 * server to raise it. The radio group writes choseValue, and both refAttr and upgrade read it, so
 * display and request concern the same type. Upgrading changes nothing on the page by itself: the
 * new level appears once gd.skill reports inscriptionsChanged and showAll runs again.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { SkillModel } from '#net/messages/groups/SkillModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { inscriptionSuitTexts } from './inscriptionSuit';

const RULES = 2833;
const [NOW, NEXT] = [TextStyle.plain, TextStyle.good];
const FROM_PAGE = 3;

/** Four inscriptions that serve all skills; each has its own level. */
export class H5SkillMinWen extends skinned(UIBase, 'H5SkillMinWenSkin') {
    /** The type that is shown. */
    choseValue = 1;

    override myCreated(): void {
        super.myCreated();
        this.hold(
            this.rg_type.onChange(type => {
                this.choseValue = Number(type);
                this.refAttr();
            }),
        );
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_lang);
        this.hold(tipOn(this.btn_info, event => this.showSuit(event)));
    }

    override refr(): void {
        super.refr();
        // The field is assigned before the group, so a handler that runs at once already finds 1,
        // and showAll below does not depend on the group reporting a change.
        this.rg_type.selectedValue = this.choseValue = 1;
        this.bindSubject(gd.skill, gd.bag);
        SkillModel.ins().send12();
        this.showAll();
    }

    override update(id: number): void {
        // A new level alters both halves of the page, while a change in the bag redraws the four
        // buttons alone.
        if (id === Notif.inscriptionsChanged) this.redraw(this.showAll);
        else if (id === Notif.bagChanged) this.redraw(this.refBtnState);
    }

    /** What the type gives now and next, and what the next level costs. */
    refAttr(): void {
        const now = gd.skill.getNowCfgByType(this.choseValue);
        const next = gd.skill.getNextCfgByType(this.choseValue);
        // A next row without attributes counts as the end, just like no next row at all.
        const isHighest = !next?.attribute;
        this.att1.runs = Html.toEle(textOf(now, NOW));
        this.att2.runs = Html.toEle(textOf(next, NEXT));
        this.txt_none.visible = !now?.attribute;
        this.txt_full.visible = isHighest;
        this.btn_up.visible = !isHighest;
        // The price of the next level stands in the row of the present one; upgrade checks that
        // same row.
        const cost = new UseConsumptionOb(now?.cost ?? '', ' ', null, false, true);
        this.addUseConsumption1(cost, this.gp_cost);
    }

    refBtnState(): void {
        for (const button of [this.btn_1, this.btn_2, this.btn_3, this.btn_4]) {
            button.hintImg.visible = gd.skill.checkRedByType(button.type);
            button.txt_lv.text = `Lv${gd.skill.getLvByType(button.type)}`;
        }
    }

    private showAll(): void {
        this.refAttr();
        this.refBtnState();
    }

    private upgrade(): void {
        const cost = gd.skill.getNowCfgByType(this.choseValue)?.cost;
        // A level without a cost is asked for straight away; otherwise the bag must hold enough,
        // or no request goes out.
        if (!cost || gd.bag.checkEnoughCost(cost, true)) SkillModel.ins().send11(this.choseValue);
    }

    /** What all four give together. */
    private showSuit({ x, y }: ControlEvent): void {
        const texts = inscriptionSuitTexts();
        if (texts.length) TipsManager.Instance.showTips(TipKind.attributes, texts, FROM_PAGE, x, y, 1, 200);
    }
}

/** The attributes of the own career, and below them what is special about the level. */
function textOf(row: Row<'skilljinjie'> | undefined, style: number): string {
    const colour = getCol(style);
    const lists = row?.attribute.split('&') ?? [];
    // Lists stand in career order and careers count from 1: with '1#11&1#22&1#33', career 2 takes
    // index 1, '1#22'. A missing or empty list falls back to the first.
    const attributes = lists[gd.player.career - 1] || lists[0];
    const special = row?.special_information ? Html.str(row.special_information, colour) : '';
    return [CommonUtils.getAttrByDisplay3(attributes, true, colour, colour), special].filter(Boolean).join('<br>');
}
