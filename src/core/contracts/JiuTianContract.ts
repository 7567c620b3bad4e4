import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.jiutian`. */
export interface JiuTianContract extends DataBase {
    jiuTianInfo: In<250005>;
    jiuTianMonsterInfo: In<250008>;
    ranking: In<250006>;
    nvshenTime: number;
    /** When `jiuTianMonsterInfo` was told, in seconds: its times count from then on. */
    monstersToldAt: number;

    updateCommonRankingMsg(record: In<250006>): void;
    updateJiuTianInfoMsg(record: In<250005>): void;
    updateJiuTianMonsterInfoMsg(record: In<250008>): void;
    updateNvShenTimeMsg(value: number): void;
}
