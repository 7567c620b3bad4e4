/*
 * Draws one totem and opens the window in which it is fed. The row's data are the table rows of
 * one totem type indexed by level, while the guild's data give the current level and experience;
 * from the row at that level and the one after it follow the button, the condition text and the
 * mark for the highest level.
 */
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A totem of the guild; its data are the rows of its levels. */
export class TuTengRender extends skinned(ItemRendererBase<Dict<Row<'tutengCfg'>>>, 'TuTengRenderSkin') {
    protected override toInitUIInfo(): void {
        // The type is read at the tap, so the window opens for the totem shown at that moment.
        this.btn_up.onTap(() => uim.show(UIType.TuTengUpPop, new UIData(this.data?.[0]?.type)));
    }

    protected override toInitDataBase(): void {
        const type = this.data?.[0]?.type ?? 0;
        // A totem the guild has no record of counts as level 0 with no experience and is still
        // drawn, with txt_state visible.
        const { level = 0, exp = 0 } = gd.union.getttInfoByType(type) ?? {};
        const [row, next] = [this.data?.[level], this.data?.[level + 1]];
        if (!row) return;
        // The condition belongs to the current level's row and matters only while a next level
        // exists. If it is unmet, its text takes the place of the button; at the highest level
        // both are gone.
        const isHeld = next !== undefined && !Logic.checkCondition(row.condition);
        this.txt_condition.text = isHeld ? (Logic.getConditionRow(row.condition)?.txt ?? '') : '';
        this.btn_up.visible = next !== undefined && !isHeld;
        this.txt_exp.visible = next !== undefined;
        this.img_max.visible = next === undefined;
        this.img_icon.source = `sgp_tom_dw_${type}`;
        this.img_title.source = `sgp_tom_title_${type}`;
        this.txt_exp.text = `${Lang.get('升级贡献：')}${exp}/${row.cost}`;
        this.txt_des.runs = Html.toEle(row.des);
        this.txt_state.visible = level === 0;
        this.txt_level.text = `lv${level}`;
        this.updateHint(this.btn_up, gd.union.checkHintByType(type));
    }
}
