/*
 * Keeps the latest 268001 record and answers questions about it: who the kings are, whether one of
 * them is the player, and whether the red hint is due. sendLoginReq asks for the record, and
 * updateInfo stores it and sends diceKingChanged, on which the panel redraws. Until a record has
 * come, cfgData is null, kings is empty and redHint is false.
 */
import type { In } from '#core/contracts/messages';
import type { ZhiZunShaiWangContract } from '#core/contracts/ZhiZunShaiWangContract';
import { DataBase } from '#core/DataBase';
import { getOpenLevelConfig } from '#core/gating/openLevel';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { SupremediceModel } from '#net/messages/groups/SupremediceModel';

type DiceKing = NonNullable<In<268001>['supremeDiceBeanList'][number]>;

/** One king for each face of the dice. */
export const PLACES = 6;
const [DICE, HINT] = [374, 2];

/** Who is king of the dice, and what was thrown last. */
export class ZhiZunShaiWangData extends DataBase implements ZhiZunShaiWangContract {
    cfgData: In<268001> | null = null;

    override sendLoginReq(): void {
        SupremediceModel.ins().send3();
    }

    get kings(): DiceKing[] {
        return (this.cfgData?.supremeDiceBeanList ?? []).filter(king => king !== null);
    }

    /** Whether a throw could make the player a king. */
    get redHint(): boolean {
        if (!this.cfgData) return false;
        const row = getOpenLevelConfig(DICE, HINT);
        if (row && !Logic.checkCondition(row.openCondition)) return false;
        // A player who already is a king gets no hint; otherwise five kings still leave a place
        // and six leave none.
        if (this.kings.some(king => king.successNumber.length > 0 && this.isOwn(king))) return false;
        return this.kings.length < PLACES;
    }

    isOwn({ uid }: DiceKing): boolean {
        return uid.equals(gd.player.uid);
    }

    updateInfo(record: In<268001>): void {
        // Stored before the notification, so that a listener reading cfgData at once finds the new
        // record.
        this.cfgData = record;
        this.sendNotif(Notif.diceKingChanged);
    }
}
