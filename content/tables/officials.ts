/*
 * Builds the fixed list of townsfolk with a talk of their own: who they are, how they look, on
 * which cell they stand, and what their talk offers. An entry has either `services`, which maps
 * the label of a choice to a "#"-joined string, or `more`, which holds what a special dialog
 * needs. Some of these values come ready-made from the training and post modules or are put
 * together from item numbers. All of this happens once, when the module loads, so those modules
 * must be evaluated first.
 */
import { MODEL } from '../art/data/catalog';
import { equipmentId } from './items/equipment';
import type { Townsman } from './npcs';
import { FIELD, TOWN } from './places';
import { stages } from './post';
import { trainingOffers, waysToTraining } from './training';

/** Those who hand out daily tasks, and others with a talk of their own kind; each stands on one place, which has the same number. */
export const OFFICIAL = {
    sage: 131,
    exorcist: 132,
    captain: 133,
    clerk: 134,
    guide: 135,
    swordsmith: 136,
    storyteller: 137,
    trainer: 138,
    jeweller: 139,
    gaoler: 140,
    postmaster: 141,
    alchemist: 142,
    /** The client knows the healer by this number. */
    healer: 1,
} as const;

/**
 * Several people share one look: `physician` serves the exorcist, the alchemist and the healer,
 * and `official` both the captain and the postmaster. Another model under such a key changes all
 * of them.
 */
const { npc: look } = MODEL;
/** Kinds of talks; the last two are windows. */
const TALK = { guilt: 5, jewels: 9, training: 19, words: 11, places: 18, things: 22, making: 1405, journeys: 1406 };
/** The recipe by which lesser potions become a large one. */
const LARGE_POTION = 20102;
/** The tip of a thing opens where its name is tapped. */
const thing = (id: number, name: string): string =>
    `<font color="#8c2018"><u><a href="event:link#item_tips#${id}">${name}</a></u></font>`;

/**
 * `deliver` stands beside `more` for the guide and the trainer, but inside `more` for the
 * postmaster, whose `stages` reads "涿县#301#302#303&涿水原野#311#312#313". The healer alone stands in
 * the field and has no `dialog` number; his two button labels are parted by "|". The swordsmith's
 * links pair a computed number (part 1, careers 1 to 3, tier 3) with a name typed by hand, so both
 * must change together. Prices and waiting times in the talks, such as ten 灵符 or sixty seconds,
 * are plain words and follow no rule kept elsewhere.
 */
export const officials: readonly Townsman[] = [
    {
        id: OFFICIAL.sage,
        title: '水镜先生·司马徽',
        name: '司马徽',
        model: look.elder,
        at: [TOWN, 44, 32],
        says: '学而不行，如射而不中。师门每日皆有历练，去吧，莫负韶光。',
        services: { 师门任务: '1#453#0', 门派技能: '1#454', 修行指南: '1#604#0' },
    },
    {
        id: OFFICIAL.exorcist,
        title: '道人·于吉',
        name: '于吉',
        model: look.physician,
        at: [TOWN, 20, 32],
        says: '乱世妖气丛生，鸟兽亡魂皆受其害。贫道这里有镇妖符，壮士可愿代我走一遭？',
        services: { 降妖除魔: '1#678#0' },
    },
    {
        id: OFFICIAL.captain,
        title: '都尉·严纲',
        name: '严纲',
        model: look.official,
        at: [TOWN, 28, 31],
        says: '城外各有凶顽为首，作恶多端。谁能取其首级，郡府按星级论赏！',
        services: { 首领悬赏: '1#532#0' },
    },
    {
        id: OFFICIAL.clerk,
        title: '功曹·田畴',
        name: '田畴',
        model: look.keeper,
        at: [TOWN, 36, 38],
        says: '功过簿上，一笔一画皆有据可查。每七日清点一次，连成一线者另有重赏。',
        services: { 每周功绩: '1#390#2#0#4' },
    },
    {
        id: OFFICIAL.guide,
        title: '向导·赵五',
        name: '赵五',
        model: look.farmer,
        at: [TOWN, 27, 38],
        says: '涿水两岸哪里有什么猎物，我闭着眼都找得到。等级高了，我再带你去更险的地方。',
        deliver: '131#132#133#134#135#136',
        more: { dialog: TALK.places },
    },
    {
        id: OFFICIAL.swordsmith,
        title: '铸剑师·蒲元',
        name: '蒲元',
        model: look.smith,
        at: [TOWN, 21, 29],
        says: `利刃出炉，需淬以江水。我平生得意之作有三：${[
            thing(equipmentId(1, 1, 3), '赤炎刀'),
            thing(equipmentId(1, 2, 3), '玄冰杖'),
            thing(equipmentId(1, 3, 3), '碧玉剑'),
        ].join('、')}。`,
        more: { dialog: TALK.things },
    },
    {
        id: OFFICIAL.storyteller,
        title: '说书人·老许',
        name: '老许',
        model: look.merchant,
        at: [TOWN, 44, 22],
        says: '话说天下大势，分久必合，合久必分。那黄巾贼首张角，本是巨鹿一秀才……欲知后事如何，且听下回分解！',
        more: { dialog: TALK.words },
    },
    {
        id: OFFICIAL.trainer,
        title: '教头·韩当',
        name: '韩当',
        model: look.general,
        at: [TOWN, 48, 32],
        says: '',
        deliver: waysToTraining.map(({ id }) => id).join('#'),
        more: { dialog: TALK.training, button: trainingOffers },
    },
    {
        id: OFFICIAL.jeweller,
        title: '玉匠·卞氏',
        name: '卞氏',
        model: look.innkeeper,
        at: [TOWN, 14, 33],
        says: '玉不琢，不成器。两件旧首饰，配上一块好铁，我便能为你打出新的来。',
        more: { dialog: TALK.jewels, param: '4030101#4030102#4030103#4030201#4030202#4030203', little: '玉匠' },
    },
    {
        id: OFFICIAL.gaoler,
        title: '狱吏·曹性',
        name: '曹性',
        model: look.guard,
        at: [TOWN, 20, 19],
        says: '滥杀无辜者，名字会变红，人人得而诛之。想要洗心革面，来找我便是：每五点罪恶，收灵符一枚。',
        more: { dialog: TALK.guilt },
    },
    {
        id: OFFICIAL.postmaster,
        title: '驿丞·苏由',
        name: '苏由',
        model: look.official,
        at: [TOWN, 33, 52],
        says: '',
        more: { dialog: TALK.journeys, deliver: stages, little: '驿站' },
    },
    {
        id: OFFICIAL.alchemist,
        title: '丹师·左元放',
        name: '左元放',
        model: look.physician,
        at: [TOWN, 50, 22],
        says: '',
        more: { dialog: TALK.making, param: `${LARGE_POTION}#下次再说#开始炼制`, little: '炼丹' },
    },
    {
        id: OFFICIAL.healer,
        title: '军医·吉平',
        name: '吉平',
        model: look.physician,
        at: [FIELD, 27, 13],
        says: '',
        more: {
            depiction:
                '&刀剑无眼，伤筋动骨在所难免。老夫每六十秒可为你疗伤一次，分文不取；若是等不及，便要用些名贵药材了。',
            button: '疗伤|立即疗伤（10灵符）',
            little: '军医',
        },
    },
];
