import { content } from '../../../content/feature';
import { armour, attack, gains, levels, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MASTER } from '../../../content/tables/masters';
import { table } from '../../../content/tables/table';

const MOST = 8;
const [ARTS, HEARTS] = [1, 2];

const PIECES = [
    { type: ARTS, part: 1, name: '王道', gain: life(30) },
    { type: ARTS, part: 2, name: '霸道', gain: attack(1.6) },
    { type: ARTS, part: 3, name: '权谋', gain: armour(1.6) },
    { type: ARTS, part: 4, name: '驭人', gain: spellArmour(1.6) },
    { type: HEARTS, part: 1, name: '仁心', gain: life(60) },
    { type: HEARTS, part: 2, name: '雄心', gain: attack(3) },
];

const rowsOf = ({ type, part, name, gain }: (typeof PIECES)[number]) =>
    Object.fromEntries(
        levels(MOST).map(level => {
            const id = 1000 * type + 100 * part + level;
            const next = level < MOST && {
                nextId: id + 1,
                cost: price([ITEM.militaryOrder, type * (1 + level)], [ITEM.boundGold, 200 * (1 + level)]),
            };
            const attribute = gains(...gain.map(([attribute, value]) => [attribute, value * level] as const));
            return [level, { id, name, lv: level, attribute, ...next }];
        }),
    );

/** Levels of all arts together that bring something on top. */
const TIERS = [0, 4, 12, 24];

export const pieces = table('diwangHeartDic', {
    [ARTS]: Object.fromEntries(PIECES.filter(({ type }) => type === ARTS).map(one => [one.part, rowsOf(one)])),
    [HEARTS]: Object.fromEntries(PIECES.filter(({ type }) => type === HEARTS).map(one => [one.part, rowsOf(one)])),
});

export const tiers = table('diwangHeartSum', {
    [ARTS]: Object.fromEntries(
        TIERS.map((lv, at) => {
            const nextId = at + 1 < TIERS.length ? at + 2 : 0;
            return [at + 1, { id: at + 1, lv, attribute: gains(...life(10 * lv), ...attack(lv / 2)), nextId }];
        }),
    ),
});

/** The arts of an emperor, and the hearts behind them. */
export default content(() => ({
    tables: { diwangHeartDic: pieces, diwangHeartSum: tiers },
    opens: { 394: { 0: 6 }, 395: { 0: 6 } },
    services: { [MASTER.diviner]: { 研习帝王心术: '1#394' } },
}));
