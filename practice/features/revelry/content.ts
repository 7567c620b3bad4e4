import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';

const REVELRY = 1171;
const GOALS = [
    [30, price([ITEM.boundGold, 2000], [ITEM.potion, 20], [ITEM.lingfu, 20])],
    [100, price([ITEM.skillBook, 3], [ITEM.runeStone, 2], [ITEM.lingfu, 40])],
    [200, price([ITEM.soldierBox, 1], [ITEM.meteorIron, 2], [ITEM.lingfu, 80])],
    [400, price([ITEM.officerBox, 1], [ITEM.dragonSoul, 1], [ITEM.lingfu, 150])],
    [800, price([ITEM.weaponSoul, 5], [ITEM.dragonSoul, 3], [ITEM.lingfu, 300])],
] as const;

/** Everybody celebrates: whatever falls in the field counts. */
export default content(() => ({
    activities: {
        [REVELRY]: {
            name: '全服狂欢',
            group: 1,
            showType: 999,
            days: 14,
            link: '2#131',
            about: '普天同庆，凡击败敌人皆可领赏。',
            counts: { does: 'kill', monsters: Object.values(MONSTER) },
            goals: GOALS.map(([goal, reward]) => ({ goal, text: `击败${goal}名敌人`, reward })),
        },
    },
}));
