import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { GridData } from '#core/grids/GridData';
import { ItemGridData } from '#core/grids/ItemGridData';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import type { Long } from '#net/messages/Long';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';

/** Tips of things that lie in the bag. */
const IN_BAG = 1;
const PLACE = 100;

/** A thing of a list of its own. */
interface Piece {
    uniqueId: Long;
    itemId?: number;
    configId?: number;
}

export const itemOf = ({ itemId, configId }: Piece): number => configId ?? itemId ?? 0;

/** What a picker shows: all pieces, then empty slots up to the room there is. `column`: what they are sorted by. */
export function pickerCells<P extends Piece>(
    pieces: readonly P[],
    [column, direction]: readonly [column: keyof typeof ITEM, direction: 1 | -1],
    more: (piece: P) => Partial<GridData> & { appraisal?: boolean; otherData?: unknown },
): GridData[] {
    const cells = pieces.map(piece =>
        Object.assign(GridFactory.createItemGridVo(itemOf(piece), piece.uniqueId, 1), { from: IN_BAG }, more(piece)),
    );
    const worth = ({ config }: GridData): number => direction * Number(config?.[ITEM[column]] ?? 0);
    cells.sort((a, b) => worth(a) - worth(b));
    const room = Math.max(0, gd.bag.shouJieItemGridCount - cells.length);
    return [...cells, ...Array.from({ length: room }, () => Object.assign(new ItemGridData(), { isNull: true }))];
}

/** Opens the tip of a thing when its cell is held for so long. */
export function tipByHolding(list: List<unknown>, ms: number): () => void {
    return list.onLongPress(({ target }) => {
        const thing = list.cells.find(cell => isWithin(target, cell))?.data;
        if (thing instanceof GridData && thing.lid) showHeldTip(thing);
    }, ms);
}

export function showHeldTip(thing: GridData): void {
    TipsManager.Instance.closeTip();
    const copy = Logic.getEquipCopy(Object.assign(GridFactory.createEquipGridVo(0, null, 0), thing), PLACE, PLACE);
    TipsManager.Instance.showTips(TipKind.equipment, copy, IN_BAG);
}

function isWithin(control: Control, parent: Control): boolean {
    for (let at: Control | null = control; at; at = at.parent) if (at === parent) return true;
    return false;
}
