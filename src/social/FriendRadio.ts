/** The tabs of the social window: mail, friends, team, hosting. */
export const FriendRadio = { begin: -1, yj: 0, hy: 1, zd: 2, zs: 3 } as const;
