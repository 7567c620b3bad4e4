import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

/** Clients know the event by its map. */
export const LAND = 121316;
/** The league's audition is fought for the same flags on a map of its own. */
export const AUDITION = 160157;
export const FROM_LEVEL = 7;
/** What is written over a flag begins with this function. */
const FLAG = 'qizhi';

/** Flags, how far from them one can seize them, and what they bring each five seconds. */
export const STRONGHOLDS = [
    { id: 193, name: '东寨', at: { x: 12, y: 18 }, add: 10 },
    { id: 194, name: '西寨', at: { x: 32, y: 18 }, add: 10 },
    { id: 195, name: '主寨', at: { x: 22, y: 24 }, add: 20 },
];
export const REACH = 3;

export const [BY_GUILD, BY_SCORE, BY_PLACE] = [1, 2, 5];
export const rewards = table('kuafuduoqiJiangli', {
    [BY_GUILD]: Object.fromEntries(
        levels(10, 1).map(rank => [
            rank,
            { id: rank, rank, giftid: price([ITEM.boundLingfu, 10 * (11 - rank)], [ITEM.runeStone, 11 - rank]) },
        ]),
    ),
    [BY_SCORE]: Object.fromEntries(
        [500, 1000, 2000, 4000].map((id, at) => [
            id,
            { id, giftid: price([ITEM.boundGold, 600 * (at + 1)], [ITEM.skillBook, at + 1]) },
        ]),
    ),
    [BY_PLACE]: Object.fromEntries(
        levels(10, 1).map(rank => [
            rank,
            { id: rank, rank, giftid: price([ITEM.boundLingfu, 5 * (11 - rank)], [ITEM.boundGold, 200 * (11 - rank)]) },
        ]),
    ),
});

/** Guilds of all servers fight for strongholds. */
export default content(() => ({
    tables: {
        kuafuduoqiJiangli: rewards,
        mapPlay: { [LAND]: { id: LAND, condition: String(FROM_LEVEL), sort: 14 } },
        kuafuduoqiNpc: Object.fromEntries(
            STRONGHOLDS.map(({ id, at, add }, index) => [
                index + 1,
                { id, pointx: at.x, pointy: at.y, big: REACH, add },
            ]),
        ),
    },
    opens: { 350: { 0: FROM_LEVEL, 1: FROM_LEVEL, 2: FROM_LEVEL } },
    maps: { [LAND]: { on: 'ruins', name: '跨服夺旗', more: { canBuyRelive: 0 } } },
    battles: { [LAND]: true },
    townsfolk: STRONGHOLDS.map(({ id, name, at }) => ({
        id,
        title: name,
        name,
        model: MODEL.npc.guard,
        at: [LAND, at.x, at.y] as const,
        also: [AUDITION],
        says: '夺旗者为主。站到旗下，自有分晓。',
        more: { function: FLAG },
    })),
}));
