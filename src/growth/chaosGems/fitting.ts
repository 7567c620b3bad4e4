import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';

const [CARRIER, CHAOS_GEM] = [1, 8];
export const INLAY_PRICE = 43215;

export const isCarrier = (row: Row<'item'>): boolean => row[ITEM.equipClass] === CARRIER;

/** The chaos gems in the bag for the position and the sex of a piece. */
export function gemsFor({ config }: BagEquipGridData): BagItem[] {
    if (!config || !isCarrier(config)) return [];
    return gd.bag.equipList.filter(({ itemId }) => {
        const gem = cm.item[itemId];
        return (
            gem?.[ITEM.equipClass] === CHAOS_GEM &&
            gem[ITEM.slot] === config[ITEM.slot] &&
            (gem[ITEM.sex] ?? 0) === (config[ITEM.sex] ?? 0)
        );
    });
}

/** Whether a piece without a gem could get one, and the player can pay for it. */
export function canTakeGem(piece: BagEquipGridData): boolean {
    const [price] = readCost(globalText(INLAY_PRICE));
    const isPaid = price !== undefined && gd.bag.getCount(price.id, true) >= price.count;
    return isPaid && !piece.hunDunGemId && gemsFor(piece).length > 0;
}
