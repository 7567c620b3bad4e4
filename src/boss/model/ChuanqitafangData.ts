import type { ChuanqitafangContract } from '#core/contracts/ChuanqitafangContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The defence with towers: how it stands, and which tower the player has picked. */
export class ChuanqitafangData extends DataBase implements ChuanqitafangContract {
    chuanqitafangInfo: In<282002> | null = null;
    /** 1 to 3; 0: none. */
    selectIndex = 1;

    updateChuanqitafangInfo(record: In<282002>): void {
        this.chuanqitafangInfo = record;
        this.sendNotif(Notif.towerDefenceChanged);
    }
}
