import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.shenwei`. */
export interface ShenWeiContract extends DataBase {
    yaZhiLevel: number;
    desc: string;
    beans: In<243001>['beans'];

    checkRed(): boolean;
    getRedState(type: number): boolean;
    getRedState1(type: number): boolean;
    getShenWeiCfgByLv(type: number, level?: number): Row<'shenweiCfg'> | undefined;
    getShenWeiLvByType(type: number): number;
    updateData(record: In<243001>): void;
}
