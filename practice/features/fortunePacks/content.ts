import { content } from '../../../content/feature';
import { untilDay } from '../../../content/tables/conditions';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { LOOK, looks } from '../../../content/tables/looks';
import { NPC } from '../../../content/tables/npcIds';

const [KIND, SHOW] = [46, 750];
const GROUP = 58;
const LAST_DAY = 30;
const PACKS = [
    {
        id: 58001,
        name: '福运礼·一',
        card: 30002056,
        look: LOOK.goldArmour,
        yuan: 68,
        more: price([ITEM.lingfu, 680], [ITEM.dragonSoul, 5], [ITEM.meteorIron, 10]),
    },
    {
        id: 58002,
        name: '福运礼·二',
        card: 30002057,
        look: LOOK.starRobe,
        yuan: 98,
        more: price([ITEM.lingfu, 980], [ITEM.dragonSoul, 8], [ITEM.weaponSoul, 8]),
    },
].map(pack => ({ ...pack, product: 10 * pack.id + 1, reward: `${pack.card}#1&${pack.more}` }));

/** Two packs, each with a look of its own. */
export default content(() => ({
    tables: {
        activitys: Object.fromEntries(
            PACKS.map(({ id, name }) => [
                id,
                {
                    id,
                    name,
                    group: GROUP,
                    showType: SHOW,
                    activityType: KIND,
                    isNotShow: 1,
                    timeType: 1,
                    startTime: 1,
                    overTime: LAST_DAY,
                    showStartTime: 1,
                    showOverTime: LAST_DAY,
                },
            ]),
        ),
        purchase: Object.fromEntries(
            PACKS.map(({ id, name, yuan, reward, product }) => [
                id,
                { [product]: { id: product, rmb: yuan, time: 1, reward, recharge: product, desc: name } },
            ]),
        ),
        recharge: Object.fromEntries(
            PACKS.map(({ name, yuan, product }) => [
                product,
                { id: product, rmb: yuan, name, desc: name, chongzhileixing: 2 },
            ]),
        ),
    },
    things: Object.fromEntries(
        PACKS.map(({ card, look, name }) => [
            card,
            {
                name,
                quality: 'orange',
                typeText: '外观',
                useType: 4,
                useParameter: String(look),
                icon: Number.parseInt(String(looks[look]?.model), 10),
                description: `使用后获得外观“${looks[look]?.name}”。`,
            },
        ]),
    ),
    services: { [NPC.innkeeper]: { 气运礼包: '1#1446' } },
    opens: { 1446: { 0: untilDay(LAST_DAY, 1) } },
}));
