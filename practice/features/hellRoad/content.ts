/*
 * Describes a map open to battles, its daily event and three lists of rewards: for places by
 * score, places by kills, and numbers of kills. The kinds are keys of the reward table, by which
 * the server finds a list both for claims during the day and for the prizes at midnight.
 */
import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

export const HELL = 180002;
/** On maps of this class nobody knows anybody. */
const MAPS = MapClass.hellRoad;
const EVENT = 18;
const MIDNIGHT = 1439;
export const [BY_SCORE, BY_PLACE, BY_KILLS] = [1, 2, 3];

/**
 * Ids are ten times the kind plus the position, so the goals for kills are 30 to 33; an eleventh
 * row would run into the next kind's ids. `param` is a place in the first two lists and a number
 * of kills in the third. Rows for places must stay in order from the first, because the server
 * picks them by position.
 */
const steps = (kind: number, ...steps: readonly (readonly [param: number, reward: string])[]) =>
    steps.map(([param, reward], at) => ({ id: 10 * kind + at, param, reward }));

/** For places by score, for places by kills, and for kills. */
export const rewards = table('diyuReward', {
    [BY_SCORE]: steps(
        BY_SCORE,
        [1, price([ITEM.militaryOrder, 3], [ITEM.boundLingfu, 50])],
        [2, price([ITEM.militaryOrder, 2], [ITEM.boundLingfu, 30])],
        [3, price([ITEM.militaryOrder, 1], [ITEM.boundLingfu, 20])],
    ),
    [BY_PLACE]: steps(
        BY_PLACE,
        [1, price([ITEM.runeStone, 5], [ITEM.boundGold, 3000])],
        [2, price([ITEM.runeStone, 3], [ITEM.boundGold, 2000])],
        [3, price([ITEM.runeStone, 2], [ITEM.boundGold, 1000])],
    ),
    [BY_KILLS]: steps(
        BY_KILLS,
        [10, price([ITEM.boundGold, 500], [ITEM.potion, 5])],
        [30, price([ITEM.boundGold, 1000], [ITEM.skillBook, 1])],
        [60, price([ITEM.boundGold, 2000], [ITEM.skillBook, 2], [ITEM.runeStone, 1])],
        [100, price([ITEM.boundGold, 4000], [ITEM.soldierBox, 1])],
    ),
});

/** A road full of the dead: whoever fells most is paid at midnight. */
export default content(() => ({
    tables: {
        diyuReward: rewards,
        dailyActivityTime: { [EVENT]: { id: EVENT, name: '地狱之路', overTime: MIDNIGHT } },
        mapPlay: { [HELL]: { id: HELL, condition: '6', sort: 10 } },
        lang: {
            2762: '地狱之路全天开放。击败行尸与骷髅可得积分，击败头目积分更多。<br>击杀达到一定数量即可领取奖励。<br>每日零点按积分与击杀排名发放奖励。',
        },
    },
    maps: { [HELL]: { on: 'ruins', name: '地狱之路', more: { cls: MAPS, canBuyRelive: 0 } } },
    battles: { [HELL]: true },
}));
