import type { Dict } from '#core/Dict';

/** Chat channels with rules of their own. */
export const Channel = {
    /** Everything but `apart`; what is said here goes to `world`. */
    all: 0,
    world: 1,
    guild: 2,
    system: 3,
    alliance: 7,
    otherServers: 8,
    apart: 9,
    /** News of trades and fights. */
    news: 10,
    private: 100,
} as const;

const [LIGHT, DARK] = [0xffffff, 0x1a1a1a];

/** The colour in which a channel's texts stand on its background. */
export const CHANNEL_CONTENT_COLOR: Dict<number> = {
    1: DARK,
    2: DARK,
    3: LIGHT,
    4: DARK,
    5: DARK,
    6: DARK,
    7: DARK,
    8: LIGHT,
    100: DARK,
};
