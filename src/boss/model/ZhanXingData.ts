/*
 * Keeps the latest record of the star challenge and tells observers whether a given map is one of
 * its own.
 */
import type { ZhanXingContract } from '#core/contracts/ZhanXingContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The challenge of the stars. */
export class ZhanXingData extends DataBase implements ZhanXingContract {
    zhanXingInfo: unknown = null;
    selectId = 1;
    /** Its maps. */
    mapIdArray = [160111, 160112, 160113, 160114];

    /**
     * Stores the record without a notification, so observers do not learn of it here.
     */
    setInfo(record: unknown): void {
        this.zhanXingInfo = record;
    }

    updateZhanXingTiaoZhan(flag: boolean): void {
        this.sendNotif(Notif.starSummonPanel, flag);
    }

    /**
     * Notifies for foreign maps too, with false, so that the panel can be hidden again.
     */
    updateZhanXingZhaoHuanPanel(mapId: number): void {
        this.updateZhanXingTiaoZhan(this.mapIdArray.includes(mapId));
    }
}
