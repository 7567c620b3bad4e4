import { TAN_MI_HUOQILIN } from '#core/logic/instances';

/**
 * Kinds of events and instances. Those that an instance gives are its column `duplicateType`; the others, which maps give,
 * only have to differ from them.
 */
export const HomeRightActiveType = {
    CangJinGe_PD: 76,
    CangJinGe_ZD: 77,
    CrownFall: 103,
    ShiMuShaoZhu: 104,
    TIANGONG: 105,
    TongTianRoad: 106,
    UnionBaoDi: 107,
    YiHuoTa: 108,
    YuanBaoTianTang: 109,
    bhlz: 110,
    bingdongbaozang: 111,
    bingdongbaozang2: 112,
    biqi: 3,
    boomdrop: 114,
    cbtboss: 115,
    chuanqitafang: 116,
    endorsement: 117,
    fairyland: 118,
    gr_boss: 119,
    hidedup: 120,
    huanggongbaoku: 121,
    jianji: 122,
    jixiantiaozhan: 123,
    kf5v5: 124,
    kuafuwzzb: 125,
    liansaihaixuan: 126,
    liansaitaotai: 127,
    liansaitaotai_huanggong: 128,
    lunhuita: 129,
    petpart: 130,
    samsarahell: 131,
    shenyuan: 132,
    tianmen: 133,
    unionboss: 134,
    xlsd: 135,
    yjmlc: 136,
    zanzhutiaozhan: 137,
    zombieKingdup: 138,
    TAN_MI_HUOQILIN,

    ysValley: 1001,
    tianguan: 1002,
    HLMJ: 1003,
    sbk: 1004,
    yabiao: 1005,
    kuafuduoqi: 1006,
    shenbingcheng: 1007,
    huashanlunjian: 1008,
    tianmolaixi: 1009,
    diyuzhilu: 1010,
    JiQingPaoDian: 1011,
    sealmap: 1012,
    unionYaBiao: 1013,
    MapType_25: 1014,
    MapType_26: 1015,
    FireMonkey: 1016,
    wudichengjindi: 1017,
    zhenyingluandou: 1018,
    mizang: 1019,
    jiutian: 1020,
    yuHuaShiLian: 1021,
} as const;

export type Kind = keyof typeof HomeRightActiveType;

/** No event. */
export const NO_EVENT = -1;

/** Whether `type` is one of the kinds. */
export const isOneOf = (type: number, kinds: readonly Kind[]): boolean =>
    kinds.some(kind => HomeRightActiveType[kind] === type);
