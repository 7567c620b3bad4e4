import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export const SOULS = 1;
const [OPEN, LOCKED] = [TextStyle.good, TextStyle.bad];

/** A position whose piece can take new lines: its score, or what it still asks for. */
export class hdItemCell extends skinned(ItemRendererBase<EquipGridData>, 'hdItemCellSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.item.data = data;
        const missing = missingFor(data);
        this.img_lock.visible = missing !== '';
        this.txt_tiaojian.style = missing ? LOCKED : OPEN;
        this.txt_tiaojian.text =
            missing || `${Lang.get('评分:')}${gd.player.getLinggenXiLianPinfen(data.index, SOULS)}`;
        this.red.visible = !missing && (gd.bag.checkHundunCost(SOULS) || gd.bag.checkHundunCost(SOULS, true));
    }

    protected override selectedChanged(): void {
        this.img_sel.visible = this.selected;
    }
}

/** What keeps a position closed; '': nothing does. */
export function missingFor({ config, index }: EquipGridData): string {
    const needed = config ? config[ITEM.chaosCondition] : gd.bag.getGridCondition(index);
    const isMet = Number(needed) === -1 || Logic.checkCondition(String(needed ?? '')) === true;
    if (config && needed && isMet) return '';
    return needed && !isMet ? (Logic.getConditionRow(needed)?.txt ?? '') : Lang.get('需穿戴仙令装备');
}
