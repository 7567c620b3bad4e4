import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';

/** Leads to what the main screen has no room for. */
const MERCHANT = 167;

type Things = readonly (readonly [item: number, count: number])[];

export interface Gift {
    type: number;
    name: string;
    things: Things;
    /** Logins, friends or shares that it asks for. */
    aim?: number;
    desc?: string;
    /** Has no tab among the platform's gifts. */
    isHidden?: boolean;
    picture?: string;
    code?: string;
}

export const TYPE = {
    phone: 3,
    weChat: 4,
    identity: 5,
    qq: 6,
    logins: 8,
    share: 9,
    friends: 10,
    recruits: 11,
    relatives: 13,
    desktop: 15,
    shareGift: 22,
    signTab: 49,
    buffTab: 50,
    contact: 100,
} as const;

const logins = [1, 2, 3, 4, 5, 6, 7].map((aim): [number, Gift] => [
    10 + aim,
    {
        type: TYPE.logins,
        name: '登录礼包',
        aim,
        things: [
            [ITEM.boundLingfu, 20 * aim],
            [ITEM.potion, 10 * aim],
            [ITEM.ironOre, 5 * aim],
        ],
    },
]);

const friends = [1, 3, 5].map((aim, at): [number, Gift] => [
    31 + at,
    {
        type: TYPE.friends,
        name: '邀请好友',
        aim,
        desc: `邀请${aim}位好友加入游戏`,
        isHidden: true,
        things: [
            [ITEM.boundLingfu, 50 * aim],
            [ITEM.officerBox, aim],
        ],
    },
]);

/** What the operator's platform gives, by the rows' ids. */
export const GIFTS: Readonly<Record<number, Gift>> = {
    1: {
        type: TYPE.phone,
        name: '绑定手机',
        things: [
            [ITEM.boundLingfu, 100],
            [ITEM.officerBox, 1],
            [ITEM.potion, 50],
        ],
    },
    2: {
        type: TYPE.identity,
        name: '实名认证',
        things: [
            [ITEM.boundLingfu, 100],
            [ITEM.ironOre, 20],
            [ITEM.rations, 10],
        ],
    },
    3: {
        type: TYPE.weChat,
        name: '公众号',
        desc: '关注官方公众号，回复“涿郡”即可获得礼包码，每周还有攻略与活动消息。',
        things: [
            [ITEM.boundLingfu, 60],
            [ITEM.potion, 30],
        ],
    },
    4: {
        type: TYPE.qq,
        name: '玩家群',
        desc: '加入玩家群，与各路义士共商大计，管理员会不定期发放礼包码。',
        things: [
            [ITEM.boundLingfu, 60],
            [ITEM.ironOre, 20],
        ],
    },
    ...Object.fromEntries([...logins, ...friends]),
    21: {
        type: TYPE.share,
        name: '分享有礼',
        isHidden: true,
        things: [
            [ITEM.boundLingfu, 30],
            [ITEM.potion, 20],
        ],
    },
    41: {
        type: TYPE.relatives,
        name: '亲朋同行',
        aim: 2,
        desc: '与2位亲友一同游戏',
        isHidden: true,
        things: [
            [ITEM.boundLingfu, 200],
            [ITEM.meteorIron, 2],
        ],
    },
    51: { type: TYPE.desktop, name: '微端礼包', isHidden: true, things: [[ITEM.officerBox, 2]] },
    61: {
        type: TYPE.shareGift,
        name: '分享',
        isHidden: true,
        things: [
            [ITEM.boundLingfu, 50],
            [ITEM.officerBox, 1],
        ],
    },
    62: { type: TYPE.signTab, name: '签到', isHidden: true, things: [] },
    63: { type: TYPE.buffTab, name: '增益', isHidden: true, things: [] },
    71: {
        type: TYPE.contact,
        name: '客服',
        isHidden: true,
        things: [],
        code: 'fig_maiden',
        desc: '客服每日9时至21时在线，为您解答账号、充值与活动问题。',
    },
};

const PLATFORM = 1;
const CHANNEL = 100;

function rowsOf(platform: number) {
    const byType: Record<number, Record<number, object>> = {};
    for (const [key, gift] of Object.entries(GIFTS)) {
        const id = Number(key);
        const getItem = gift.things.map(thing => thing.join(gift.type === TYPE.desktop ? '|' : '#')).join('|');
        byType[gift.type] = {
            ...byType[gift.type],
            [id]: {
                id,
                type: gift.type,
                name: gift.name,
                getItem,
                platform,
                show: Number(gift.isHidden ?? false),
                param: gift.aim ?? 0,
                count: gift.aim ?? 0,
                desc: gift.desc ?? '',
                txtDesc: gift.desc ?? '',
                imgDesc: gift.picture ?? '',
                kefuCode: gift.code ?? '',
            },
        };
    }
    return byType;
}

/** Friends know the players' own words by these. */
export const SHARED = '涿郡';
export const DAYS = 28;
const EACH_DAY: Things = [
    [ITEM.potion, 10],
    [ITEM.boundLingfu, 20],
    [ITEM.ironOre, 5],
    [ITEM.rations, 5],
    [ITEM.boundGold, 1000],
    [ITEM.largePotion, 10],
    [ITEM.officerBox, 1],
];

export const calendar = table(
    'yueduqiandao',
    Object.fromEntries(
        Array.from({ length: DAYS }, (_, at) => {
            const [item, count] = EACH_DAY[at % EACH_DAY.length] ?? [ITEM.potion, 1];
            const id = at + 1;
            return [id, { id, day: id, getItem: `${item}#${count * Math.ceil(id / 7)}`, pay: `${ITEM.lingfu}#20` }];
        }),
    ),
);

const button = (id: number, name: string, icon: number, data: string) => ({
    id,
    group: 0,
    index: id,
    icon,
    name,
    text: name,
    data,
    showCondition: '6',
});

/** What an operator's platform offers: gifts for phones, identities, friends and logins, and a calendar to sign. */
export default content(() => ({
    tables: {
        platformbonus: { [PLATFORM]: rowsOf(PLATFORM), [CHANNEL]: rowsOf(PLATFORM) },
        yueduqiandao: calendar,
        supervip: {
            1: {
                channel: 0,
                money: 10_000,
                QQ: '800100200',
                weChat: 'sanguo_vip',
                picture: 'vip_service',
                number: 1,
                window: 1, // without them nobody is told of it
                pageTxt: '累计充值达到要求，即可添加专属客服：<br>优先处理问题、领取节日礼遇、抢先体验新内容。',
            },
        },
        activebuttons: {
            331: button(331, '平台福利', 11, '354'),
            332: button(332, '微端礼包', 13, '565'),
        },
    },
    global: {
        43390: `我在${SHARED}等你，一起匡扶汉室！|黄巾作乱，${SHARED}招募义士，速来同行！|桃园结义就在今日，${SHARED}见！`,
    },
    townsfolk: [
        {
            id: MERCHANT,
            title: '巨贾·糜竺',
            name: '糜竺',
            model: MODEL.npc.merchant,
            at: [TOWN, 32, 42],
            says: '行商坐贾，讲的是情义二字。凡与我商会往来者，自有厚礼相赠。',
            services: {
                贵族礼遇: '1#693',
                专属特权: '1#1425',
                呼朋唤友: '1#311',
                认证礼包: '1#312',
                平台礼包: '1#327',
                平台回馈: '1#345#34501',
                个人首爆: '1#1428',
                联系客服: '1#1426',
                超级会员: '1#1427',
            },
        },
    ],
    opens: {
        311: { 0: 1, 1: 1, 2: 1 },
        312: { 0: 1 },
        327: { 0: 1, 1: 1, 2: 1, 3: 1, 4: 1 },
        354: { 0: 1, 1: 1, 2: 1 },
        567: { 0: 1 },
        725: { 0: 1 },
        1426: { 0: 1 },
    },
}));
