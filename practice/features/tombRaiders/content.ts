import { content } from '../../../content/feature';
import { armour, attack, gains, levels, life, price } from '../../../content/tables/growing';
import { equipmentId } from '../../../content/tables/items/equipment';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

/** Levels in each of the four factions. */
const PER_FACTION = 5;
const FACTIONS = [
    { skill: '分金定穴', from: 4, gain: life(24) },
    { skill: '望气寻龙', from: 6, gain: attack(1.2) },
    { skill: '搬山填海', from: 8, gain: armour(1.4) },
    { skill: '力拔千钧', from: 9, gain: attack(2) },
];
const TOP = PER_FACTION * FACTIONS.length;

const gainsAt = (level: number): string =>
    gains(
        ...FACTIONS.flatMap(({ gain }, at) => {
            const own = Math.min(PER_FACTION, Math.max(0, level - at * PER_FACTION));
            return own ? gain.map(([attribute, value]) => [attribute, value * own] as const) : [];
        }),
    );

export const ranks = table(
    'mojin',
    Object.fromEntries(
        levels(TOP).map(level => {
            const type = Math.max(1, Math.ceil(level / PER_FACTION));
            const next = FACTIONS[Math.floor(level / PER_FACTION)];
            return [
                level,
                {
                    level,
                    type,
                    rank: level && ((level - 1) % PER_FACTION) + 1,
                    ...(next && {
                        nextlevel: level + 1,
                        condition: String(next.from),
                        cost: price(
                            [ITEM.boundGold, 200 + 100 * level],
                            [ITEM.yellowTurban, 1 + Math.floor(level / 3)],
                        ),
                    }),
                    showattribute: gainsAt(level),
                    des: `${FACTIONS[type - 1]?.skill ?? ''}：探墓时收获更多，等级越高效果越强。`,
                    itemid: equipmentId(1, (type % 3) + 1, 3),
                },
            ];
        }),
    ),
);

/** The rank of tomb raiders, through four factions. */
export default content(() => ({
    tables: {
        mojin: ranks,
        mojinType: Object.fromEntries(
            FACTIONS.map(({ from }, at) => {
                const own = levels((at + 1) * PER_FACTION, at * PER_FACTION + 1);
                return [
                    at + 1,
                    own.map(level => ({ level, condition: String(from), itemid: ranks[level]?.itemid ?? 0 })),
                ];
            }),
        ),
    },
    opens: { 460: { 0: 4 } },
}));
