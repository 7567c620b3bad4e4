/*
 * Draws one place of the ring from its row: the worn piece or an empty mark, a moving effect, the
 * level and the red dot. The row comes in as `data`, while gear and level are read from gd at each
 * drawing. The effect outlives a redraw and is exchanged only when its id changes.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { canRemould } from '../remould/ShenBinGaiZaoData';

const WORN = 7;
const WHOLE = 100;

/** A position of the divine weapons on the ring: what is worn there, and how far it resounds. */
export class WulueCell extends skinned(ItemRendererBase<Row<'shenbinggaizao'>>, 'WulueCellSkin') {
    private readonly effect = new UISceneEffectAnimation();
    private shownEffect = 0;

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { pos, effectid, adjust, txt } = data;
        const worn = gd.player.getEquipByPos(pos);
        // `from` is written onto the result of cloneEquip, not straight onto the player's own
        // entry.
        this.item.data = worn ? Object.assign(gd.forge.cloneEquip(worn), { from: WORN }) : null;
        this.img_none.visible = !worn;
        // Holds x, y and percent: '10#-5#80' shifts by 10 and -5 and scales to 0.8. An empty text
        // leaves the effect centred at full size.
        const [x = 0, y = 0, percent = WHOLE] = adjust ? adjust.split('#').map(Number) : [];
        Object.assign(this.grp_effect, { scaleX: percent / WHOLE, scaleY: percent / WHOLE });
        Object.assign(this.grp_effect, { x: this.width / 2 + x, y: this.width / 2 + y });
        this.playEffect(effectid);
        this.img_txt.source = txt;
        this.txt_lv.text = Lang.get('{0}重', gd.shenbinggaizao.getInfoByPos(pos)?.level ?? 0);
        this.updateHint(this, worn !== undefined && canRemould(data), 0, 2);
    }

    private playEffect(effectid: number): void {
        // Without this the effect would start over at each redraw.
        if (effectid === this.shownEffect) return;
        // 0 stands for no effect.
        this.shownEffect = effectid;
        if (effectid) this.effect.init1(this.grp_effect, effectid);
        else this.effect.dispose();
    }

    protected override setSelected(isSelected: boolean): void {
        this.img_select.visible = isSelected;
    }

    protected override destroy(): void {
        this.effect.dispose();
    }
}
