import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { armour, attack, gains, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';

/** Knows how mortals leave their old selves behind; other features add to his services. */
export const ASCETIC = 168;

/** Where the way to the continent of a step leads. */
const CAMP = 136;
const [HERE, BEYOND] = [1, 2];

/** Rebirths first; from the hundredth on they count as transformations. */
const LEVELS = [0, 1, 2, 3, 4, ...Array.from({ length: 11 }, (_, at) => 100 + at)];
export const idOf = (level: number): number => level + 1;

export const steps = LEVELS.map((level, at) => {
    const next = LEVELS[at + 1];
    const worth = at * 1.5;
    const orders = price([ITEM.militaryOrder, 1 + at]); // one thing only: the red dot wants no more than any part of a price
    return {
        level,
        ...(at && {
            attr: gains(...life(80 * worth), ...attack(3 * worth), ...armour(2 * worth), ...spellArmour(2 * worth)),
        }),
        ...(level > 100 && { text: `化圣之躯，第${level - 100}重` }),
        landid: next === undefined ? BEYOND : HERE,
        deliverid: CAMP,
        ...(next !== undefined && {
            nextId: idOf(next),
            costitem: at % 2 ? orders : `${orders}|${price([ITEM.lingfu, 20 * (at + 1)])}`,
        }),
    };
});

/** Rebirth, and the transformation that follows it. */
export default content(() => ({
    tables: { zhuansheng: table('zhuansheng', Object.fromEntries(steps.map(step => [idOf(step.level), step]))) },
    opens: { 558: { 1: 4 }, 1462: { 0: 4 }, 1463: { 0: 4 } },
    townsfolk: [
        {
            id: ASCETIC,
            title: '乌角先生·左慈',
            name: '左慈',
            model: MODEL.npc.elder,
            at: [TOWN, 36, 22],
            says: '脱去凡胎，方见大道。壮士若有此志，老朽可指一条明路。',
            services: { 转生: '1#1462', 化圣: '1#1463' },
        },
    ],
}));
