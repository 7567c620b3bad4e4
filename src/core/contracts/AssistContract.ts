import type { DataBase } from '#core/DataBase';
import type { AssistCall, In } from './messages';
import type { AssistEntry } from './types';

/** What other code asks of `gd.assist`. */
export interface AssistContract extends DataBase {
    notice: boolean;
    dataList: AssistEntry[];

    reachedSiege(): void;
    removeAssist(entry: AssistEntry): void;
    setNotice(flag: boolean): void;
    updateSbkData(data: In<146006>): void;
    /** A map id. */
    updateTaotaisaiData(data: number): void;
    updateUnionData(data: AssistCall): void;
    updateZhenYingLuanDouData(data: In<262014>): void;
}
