import { content } from '../../../content/feature';
import { chief } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, monsters } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

export const [WORLD_BOSS, GUILD_LORD] = [160201, 160202];
const KIND = { worldBoss: 136, guildLord: 110 };
/** Those who are too strong for one. */
export const GIANT = { world: 1381, guild: 1382 };
/** Where the windows with the rewards of all places look. */
const BOXES = { worldBoss: 2036, guildLord: 2049 };
export const PLACES = 10;

const prize = (place: number) =>
    [
        [ITEM.boundGold, 300 * (PLACES + 2 - Math.min(place, PLACES + 1))],
        ...(place <= PLACES ? [[ITEM.skillBook, Math.ceil((PLACES + 1 - place) / 3)] as const] : []),
        ...(place <= 3 ? [[ITEM.militaryOrder, 4 - place] as const] : []),
    ] as const;

/** Place -> its reward; the last one is for everybody else. */
export const prizes = table(
    'sjboss',
    Object.fromEntries(Array.from({ length: PLACES + 1 }, (_, at) => [at + 1, { reward: price(...prize(at + 1)) }])),
);

const boxes = (first: number, count: number) =>
    Object.fromEntries(
        Array.from({ length: count }, (_, at) => [
            first + at,
            {
                items: prize(at + 1)
                    .map(([item, amount]) => `${item}-${amount}`)
                    .join('#'),
            },
        ]),
    );

const instance = (id: number, duplicateType: number, showName: string) => ({
    [id]: {
        id,
        mapId: id,
        duplicateType,
        groupId: id,
        showName,
        tips: showName,
        condition: '6',
        totalTime: 300,
    },
});

/** Bosses for many: each player is paid by what he has dealt. */
export default content(() => ({
    tables: {
        sjboss: prizes,
        box: { ...boxes(BOXES.worldBoss, PLACES), ...boxes(BOXES.guildLord, PLACES + 1) },
        duplicate: {
            ...instance(WORLD_BOSS, KIND.worldBoss, '世界首领'),
            ...instance(GUILD_LORD, KIND.guildLord, '行会领主'),
        },
        monster: {
            [GIANT.world]: { ...monsters[CHIEF.boCai], id: GIANT.world, name: '地公将军·张宝', group: '' },
            [GIANT.guild]: { ...monsters[CHIEF.zhangMancheng], id: GIANT.guild, name: '人公将军·张梁', group: '' },
        },
    },
    breeds: { [GIANT.world]: chief(8, 30_000), [GIANT.guild]: chief(8, 30_000) },
    maps: {
        [WORLD_BOSS]: { on: 'ruins', name: '世界首领' },
        [GUILD_LORD]: { on: 'ruins', name: '行会领主' },
    },
    battles: { [WORLD_BOSS]: true, [GUILD_LORD]: true },
}));
