import type { InsureContract } from '#core/contracts/InsureContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import { Long } from '#net/messages/Long';

/** Which pieces of equipment are insured. */
export class InsureData extends DataBase implements InsureContract {
    insureEquip: Dict<boolean> = {};

    /** Kind 1: a list, all of it or what has just been insured; kind 2: an insurance has ended. */
    updateInsureEquip(record: In<116002> | In<116004>, _kind: number): void {
        if (record instanceof Long) {
            delete this.insureEquip[record.toString()];
            this.sendNotif(Notif.insuranceAbandoned);
            return;
        }
        if (!record.isInsure) this.insureEquip = {};
        for (const piece of record.equipBean) if (piece) this.insureEquip[piece.iId.toString()] = true;
        if (record.isInsure) this.sendNotif(Notif.equipInsured);
    }
}
