/** What guilds do together: rows of the table `guildConfigs`. */
export const ACTIVITY = {
    redPackets: 1,
    offering: 2,
    treasureGround: 3,
    donations: 4,
    escort: 5,
    totems: 6,
    shop: 7,
} as const;
