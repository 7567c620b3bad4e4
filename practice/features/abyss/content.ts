/*
 * Builds the client's tables for the two doors of the abyss, with their waves, cards, achievements
 * and coin store. Nearly everything is derived from DOORS, CARDS and ACHIEVEMENTS, whose positions
 * become parts of ids. The server half reads the same DOORS and turns card ids back into goods
 * with cardAt, so what is shown and what is paid come from one source. Coins earned at the doors
 * and from achievements are the money of the store.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { HERALD } from '../../../content/tables/npcIds';
import { goodsOf } from '../../../content/tables/selling';
import { GOAL, goal } from '../../../content/tables/tasks';

/** The client knows the map of the abyss by this number. */
const MAP = 250001;
const KIND = 132;
/**
 * WINDOW ties several parts together: the goals link to it, the gatekeeper's service leads to it,
 * and its five tabs are opened below.
 */
const [WINDOW, STORE] = [324, 147];
/**
 * Paid by the server at the end of a won run and by each achievement step, and taken by every row
 * of the store.
 */
export const COIN = 981;
/** Both doors: their instances, what waits behind them, and what an entry costs. */
export const DOORS = {
    160190: {
        name: '深渊试炼',
        level: 7,
        price: [ITEM.token, 1],
        coins: 30,
        rewards: [ITEM.boundGold, ITEM.skillBook, ITEM.runeStone],
        waves: [
            [MONSTER.skeleton, 6],
            [MONSTER.rebel, 8],
            [CHIEF.guanHai, 1],
        ],
    },
    160191: {
        name: '无尽深渊',
        level: 9,
        price: [ITEM.token, 2],
        coins: 80,
        rewards: [ITEM.militaryOrder, ITEM.officerBox, ITEM.runeStone],
        waves: [
            [MONSTER.rebel, 8],
            [MONSTER.rebelGiant, 2],
            [CHIEF.zhangMancheng, 1],
        ],
    },
} as const;

/**
 * Both doors share these rows. A row's position is the last digit of its card id, so moving a row
 * changes what an id pays, and more than ten rows would run into the ids of the next door. The
 * rare mark goes into the table only; the server's draw does not look at it.
 */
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
/**
 * Undoes cardsOf by dropping the door: 1601903 and 1601913 both give row 3, the large potions. A
 * last digit without a row gives an empty string.
 */
export const cardAt = (id: number): string => CARDS[id % 10]?.thing ?? '';

/** What is counted for ever: who goes in, and who comes through. */
const ACHIEVEMENTS = [
    { picture: 'art_flame', text: '进入深渊', type: GOAL.enterMap, of: MAP },
    { picture: 'art_skull', text: '通关深渊试炼', type: GOAL.win, of: 160190 },
    { picture: 'art_crown', text: '通关无尽深渊', type: GOAL.win, of: 160191 },
];
/**
 * Ten counts fill exactly the ten ids that each achievement has below; an eleventh would take the
 * first id of the next one.
 */
const TIMES = [1, 3, 5, 10, 20, 30, 50, 80, 120, 200];
/**
 * One step for each achievement and count. The third step of the second achievement (at 1, step 2)
 * gets id 4701 + 10 + 2 = 4713, asks for 5 wins of door 160190 and pays 20 * 3 * 2 = 120 coins.
 * The same id serves as task, goal and row of shenyuantask.
 */
const steps = ACHIEVEMENTS.flatMap(({ picture, text, type, of }, at) =>
    TIMES.map((count, step) => ({
        id: 4701 + 10 * at + step,
        group: at + 1,
        star: step + 1,
        picture,
        type,
        count,
        of,
        text: `${text}${count}次`,
        namePicture: `word_sy_achievement_${at + 1}`,
        reward: price([COIN, 20 * (step + 1) * (at + 1)]),
    })),
);

/**
 * Object keys are strings, so the id is made a number again before it is reckoned with: wave 0 of
 * door 160190 becomes 1601900, and mWaveid joins '1601900&1601901&1601902'. Keys that are whole
 * numbers come in rising order, which fixes the order of the joined globals, such as '7#9' for the
 * levels.
 */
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
                    id,
                    mapId: MAP,
                    duplicateType: KIND,
                    groupId: id,
                    showName: name,
                    tips: name,
                    condition: String(level),
                    totalTime: 900,
                    mWaveid: waves.map((_, at) => 10 * id + at).join('&'),
                },
            ]),
        ),
        shenyuanfanpai: Object.fromEntries(
            doors.flatMap(({ id: duplicateid }) =>
                cardsOf(duplicateid).map((id, at) => {
                    // cardsOf gives one id for each row of CARDS, so the fallback only satisfies
                    // the type checker.
                    const { thing, rare } = CARDS[at] ?? { thing: '', rare: 0 };
                    return [id, { id, duplicateid, itemid: thing, rare }] as const;
                }),
            ),
        ),
        shenyuantask: Object.fromEntries(
            ACHIEVEMENTS.map((_, at) => [
                at + 1,
                steps
                    .filter(({ group }) => group === at + 1)
                    .map(({ id, group, star, picture: titleIcon, namePicture, text: txt }) => ({
                        id,
                        group,
                        star,
                        taskId: id,
                        titleIcon,
                        namePicture,
                        txt,
                    })),
            ]),
        ),
        task: Object.fromEntries(
            steps.map(({ id, text, reward }) => [id, { id, type: id, name: text, goals: String(id), rewards: reward }]),
        ),
        goals: Object.fromEntries(
            steps.map(({ id, type, count, of, text }) => [
                id,
                goal(id, { type, count, param: String(of), link: `1#${WINDOW}`, caption: text, text: ' {0}/{3}' }),
            ]),
        ),
        store: goodsOf(
            STORE,
            { name: '兵书', things: price([ITEM.skillBook, 1]), cost: 20, money: COIN, limit: '1#10' },
            { name: '符石', things: price([ITEM.runeStone, 1]), cost: 30, money: COIN, limit: '1#10' },
            { name: '陨铁', things: price([ITEM.meteorIron, 1]), cost: 60, money: COIN, limit: '1#5' },
            { name: '官匣', things: price([ITEM.officerBox, 1]), cost: 150, money: COIN, limit: '1#1' },
            { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 500, money: COIN, limit: '4#1' },
        ),
    },
    global: {
        43456: doors.map(({ rewards }) => rewards.join('&')).join('#'),
        43457: doors.map(({ price: [item, count] }) => `${item}#${count}`).join('&'),
        43468: doors.map(({ level }) => level).join('#'),
    },
    opens: { [WINDOW]: { 0: 7, 1: 7, 2: 7, 3: 7, 4: 7 } },
    services: { [HERALD.gatekeeper]: { 深渊: `1#${WINDOW}#0` } },
    maps: { [MAP]: { on: 'ruins', name: '深渊' } },
}));
