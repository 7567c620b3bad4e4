import type { Dict } from '#core/Dict';

/** Chat channels with rules of their own. */
export const Channel = {
    /** Everything but `apart`; what is said here goes to `world`. */
    all: 0,
    world: 1,
    guild: 2,
    system: 3,
    camp: 6,
    alliance: 7,
    otherServers: 8,
    apart: 9,
    /** News of trades and fights. */
    news: 10,
    private: 100,
} as const;

/** The colour of a channel's texts on its tinted background. */
export const CHANNEL_CONTENT_COLOR: Dict<number> = {
    1: 0xfff3b8,
    2: 0xa8f0a0,
    3: 0xffb4a4,
    4: 0xf4ecd8,
    5: 0xa8d4ff,
    6: 0xa0f4f4,
    7: 0xd0f0a8,
    8: 0xe4b8ff,
    100: 0xffc4dc,
};
