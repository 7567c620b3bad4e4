import type { ChouQianContract } from '#core/contracts/ChouQianContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { FateModel } from '#net/messages/groups/FateModel';

/** The fortune stick that the player has drawn, and how many more there may be. */
export class ChouQianData extends DataBase implements ChouQianContract {
    cfgData: In<259007> | null = null;
    /** Whether sticks are drawn without shaking them first. */
    ChouQianPanTick = false;

    override sendLoginReq(): void {
        FateModel.ins().send1();
    }

    get redHin(): boolean {
        return (this.cfgData?.surplusCount ?? 0) > 0;
    }

    updateInfo(record: In<259007>): void {
        this.cfgData = record;
        this.sendNotif(Notif.fortuneSticksChanged);
    }
}
