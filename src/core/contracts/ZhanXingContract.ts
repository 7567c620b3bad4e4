import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.zhanXingData`. */
export interface ZhanXingContract extends DataBase {
    mapIdArray: number[];
    selectId: number;

    /** Nobody calls it. */
    setInfo(record: unknown): void;
    updateZhanXingTiaoZhan(flag: boolean): void;
    updateZhanXingZhaoHuanPanel(mapId: number): void;
}
