import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

/** The battle's instance and its map have the same number. */
export const BATTLE = 160013;
const BATTLE_MAPS = MapClass.borderBattle;
const KIND = 3;
const LASTS = 300;

export const [BY_SCORE, BY_PLACE] = [1, 2];
/** What a score brings, and what a place among all fighters does. */
export const prizes = table('biqiReward', {
    1: { type: BY_SCORE, needPoints: 10, reward: price([ITEM.boundGold, 200]) },
    2: { type: BY_SCORE, needPoints: 50, reward: price([ITEM.boundGold, 600], [ITEM.skillBook, 2]) },
    3: { type: BY_SCORE, needPoints: 100, reward: price([ITEM.boundGold, 1200], [ITEM.runeStone, 3]) },
    4: { type: BY_PLACE, needPoints: 1, reward: price([ITEM.militaryOrder, 3], [ITEM.boundLingfu, 30]) },
    5: { type: BY_PLACE, needPoints: 3, reward: price([ITEM.militaryOrder, 2], [ITEM.boundLingfu, 15]) },
    6: { type: BY_PLACE, needPoints: 10, reward: price([ITEM.militaryOrder, 1]) },
});

/** Two camps fight for the border. */
export default content(() => ({
    tables: {
        biqiReward: prizes,
        duplicate: {
            [BATTLE]: {
                id: BATTLE,
                mapId: BATTLE,
                duplicateType: KIND,
                groupId: BATTLE,
                showName: '边境战场',
                condition: '7',
                totalTime: LASTS,
            },
        },
    },
    maps: { [BATTLE]: { on: 'arena', name: '边境战场', more: { cls: BATTLE_MAPS } } },
    battles: { [BATTLE]: true },
}));
