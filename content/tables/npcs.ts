/*
 * Collects the townsfolk and derives from them their talks, their places on maps and the points of
 * a map's panel. PEOPLE joins those written here with officials, masters, heralds and those that
 * features bring; TOWNSFOLK then adds the services that features open for people already in the
 * list. `npcs`, `mapNpcs` and `npcPoints` all read TOWNSFOLK, so one record is enough to make a
 * person talk, stand somewhere and be found.
 */
import type { Row } from '#core/tables/Row';
import { MODEL } from '../art/data/catalog';
import { newTownsfolk, ofFeatures } from '../features';
import { heralds } from './heralds';
import { ITEM } from './items/ids';
import { masters } from './masters';
import { NPC } from './npcIds';
import { officials } from './officials';
import { FIELD, TOWN } from './places';
import { table } from './table';

/**
 * One person as written by hand. The texts and labels of a talk are joined with '&', so none of
 * them may contain that sign.
 */
export interface Townsman {
    id: number;
    /** His calling and his name, as the dialog's title shows them. */
    title: string;
    /**
     * Must be unique for a person to be listed by `npcPoints`, unless the record has `deliver`.
     */
    name: string;
    model: number;
    /**
     * The home map and the place on it. The same x and y are used again on the maps in `also`, but
     * only the home map counts for `npcPoints`.
     */
    at: readonly [map: number, x: number, y: number];
    /** Maps on the same land, where he stands, too. */
    also?: readonly number[];
    /** What he says; further talk stands behind a label. */
    says: string;
    /**
     * Label -> answer. Services put their own labels into the same column, so topic labels show
     * only for people without services.
     */
    topics?: Record<string, string>;
    /** Teleports that he offers. */
    deliver?: string;
    /** Windows that he opens: label -> link. */
    services?: Record<string, string>;
    /** For talks of other kinds: what their columns hold. */
    more?: Partial<Row<'npc'>>;
}

/** Opens the offers of the item that follows. */
const OFFERS = '1#798#';
/** The talk of people who offer services. */
const SERVICE_TALK = 7;
/** The talk that stays open between teleports. */
const MANY_WAYS = 24;

const { npc: look } = MODEL;

/**
 * Ids must be unique across all the lists joined here: both tables are keyed by them, and a later
 * person would replace an earlier one. `heralds` and `newTownsfolk` are called once, when the
 * module loads.
 */
const PEOPLE: readonly Townsman[] = [
    {
        id: NPC.magistrate,
        title: '涿县令·公孙瓒',
        name: '公孙瓒',
        model: look.official,
        at: [TOWN, 38, 14],
        says: '黄巾未平，涿郡仍危。壮士可去校场寻邹校尉报国，亦可加入行会，与同袍共守此城。',
        services: { 加入行会: '1#506' },
    },
    {
        id: NPC.colonel,
        title: '校尉·邹靖',
        name: '邹靖',
        model: look.general,
        at: [TOWN, 35, 31],
        says: '榜文已经张贴，凡应募杀贼者，皆有封赏！',
    },
    {
        id: NPC.strategist,
        title: '从事·简雍',
        name: '简雍',
        model: look.strategist,
        at: [TOWN, 41, 50],
        says: '桃园之中，有三位义士方才焚香结义，正在招募乡勇。阁下可愿同往？',
    },
    {
        id: NPC.horseTrader,
        title: '马商·张世平',
        name: '张世平',
        model: look.merchant,
        at: [TOWN, 19, 47],
        says: '我贩马往来于北地，如今道路断绝。义军若用得上，良马五十匹、镔铁一千斤，尽数相赠！',
    },
    {
        id: NPC.smith,
        title: '铁匠·欧师傅',
        name: '欧师傅',
        model: look.smith,
        at: [TOWN, 17, 30],
        says: '好铁出好刀，兵器上了手，才知道轻重。在背包中连点两下即可穿上；要强化，要题名，尽管找我。',
        services: {
            强化装备: '1#1414',
            神铸宝物: '1#1416',
            宝物锻造: '1#1411',
            衣饰锻造: '1#1412',
            装备附魂: '1#590',
            魔将镶嵌: '1#392',
            混沌灵源: '1#396',
            荣耀水晶: '1#401',
            装备签名: '1#1415',
            打造法宝: '1#383',
        },
    },
    {
        id: NPC.physician,
        title: '郎中·孙济',
        name: '孙济',
        model: look.physician,
        at: [TOWN, 53, 20],
        says: '行军打仗，药不离身。生命低于一半时，便该服一粒小还丹。',
        services: {
            购买中还丹: `${OFFERS}${ITEM.potion}`,
            购买大还丹: `${OFFERS}${ITEM.largePotion}`,
        },
    },
    {
        id: NPC.innkeeper,
        title: '客栈老板娘·柳三娘',
        name: '柳三娘',
        model: look.innkeeper,
        at: [TOWN, 47, 20],
        says: '客官里边请！南来北往的消息，小店这里最是灵通。',
    },
    {
        id: NPC.storekeeper,
        title: '仓吏·李茂',
        name: '李茂',
        model: look.keeper,
        at: [TOWN, 9, 30],
        says: '军需物资，概由此处收发。寄存之物，分毫不差。',
        services: { 打开仓库: '1#542', 装备投保: '1#1461' },
    },
    {
        id: NPC.recycler,
        title: '收货商·苏双',
        name: '苏双',
        model: look.merchant,
        at: [TOWN, 14, 47],
        says: '旧刀破甲，只管拿来，我按斤两给钱。',
        services: { 回收装备: '1#670', 熔炼装备: '1#1417' },
    },
    {
        id: NPC.courier,
        title: '驿卒',
        name: '驿卒',
        model: look.guard,
        at: [TOWN, 30, 54],
        says: '要出城吗？我送你一程。',
        deliver: '1',
    },
    {
        id: NPC.maiden,
        title: '采桑女·阿莲',
        name: '阿莲',
        model: look.maiden,
        at: [TOWN, 51, 52],
        says: '今年的桃花开得真好……只盼早日太平。',
    },
    {
        id: NPC.westGuard,
        title: '守城卫兵',
        name: '守城卫兵',
        model: look.guard,
        at: [TOWN, 30, 57],
        says: '城外有贼，出入小心！',
        topics: { 桃园结义: '不求同年同月同日生，只愿同年同月同日死。壮哉！' },
    },
    {
        id: NPC.eastGuard,
        title: '守城卫兵',
        name: '守城卫兵',
        model: look.guard,
        at: [TOWN, 34, 57],
        says: '宵禁之后，不得出城。',
        topics: { 渠帅程远志: '此贼统兵五万，扎营于涿水东岸的高岗之上。斩将夺旗，方可退敌。' },
    },
    {
        id: NPC.scout,
        title: '斥候·田豫',
        name: '田豫',
        model: look.guard,
        at: [FIELD, 35, 15],
        says: '前方十里皆有贼踪。你沿大路走，过了石桥更要小心。',
        topics: {
            城外的消息: '出了南门便是原野：近处有狼和野猪，河边多蛇，对岸的林子里有猛虎，再往西就是黄巾贼的营寨了。',
        },
    },
    {
        id: NPC.elder,
        title: '村老',
        name: '村老',
        model: look.elder,
        at: [FIELD, 22, 22],
        says: '老朽活了七十年，从未见过这般乱世。',
    },
    {
        id: NPC.farmer,
        title: '农夫',
        name: '农夫',
        model: look.farmer,
        at: [FIELD, 12, 17],
        says: '庄稼都快熟了，野猪却天天来拱。',
    },
    {
        id: NPC.hunter,
        title: '猎户',
        name: '猎户',
        model: look.farmer,
        at: [FIELD, 34, 45],
        says: '对岸的林子里有吊睛白额大虫，寻常人可近不得。',
    },
    {
        id: NPC.fieldCourier,
        title: '驿卒',
        name: '驿卒',
        model: look.guard,
        at: [FIELD, 29, 15],
        says: '回城歇息片刻吧。若有马踏飞燕，去哪里都快。',
        deliver: '2',
        more: { dialog: MANY_WAYS, wayGet: `${ITEM.flyingSwallow}#${ITEM.flyingSwallow}` },
    },
    ...officials,
    ...masters,
    ...heralds(),
    ...newTownsfolk(),
];

/**
 * Pairs of a person's id and the services to add. The id may come as a string, which is why it is
 * turned into a number before it is compared.
 */
const SERVICES = ofFeatures('services');
/** With the windows that features have opened there. */
const TOWNSFOLK: readonly Townsman[] = PEOPLE.map(one => {
    // Several features may add to the same person, so all matches are kept, in their order.
    const more = SERVICES.filter(([id]) => Number(id) === one.id).map(([, services]) => services);
    // Merges into a copy, which leaves the record in PEOPLE unchanged and also works for someone
    // who had no services. Where labels are equal, the later link wins but the label keeps its
    // place.
    return more.length ? { ...one, services: Object.assign({ ...one.services }, ...more) } : one;
});

/**
 * Answers and labels are matched by place. The greeting comes first in `depiction`, so `button`
 * starts with an empty label: the scout gets '&城外的消息', whose second part belongs to the second
 * text. With services, `button` and `param` run in parallel instead, one link for each label.
 * `little` is the calling before the '·', such as '铁匠' for the smith, or the whole title if it has
 * no dot. `more` is spread last and overrides anything above it, as the field courier's dialog
 * needs.
 */
export const npcs = table('npc', {
    ...Object.fromEntries(
        TOWNSFOLK.map(({ id, name, title, model, says, topics = {}, deliver = '', services, more }) => [
            id,
            {
                id,
                name,
                title,
                model,
                depiction: [says, ...Object.values(topics)].join('&'),
                button: ['', ...Object.keys(topics)].join('&'),
                deliver,
                little: services || deliver ? title.split('·')[0] : '',
                ...(services && {
                    dialog: SERVICE_TALK,
                    button: Object.keys(services).join('&'),
                    param: Object.values(services).join('&'),
                }),
                ...more,
            },
        ]),
    ),
    /** It stands where a boss fell until he returns. */
    [NPC.tomb]: {
        id: NPC.tomb,
        name: '墓碑',
        title: '墓碑',
        model: NPC.tomb,
        depiction: '此处曾有一场恶战。',
        canselect: 1,
    },
});

/**
 * At home the key is the person's own id; on each further map it is 1000 times the map plus the
 * id, so person 105 on a further map 3 would have key 3105. The tomb is not among TOWNSFOLK and
 * therefore gets no fixed place here.
 */
export const mapNpcs = table(
    'mapnpc',
    Object.fromEntries(
        TOWNSFOLK.flatMap(({ id, at: [home, x, y], also = [] }) =>
            [home, ...also].map((mapid, again) => [again ? 1000 * mapid + id : id, { npcid: id, mapid, x, y }]),
        ),
    ),
);

/**
 * Marks the points that `npcPoints` makes. The two city guards share a name and are left out,
 * while the two couriers share one too but stay, because their records have the key `deliver`.
 * That test asks whether the key exists, not what it holds, so an empty string would count as
 * well. Names are compared across all maps, not just the one asked for.
 */
const NPC_POINT = 3;

/** Guards at a gate share their name: nobody looks for one of them. */
const isAlone = ({ name }: { name: string }): boolean => TOWNSFOLK.filter(other => other.name === name).length === 1;

/** The townsfolk as points of a map's panel. */
export const npcPoints = (map: number) =>
    TOWNSFOLK.filter(one => one.at[0] === map && (isAlone(one) || 'deliver' in one)).map(
        ({ name, at: [mapid, x, y] }) => ({
            type: NPC_POINT,
            x,
            y,
            name,
            mapid,
        }),
    );
