import type { DataBase } from '#core/DataBase';
import type { Long } from './messages';

/** What other code asks of `gd.serv`. */
export interface ServerContract extends DataBase {
    host: string;
    loginName: string;
    restartServerMsg: string;
    port: number;
    openDay: number;
    openTime: number;
    createDay: number;
    hefuDay: number;
    hefuTime: number;
    hefuCount: number;
    curZeroTime: number;
    curWeekDay: number;
    /** `servertime` + the millisecond clock = server time in ms. */
    servertime: number;
    reconnecting: boolean;
    restartServer: boolean;
    enterComp: boolean;
    hefu: boolean;

    stopHeartBeats(): void;
    startHeartBeats(): void;
    /** 1010: the value; 1006: its `serverTime`. */
    heart(time: Long): void;
}
