import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type Faction, type Level, ownLevel } from './factions';

/** A faction of tomb raiders, and how far the player is in it. */
export class MojinRender extends skinned(ItemRendererBase<Faction>, 'MojinRenderSkin') {
    /** The level whose skill a tap explains. */
    cfg: Level | null = null;

    protected override toInitUIInfo(): void {
        this.img_skill.onTap(evt => {
            evt.stop();
            if (this.cfg) gd.mojin.sendNotif(Notif.factionSkillTapped, { evt, cfg: this.cfg });
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { type, first, top } = this.data;
        const own = ownLevel();
        const isInside = own !== undefined && own.level >= first.level;
        this.cfg = !isInside ? first : own.level >= top.level ? top : own;
        this.txt_lv.text = isInside && this.cfg.rank ? `Lv.${this.cfg.rank}` : '';
        this.img_red.visible =
            own !== undefined &&
            own.level < top.level &&
            own.level >= first.level - 1 &&
            Logic.checkCostItems(own.cost);
        this.img_bg.source = `sgp_mj_select_bg_${type}`;
        this.img_select.source = `sgp_mj_select_${type}`;
        this.img_desc.source = `sgp_mj_select_desc_${type}`;
        this.img_skill.source = `sgp_mj_skill_${type}`;
        this.txt_condition.runs = Logic.checkCondition(first.condition)
            ? []
            : Html.toEle(Logic.getDiscontentCondition(first.condition));
        this.setSelected(this.selected);
    }

    protected override setSelected(isSelected: boolean): void {
        this.img_select.visible = isSelected;
    }
}
