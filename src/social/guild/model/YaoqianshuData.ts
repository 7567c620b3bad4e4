/*
 * Keeps the latest record of the guild's money tree, which sendLoginReq asks for, and tells
 * listeners when one comes in.
 */
import type { In } from '#core/contracts/messages';
import type { YaoqianshuContract } from '#core/contracts/YaoqianshuContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { YaoqianshuModel } from '#net/messages/groups/YaoqianshuModel';

/** The money tree of the guild. */
export class YaoqianshuData extends DataBase implements YaoqianshuContract {
    yaoqianshuInfo: In<254002> | null = null;

    override sendLoginReq(): void {
        YaoqianshuModel.ins().send1();
    }

    updateYaoqianshuInfo(record: In<254002>): void {
        this.yaoqianshuInfo = record;
        this.sendNotif(Notif.moneyTreeChanged);
        // Goes out through gd.angler, as the red dots are announced there and not by this object.
        gd.angler.sendNotif(Notif.redDotsChanged);
    }
}
