import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.setting`. */
export interface SettingContract extends DataBase {
    showBuyYaoRemind: boolean;
    guajitype: number;
    /** How often the player died on the maps chosen for the endless fight. */
    mapDeadCount: number;
    allmapid: number[];

    /** A login has brought the settings, or the player lives again. */
    beginAnew(): void;
    checkSuperGuajia(): void;
    clearMapGuaji(): void;
    stopcheck(): void;
    chiyao(): void;
    autoBuySuiji(): void;
    autoKillSelectMonster(): void;
    getYaoItemid(): number;
    /** 1 return scroll, 0 random scroll. */
    goHome(kind?: number): void;
}
