import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.tianmo`. */
export interface TianMoContract extends DataBase {
    tianMoTaskInfo: In<251002> | null;
    bossHpInfo: In<251004> | null;

    getTianMoRedHint(): boolean;
    updateBossHpInfo(record: In<251004>): void;
    updateTianMoTaskInfo(record: In<251002>): void;
}
