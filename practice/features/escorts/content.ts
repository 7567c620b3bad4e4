import { MapClass } from '#core/registries/MapClass';
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CART, MONSTER } from '../../../content/tables/monsters';
import { HERALD } from '../../../content/tables/npcIds';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';

/** The client knows the roads by these numbers, as it does the officers who hand out carts there. */
export const ROAD = 121003;
export const FAR_ROAD = 5279;
const [OFFICER, WAY_TO_HIM, WAY_BACK] = [29, 20002, 20003];
const [FAR_OFFICER, FAR_WAY] = [98, 173];
/** Maps that several servers share. */
const SHARED_MAPS = MapClass.shared;
export const [LOCAL, ELSEWHERE] = [1, 2];

const cart = (id: number, name: string, level: number, gold: number, orders: number, charms: number) => ({
    id,
    name,
    level,
    group: 1,
    type: LOCAL,
    biaolv: id,
    tips: ITEM.officerBox,
    cost: price([ITEM.boundGold, 200 * id]),
    reward: price([ITEM.boundGold, gold]),
    reward2: price(orders ? [ITEM.militaryOrder, orders] : [ITEM.skillBook, 1]),
    failreward: price([ITEM.boundGold, gold / 5]),
    rewardrate: price([ITEM.boundLingfu, charms]),
});

/** They only go between servers. */
const FAR = { group: 2, type: ELSEWHERE };
export const carts = table('biaoche', {
    1: cart(1, '木牛粮车', 5, 1500, 0, 5),
    2: cart(2, '流马军资', 5, 3000, 1, 10),
    3: cart(3, '军械重车', 5, 5000, 2, 20),
    11: { ...cart(11, '青鲲', 7, 4000, 1, 10), ...FAR, biaolv: 1, cost: price([ITEM.boundGold, 400]) },
    12: { ...cart(12, '灵鲲', 7, 8000, 3, 25), ...FAR, biaolv: 2, cost: price([ITEM.boundGold, 800]) },
});

/** Cart -> the beast that draws it, its health, and who lies in wait for it. */
export const DRAWN: Readonly<Record<number, { breed: number; hp: number; robbers: number }>> = {
    1: { breed: 1391, hp: 1500, robbers: MONSTER.bandit },
    2: { breed: 1392, hp: 2000, robbers: MONSTER.bear },
    3: { breed: 1393, hp: 2500, robbers: MONSTER.tiger },
    11: { breed: 1398, hp: 3000, robbers: MONSTER.tiger },
    12: { breed: 1399, hp: 4000, robbers: MONSTER.rebel },
};

const drawn = Object.entries(DRAWN).map(([id, { breed, hp }]) => ({ breed, hp, name: carts[Number(id)]?.name ?? '' }));

/** Carts with supplies that players bring safely along a road. */
export default content(() => ({
    tables: {
        biaoche: carts,
        monster: Object.fromEntries(
            drawn.map(({ breed, name }) => [
                breed,
                {
                    id: breed,
                    name,
                    level: 5,
                    showLevel: 5,
                    model: MODEL.monster.boar,
                    type: CART,
                    head: String(MODEL.monster.boar),
                    show: 140,
                    minshow: 140,
                    shadow: '1',
                    color: 0x8affa0,
                },
            ]),
        ),
        deliver: {
            [WAY_TO_HIM]: { id: WAY_TO_HIM, toMapId: TOWN, toNpcId: OFFICER, showName: '押运官', condition: '' },
            [WAY_BACK]: { id: WAY_BACK, toMapId: ROAD, showName: '官道', condition: '' },
            [FAR_WAY]: { id: FAR_WAY, toMapId: FAR_ROAD, toNpcId: FAR_OFFICER, showName: '异域商道', condition: '7' },
        },
        lang: {
            2598: '护送粮车沿官道前往终点，途中会有贼寇劫掠。离粮车太远时，粮车会停下等候。<br>粮车抵达即可领取全部奖励；粮车被毁或超时，只能领取少量奖励。<br>每天可以护送三次。<br>也可劫掠他人的粮车，每天四次。',
            1198: '护送灵鲲穿过异域商道，途中会有强敌劫掠。<br>各服豪杰都可能出手，每天可以护送三次、劫掠四次。',
        },
    },
    breeds: Object.fromEntries(
        drawn.map(({ breed, hp }) => [
            breed,
            { hp, attack: 0, defence: 6, level: 5, experience: 0, isFierce: false, isBoss: false },
        ]),
    ),
    maps: {
        [ROAD]: { on: 'arena', name: '官道', more: { canBuyRelive: 4 } },
        [FAR_ROAD]: { on: 'arena', name: '异域商道', more: { canBuyRelive: 4, cls: SHARED_MAPS } },
    },
    services: { [HERALD.gatekeeper]: { 跨服护送: `2#${FAR_WAY}` } },
    townsfolk: [
        {
            id: OFFICER,
            title: '押运官·糜芳',
            name: '糜芳',
            model: MODEL.npc.merchant,
            at: [TOWN, 40, 47],
            says: '前线缺粮，官道上又不太平。&前线缺粮，官道上又不太平。壮士可愿护送一程？粮车到了，自有重谢。',
            more: { button: '护送军需', little: '护送' },
        },
        {
            id: FAR_OFFICER,
            title: '商道使·糜竺',
            name: '糜竺',
            model: MODEL.npc.merchant,
            at: [FAR_ROAD, 5, 17],
            says: '灵鲲贵重。&灵鲲贵重，各服豪杰都在打它的主意。壮士若有胆识，可护它走一程。',
            more: { button: '护送灵鲲', little: '护送' },
        },
    ],
}));
