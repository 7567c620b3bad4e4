import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER, monsters } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

export const [HEAVEN, TICKET] = [160096, 3431];
const [KIND, OPENS_HEAVEN, TOKEN_STORE] = [109, 227, 880];
const EXISTS = 600;
export const [ALWAYS, WITH_LUCK] = [1, 2];

/** Drops: "item#count#mark". */
const drops = (...entries: (readonly [item: number, count: number, mark: number])[]): string =>
    entries.map(entry => entry.join('#')).join('&');

export const heavens = table('heaven', {
    1: {
        id: 1,
        useItem: TICKET,
        conditions: '5',
        model: MONSTER.rebelGiant,
        boss: monsters[MONSTER.rebelGiant]?.name,
        mapExist: EXISTS,
        zonesRate: drops(
            [ITEM.ingots, 60, ALWAYS],
            [ITEM.boundGold, 5000, ALWAYS],
            [ITEM.soldierBox, 2, WITH_LUCK],
            [ITEM.runeStone, 2, WITH_LUCK],
        ),
    },
    2: {
        id: 2,
        useItem: TICKET,
        conditions: '8',
        model: CHIEF.guanHai,
        boss: monsters[CHIEF.guanHai]?.name,
        mapExist: EXISTS,
        zonesRate: drops(
            [ITEM.ingots, 150, ALWAYS],
            [ITEM.boundGold, 12000, ALWAYS],
            [ITEM.officerBox, 2, WITH_LUCK],
            [ITEM.militaryOrder, 2, WITH_LUCK],
        ),
    },
});

/** A boss instance full of ingots, which a ticket opens for ten minutes. */
export default content(() => ({
    things: {
        [TICKET]: {
            name: '元宝天堂令',
            quality: 'orange',
            icon: 9033,
            typeText: '副本',
            stack: 99,
            kind: 3,
            useType: OPENS_HEAVEN,
            description: '开启元宝天堂，击杀首领可得海量元宝。',
        },
    },
    tables: {
        heaven: heavens,
        duplicate: {
            [HEAVEN]: {
                id: HEAVEN,
                mapId: HEAVEN,
                duplicateType: KIND,
                groupId: HEAVEN,
                showName: '元宝天堂',
                condition: '5',
                totalTime: EXISTS,
            },
        },
        store: {
            189: {
                id: 189,
                sellId: TOKEN_STORE,
                index: 9,
                itemId: `${TICKET}#1`,
                showText: '开启元宝天堂',
                moneyType: ITEM.token,
                price: '2',
                singleLimit: '1#2',
            },
        },
    },
    maps: { [HEAVEN]: { on: 'ruins', name: '元宝天堂' } },
}));
