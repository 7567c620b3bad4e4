import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.jiuzizhenyan`. */
export interface JiuzizhenyanContract extends DataBase {
    jiuzizhenyanInfo: In<277002> | null;

    updateJiuzizhenyanInfo(record: In<277002>): void;
}
