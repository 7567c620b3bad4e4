import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { isCurrent, type Tier } from './tiers';

const REACHED = TextStyle.plain;

/** A tier of hosting. */
export class GuajiTaskRender extends skinned(ItemRenderer<Tier>, 'GuajiTaskRenderSkin') {
    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        this.img_select.source = isCurrent(data) ? 'hide_select' : 'hide_unselect';
        this.txt_name.style = Logic.checkCondition(data.condition) ? REACHED : TextStyle.bad;
        this.txt_name.text = data.monstername;
        this.txt_state.style = TextStyle.bad;
        this.txt_state.text = Logic.checkCondition(data.condition2) ? '' : Logic.getConditionShow(data.condition2);
    }
}
