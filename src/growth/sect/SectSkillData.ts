/*
 * Keeps the level of each sect skill and answers what the next one costs and whether it can be
 * paid. A received list of row ids is turned into levels by group, then a notification tells the
 * listeners. Hints build on the same check as the upgrade button: canLevelUp for one skill,
 * checkRedHint for all of them.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { SectSkillContract } from '#core/contracts/SectSkillContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { SectskillModel } from '#net/messages/groups/SectskillModel';
import { log } from '#platform/log';
import { isCostHeld } from '../shared/heldCost';

/**
 * The table is nested by group and then level, but messages name a row by its id alone; this
 * flattens it for that lookup.
 */
const byId = madeOf('menpaiskill', (table): Dict<Row<'menpaiskill'>> => {
    const rows = Object.values(table).flatMap(levels => Object.values(levels));
    return Object.fromEntries(rows.map(row => [row.id, row]));
});

/** What the player has learned of the sect's arts. */
export class SectSkillData extends DataBase implements SectSkillContract {
    /** Group -> level; no entry: 0. */
    private levelDic: Dict<number> = {};

    override sendLoginReq(): void {
        SectskillModel.ins().send1();
    }

    updateData(list: In<246002>): void {
        // The list replaces everything known: a group that it does not name falls back to level 0.
        // If two ids belong to one group, the later one counts.
        this.levelDic = {};
        for (const id of list) {
            const row = this.getCfgById(id);
            if (!row) {
                log.warn(`找不到SectConfig ${id}`);
                break; // the rest of such a list is not trusted
            }
            this.levelDic[row.group] = row.level;
        }
        // Sent after an unknown id as well, because the levels read before it have already
        // replaced the old ones.
        this.sendNotif(Notif.sectSkillsChanged);
    }

    getCfgById(id: number): Row<'menpaiskill'> | undefined {
        return byId()[id];
    }

    getCfg(group: number, level: number): Row<'menpaiskill'> | null {
        return cm.menpaiskill[group]?.[level] ?? null;
    }

    getLevel(group: number): number {
        return this.levelDic[group] ?? 0;
    }

    canLevelUp(group: number): boolean {
        // Asks for the row after the current level: at level 0 that is level 1, at level 2 it is
        // level 3.
        return isCostHeld(this.getCfg(group, this.getLevel(group) + 1)?.need);
    }

    checkRedHint(): boolean {
        const groups = Object.keys(cm.menpaiskill).map(Number);
        // The opening condition comes first, so no cost is checked while the window is still
        // closed to the player.
        return Logic.checkOpenLevel(UIType.MenPaiSkillPop) && groups.some(group => this.canLevelUp(group));
    }
}
