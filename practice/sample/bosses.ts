/*
 * Reshapes the boss tables into the lists that the practice world uses: where bosses are listed
 * and stand, what claims cost, which bounties are promised, and one fixed challenge. Everything is
 * computed once on load. `numbers` reads the "#" lists and `levelOf` the level that a condition
 * asks for, which instances use too.
 */
import { CHALLENGE, challengeActivity, damageBands, ENTRIES } from '../../content/tables/extreme';
import { global } from '../../content/tables/global';
import { MONSTER } from '../../content/tables/monsters';
import { tables } from '../../content/tables/tables';
import type { PracticeData } from '../game/data';
import { shares } from './items';

const { bossTiaoZhan: bossLists, conditions, mapPlay: bossMaps, monster: monsters, xuanShang: bounties } = tables;

const CLAIMS = 43250;

/**
 * A missing text gives [0], not an empty list, because Number('') is 0.
 */
const numbers = (text: unknown): number[] =>
    String(text ?? '')
        .split('#')
        .map(Number);
/**
 * A condition that isn't found gives level 1, where `levelIn` of the ascents gives 0.
 */
export const levelOf = (condition = ''): number => Number(conditions[condition]?.conditionParam ?? 1);

/** Bosses, where they are listed, and what is promised for them. */
export const bosses: Pick<PracticeData, 'bossLists' | 'bossMaps' | 'bossClaims' | 'bounties' | 'challenge'> = {
    bossLists: Object.values(bossLists).map(({ type = 0, showid, mapid }) => ({
        id: type,
        monsters: numbers(showid),
        maps: numbers(mapid),
    })),
    bossMaps: Object.values(bossMaps).map(({ id = 0, mapType = 0, monsterId = 0, condition }) => ({
        map: id,
        mapType,
        monster: monsterId,
        level: levelOf(condition),
    })),
    bossClaims: String(global[CLAIMS]?.value)
        .split('|')
        .map(entry => {
            // "2#6#10#5#1" means group 2, a price of 10 of item 6, at most 5 claims and 1 free.
            const [group = 0, itemId = 0, count = 0, most = 0, free = 0] = numbers(entry);
            // A monster belongs to the claim whose group equals the first number of its own
            // `group`.
            const own = Object.values(monsters).filter(row => numbers(row.group)[0] === group);
            return { group, price: { itemId, count }, most, free, monsters: own.map(({ id = 0 }) => id) };
        }),
    bounties: Object.values(bounties).map(({ type = 0, monsterId, reward, condition2 }) => ({
        id: type,
        prey: shares(monsterId).map(({ itemId, count }) => ({ monster: itemId, count })),
        rewards: shares(reward),
        level: levelOf(condition2),
    })),
    challenge: {
        instance: CHALLENGE.instance,
        at: { x: 30, y: 11 },
        target: {
            id: MONSTER.rebelGiant,
            name: '演武力士',
            level: 1,
            hp: 1_000_000,
            attack: 1,
            defence: 0,
            experience: 0,
            isFierce: false,
            isBoss: false,
            away: 0,
        },
        level: 7,
        free: ENTRIES.free,
        most: ENTRIES.most,
        price: { itemId: 6, count: ENTRIES.price },
        quick: shares(challengeActivity[CHALLENGE.activity]?.remarks)[0] ?? { itemId: 0, count: 0 },
        bands: Object.values(damageBands).map(({ hurt = '', reward }) => {
            // "1000#5000" is a band between the two; "5000" alone has no upper end, so the highest
            // band catches all greater damage.
            const [above = 0, most = Number.POSITIVE_INFINITY] = numbers(hurt);
            return { above, most, rewards: shares(reward) };
        }),
    },
};
