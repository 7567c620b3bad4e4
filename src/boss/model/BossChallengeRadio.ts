/** Tabs of the window with the boss lists. */
export const BossChallengeRadio = { ShouLing: 0, Fuli: 1, yijie: 2, Tulu: 3, ShenWei: 4 } as const;
