import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ShenBinZhuHunContract } from '#core/contracts/ShenBinZhuHunContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ShenbingzhuhunModel } from '#net/messages/groups/ShenbingzhuhunModel';

const SHOWN = 43283;
const FIRST = 1;
type Level = Row<'shenbingzhuhun'>;
type Suit = Row<'shenbingzhuhunsuit'>;

/** How far the divine weapons are infused with souls, by position. */
export class ShenBinZhuHunData extends DataBase implements ShenBinZhuHunContract {
    posLvDic: Dict<{ pos: number; level: number }> = {};

    override sendLoginReq(): void {
        if (this.canShowZhuHun()) ShenbingzhuhunModel.ins().send2();
    }

    updateInfo(record: In<275001>): void {
        for (const entry of record) if (entry) this.posLvDic[entry.pos] = entry;
        this.sendNotif(Notif.weaponInfusionChanged);
    }

    /** Everything begins at the first level. */
    getPosLv(position: number): number {
        return this.posLvDic[position]?.level ?? FIRST;
    }

    /** The row of the level that the position has, or of a given one, and the row after it. */
    getPosLvCfg(position: number, useGiven = false, level = 0): [Level | null, Level | null | undefined] {
        const wanted = useGiven ? level : this.getPosLv(position);
        const rows = cm.shenbingzhuhun[position] ?? [];
        const current = wanted > 0 ? rows.find(row => row.level === wanted) : undefined;
        return current ? [current, rows.find(row => row.id === current.nextId)] : [null, null];
    }

    canShowZhuHun(): boolean {
        return Logic.checkCondition(globalText(SHOWN));
    }

    /** Whether the position can be raised; `level`: only if it stands at that one. */
    checkRedByPosOrBtn(position: number, level = -1): boolean {
        const [current] = this.getPosLvCfg(position);
        if (!current?.nextId || (level !== -1 && current.level !== level)) return false;
        return Logic.checkCostItems(current.items);
    }

    checkAllred(): boolean {
        const isWorn = (position: string): boolean => gd.player.equipInfo[position] !== undefined;
        return (
            this.canShowZhuHun() &&
            Object.keys(cm.shenbingzhuhun).some(
                position => isWorn(position) && this.checkRedByPosOrBtn(Number(position)),
            )
        );
    }

    /** The best suit that is reached and the one after it, each with how many positions count for it. */
    getSuits(): [Suit | undefined, number, Suit | undefined, number] {
        const suits = Object.values(cm.shenbingzhuhunsuit).map(suit => [suit, this.countFor(suit)] as const);
        const unmet = suits.findIndex(([suit, count]) => count < suit.number);
        const [current, next] = unmet < 0 ? [suits.at(-1)] : unmet ? [suits[unmet - 1], suits[unmet]] : [suits[0]];
        return [current?.[0], current?.[1] ?? 0, next?.[0], next?.[1] ?? 0];
    }

    private countFor({ position, level }: Suit): number {
        return readNumbers(position).filter(one => gd.player.equipInfo[one] && this.getPosLv(one) >= level).length;
    }
}
