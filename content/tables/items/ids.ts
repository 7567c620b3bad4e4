/** Things that other tables name. */
export const ITEM = {
    gold: 1,
    lingfu: 2,
    boundLingfu: 6,
    ingots: 20,
    flyingSwallow: 24,
    boundIngots: 41,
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
    smallPotion: 2001,
    potion: 2002,
    largePotion: 2003,
    beginnerBox: 3001,
    soldierBox: 3002,
    officerBox: 3003,
} as const;

/** From weak to strong. */
export const POTIONS = [ITEM.smallPotion, ITEM.potion, ITEM.largePotion] as const;
