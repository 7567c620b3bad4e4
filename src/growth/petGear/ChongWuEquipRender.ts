/*
 * Turns one position of the pet's equipment into a grid cell and draws that cell. petCell builds a
 * fresh cell for every call, so two windows showing the same position keep their own selection and
 * tap action. The renderer reads that cell, finds the level row by position and the skill row by
 * the piece's data, and gives its inner item a second cell, on which the long press depends.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showHeldTip } from '../shared/picker';
import { PieceKey, pieceValue } from './ChongWuEquipData';

const HELD = 800;
const [IN_BAG, WORN] = [1, 7];

/** What the cell of a position shows, for one window alone; `choose` runs when it is tapped. */
export function petCell(index: number, selected = false, choose?: () => void): GridData {
    const worn = gd.chongWuEquip.equipInfo[index];
    // The worn record is copied, since the fields set below would otherwise land in the shared
    // equipInfo.
    const cell = worn ? Object.assign(new EquipGridData(), worn) : new GridData();
    return Object.assign(cell, { index, from: WORN, selected, clickCallback: choose });
}

/** A position of the pet's equipment: the piece, its level and its skill. */
export class ChongWuEquipRender extends skinned(ItemRendererBase<GridData>, 'ChongWuEquipRenderSkin') {
    protected override toInitUIInfo(): void {
        this.onTap(() => this.data?.clickCallback?.());
        this.onLongPress(() => this.item.data?.lid && showHeldTip(this.item.data), HELD);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        // A cell without a lid counts as empty even if it is an EquipGridData: name, red dot and
        // item go, and the placeholder shows.
        const piece = data instanceof EquipGridData && data.lid ? data : null;
        const position = data?.index ?? 0;
        this.img_select.visible = data?.selected === true;
        const level = cm.petEquipStreng[position]?.[gd.chongWuEquip.getConfigIdByPos(position)];
        const skill = cm.petSkill[pieceValue(piece?.data ?? [], PieceKey.skill)];
        this.txt_name.text = (piece && level?.name) || '';
        this.txt_skill.label.runs = Html.toEle(skill?.name);
        this.img_red.visible = piece !== null && gd.chongWuEquip.getStrengthenHintByPos(level?.pos ?? 0);
        this.img_place.visible = !piece;
        this.item.data =
            piece &&
            Object.assign(GridFactory.createItemGridVo(piece.itemId, piece.lid, 1), {
                from: IN_BAG,
                otherData: piece.data,
                petEquipPos: position,
            });
    }

    protected override destroy(): void {
        this.item.data = null;
    }
}
