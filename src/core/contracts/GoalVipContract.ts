/*
 * Follows goals and rewards by level, takes whole and partial server updates, and derives hints
 * from the state.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { FakeVipGoalBean, In } from './messages';

/** What other code asks of `gd.goalVipData`. */
export interface GoalVipContract extends DataBase {
    lv: number;
    dayReward: number;
    goalLevelStateDic: Dict<number>;
    rewardStateData: Dict<number>;
    /**
     * Nested two deep, so an outer entry must exist before an inner goal can be read or written.
     */
    goalData: Dict<Dict<FakeVipGoalBean>>;

    changeGoalInfo(record: In<121005>): void;
    changeRewardState(record: In<121004>): void;
    checkGRewardHint(): boolean;
    checkRedhint(): boolean;
    /**
     * Returns a whole config row despite its name, or undefined.
     */
    getLastId(): Row<'killVip'> | undefined;
    updateData(record: In<121002>): void;
    canGet(): boolean;
    checkHint(): boolean;
    checkHintByLv(level: number): boolean;
    initKillVipList(): void;
}
