import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In, Long } from './messages';

export interface Place {
    mapId: number;
    gridX: number;
    gridY: number;
}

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
    /** Where the cart is, as far as the player knows. */
    readonly place: Place | null;

    autoEms(): void;
    followGuilds(cart: Long): void;
    leaveGuilds(): void;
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
