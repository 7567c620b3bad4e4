import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In, Long } from './messages';

/** What other code asks of `gd.yabiao`. */
export interface YaBiaoContract extends DataBase {
    lid: Long;
    emsMaxNum: number;
    emsNum: number;
    tubao: number;
    emsId: number;
    localRobCount: number;
    endTime: number;
    emsType: number;
    emsMaxNumKf: number;
    emsNumKf: number;
    emsIdKf: number;
    kfRobCount: number;
    emsMove: number;
    isAuto: boolean;
    _farAway: boolean;
    carGridX: number | undefined;
    carGridY: number | undefined;
    /** The map of that place; 0: none is known. */
    carMapId: number;

    autoEms(): void;
    closeNotice(): void;
    getBiaoCheConCfg(): Row<'biaoche'> | undefined;
    getEmsResult(record: In<105003>): void;
    getFarWay(): boolean;
    showAutoMark(show: boolean): void;
    startCheck(): void;
    updateEms(record: In<105002>): void;
    updateRobCount(record: In<105010>): void;
    clearAttackNotice(): void;
    underAttack(): void;
    isDoubleEms(): boolean;
    getBiaoCheGroup(): number;
    requestStart(cfgId: number): void;
    updateEmsState(moving: number): void;
}
