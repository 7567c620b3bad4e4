import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { Row } from '#core/tables/Row';

/** Where a piece of equipment lies, as requests name it. */
export const Source = { worn: 0, bag: 1 } as const;
/** The same for tips. */
const FROM = { [Source.worn]: 2, [Source.bag]: 3 };

type Fits = (piece: BagEquipGridData, row: Row<'item'>) => boolean;

/** Copies of the pieces that fit: worn ones in the order of their positions, others in that of the bag. */
export function piecesIn(source: number, fits: Fits = () => true): BagEquipGridData[] {
    const place = source === Source.worn ? Source.worn : Source.bag;
    const records = place === Source.worn ? Object.values(gd.player.equipInfo) : gd.bag.equipList;
    return records.flatMap(record => {
        const piece = gd.forge.cloneEquip(record);
        if (!piece.config || !fits(piece, piece.config)) return [];
        return [Object.assign(piece, { from: FROM[place] })];
    });
}
