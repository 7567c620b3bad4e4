import type { In } from '#core/contracts/messages';
import type { ShenMoContract } from '#core/contracts/ShenMoContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** Bodies forged by gods and demons. */
export class ShenMoData extends DataBase implements ShenMoContract {
    info: In<248002> | null = null;
    /** What came of the last attempt. */
    upInfo: In<248004> | null = null;

    setInfo(record: In<248002>): void {
        this.info = record;
        this.sendNotif(Notif.temperingStateArrived);
    }

    updateInfo(record: In<248004>): void {
        this.upInfo = record;
        this.sendNotif(Notif.temperingResult);
    }

    /** `undefined`: the type has not been begun. */
    getLevelByType(type: number): number | undefined {
        return this.info ? this.info.shenMoDuanTiBeanList.find(bean => bean?.type === type)?.level : 0;
    }
}
