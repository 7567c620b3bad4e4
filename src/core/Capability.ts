import { log } from '#platform/log';

const ONEMSIZE = 1_048_576;

/** What the device can bear: sizes of caches in bytes, times in ms, how many people it draws. */
export class Capability {
    static readonly ONEMSIZE = ONEMSIZE;
    static ActionCacheMax = 419_430_400;
    static WingCacheMax = 377_487_360;
    static LazyCacheMax = 377_487_360;
    static ActionLoadSlow = 377_487_360;
    static MaxMapPlayerCount = 500;
    static MaxPeople = 500;
    static ImageMaxCache = 31_457_280;
    static SKIN_TIME_OUT = 20_000;
    static EFFECT_TIME_OUT = 30_000;
    static UI_DELAY_DISPOSE = 30_000;
    static UI_EFFECT_DELAY = 20_000;
    static IMPERATIVE_TIME = 2000;
    static UnuseTimeSize = 419_430;
    /** Map pictures kept; 0: as many as the map tiles think right. */
    static MAX_MAP_CACHE = 0;
    /** Pictures released at once; 0: as many as the cache thinks right. */
    static CLEAR_MAX_NUM = 0;
    static shadowType = true;
    static shadowCount = 0;
    static isWebgl = true;
    static player_dir_limit = false;
    static loadAllMap = false;
    /** Nobody sees the page: loading that nobody forces waits. */
    static onBack = false;
    /** The interface for touch screens. */
    static mobileUI = false;
    static isNewPlayer = false;

    static changeByLevel(level: number): void {
        Capability.player_dir_limit = level > 70;
    }

    static update(): void {}

    static iosCap(): void {
        Object.assign(Capability, {
            ActionCacheMax: 293_601_280,
            WingCacheMax: 209_715_200,
            LazyCacheMax: 209_715_200,
            ActionLoadSlow: 209_715_200,
            MaxMapPlayerCount: 20,
            MaxPeople: 30,
            ImageMaxCache: 50_971_520,
            SKIN_TIME_OUT: 30_000,
            EFFECT_TIME_OUT: 30_000,
            UI_DELAY_DISPOSE: 30_000,
            UI_EFFECT_DELAY: 10_000,
        });
    }

    /** A strong phone in a mini-game host. */
    static WXHightCacheSize(): void {
        log.info('--high--');
        Object.assign(Capability, {
            ActionCacheMax: 140 * ONEMSIZE,
            WingCacheMax: 120 * ONEMSIZE,
            LazyCacheMax: 120 * ONEMSIZE,
            ActionLoadSlow: 120 * ONEMSIZE,
            MaxMapPlayerCount: 20,
            MaxPeople: 30,
            ImageMaxCache: 30 * ONEMSIZE,
            SKIN_TIME_OUT: 10_000,
            EFFECT_TIME_OUT: 10_000,
            UI_DELAY_DISPOSE: 10_000,
            UI_EFFECT_DELAY: 10_000,
            IMPERATIVE_TIME: 0,
            MAX_MAP_CACHE: 36,
            CLEAR_MAX_NUM: 10,
        });
    }

    /** A weak phone in a mini-game host. */
    static WXLowCacheSize(): void {
        log.info('--low--');
        Object.assign(Capability, {
            ActionCacheMax: 60 * ONEMSIZE,
            WingCacheMax: 50 * ONEMSIZE,
            LazyCacheMax: 50 * ONEMSIZE,
            ActionLoadSlow: 55 * ONEMSIZE,
            MaxMapPlayerCount: 20,
            MaxPeople: 30,
            ImageMaxCache: 14 * ONEMSIZE,
            SKIN_TIME_OUT: 60_000,
            EFFECT_TIME_OUT: 60_000,
            UI_DELAY_DISPOSE: 60_000,
            UI_EFFECT_DELAY: 60_000,
            IMPERATIVE_TIME: 0,
            MAX_MAP_CACHE: 30,
            CLEAR_MAX_NUM: 20,
        });
    }
}
