import { MAGE, TAOIST, WARRIOR } from '#world/ai/skills';

/** Career -> setting and skill: auto-fight casts the skill while the setting is on. */
export const SWITCHED: Readonly<Record<number, readonly (readonly [setting: number, skillId: number])[]>> = {
    [WARRIOR]: [
        [1204, 11061],
        [1205, 11081],
        [1207, 11041],
        [1208, 11071],
        [1234, 11111],
        [1246, 11113],
        [1251, 11112],
        [3025, 11114],
        [3026, 11115],
    ],
    [MAGE]: [
        [1233, 12181],
        [1247, 12161],
        [1249, 12191],
    ],
    [TAOIST]: [
        [1216, 13031],
        [1235, 13171],
        [1245, 13181],
        [3027, 13201],
        [1220, 13131],
        [1250, 13161],
    ],
};

/** Career -> settings that hold a skill of the player's choice. */
export const CHOSEN: Readonly<Record<number, readonly { id: number; text: string }[]>> = {
    [MAGE]: [
        { id: 1213, text: '首选技能' },
        { id: 1215, text: '群攻技能' },
        { id: 1214, text: '基础技能' },
    ],
    [TAOIST]: [{ id: 1221, text: '基础技能' }],
};
