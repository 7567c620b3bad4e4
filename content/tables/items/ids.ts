/** Things that other tables name. */
export const ITEM = {
    gold: 1,
    lingfu: 2,
    boundLingfu: 6,
    ingots: 20,
    flyingSwallow: 24,
    boundIngots: 41,
    /** Replaces money. */
    coin: 62,
    randomScroll: 404,
    returnScroll: 407,
    boundGold: 499,
    ironOre: 1001,
    wolfPelt: 1002,
    boarTusk: 1003,
    snakeGall: 1004,
    yellowTurban: 1005,
    tigerBone: 1006,
    militaryOrder: 1007,
    rations: 1101,
    skillBook: 1151,
    runeStone: 1152,
    wolfSoul: 1201,
    tigerSoul: 1202,
    dragonSoul: 1203,
    chaosSource: 1211,
    crystalDust: 1212,
    meteorIron: 1213,
    weaponSoul: 1214,
    smallPotion: 2001,
    potion: 2002,
    largePotion: 2003,
    beginnerBox: 3001,
    soldierBox: 3002,
    officerBox: 3003,
    curioBox: 3004,
    treasureBox: 3011,
    spiritBox: 3012,
    weaponBox: 3013,
    treasureMap: 4615,
    /** Pays in stores for materials, and for bargains. */
    token: 3022812,
    villagersGift: 3031,
    merchantCasket: 3032,
    /** Boxes whose prize is drawn on a strip, a wheel or a ring. */
    stripBox: 3021,
    wheelBox: 3022,
    ringBox: 3023,
} as const;

/** From weak to strong. */
export const POTIONS = [ITEM.smallPotion, ITEM.potion, ITEM.largePotion] as const;

/** Makes the next strengthening or compounding certain. */
export const HEAVEN_CHARM = 1011;
/** Strengthening stones. */
export const [IRON_3, IRON_6, IRON_9] = [1013, 1016, 1019] as const;
/** The level that they give a position. */
export const STONES: Readonly<Record<number, number>> = { [IRON_3]: 3, [IRON_6]: 6, [IRON_9]: 9 };
/** Iron ore, refined once, twice and three times. */
export const METALS = [1021, 1022, 1023] as const;
/** Broken gear, good for nothing but the furnace: bracers, belt and boots. */
export const SCRAP = [1031, 1032, 1033] as const;
/** Signatures of the champions, from the first season on. */
export const SIGNATURES: readonly number[] = [1041, 1042, 1043];
