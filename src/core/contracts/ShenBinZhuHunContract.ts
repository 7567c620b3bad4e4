import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.sbzhuhunData`. */
export interface ShenBinZhuHunContract extends DataBase {
    canShowZhuHun(): boolean;
    checkAllred(): boolean;
    checkRedByPosOrBtn(position: number, level?: number): boolean;
    getPosLv(position: number): number;
    getPosLvCfg(
        position: number,
        useGiven?: boolean,
        level?: number,
    ): [current: Row<'shenbingzhuhun'> | null, next: Row<'shenbingzhuhun'> | null | undefined];
    getSuits(): [
        current: Row<'shenbingzhuhunsuit'> | undefined,
        count: number,
        next: Row<'shenbingzhuhunsuit'> | undefined,
        nextCount: number,
    ];
    updateInfo(record: In<275001>): void;
}
