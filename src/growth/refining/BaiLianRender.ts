/*
 * Draws a refinable position, either the piece worn there or its empty slot, with name, level and
 * hint. showPosition fills the slot and answers the piece, or null if nothing is worn; the list
 * entries take their texts from that answer, and the panel uses the same function for its large
 * slot.
 */
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';

const FROM_PAGE = 7;
/** From which level on it has which colour. */
const COLOURS = [
    { above: 20, style: 4012 },
    { above: 10, style: 4003 },
    { above: -1, style: 40071 },
];

/** Shows what is worn at a position, or its empty slot; answers the piece. */
export function showPosition(slot: BagEquipRender, position: number): BagEquipGridData | null {
    const worn = gd.player.getEquipByPos(position);
    if (worn) {
        // The origin is written on a clone, not on the equipment the player wears.
        const piece = Object.assign(gd.forge.cloneEquip(worn), { from: FROM_PAGE });
        slot.data = piece;
        return piece;
    }
    slot.data = Object.assign(new BagEquipGridData(), { index: position, from: FROM_PAGE });
    Object.assign(slot.bgImg0, { source: `grid_${Logic.changeSubType(position)}_2`, visible: true });
    return null;
}

/** One of the positions that are refined. */
export class BaiLianRender extends skinned(ItemRendererBase<number>, 'BaiLianRenderSkin') {
    protected override toInitUIInfo(): void {
        this.item.keepTaps();
    }

    protected override toInitDataBase(): void {
        const position = this.data ?? 0;
        const piece = showPosition(this.item, position);
        const place = gd.bailiandata.posName[position] ?? '';
        // Without a piece the position's name moves up to the title, and the line below says that
        // the attributes have no effect.
        this.txt_name.text = piece?.config?.[ITEM.name] ?? place;
        this.txt_type.text = piece ? place : Lang.get('属性不生效');
        const level = gd.bailiandata.getLevelByPos(position);
        // The first match wins, so the limits must fall from entry to entry. Level 21 gets 4012;
        // level 20 is not above 20 and gets 4003; levels 0 to 10 get 40071.
        const { style = 0 } = COLOURS.find(({ above }) => level > above) ?? {};
        this.txt_level.runs = Html.getHTML(`${Lang.get('觉醒星级')}${level}`, getCol(style));
        this.updateHint(this, gd.bailiandata.checkUpByPos(position), 0, 2);
    }
}
