/*
 * Shows the official rank with its gains, title and price, and asks the server for the next one.
 * State lives in gd.guanzhi and the rows in cm.guanzhi, keyed by level. refr draws from the level
 * known so far and then asks the server; officialRankChanged leads to showRank, which ends in
 * updateCost, while changes of bag or level go to updateCost alone. A tap on the button runs rise,
 * which sends the request or says what is missing.
 */
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { GuanzhiModel } from '#net/messages/groups/GuanzhiModel';
import { hasWindow } from '#ui/hasWindow';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';

const SCALE = 1.44;
const IDLE = 40071;

/** Raises the player's official rank. */
export class GuanZhiPanel extends skinned(UIBase, 'GuanZhiPanelSkin') {
    private figure: UIPlayerAnimation | null = null;

    /**
     * Undefined above the highest rank, which the callers have to allow for. With no rank the
     * level is 0, so this is row 1.
     */
    private get next() {
        return cm.guanzhi[gd.guanzhi.guanzhiLevel + 1];
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.addAutoEventListener(this.rise, this.btn_up);
        this.addAutoEventListener(() => this.showNext(true), this.btn_next);
        // A tap on the preview itself closes it just as its button does.
        this.addAutoEventListener(() => this.showNext(false), this.btn_closeNext, this.gp_next);
        this.addAutoEventListener(() => {
            uim.show(UIType.CuitiDanYaoPop);
            uim.hide(UIType.GuanZhiPop);
        }, this.btn_danyao);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.guanzhi, gd.bag, gd.player);
        // The preview starts out closed whenever the panel is refreshed, even if it was left open.
        this.gp_next.visible = false;
        this.figure?.init(gd.player, SCALE);
        this.btn_danyao.visible = hasWindow(UIType.CuitiDanYaoPop);
        // The dot needs a visible button, so the check is skipped while the window behind it
        // cannot be had.
        this.updateHint(this.btn_danyao, this.btn_danyao.visible && gd.cuitiData.checkDanyaoRed());
        this.showRank();
        GuanzhiModel.ins().send1();
    }

    override update(id: number): void {
        // A new rank changes nearly everything here; the bag and the player's level touch just the
        // price, the condition and the dot.
        if (id === Notif.officialRankChanged) this.redraw(this.showRank);
        else if (id === Notif.bagChanged || id === Notif.levelChanged) this.redraw(this.updateCost);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showRank(): void {
        const { guanzhiLevel } = gd.guanzhi;
        // At level 0 there may be no row, which is why the fields below are read with a fallback.
        const rank = cm.guanzhi[guanzhiLevel];
        const first = cm.guanzhi[1];
        this.showGains(this.txt_attr1, this.txt_none1, rank?.attr, first?.attr);
        this.showGains(this.txt_attr2, this.txt_none2, rank?.attr2, first?.attr2);
        this.img_title.source = rank?.title ? `guanzhi_${rank.title}` : '';
        this.txt_level.text = guanzhiLevel ? `${Logic.SectionToChinese(guanzhiLevel)}${Lang.get('阶')}` : '';
        this.txt_desc.runs = Html.toEle(Html.str(rank?.text ?? '', getCol(guanzhiLevel ? NOW : IDLE)));
        const hasNext = Boolean(rank?.nextId);
        this.btn_up.enabled = hasNext;
        this.btn_up.filters = hasNext ? null : [FilterUtil.FILTER_GRAY];
        this.btn_up.label = Lang.get(hasNext ? '升阶' : '已满级');
        // Without a rank the gains of the first one already stand in the panel, so a preview is
        // offered from level 1 on.
        this.btn_next.visible = hasNext && guanzhiLevel > 0;
        this.grp_cost.visible = hasNext;
        this.updateCost();
    }

    /** What is not there yet shows what the first rank will bring. */
    private showGains(label: Label, none: Label, own: string | undefined, first: string | undefined): void {
        // At level 0 there is nothing of one's own, so the gains of row 1 appear in the idle
        // colour beside the label for none; from the first gains on, one's own are shown and that
        // label goes.
        label.runs = Html.toEle(own ? attributesIn(own, NOW) : attributesIn(first, IDLE));
        none.visible = !own;
    }

    updateCost(): void {
        const { next } = this;
        const cost = next?.cost;
        // Above the highest rank the cost is undefined, and passing it on clears the way for no
        // price to be shown.
        this.addCost(this.gp_cost, cost);
        const style = Logic.checkCondition(next?.condition) ? TextStyle.good : TextStyle.bad;
        this.txt_condition.runs = Html.getHTML(Logic.getConditionShow(next?.condition ?? ''), getCol(style));
        this.updateHint(this.btn_up, gd.guanzhi.checkCost());
    }

    private rise(): void {
        const { next } = this;
        if (!next) return;
        // The condition comes before the price: a player of level 7 who needs level 8 reads that,
        // even if the materials are short too. When it is met, checkCost can fail over the price
        // alone, and checkCost2 then points to the first thing missing.
        if (!Logic.checkCondition(next.condition)) ncm.err(Logic.getConditionShow(next.condition));
        else if (gd.guanzhi.checkCost()) GuanzhiModel.ins().send2();
        else gd.guanzhi.checkCost2();
    }

    private showNext(isShown: boolean): void {
        const { next } = this;
        // Opening needs a next rank, but closing must work without one, so the notice is tied to
        // isShown.
        if (isShown && !next) return ncm.err(Lang.get('已满级！'));
        this.gp_next.visible = isShown;
        if (!next) return;
        this.txt_next.text = next.name;
        this.txt_next1.runs = Html.toEle(attributesIn(next.attr, NEXT));
        this.txt_next2.runs = Html.toEle(attributesIn(next.attr2, NEXT));
        this.txt_nextDesc.runs = Html.toEle(next.text);
    }
}
