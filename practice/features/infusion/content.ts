import { content } from '../../../content/feature';
import { armour, byCareer, gains, levels, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';
import { ASCETIC } from '../rebirth/content';

const MOST = 5;
const FROM_LEVEL_8 = '8';

/** Lines of a level, in the order in which clients show them; `attack` is that of the career. */
const PLACES = [
    { position: 1, name: '武器', worth: { life: 40, attack: 6, armour: 1, spellArmour: 1 }, condition: '' },
    { position: 5, name: '衣服', worth: { life: 90, attack: 1, armour: 5, spellArmour: 5 }, condition: FROM_LEVEL_8 },
];
/** What each line of a level brings to a career. */
export function linesOf(position: number, level: number, career: number): string[] {
    const worth = PLACES.find(place => place.position === position)?.worth;
    if (!worth) return [];
    const times = Math.max(1, level);
    const own = byCareer(worth.attack * times).split('&')[career - 1];
    const others = [armour(worth.armour * times), spellArmour(worth.spellArmour * times)];
    return [gains(...life(worth.life * times)), own ?? '', ...others.map(line => gains(...line))];
}
export const POSITIONS = PLACES.map(({ position }) => position);
/** More lines of a position count from higher levels on; the heading is one. */
const COUNTS = [1, 2, 2, 3, 4, 5];

export const infusions = table(
    'zhulingCfgs',
    Object.fromEntries(
        PLACES.map(({ position, condition }) => [
            position,
            levels(MOST).map(level => ({
                level,
                count: COUNTS[level] ?? 1,
                show: [1, 2, 3].map(career => linesOf(position, level, career).join('|')).join('&'),
                tips: `注灵+${level}`,
                mapCondition: condition,
                conditionTips: condition && '8级开启',
                ...(level < MOST && {
                    probability: 500 * (MOST - level),
                    itemsId: price([ITEM.meteorIron, 1 + level]),
                }),
            })),
        ]),
    ),
);

/** Spirit that is poured into the places where gear is worn. */
export default content(() => ({
    tables: { zhulingCfgs: infusions },
    global: {
        42992: PLACES.map(({ position, name }) => `${position}#${name}`).join('&'),
        42993: '将陨铁中的灵气注入{}，成功后等级提升。\n失败不会降低等级，但材料会消耗。',
    },
    opens: { 1464: { 0: 4 } },
    services: { [ASCETIC]: { 装备注灵: '1#1464' } },
}));
