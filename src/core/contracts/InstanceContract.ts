import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.inst`. */
export interface InstanceContract extends DataBase {
    sbkScore: In<40007> | null;
    isShield: boolean;
    /** Global id -> uses. */
    itemUseMark: Dict<number>;
    /** 2 blocks the boss reminder. */
    operateBool: number;

    sendReqEnterArpgMapMessaged(mapId: number): void;
}
