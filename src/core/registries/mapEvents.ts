import { gd } from '../gd';

/** An event or instance on the map: where it goes on, and what the panel at the left edge shows of it. */
export interface MapEvent {
    /** What an instance has in its column `duplicateType`; events that maps give only have to differ from that. */
    readonly type: number;
    /** The maps that are this event by themselves, as long as `holds` agrees. */
    readonly maps?: readonly number[];
    readonly holds?: () => boolean;
    /** Column `mapType` of `mapPlay`. */
    readonly mapType?: number;
    /** The setting that lists its maps. */
    readonly mapList?: number;

    /** Class of the view on the first tab of its page, as long as `follows` agrees; none: the tab stays empty. */
    readonly tracker?: string;
    readonly follows?: () => boolean;
    /** The same of the second tab; '': it stays empty, none: it lists the monsters around. */
    readonly second?: string;
    /** Pictures of both tabs. */
    readonly tabs?: readonly [first: TabPictures, second: TabPictures];
    /** The tab on which its page opens, whatever the player has chosen. */
    readonly opensOn?: 1 | 2;
    /** Class of the view that takes turns with the tasks; there is no other page then. */
    readonly besideTasks?: string;
    /** The panel keeps the page with the tasks. */
    readonly keepsTasks?: true;
    /** The player can't leave its page. */
    readonly keepsPage?: true;
    /** The map is left by a button. */
    readonly hasExit?: true;
    /** The text that explains it. */
    readonly help?: number;
}

/** Pictures of a tab: usually, and while it is chosen. */
export type TabPictures = readonly [up: string, down: string];

const EVENT: TabPictures = ['assist_activity1', 'assist_activity2'];
const RANKING: TabPictures = ['assist_rank1', 'assist_rank2'];
const RANKINGS: TabPictures = ['assist_rank4', 'assist_rank3'];
const OWN: TabPictures = ['assist_person1', 'assist_person2'];
export const USUAL_TABS: readonly [TabPictures, TabPictures] = [EVENT, ['assist_monster1', 'assist_monster2']];

const hasCart = (): boolean => !gd.yabiao.lid.isZero();
const isBesieged = (): boolean => gd.kuafusbk.kfSbkInfo?.state === 1;

const events = {
    CangJinGe_PD: { type: 76, tracker: 'H5CangJinGeCtrl', hasExit: true },
    CangJinGe_ZD: { type: 77, tracker: 'H5CangJinGeCtrl', hasExit: true },
    CrownFall: { type: 103, hasExit: true },
    ShiMuShaoZhu: { type: 104, tracker: 'H5ShiMuShaoZhu', second: '', keepsPage: true },
    TIANGONG: { type: 105, hasExit: true },
    TongTianRoad: { type: 106, tracker: 'H5HomeTongTianRoad' },
    UnionBaoDi: { type: 107, tracker: 'H5HomeUnionBaoDi', hasExit: true, help: 2794 },
    YiHuoTa: { type: 108, tracker: 'H5YiHuoTaCtrl' },
    YuanBaoTianTang: { type: 109, tracker: 'YuanBaoTianTangCtrl', hasExit: true },
    bhlz: {
        type: 110,
        tracker: 'H5UnionLzHurtRankCtrl',
        second: 'H5UnionLzHurtRankCtrl1',
        tabs: [RANKING, OWN],
        hasExit: true,
    },
    bingdongbaozang: { type: 111, tracker: 'H5IceTreasureCtrl', hasExit: true, help: 2702 },
    bingdongbaozang2: { type: 112, tracker: 'H5IceTreasureCtrl', hasExit: true, help: 2702 },
    biqi: { type: 3, tracker: 'H5BiQiCtrlFight', second: 'H5BiQiCtrlFight1', tabs: [RANKING, OWN], hasExit: true },
    boomdrop: { type: 114, tracker: 'H5DuplicateCtrl' },
    cbtboss: { type: 115, tracker: 'H5CbtBossInstanceCtrl' },
    chuanqitafang: { type: 116, tracker: 'H5Chuanqitafang', second: '', keepsPage: true },
    endorsement: { type: 117, tracker: 'H5DuplicateCtrl' },
    fairyland: { type: 118, tracker: 'H5DuplicateCtrl' },
    gr_boss: { type: 119, keepsTasks: true, hasExit: true },
    hidedup: { type: 120, tracker: 'H5DuplicateCtrl' },
    huanggongbaoku: { type: 121, tracker: 'H5CbtDugBookCtrl', hasExit: true },
    jianji: { type: 122, besideTasks: 'H5JianJiCtrl', hasExit: true },
    jixiantiaozhan: { type: 123, tracker: 'H5HomeJiXianTiaoZhan' },
    kf5v5: { type: 124, tracker: 'H5Kf5v5Ctrl', hasExit: true },
    kuafuwzzb: { type: 125, tracker: 'H5KuafuWzzbCtrl', hasExit: true, help: 1180 },
    liansaihaixuan: { type: 126, tracker: 'H5HomeHaiXuanCtrl1' },
    liansaitaotai: { type: 127, tracker: 'H5HomeTaoTaiCtrl' },
    liansaitaotai_huanggong: { type: 128, tracker: 'H5HomeTaoTaiCtrl' },
    lunhuita: { type: 129, tracker: 'LunHuiTaCtrl', hasExit: true },
    petpart: { type: 130, tracker: 'H5JianJiCtrl' },
    samsarahell: { type: 131, tracker: 'H5DuplicateCtrl' },
    shenyuan: { type: 132, tracker: 'H5HomeShenYuan', opensOn: 1 },
    tianmen: { type: 133, keepsTasks: true },
    unionboss: { type: 134, tracker: 'H5DuplicateCtrl' },
    xlsd: { type: 135, tracker: 'H5DuplicateCtrl' },
    yjmlc: { type: 136, tracker: 'H5YJMLCCtrl', hasExit: true },
    zanzhutiaozhan: { type: 137, tracker: 'H5ZanZhuBossCtrl', hasExit: true },
    zombieKingdup: { type: 138, tracker: 'H5DuplicateCtrl' },
    TAN_MI_HUOQILIN: { type: 208, tracker: 'HuoQiLinTanMiCtrl', hasExit: true },

    ysValley: { type: 1001, maps: [5279], tracker: 'HomeYaBiaoCtrl', follows: hasCart, hasExit: true },
    tianguan: { type: 1002, maps: [61001] },
    HLMJ: { type: 1003, maps: [121314, 160017, 160006, 160007, 160168], tracker: 'H5HuangLinMiJingCtrl' },
    sbk: { type: 1004, maps: [1025], tracker: 'H5HomeSbkCtrl' },
    yabiao: { type: 1005, maps: [121003], holds: hasCart, tracker: 'H5YaBiaoCtrl' },
    kuafuduoqi: {
        type: 1006,
        maps: [121316],
        tracker: 'H5HomeDuoQiCtrl1',
        second: 'H5HomeDuoQiCtrl2',
        tabs: [RANKING, OWN],
        opensOn: 2,
    },
    shenbingcheng: {
        type: 1007,
        maps: [121379, 121389],
        holds: isBesieged,
        tracker: 'H5HomeSBCCtrl1',
        second: 'H5HomeSBCCtrl2',
        tabs: [EVENT, OWN],
        help: 2694,
    },
    huashanlunjian: { type: 1008, maps: [121293], tracker: 'H5HomeHuashanlunjian' },
    tianmolaixi: { type: 1009, maps: [180001], tracker: 'H5TianMoCtrl' },
    diyuzhilu: {
        type: 1010,
        maps: [180002],
        tracker: 'H5DiyuzhiluCtrl',
        second: 'H5DiyuzhiluCtrl2',
        tabs: [EVENT, OWN],
    },
    JiQingPaoDian: { type: 1011, maps: [160029, 160186], tracker: 'JiQingPaoDianCtrl', hasExit: true, help: 2792 },
    sealmap: { type: 1012, maps: [201], tracker: 'H5SealMapCtrl' },
    unionYaBiao: { type: 1013, maps: [260141], tracker: 'H5HomeUnionYaBiao' },
    MapType_25: { type: 1014, mapType: 25, keepsTasks: true, hasExit: true },
    MapType_26: { type: 1015, mapType: 26, keepsTasks: true, hasExit: true },
    FireMonkey: { type: 1016, mapType: 30, tracker: 'H5FireMonkeyCtrl', hasExit: true },
    wudichengjindi: { type: 1017, mapType: 42, tracker: 'H5WudichengjindiCtrl' },
    zhenyingluandou: {
        type: 1018,
        mapType: 45,
        tracker: 'H5ZhenYingLuanDou',
        second: 'H5ZhenYingLuanDou2',
        tabs: [EVENT, RANKINGS],
    },
    mizang: { type: 1019, mapList: 41731, besideTasks: 'H5MiZangCtrl' },
    jiutian: {
        type: 1020,
        mapList: 43053,
        tracker: 'H5HomeJiuTian',
        second: 'H5HomeJiuTianGeRen',
        tabs: [EVENT, OWN],
        hasExit: true,
    },
    yuHuaShiLian: { type: 1021, mapList: 43487, tracker: 'H5YuHuaShiLianCtrl' },
} satisfies Record<string, MapEvent>;

export type Kind = keyof typeof events;

/** Everything about each kind of event and instance. A map that several settings list belongs to the last of them. */
export const MAP_EVENTS: Readonly<Record<Kind, MapEvent>> = events;

/** Kind -> its number, by which the panel knows it. */
export const HomeRightActiveType = Object.fromEntries(
    Object.entries(MAP_EVENTS).map(([kind, { type }]) => [kind, type]),
) as Readonly<Record<Kind, number>>;
