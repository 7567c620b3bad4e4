import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.xiuluoxunzhang`. */
export interface XiuluoxunzhangContract extends DataBase {
    cfgId: number;
    /** What it looks like. */
    Mollv: number;
    lv: number;
    jlv: number;
    xxnum: number;
    redHint: boolean;

    updateInfo(value: number): void;
}
