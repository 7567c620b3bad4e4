import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.door`. */
export interface DoorContract extends DataBase {
    doorInfo: In<272002> | null;

    updateDoorInfo(record: In<272002>): void;
}
