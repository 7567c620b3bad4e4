import { gd } from '#core/gd';
import { HomeRightActiveType, isOneOf, type Kind } from './HomeRightActiveType';

/** Kinds -> the classes of their trackers: on the first tab, and on the second one. */
const TRACKERS: readonly (readonly [kinds: readonly Kind[], first: string, second?: string])[] = [
    [['yabiao'], 'H5YaBiaoCtrl'],
    [['cbtboss'], 'H5CbtBossInstanceCtrl'],
    [['petpart'], 'H5JianJiCtrl'],
    [['biqi'], 'H5BiQiCtrlFight', 'H5BiQiCtrlFight1'],
    [['sbk'], 'H5HomeSbkCtrl'],
    [
        ['zombieKingdup', 'boomdrop', 'unionboss', 'hidedup', 'samsarahell', 'endorsement', 'xlsd', 'fairyland'],
        'H5DuplicateCtrl',
    ],
    [['kuafuwzzb'], 'H5KuafuWzzbCtrl'],
    [['bhlz'], 'H5UnionLzHurtRankCtrl', 'H5UnionLzHurtRankCtrl1'],
    [['sealmap'], 'H5SealMapCtrl'],
    [['HLMJ'], 'H5HuangLinMiJingCtrl'],
    [['ysValley'], 'HomeYaBiaoCtrl'],
    [['FireMonkey'], 'H5FireMonkeyCtrl'],
    [['TAN_MI_HUOQILIN'], 'HuoQiLinTanMiCtrl'],
    [['yjmlc'], 'H5YJMLCCtrl'],
    [['kuafuduoqi'], 'H5HomeDuoQiCtrl1', 'H5HomeDuoQiCtrl2'],
    [['liansaihaixuan'], 'H5HomeHaiXuanCtrl1'],
    [['liansaitaotai', 'liansaitaotai_huanggong'], 'H5HomeTaoTaiCtrl'],
    [['shenbingcheng'], 'H5HomeSBCCtrl1', 'H5HomeSBCCtrl2'],
    [['bingdongbaozang', 'bingdongbaozang2'], 'H5IceTreasureCtrl'],
    [['TongTianRoad'], 'H5HomeTongTianRoad'],
    [['huashanlunjian'], 'H5HomeHuashanlunjian'],
    [['tianmolaixi'], 'H5TianMoCtrl'],
    [['diyuzhilu'], 'H5DiyuzhiluCtrl', 'H5DiyuzhiluCtrl2'],
    [['lunhuita'], 'LunHuiTaCtrl'],
    [['zanzhutiaozhan'], 'H5ZanZhuBossCtrl'],
    [['CangJinGe_PD', 'CangJinGe_ZD'], 'H5CangJinGeCtrl'],
    [['huanggongbaoku'], 'H5CbtDugBookCtrl'],
    [['jiutian'], 'H5HomeJiuTian', 'H5HomeJiuTianGeRen'],
    [['YuanBaoTianTang'], 'YuanBaoTianTangCtrl'],
    [['wudichengjindi'], 'H5WudichengjindiCtrl'],
    [['JiQingPaoDian'], 'JiQingPaoDianCtrl'],
    [['UnionBaoDi'], 'H5HomeUnionBaoDi'],
    [['kf5v5'], 'H5Kf5v5Ctrl'],
    [['zhenyingluandou'], 'H5ZhenYingLuanDou', 'H5ZhenYingLuanDou2'],
    [['ShiMuShaoZhu'], 'H5ShiMuShaoZhu', ''],
    [['chuanqitafang'], 'H5Chuanqitafang', ''],
    [['jixiantiaozhan'], 'H5HomeJiXianTiaoZhan'],
    [['shenyuan'], 'H5HomeShenYuan'],
    [['yuHuaShiLian'], 'H5YuHuaShiLianCtrl'],
    [['YiHuoTa'], 'H5YiHuoTaCtrl'],
    [['unionYaBiao'], 'H5HomeUnionYaBiao'],
];

const trackersOf = (type: number) => TRACKERS.find(([kinds]) => isOneOf(type, kinds));

/** The class of the tracker on the first tab of the event page; '': none. */
export function firstTracker(type: number): string {
    const needsCart = type === HomeRightActiveType.ysValley;
    return needsCart && gd.yabiao.lid.isZero() ? '' : (trackersOf(type)?.[1] ?? '');
}

/** The class on the second tab; '': it stays empty, `undefined`: it lists the monsters around. */
export const secondTracker = (type: number): string | undefined => trackersOf(type)?.[2];

/** The tracker that takes turns with the tasks, for kinds that have no page of their own. */
export const taskTracker = (type: number): string =>
    type === HomeRightActiveType.jianji ? 'H5JianJiCtrl' : 'H5MiZangCtrl';

/** Kinds whose maps the player leaves by a button. */
export const WITH_EXIT: readonly Kind[] = [
    'ysValley',
    'gr_boss',
    'bhlz',
    'biqi',
    'MapType_25',
    'MapType_26',
    'TIANGONG',
    'CrownFall',
    'TAN_MI_HUOQILIN',
    'FireMonkey',
    'jianji',
    'yjmlc',
    'bingdongbaozang',
    'bingdongbaozang2',
    'kuafuwzzb',
    'kf5v5',
    'lunhuita',
    'CangJinGe_PD',
    'CangJinGe_ZD',
    'zanzhutiaozhan',
    'huanggongbaoku',
    'jiutian',
    'YuanBaoTianTang',
    'JiQingPaoDian',
    'UnionBaoDi',
];

const HELP: readonly (readonly [kinds: readonly Kind[], text: number])[] = [
    [['bingdongbaozang', 'bingdongbaozang2'], 2702],
    [['kuafuwzzb'], 1180],
    [['shenbingcheng'], 2694],
    [['JiQingPaoDian'], 2792],
    [['UnionBaoDi'], 2794],
];

/** The text that explains a kind; 0: there is none. */
export const helpOf = (type: number): number => HELP.find(([kinds]) => isOneOf(type, kinds))?.[1] ?? 0;

/** Pictures of a tab: usually, and while it is chosen. */
type TabPictures = readonly [up: string, down: string];

const RANKED: readonly Kind[] = ['biqi', 'bhlz', 'kuafuduoqi'];
const PERSONAL: readonly Kind[] = [...RANKED, 'shenbingcheng', 'jiutian', 'diyuzhilu'];

export const firstTabPictures = (type: number): TabPictures =>
    isOneOf(type, RANKED) ? ['assist_rank1', 'assist_rank2'] : ['assist_activity1', 'assist_activity2'];

export function secondTabPictures(type: number): TabPictures {
    if (isOneOf(type, PERSONAL)) return ['assist_person1', 'assist_person2'];
    if (type === HomeRightActiveType.zhenyingluandou) return ['assist_rank4', 'assist_rank3'];
    return ['assist_monster1', 'assist_monster2'];
}
