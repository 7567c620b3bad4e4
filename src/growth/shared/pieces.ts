import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { Row } from '#core/tables/Row';

/** Where a piece of equipment lies, as requests name it. */
export const Source = { worn: 0, bag: 1 } as const;
/** The same for tips. */
const FROM = { [Source.worn]: 2, [Source.bag]: 3 };

/** Where a listed piece lies. */
export const sourceOf = ({ from }: BagEquipGridData): number => (from === FROM[Source.worn] ? Source.worn : Source.bag);

/** Where a piece stands in a list; -1: nowhere. Lists are filled anew all the time, the chosen piece stays. */
export const placeIn = (pieces: readonly BagEquipGridData[], piece: Pick<BagEquipGridData, 'lid'> | null): number =>
    piece?.lid ? pieces.findIndex(({ lid }) => piece.lid?.equals(lid)) : -1;

type Fits = (piece: BagEquipGridData, row: Row<'item'>) => boolean;

/** Copies of the pieces that fit: worn ones in the order of their positions, others in that of the bag. */
export function piecesIn(source: number, fits: Fits = () => true): BagEquipGridData[] {
    const place = source === Source.worn ? Source.worn : Source.bag;
    const records = place === Source.worn ? Object.values(gd.player.equipInfo) : gd.bag.equipList;
    return records.flatMap(record => {
        const piece = Object.assign(gd.forge.cloneEquip(record), { from: FROM[place] });
        return piece.config && fits(piece, piece.config) ? [piece] : [];
    });
}
