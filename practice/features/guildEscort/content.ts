/*
 * Describes the guild escort: two treasures, the carts that bear them, the road's map and the
 * keeper who starts it. A treasure and its entry in DRAWN share a key, and the cart's rows in the
 * monster table and the breeds are both built from DRAWN, so a new treasure needs an entry in each
 * of the two. The cart takes its name from the treasure.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { GUILD_COIN } from '../../../content/tables/guilds';
import { ITEM } from '../../../content/tables/items/ids';
import { CART, MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/** The client knows the road and the way there by these numbers. */
export const ROAD = 260141;
/**
 * Key of the deliver row that brings members to the keeper on the road.
 */
const WAY_THERE = 123318;
/**
 * The deliver row and the townsman must share this id.
 */
const KEEPER = 164;
const START_WINDOW = 1468;

/**
 * Makes one treasure row. Level 1 gives monsterid 1395, which has to equal the breed in DRAWN.
 * Bound gold is 40 times the coins, so 50 coins come with 2000. An empty condition1 means no
 * demand on the guild's level; with any other text the server asks for a level above the
 * treasure's own.
 */
const treasure = (level: number, name: string, condition1: string, coins: number, more: readonly [number, number]) => ({
    name,
    level,
    condition1,
    condition: '',
    monsterid: String(1394 + level),
    des: `${name}由行会众人护送，途中贼寇环伺。护送抵达，在场的会员皆可得赏。`,
    showreward: price([GUILD_COIN, coins], [ITEM.boundGold, 40 * coins], more),
});

/** Those of higher guild levels take the place of the lower ones. */
export const treasures = table('unionYaBiao', {
    1: treasure(1, '普通至宝', '', 50, [ITEM.soldierBox, 1]),
    2: treasure(2, '精良至宝', '503', 100, [ITEM.officerBox, 1]),
});

/** Treasure -> what draws it, and who lies in wait. */
export const DRAWN: Readonly<Record<number, { breed: number; hp: number; robbers: number }>> = {
    1: { breed: 1395, hp: 4000, robbers: MONSTER.tiger },
    2: { breed: 1396, hp: 7000, robbers: MONSTER.rebel },
};

/** A treasure that a guild brings safely along a road. */
export default content(() => ({
    tables: {
        unionYaBiao: treasures,
        monster: Object.fromEntries(
            Object.entries(DRAWN).map(([id, { breed }]) => [
                breed,
                {
                    id: breed,
                    name: treasures[Number(id)]?.name ?? '',
                    level: 8,
                    showLevel: 8,
                    type: CART,
                    model: MODEL.monster.whiteTiger,
                    head: String(MODEL.monster.whiteTiger),
                    show: 150,
                    minshow: 150,
                    shadow: '1',
                    color: 0xffd26a,
                },
            ]),
        ),
        deliver: { [WAY_THERE]: { id: WAY_THERE, toMapId: ROAD, toNpcId: KEEPER, showName: '护宝官', condition: '' } },
        lang: {
            2893: '会长或副会长在护宝官处开启护送，每天一次。<br>至宝沿官道前行，身边无人时会停下等候。<br>至宝抵达终点时，在场的会员都能得到奖励；至宝被毁则没有奖励。',
            2894: '至宝沿官道前行，途中会有两拨贼寇劫掠。请召集会员一同护送，人越多越稳妥。',
        },
    },
    breeds: Object.fromEntries(
        Object.values(DRAWN).map(({ breed, hp }) => [
            breed,
            { hp, attack: 0, defence: 10, level: 8, experience: 0, isFierce: false, isBoss: false },
        ]),
    ),
    maps: { [ROAD]: { on: 'arena', name: '护宝官道', more: { canBuyRelive: 4 } } },
    townsfolk: [
        {
            id: KEEPER,
            title: '护宝官·周仓',
            name: '周仓',
            model: MODEL.npc.general,
            at: [ROAD, 5, 17],
            says: '至宝已经装车，只等贵行会一声令下。',
            services: { 开启护送: `1#${START_WINDOW}` },
        },
    ],
}));
