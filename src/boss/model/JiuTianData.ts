/*
 * Stores what arrives about the nine heavens in four separate parts and sends a notification for
 * each once it is stored. The score starts as a blank record and the lists start empty, so readers
 * need no null check before the first answer.
 */
import type { JiuTianContract } from '#core/contracts/JiuTianContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import { uim } from '#core/late';
import { isInEvent } from '#core/logic/getInstanceType';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { blankAnswer } from '#net/messages/catalogue';

/** The nine heavens: the own score, the ranking, and what lives there. */
export class JiuTianData extends DataBase implements JiuTianContract {
    jiuTianInfo: In<250005> = blankAnswer(250005);
    jiuTianMonsterInfo: In<250008> = [];
    monstersToldAt = 0;
    ranking: In<250006> = [];
    /** When the goddess comes, in seconds. */
    nvshenTime = 0;

    updateJiuTianInfoMsg(record: In<250005>): void {
        this.jiuTianInfo = record;
        this.sendNotif(Notif.nineHeavensState);
    }

    updateJiuTianMonsterInfoMsg(record: In<250008>): void {
        this.jiuTianMonsterInfo = record;
        // Server time is in milliseconds and is kept here in seconds: 90500 becomes 90.5. It is
        // stamped before the notification, so listeners can tell how old the list is.
        this.monstersToldAt = DateUtil.serverNow() / 1000;
        this.sendNotif(Notif.nineHeavensMonsters);
    }

    updateCommonRankingMsg(record: In<250006>): void {
        this.ranking = record;
        this.sendNotif(Notif.nineHeavensRank);
    }

    updateNvShenTimeMsg(value: number): void {
        this.nvshenTime = value;
        // The window is offered only inside the event; elsewhere the time is still stored and
        // announced.
        if (isInEvent('jiutian')) uim.offer(UIType.H5HomeJiuTianNvShen);
        this.sendNotif(Notif.goddessTime);
    }
}
