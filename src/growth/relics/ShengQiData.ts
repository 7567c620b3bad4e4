/*
 * Turns the table rows that the server names into levels and keeps them by vessel. A full record
 * and a single change both write into `lvDic`, and each tells the listeners afterwards.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ShengQiContract } from '#core/contracts/ShengQiContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import { ShengqiModel } from '#net/messages/groups/ShengqiModel';

/**
 * A row that the table lacks counts as level 0.
 */
const levelOf = (row: number): number => cm.shengqi[row]?.lv ?? 0;

/** Holy vessels. */
export class ShengQiData extends DataBase implements ShengQiContract {
    /** Vessel -> level. */
    readonly lvDic: Dict<number> = {};

    override sendLoginReq(): void {
        ShengqiModel.ins().send10();
    }

    updateData(record: In<222012>): void {
        // Empty entries are skipped, and vessels that the record doesn't name keep their level.
        for (const entry of record) if (entry) this.lvDic[entry.key] = levelOf(entry.value);
        this.sendNotif(Notif.sacredVesselsChanged);
    }

    updateSingle({ subType, cid }: In<222013>): void {
        this.lvDic[subType] = levelOf(cid);
        this.sendNotif(Notif.sacredVesselsChanged);
    }

    getTotalLv(): number {
        // Levels 3 and 5 give 8; before the first record the sum is 0.
        return Object.values(this.lvDic).reduce((sum, level) => sum + level, 0);
    }
}
