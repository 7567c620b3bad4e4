/*
 * Keeps two server records for offline gains: the info may be null, but the reward record may not,
 * so only the first needs a check.
 */
import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.guaji`. */
export interface GuajiContract extends DataBase {
    liXianGuaJiInfo: In<260002> | null;
    liXianGuaJiGetRewardInfo: In<260004>;

    checkGuajiOpen(): void;
    updateLiXianGuaJiGetRewardInfo(record: In<260004>): void;
    updateLiXianGuaJiInfo(record: In<260002>): void;
}
