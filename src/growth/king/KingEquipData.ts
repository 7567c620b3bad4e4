/*
 * Keeps the levels of the kings' equipment and works out from them and the tables which row
 * applies, whether a piece can be raised and how far the suits are. `setData` replaces the levels
 * as a whole and notifies the views; the answers are computed on each call, so none can become
 * stale. The cells and the panel also share `canClick` and `posList` here, and pass cells to each
 * other through its notifications.
 */
import { cm } from '#core/cm';
import type { KingEquipContract } from '#core/contracts/KingEquipContract';
import type { In } from '#core/contracts/messages';
import type { KingEquipCell } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { isCostHeld } from '../shared/heldCost';

type Suit = Row<'kingEquipSuit'>;

/** Equipment of kings: its positions have levels of their own. */
export class KingEquipData extends DataBase implements KingEquipContract {
    /** Type -> its first and last position. */
    readonly getPosData: Dict<{ start: number; end: number }> = { 1: { start: 801, end: 810 } };
    /** False while a cell moves. */
    canClick = true;
    /** Where the window's cells stand. */
    posList: { x: number; y: number }[] = [];
    /** Type -> "position#level" of each position. */
    private svrData: Dict<string[]> | null = null;

    setData(record: In<13062>): void {
        // Empty entries are dropped, and a type that is missing from the new record loses its old
        // levels.
        this.svrData = Object.fromEntries(record.flatMap(entry => (entry ? [[entry.type, entry.subTypeInfo]] : [])));
        this.sendNotif(Notif.kingEquipChanged);
    }

    getDataByType(type: number): string[] | null {
        return this.svrData?.[type] ?? null;
    }

    /**
     * The entry "801#3" is read as [801, 3] and gives 3 for position 801. A position without an
     * entry has level 0.
     */
    getPosLvByType(type: number, position: number): number {
        const levels = (this.getDataByType(type) ?? []).map(readNumbers);
        return levels.find(([at]) => at === position)?.[1] ?? 0;
    }

    /**
     * With `next` a piece of level 3 gets the row of level 4. Null then means that there is no
     * higher level.
     */
    getPosCfgByType(type: number, position: number, next = false): Row<'kingEquip'> | null {
        return cm.kingEquip[type]?.[position]?.[this.getPosLvByType(type, position) + Number(next)] ?? null;
    }

    /**
     * The price of a step stands in the row of the present level: going from 3 to 4 costs what row
     * 3 says.
     */
    checkHintByPos(type: number, position: number): boolean {
        return (
            this.getPosCfgByType(type, position, true) !== null &&
            isCostHeld(this.getPosCfgByType(type, position)?.cost)
        );
    }

    chechHitByType(type: number): boolean {
        // An unknown type gets an empty range, so the loop doesn't run and the answer is false.
        const { start, end } = this.getPosData[type] ?? { start: 0, end: -1 };
        for (let position = start; position <= end; position++) if (this.checkHintByPos(type, position)) return true;
        return false;
    }

    /** Of each group the highest suit that is reached; while there is none, the first one and how near it is. */
    getSuitLvByType(type: number): { suit: Suit; hasnum: number }[] {
        return Object.values(cm.kingEquipSuit[type] ?? {}).flatMap(rows => {
            const counted = rows.map(suit => ({ suit, hasnum: this.countOf(type, suit) }));
            const reached = counted
                .filter(({ suit, hasnum }) => hasnum >= suit.param)
                .sort((a, b) => b.suit.rank - a.suit.rank)[0];
            const [first] = rows;
            if (reached || !first) return reached ?? [];
            // If two suits need 6 pieces of rank 1 and of rank 2, and 4 and 2 pieces qualify, the
            // first suit is returned with 4.
            return [{ suit: first, hasnum: Math.max(...counted.map(({ hasnum }) => hasnum)) }];
        });
    }

    choseCell(cell: KingEquipCell): void {
        this.sendNotif(Notif.kingCellChosen, cell);
    }

    ClickCellToWeen(cell: KingEquipCell): void {
        this.sendNotif(Notif.kingCellMoved, cell);
    }

    private countOf(type: number, { subType, rank }: Suit): number {
        // Pieces above the rank count as well, so raising one never lowers a suit's count.
        return readNumbers(subType).filter(position => this.getPosLvByType(type, position) >= rank).length;
    }
}
