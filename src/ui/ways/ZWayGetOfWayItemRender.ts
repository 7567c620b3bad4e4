import type { WayVo } from '#core/contracts/types';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { TipsManager } from '../tips/TipsManager';
import { leaveWindow } from '../travelFrom';

const OPEN = TextStyle.plain;
/** Windows that would stand in the way: dungeons, bosses, the map … */
const IN_THE_WAY = [300, 389, 319, 388, 460];

/** A way to get something elsewhere; a tap takes it. */
export class ZWayGetOfWayItemRender extends skinned(ItemRendererBase<WayVo>, 'ZWayGetOfWayItemRenderSkin') {
    protected override toInitUIInfo(): void {
        this.grp_m.onTap(() => this.onClickHandler());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const isRecommended = data.recommend === 1;
        this.txt_name.text = data.txt;
        this.img.source = isRecommended ? 'btn_kjhq_02' : 'btn_kjhq_01';
        this.img_tj.visible = isRecommended;
        this.txt_desc.runs = Logic.checkCondition(data.conditions)
            ? Html.getHTML(Lang.get('前往'), Logic.getCol(OPEN))
            : Html.toEle(Logic.getConditionListShow(data.conditions));
    }

    private onClickHandler(): void {
        const { data } = this;
        if (!data) return;
        if (!Logic.checkCondition(data.conditions)) return ncm.err(Logic.getConditionListShow(data.conditions));
        for (const uiType of [...IN_THE_WAY, UIType.ZWayGetDialog, UIType.ZWayGetDialog3]) uim.hide(uiType);
        TipsManager.Instance.closeTip();
        // last: it may lead to the ways of something else
        if (Logic.checkLinkOpen2(data.link)) leaveWindow();
    }
}
