import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { HERALD } from '../../../content/tables/npcIds';

/** The client knows the map of the abyss by this number. */
const MAP = 250001;
const KIND = 132;
/** Both doors: their instances, what waits behind them, and what an entry costs. */
export const DOORS = {
    160190: {
        ...{
            name: '深渊试炼',
            level: 7,
            price: [ITEM.token, 1],
            rewards: [ITEM.boundGold, ITEM.skillBook, ITEM.runeStone],
        },
        waves: [
            [MONSTER.skeleton, 6],
            [MONSTER.rebel, 8],
            [CHIEF.guanHai, 1],
        ],
    },
    160191: {
        ...{
            name: '无尽深渊',
            level: 9,
            price: [ITEM.token, 2],
            rewards: [ITEM.militaryOrder, ITEM.officerBox, ITEM.runeStone],
        },
        waves: [
            [MONSTER.rebel, 8],
            [MONSTER.rebelGiant, 2],
            [CHIEF.zhangMancheng, 1],
        ],
    },
} as const;

const CARDS = [
    { thing: price([ITEM.boundGold, 800]), rare: 0 },
    { thing: price([ITEM.skillBook, 4]), rare: 0 },
    { thing: price([ITEM.runeStone, 3]), rare: 0 },
    { thing: price([ITEM.largePotion, 6]), rare: 0 },
    { thing: price([ITEM.militaryOrder, 2]), rare: 1 },
    { thing: price([ITEM.officerBox, 1]), rare: 1 },
];
/** Cards of a door, by their rows. */
export const cardsOf = (door: number): number[] => CARDS.map((_, at) => 10 * door + at);
export const cardAt = (id: number): string => CARDS[id % 10]?.thing ?? '';

const doors = Object.entries(DOORS).map(([id, door]) => ({ id: Number(id), ...door }));

/** The abyss, which a party enters together; everybody turns a card at its end. */
export default content(() => ({
    tables: {
        monsterWave: Object.fromEntries(
            doors.flatMap(({ id, waves }) => waves.map(([mid, count], at) => [10 * id + at, { mid, count }] as const)),
        ),
        duplicate: Object.fromEntries(
            doors.map(({ id, name, level, waves }) => [
                id,
                {
                    ...{ id, mapId: MAP, duplicateType: KIND, groupId: id, showName: name, tips: name },
                    ...{ condition: String(level), totalTime: 900 },
                    mWaveid: waves.map((_, at) => 10 * id + at).join('&'),
                },
            ]),
        ),
        shenyuanfanpai: Object.fromEntries(
            doors.flatMap(({ id: duplicateid }) =>
                cardsOf(duplicateid).map((id, at) => {
                    const { thing, rare } = CARDS[at] ?? { thing: '', rare: 0 };
                    return [id, { id, duplicateid, itemid: thing, rare }] as const;
                }),
            ),
        ),
    },
    global: {
        43456: doors.map(({ rewards }) => rewards.join('&')).join('#'),
        43457: doors.map(({ price: [item, count] }) => `${item}#${count}`).join('&'),
        43468: doors.map(({ level }) => level).join('#'),
    },
    opens: { 324: { 0: 7, 1: 7, 2: 7, 3: 7, 4: 7 } },
    services: { [HERALD.gatekeeper]: { 深渊: '1#324#0' } },
    maps: { [MAP]: { on: 'ruins', name: '深渊' } },
}));
