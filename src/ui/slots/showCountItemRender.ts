import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { ITEM } from '#core/tables/item';
import { BagEquipRender } from './BagEquipRender';

const EQUIPMENT = 2;

/** A material: how many the player has, and how many are needed. */
export class showCountItemRender extends BagEquipRender {
    /** Whether a worn piece of the same rank counts as one more. */
    addRoleEquip = true;
    protected override readonly shape = { size: [60, 60], count: { right: 0, width: 140 } } as const;

    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        if (!data) return;
        const owned = gd.bag.getCount(data.itemId, true) + Number(this.addRoleEquip && this.isWorn());
        const color = owned >= data.count ? Html.New101 : Html.New106;
        Object.assign(this.count, { text: `${Html.numToWan3(owned)}/${data.count}`, color, visible: true });
    }

    private isWorn(): boolean {
        const row = this.data?.config;
        if (row?.[ITEM.kind] !== EQUIPMENT) return false;
        const worn = cm.item[gd.player.equipInfo[row[ITEM.slot]]?.itemId ?? 0];
        return worn?.[ITEM.rank] === row[ITEM.rank];
    }
}
