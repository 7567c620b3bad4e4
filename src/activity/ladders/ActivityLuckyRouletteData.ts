import type { ActivityLuckyRouletteContract } from '#core/contracts/ActivityLuckyRouletteContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';

/** The wheel of fate: how many turns the player has earned, and used. */
export class ActivityLuckyRouletteData extends DataBase implements ActivityLuckyRouletteContract {
    luckyRouletteData: In<263001> | null = null;

    updateDataInfo(record: In<263001>): void {
        this.luckyRouletteData = record;
    }
}
