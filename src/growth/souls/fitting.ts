import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';

/** Classes of equipment: each carrier takes the souls of the next number. */
const [COMMON, COMMON_SOUL, RARE, RARE_SOUL, CHAOTIC, CHAOTIC_SOUL] = [1, 2, 3, 4, 5, 6];
const CHAOTIC_OPEN = 42881;
const SOULS: readonly number[] = [COMMON_SOUL, RARE_SOUL, CHAOTIC_SOUL];

const rowOf = ({ itemId }: { itemId: number }): Row<'item'> | undefined => cm.item[itemId];
const classOf = (item: { itemId: number }): number => rowOf(item)?.[ITEM.equipClass] ?? 0;
const slotOf = (item: { itemId: number }): number => rowOf(item)?.[ITEM.slot] ?? 0;

/** Whether a piece of this kind can be offered for a soul now. */
export function takesSoul(row: Row<'item'>): boolean {
    const kind = row[ITEM.equipClass];
    return kind === COMMON || kind === RARE || (kind === CHAOTIC && Logic.checkCondition(globalText(CHAOTIC_OPEN)));
}

/** The souls in the bag that are offered for a piece. */
export function soulsFor(piece: BagEquipGridData): BagItem[] {
    const { itemList, equipList } = gd.bag;
    return [
        ...(classOf(piece) === COMMON ? itemList.filter(item => classOf(item) === COMMON_SOUL) : []),
        ...equipList.filter(item => SOULS.includes(classOf(item)) && slotOf(item) === slotOf(piece)),
    ];
}

/** Whether a piece without a soul could get one. */
export function canTakeSoul(piece: BagEquipGridData): boolean {
    const kind = classOf(piece);
    if (piece.gemId || ![COMMON, RARE, CHAOTIC].includes(kind)) return false;
    if (kind === COMMON && gd.bag.itemList.some(item => classOf(item) === COMMON_SOUL)) return true;
    const isForPlayer = (item: BagItem): boolean =>
        kind !== COMMON || [0, gd.player.sex].includes(rowOf(item)?.[ITEM.sex] ?? 0);
    return gd.bag.equipList.some(
        item => classOf(item) === kind + 1 && slotOf(item) === slotOf(piece) && isForPlayer(item),
    );
}
