import type { KuafuContract } from '#core/contracts/KuafuContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { CrossModel } from '#net/messages/groups/CrossModel';

/** The servers with which this one shares scenes. */
export class KuafuData extends DataBase implements KuafuContract {
    /** Ways into the three dragon lairs, and their names. */
    readonly raidsArr = [43010, 43008, 43009];
    readonly raidsStr = ['饕餮龙穴', '穷奇龙穴', '混沌龙穴'];
    bossList: In<84002> = [];
    /** This server belongs to a group. */
    iskuafu = false;
    /** The notice of shared scenes is to be shown. */
    kuafuTips = false;
    /** Today's stamina: 0 waits, 1 taken. */
    tiliState: number | undefined = undefined;

    setListData(list: In<84002>): void {
        this.bossList = list;
        this.sendNotif(Notif.crossServerListArrived);
    }

    /** Asks for the scene that an NPC offers. */
    enterInKuafu(id: number): void {
        CrossModel.ins().send3(id);
    }
}
