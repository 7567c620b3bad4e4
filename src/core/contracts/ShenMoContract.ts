import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.shenmo`. */
export interface ShenMoContract extends DataBase {
    info: In<248002> | null;
    upInfo: In<248004> | null;

    getLevelByType(type: number): number | undefined;
    setInfo(record: In<248002>): void;
    updateInfo(record: In<248004>): void;
}
