import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.insure`. */
export interface InsureContract extends DataBase {
    /** By unique id as text. */
    insureEquip: Dict<boolean>;

    /** Kind 1: 116002, 2: 116004 (an id). */
    updateInsureEquip(record: In<116002> | In<116004>, kind: number): void;
}
