/** The player's settings that code asks for, by their numbers; the settings window knows all of them. */
export const Setting = {
    monsterNames: 1131,
    /** Away by a scroll when health is low: anywhere, or home. */
    escape: 1140,
    escapeHome: 1170,
    hitPoints: 1149,
    floatingNumbers: 1151,
    hideOthers: 1153,
    hideFriends: 1154,
    noEffects: 1155,
    hideCrowds: 1156,
    titles: 1159,
    guilds: 1160,
    viewScale: 1164,
    fullDetail: 1171,
    hideSummons: 1172,
    /** Skills on a wheel that turns, not in a ring. */
    skillWheel: 1174,
    /** Fighting by itself through deaths and changes of maps, and after how many deaths it ends. */
    superFight: 1178,
    superFightDeaths: 1179,
    buyScrolls: 1180,
    drinkForLife: 1187,
    drinkForMana: 1188,
    names: 1192,
    bars: 1195,
    careers: 1198,
    /** Recycling leaves pieces that are rare, or for the own career, or hold gems. */
    keepExcellent: 1241,
    keepOwnCareer: 1242,
    keepWithGems: 1244,
    showRecycled: 1248,
};
