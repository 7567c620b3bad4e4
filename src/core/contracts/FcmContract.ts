/*
 * Holds play-time and identity state; two flags are booleans, but bindIdentityState and isAdult
 * are numbers, so compare them as codes.
 */
import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.fcm`. */
export interface FcmContract extends DataBase {
    statue: boolean;
    fcmOpen: boolean;
    time: number;
    bindIdentityState: number;
    isAdult: number;

    changeBindIdentityState(value: number): void;
    settime(stage: number): void;
    disConnectHandler(answer: number): void;
}
