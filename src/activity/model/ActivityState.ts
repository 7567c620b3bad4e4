import { activityIndex } from '#core/activitiesBy';
import type { ActivityContract } from '#core/contracts/ActivityContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';

type A = ActivityContract;
type PackBean = { cfgId: number; rewardCount: number };

/** What the server last said about every activity. Without another word, a field is keyed by activity. */
export abstract class ActivityState extends DataBase {
    /** Goal states: group -> activity. */
    activitygroups: A['activitygroups'] = {};
    /** Group -> activity. */
    activityranks: A['activityranks'] = {};
    activityRankMyData: A['activityRankMyData'] = {};
    activityfinal: Dict<number> = {};
    weeklyTotalCharges: Dict<number> = {};
    xunbaoTimes: Dict<number> = {};
    /** Ingots spent. */
    yuanbaoNum: Dict<number> = {};
    loginDays: Dict<number> = {};
    myRankdata: Dict<number> = {};
    dailyRebateDays: Dict<number> = {};
    queryActivityStateData: Dict<number> = {};
    /** Activities that a condition has started, with their time. */
    conditionActivity: A['conditionActivity'] = {};
    /** The offer of show type 550 that was told last. */
    xianShiJingxiId = 0;
    /** Packs that are still to be had, by their keys. */
    GiftPackInfo: Dict<Dict<number>> = {};
    actTimeDic: Dict<number> = {};
    /** Button of the main screen -> how often it was used in this run. */
    grouptimes: Dict<number> = {};
    /** Group -> what the page of show type 220, 222, 20139 or 20140 lists. */
    charge3to4: A['charge3to4'] = {};
    hefuleichong: A['hefuleichong'] = {};
    xinchunleichong: A['xinchunleichong'] = {};
    guoqingleichong: A['guoqingleichong'] = {};
    onlineTimeInfo: A['onlineTimeInfo'] = {};

    // Goals of other kinds.
    /** Day -> key -> goals. */
    sevenDic: A['sevenDic'] = {};
    sevenGift: Dict<Dict<number>> = {};
    masterTrialGift: Dict<number> = {};
    masterTrialGar: Dict<number> = {};
    masterTrials: In<4106> = [];
    MergeServerInfo: A['MergeServerInfo'] = {};
    milingInfor: Dict<In<4122>> = {};

    // Packs and recharges.
    dayGiftBean: Dict<Dict<PackBean>> = {};
    dayTokenBean: Dict<Dict<number>> = {};
    buyGiftDay = 0;
    buyCountInfo: Dict<number> = {};
    rewardListInfo: Dict<number[]> = {};
    sGiftBean: Dict<Dict<PackBean>> = {};
    sTokenBean: Dict<Dict<number>> = {};
    /** Pages of direct purchases that were seen in this run. */
    zhiGoClickedArr: number[] = [];
    aDiscountInfo: A['aDiscountInfo'] = {};
    oneRechargeInfor: Dict<Dict<NonNullable<In<4123>['infoList'][number]>>> = {};
    /** By exchange. */
    LuxuryExchargeArr: A['LuxuryExchargeArr'] = {};
    RechargeDoubleInfo: A['RechargeDoubleInfo'] = {};
    weekendMaster: A['weekendMaster'] = {};
    millionMoneyData: A['millionMoneyData'] = null;
    readonly millionRecords: A['millionRecords'] = {};
    millionTaskStatusArr: A['millionTaskStatusArr'] = {};
    pexaInfo: A['pexaInfo'] = null;
    sbkuanghuan = 0;
    zanZhuTiaoZhanInfo: A['zanZhuTiaoZhanInfo'] = null;
    huiKuiHaoli: A['huiKuiHaoli'] = {};
    /** By type of card. */
    chaoZhiShuangKaInfo: A['chaoZhiShuangKaInfo'] = {};
    chaoZhiShuangKaHint: A['chaoZhiShuangKaHint'] = {};
    baojiDic: A['baojiDic'] = {};
    baojiAnnounce = '';
    fuliReward: A['fuliReward'] = {};
    libaozixuanInfo: A['libaozixuanInfo'] = null;
    jinHuXianRuiData: In<4181> = { totalCount: 0, count: 0, todayRecharge: 0 };
    tuangouInfo: A['tuangouInfo'] = null;
    offstore: A['offstore'] = null;
    freeEquips: A['freeEquips'] = {};
    unlockKaoshangling = 0;
    lingFuCountDic: Dict<number> = {};

    // Funds and passes.
    investmentInfo: A['investmentInfo'] = [];
    /** Show type -> activity. */
    touZiRewardFlag: Dict<Dict<boolean>> = {};
    touZiAlreadyBought: A['touZiAlreadyBought'] = {};
    payFunds: Dict<In<4050>> = {};
    specialDay: Dict<number> = {};
    czJiJinDataDic: A['czJiJinDataDic'] = {};
    qiYuDataDic: A['qiYuDataDic'] = {};
    /** The sword fund: "key&value" each. */
    jijin: string[] = [];
    Jianghu: A['Jianghu'] = {};
    tongTianFundInfo: A['tongTianFundInfo'] = null;
    /** By floor. */
    tongTianIsFinishDic: Dict<number> = {};
    /** Row of the tower fund -> 1 not passed, 2 claimable, 3 taken. */
    tongTianFundStateDic: Dict<number> = {};
    maxRound = 0;

    // Draws, wheels and hunts.
    xunbaoSum: Dict<number> = {};
    xunbaoCount = 0;
    fuliWheelInfo: A['fuliWheelInfo'] = {};
    fuliWheelInfo2: A['fuliWheelInfo2'] = {};
    ruyiZhuanpan: A['ruyiZhuanpan'] = {};
    ruyiJilu: A['ruyiJilu'] = {};
    xydialReward: A['xydialReward'] = {};
    dialData: A['dialData'] = {};
    fanpaiInfo: A['fanpaiInfo'] = {};
    luckyBaokuData: A['luckyBaokuData'] = {};
    /** "activity#count" each. */
    LongZhuRewards: string[] = [];
    huntPointRewardMessage: A['huntPointRewardMessage'] = {};
    zjdData: A['zjdData'] = {};
    /** Activities whose golden eggs were asked for. */
    zjdInit: Dict<boolean> = {};
    dianQiuInfo: A['dianQiuInfo'] = null;
    miBaoHaoLi: A['miBaoHaoLi'] = null;
    mibaoDic: A['mibaoDic'] = {};
    /** Activity -> milestone group. */
    treasuryCountCfgDic: Dict<Dict<Row<'treasuryCountCfg'>[]>> = {};
    xinYunDuoKuiInfo: A['xinYunDuoKuiInfo'] = { luckyNumber: -1, numberList: [] };
    tianXuanInfo: A['tianXuanInfo'] = null;
    zhongYuanXunbaoRed = false;
    curMingJiangGroup = 0;
    curMingJiangShowInfo: A['curMingJiangShowInfo'] = [];

    // Bosses, contests and events.
    dailyBossTimes: A['dailyBossTimes'] = null;
    qianghuashiInfo: A['qianghuashiInfo'] = null;
    caishenyeInfo: A['caishenyeInfo'] = null;
    moneyShengYanNum = 0;
    cangJinGeInfo: A['cangJinGeInfo'] = null;
    specialActivityBossBornTime = 0;
    specialActivityBossEndTime = 0;
    BossJiFen: A['BossJiFen'] = {};
    mergedBossPoints: Dict<number> = {};
    bossKills: Dict<number> = {};
    renHuangJiSiData: A['renHuangJiSiData'] = null;
    /** By order. */
    renHuangJiSiCoutDic: Dict<number> = {};
    luckyBossInfo: A['luckyBossInfo'] = null;
    newYearShakeInfo: A['newYearShakeInfo'] = null;
    summonBossInfo: A['summonBossInfo'] = {};
    fengyunwinData: A['fengyunwinData'] = [];
    /** By target. */
    fengyunwinTargetData: Dict<number> = {};
    /** Contest row -> stage. */
    fengyunWinPoint: Dict<Dict<number>> = {};
    crossInfo: A['crossInfo'] = { dailyPoint: 0, totalPoint: 0, rewardDrawList: [], dailyTaskInfoList: [] };
    /** Period -> kind of ranking. */
    mingRenTangRankInfo: A['mingRenTangRankInfo'] = {};
    mingRenTangWangQiRankInfo: A['mingRenTangWangQiRankInfo'] = {};
    qufuNameInfo: A['qufuNameInfo'] = null;
    conditionResult: A['conditionResult'] = null;
    mapCreateTime = 0;
    cid = 0;
    dailyKillMonsterInfo: A['dailyKillMonsterInfo'] = null;
    carTagExchangeInfo: A['carTagExchangeInfo'] = null;
    siegeGuild: In<4041> | null = null;

    // Equipment that is collected and handed in.
    equipCollectProgress: A['equipCollectProgress'] = [];
    singleLimitArr: A['singleLimitArr'] = {};
    lastFirstGetMsg: A['lastFirstGetMsg'] = null;
    recycleLog: A['recycleLog'] = [];
    RecycleArr: A['RecycleArr'] = {};
    suitPowers: Dict<number> = {};
    ShenBingPowers: Dict<number> = {};
    unlimitReward: Dict<In<4093>> = {};
    burdenInfo: Dict<In<4099>> = {};
    ContractLevel = 0;
    yupeiLv = 0;
    showOperKivoButton = 0;

    // What pages remember until the next start.
    /** Pages that were opened. */
    isFirstOpenLim: Dict<boolean> = {};
    firstOpenlieshashangcheng = true;
    showAlert = true;
    wangZheLianGouShowTip = true;
    sevendayLoginIsShowTip = true;
    showTipsbox231 = true;
    clickChongwuleyuan = true;
    XunLongZhuanPanTick = false;
    isCheckBox = false;
    qiYuFirstRedhint = false;
    isChouCaishenye = false;
    loginRewardDefaultIndex = 1;
    selectGroup = 1;
    deliverId = 0;
    RankType = 1;
    newYearState = 0;
    tianXuanActCfg: Row<'activitys'> | null = null;
    curMingRenTangActMsg: Row<'activitys'> | null = null;
    sevendayLoginCurSelectInfo: Row<'activitygoals'> | null = null;

    /** Activity type -> its rows. */
    get actDicByType(): A['actDicByType'] {
        return activityIndex().activityType;
    }
}
