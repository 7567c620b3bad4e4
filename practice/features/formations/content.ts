import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, gains, levels, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { SETS, setPiece } from '../../../content/tables/items/sets';
import { MASTER } from '../../../content/tables/masters';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

const SOUL_JADE = 1301;
const MOST = 10;
/** From this level on the player must have come far enough himself. */
const ADVANCED = 6;
const [FROM_LEVEL_4, FROM_LEVEL_8] = ['4', '8'];

const { jadeRing, iceRing, fireRing, jadeSteps, iceSteps, fireSteps } = MODEL.effect;

/** Both lines: their number, the kind of their looks, the first look's number, and what a level brings. */
export const LINES = [
    {
        line: 1,
        kind: 4,
        first: 1401,
        looks: [jadeRing, iceRing, fireRing],
        name: '魂环',
        gain: [...life(24), ...attack(1.2)],
    },
    {
        line: 3,
        kind: 8,
        first: 1801,
        looks: [jadeSteps, iceSteps, fireSteps],
        name: '足迹',
        gain: [...armour(1.4), ...spellArmour(1.4)],
    },
] as const;

/** The first levels share a look, then the next ones. */
const lookAt = (level: number): number => Math.min(2, Math.floor(level / 4));

export const lines = table(
    'zhenfa',
    Object.fromEntries(
        LINES.map(({ line, first, gain }) => [
            line,
            Object.fromEntries(
                levels(MOST).map(level => {
                    const attribute = gains(...gain.map(([id, value]) => [id, value * level] as const));
                    const costitem = price([SOUL_JADE, 1 + level], [ITEM.boundGold, 50 * (1 + level)]);
                    const condition = level < ADVANCED ? '' : FROM_LEVEL_8;
                    const row = { instruction: 30 + 10 * level, attribute, texiao: first + lookAt(level), condition };
                    return [level, level < MOST ? { ...row, costitem } : row];
                }),
            ),
        ]),
    ),
);

const looks = table(
    'title',
    Object.fromEntries(
        LINES.flatMap(({ kind, first, looks, name }) =>
            looks.map((effect, at) => {
                const id = first + at;
                const names = { name: `${['青木', '玄冰', '赤炎'][at]}${name}`, showText: `提升${name}等级获得` };
                return [id, { id, type: kind, model: String(effect), specially: effect, quality: 3 + at, ...names }];
            }),
        ),
    ),
);

/** Levels that both lines must have. */
export const suits = table(
    'fazhenSuit',
    Object.fromEntries(
        [2, 5, 8].map((needed, at) => {
            const level = at + 1;
            const attr = gains(...life(40 * level), ...attack(2 * level));
            const name = `${['初阶', '中阶', '高阶'][at]}阵法`;
            return [level, { id: level, level, name, posName: '足迹#魂环', fazhenSuit: `${needed}#${needed}`, attr }];
        }),
    ),
);

const FOOTPRINT_GEAR = SETS.footprints.positions.map(setPiece);

/** The soul ring around a player's feet, and the footprints that he leaves. */
export default content(() => ({
    tables: {
        zhenfa: lines,
        title: looks,
        fazhenSuit: suits,
        lang: { 2880: '消耗魂玉积攒进度，进度圆满即可提升等级。魂环与足迹共同达到要求时激活阵法套装。' },
        wayGeter: { [SOUL_JADE]: { name: '魂玉', iconLink: '2#4' } },
    },
    global: { 43022: FROM_LEVEL_4, 43041: FROM_LEVEL_4, 43042: FROM_LEVEL_4, 43225: FROM_LEVEL_4 },
    things: {
        [SOUL_JADE]: {
            name: '魂玉',
            quality: 'blue',
            icon: 9078,
            typeText: '材料',
            stack: 999,
            ways: SOUL_JADE,
            description: '凝聚战魂的美玉，可提升魂环与足迹。',
        },
    },
    opens: { 241: { 0: 4, 1: 4 } },
    services: { [MASTER.diviner]: { 参悟阵法: '1#241' } },
    drops: {
        [MONSTER.tiger]: [loot(SOUL_JADE, 0.1), ...FOOTPRINT_GEAR.slice(0, 3).map(id => loot(id, 0.02))],
        [MONSTER.rebel]: [loot(SOUL_JADE, 0.15), ...FOOTPRINT_GEAR.slice(3).map(id => loot(id, 0.02))],
        [MONSTER.boss]: [loot(SOUL_JADE, 1, 5)],
    },
}));
