import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.autopatrol`. */
export interface AutoPatrolContract extends DataBase {
    autoPatrolInfo: In<289004> | null;
    /** Slot#place. */
    patrolMap: string[];
    curIndex: number;
    curNullTime: number;
    zhuchengTime: number;
    isAutoXunhang: boolean;
    changeMap: number;
    isAutoFuhuo: boolean;
    isAutoFanji: boolean;
    isShoudong: boolean;
    isRechargeXunhang: boolean;
    /** Setting `guajiState` starts or stops the patrol. */
    guajiState: boolean;

    changeIndex(): void;
    updateAutoPatrolInfo(record: In<289004>): void;
    selcetMap(slot: number): number;
    checkMap(place: number): boolean;
}
