import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.mojin`. */
export interface MojinContract extends DataBase {
    mojinInfo: In<291004> | null;

    checkMojinHint(): boolean;
    updateMojinInfo(record: In<291004>): void;
}
