import type { FunctionOpenContract } from './contracts/FunctionOpenContract';
import type { In } from './contracts/messages';
import { DataBase } from './DataBase';
import type { Dict } from './Dict';

/** Features that have opened on the way, and their rewards. */
export class FunctionOpenData extends DataBase implements FunctionOpenContract {
    readonly opened = new Set<number>();
    /** Feature -> state of its reward. */
    readonly rewards: Dict<number> = {};

    getOpenListInfo(list: readonly number[]): void {
        this.opened.clear();
        for (const id of list) this.opened.add(id);
    }

    updateCompleteInfo(id: number): void {
        this.opened.add(id);
    }

    updateRewardsInfo({ id, state }: In<17004>): void {
        this.rewards[id] = state;
    }
}
