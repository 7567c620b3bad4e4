/*
 * Keeps the latest record for each of three things, the state of the hell road, its ranking and
 * the forbidden land. An update replaces the whole record first and then sends a notification of
 * its own, so a listener that reads the field finds the new record. Each field is null until its
 * first record arrives.
 */
import type { DiyuzhiluContract } from '#core/contracts/DiyuzhiluContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The road to hell, and the forbidden land of the invincible city. */
export class DiyuzhiluData extends DataBase implements DiyuzhiluContract {
    diyuzhiluInfo: In<252004> | null = null;
    diyuzhiluRankInfo: In<252006> | null = null;
    wudichengjindiInfo: In<255002> | null = null;

    updateDiyuzhiluInfo(record: In<252004>): void {
        this.diyuzhiluInfo = record;
        this.sendNotif(Notif.hellRoadStateChanged);
    }

    updateDiyuzhiluRankInfo(record: In<252006>): void {
        this.diyuzhiluRankInfo = record;
        this.sendNotif(Notif.hellRoadRanksChanged);
    }

    updateWudichengjindiInfo(record: In<255002>): void {
        this.wudichengjindiInfo = record;
        this.sendNotif(Notif.forbiddenLandChanged);
    }
}
