/** Kinds of maps that code asks for, by the number in the column `cls` of the table `map`. */
export const MapClass = {
    usual: 0,
    openLand: 1,
    /** For one player alone. */
    trial: 11,
    borderBattle: 36,
    shared: 50,
    rift: 53,
    honourBattle: 57,
    kingContest: 58,
    canyon: 61,
    league: 66,
    /** Guilds' bosses: one that falls in stages, and one with a time limit. */
    stagedGuildBoss: 69,
    guildBoss: 87,
    duel: 74,
    prison: 77,
    corpseKing: 82,
    heavenRoad: 85,
    maze: 86,
    beastMountain: 88,
    hellRoad: 90,
    inn: 91,
    campGround: 92,
    guardDefence: 93,
};

/** Kinds of maps on which nobody shall know whom he meets. */
export const MASKED_MAPS: readonly number[] = [
    MapClass.corpseKing,
    MapClass.maze,
    MapClass.beastMountain,
    MapClass.hellRoad,
    MapClass.inn,
];
