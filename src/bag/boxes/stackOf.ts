import { gd } from '#core/gd';
import { Long } from '#net/messages/Long';

/** A box that is opened: its item, and the stack that the player has tapped. */
export interface OpenedBox {
    id: number;
    lid: Long;
}

/** The stack to open next: the tapped one as long as it lasts, then another of the same boxes. */
export function stackOf({ id, lid }: OpenedBox): Long {
    if (gd.bag.bagDic[String(lid)]) return lid;
    return gd.bag.itemList.find(({ itemId }) => itemId === id)?.lid ?? Long.Zero;
}
