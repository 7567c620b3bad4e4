/**
 * The windows that open by number, by the names of their classes; beside each what it is opened with.
 * Numbers from 1400 to 1473 are assumed: links and conditions of an operator's tables may call these windows otherwise.
 * The top bar has two classes for one number: `H5HomeUIUpCtrl` is the one for touch screens.
 */
export const UIType = {
    // Parts of the main screen
    RecoveryGainDialog: 198, // data: item id -> gained count
    BloodMainView: 199, // data: target entity
    MainUICtrl: 201,
    MainUICtrlB: 202,
    HomeUiDownCtrl: 203,
    ChatMaxCtrl: 204, // args [channel, role id, role name] or data: item record to show
    DigButtonCtrl: 205, // data: activity id
    HomeUIRightCtrl: 206,
    YuanBaoTianTangEnter: 209,
    TequanButtonCtrl: 210,
    AttrInfoUI: 211,
    HomeUIVirtual: 212,
    HomeSmallMapCtrl: 213,
    ShenYuanRankCtrl: 214,
    H5RightActiveCtrl: 216,
    ActiveButtonsUICtrl: 217,
    ChatMinCtrl: 219,
    H5HomeUIDownCtrl: 220,
    TaskBossTipCtrl: 224, // data: TaskInfo entry
    HomeUIUpCtrl: 226,
    H5HomeUIUpCtrl: 226,
    KillRoleAlert: 228, // data {point: the button's position}
    IceRewardCtrl: 235,
    DuoQiProgressCtrl: 352,
    ChatPagePanel: 669, // page number
    ZhenYingLuanDouTitle: 741,
    ShiMuShaoZhuBtnGroup: 771,
    ShiMuShaoZhuPanel: 772,
    ChuanqitafangBtnGroup: 774,
    ChuanqitafangPanel: 775,
    RandomSkillBtn1: 855,

    // Windows
    MengZhuLingPop: 237, // args [tab, sub-tab]
    XiakePop: 239,
    ZhenFaPop: 241, // args [tab]
    JingJiePop: 244, // args [tab, -, -, -, tab again (1-3)]
    LingBaoShenTongPop: 245,
    LingBaoSuitPop: 246,
    BaoshiPop: 291, // args [tab, tab again (1-4)]
    ShouJueRecyclePop: 294,
    ShouJuePreviewPop: 295,
    ChongWuPop: 296, // args [tab]
    ZanZhuDuiHuanMinPop: 297,
    ZanZhuDuiHuanPop: 298,
    ZanZhuPop: 299,
    MainTaskPop: 301, // args [tab]
    LumoWxFuliPop: 311,
    LumoWxAuthPop: 312,
    ShiZhuangPop: 313,
    KuafuPop: 314, // args [tab]
    DunPaiPop: 315,
    XiuLuoPop: 318, // args [tab]
    TianMingPop: 319, // args [tab, 1 for fortune sticks]
    SevendayPop: 320,
    TianGongPop: 321, // args [tab]
    ShenYuanPop: 324, // args [tab]
    PlatFormCommonPop: 327,
    PexaPop: 345,
    DuoQiYuLanPop: 350, // args [tab]
    LumoWxFuliPop2: 354,
    LinggenLifeUpPop: 377, // args [tab, page]
    ShenShiPop: 379, // args [tab]
    CuiTiTuLuPop: 388, // args [tab]
    CuitiDanYaoPop: 389,
    FuLiDaTingUI: 390, // args [tab, activity id, sub-tab]
    ActivityTianXuanZhiRenPop: 391, // args [tab]
    HunDunPop: 392, // args [tab]
    DiWangxinshuPop: 394,
    EquipFuLingPop: 396,
    MingRenTangUIPop: 399, // args [rank kind]
    EquipShuiJingPop: 401,
    ZhenYingLuanDouRewardPop: 404,
    Kf5v5AchievementPop: 405,
    Kf5v5AchievementReward: 406,
    Kf5v5ResultPop: 407,
    Kf5v5RewardPop: 408,
    ShiMenTaskPop: 453,
    MenPaiSkillPop: 454,
    LongZhuangPop: 455, // args [tab, kind]
    HandBookPop: 460, // args [tab]
    ZuoQiZhuangBeiPop: 461,
    jingcaiStorePop: 464,
    H5SkillPop: 504, // args [tab]
    HechengPop: 518, // args [tab, type, page2, page3]
    StorePop: 520, // args [tab, store row id]
    FriendPop: 526, // args [tab]
    LunhuitaPop: 528,
    RankPop: 529,
    BossTaskPop: 532,
    ActivityPop: 536, // args [group, activity id, sub-tab] or [activity type, 999, ...]
    BagPop: 541, // args [tab]
    StoragePop: 542, // args [tab]
    CosplayPop: 545, // data: title id, args [title type]
    GoalVipPop: 546, // args [level tab]
    MiniMapPop: 547,
    BossChallengePop: 549, // args [tab, grade tab, row id]
    GuanZhiPop: 558, // args [tab]
    OtherRolePop_lb: 562,
    OtherRolePop_sj: 564, // args [tab]
    TerminalPop: 566,
    LianSaiPop: 569, // args [tab]
    KaiFuHuoDongActivityPop: 573, // args [tab, activity id, sub-tab]
    XiuLuoReportPop: 580,
    XiuLuoRankPop: 581,
    XiuLuoPiPeiPop: 582,
    XiuLuoGiftPop: 583,
    XunBaoPopWarehouse: 584, // data: 3 what came while the role only hosted, or none
    XiuLuoRewardPop: 587,
    XiuLuoAchievementReward: 588,
    SmeltPop: 589, // args [tab]
    MingGeDuiHuanStorePop: 603,
    GuidePop: 604, // args [tab]
    MingGeStoreLog: 606,
    OtherRolePop: 609, // no data; shows otherPlayer of player
    RecyclePop: 670, // args [tab]
    FreeVipPop: 693,
    AutoPatrolPop: 695,
    TongTianLuPop: 703,
    ActivityChaojifuliPop: 708, // args [tab]
    HaocheduihuanPop: 709, // args [tab]
    UnionCampPop: 723, // args [tab]
    XunBaoRecyclePop: 789, // data: warehouse type
    XiuLuoResultPop: 793,
    OtherRolePopByRank: 894, // no data; shows otherPlayer of player
    EquipDuanZaoPop2: 1411, // args [tab, sub-tab]
    EquipDuanzaoPop: 1412, // args [tab, sub-tab]
    StrengthPop: 1414, // args [tab]
    QianMingPop: 1415,
    ShenZhuPop: 1416, // data {little: title}
    ShenBingBiStorePop: 1418,
    StoreCailiaoPop: 1419,
    StoreReinPop: 1420, // args [tab]
    ZhenYingStorePop: 1421,
    TreasureMapStorePop: 1422, // args [tab]
    TequanPop: 1425,
    PlatformWQPop: 1426,
    VipKeFuPop: 1427,
    BossChallengePop2: 1430, // args [tab, grade tab, row id]
    BossChallengePop3: 1431, // args [tab, grade tab, row id]
    BossWuXingPop: 1432, // args [tab, grade tab, row id]
    LingBaoMapPop: 1442, // args [tab]
    JiXianPop: 1443, // args [tab]
    CangJinGePop: 1444,
    ShaChengJuanXianPop: 1445, // args [tab]
    ActivityKFSBKPop: 1449,
    BaoshiPreviewPop: 1452,
    CeShiPop: 1455, // args [tab]
    MingGePop: 1457, // args [tab]
    ShenMoPop: 1458,
    ZhuanshuUpPop: 1460, // data: NPC row, args [recipe id]
    TouBaoPop: 1461, // args [tab]
    ZhuanShengPop: 1462,

    // Dialogs
    XiakeReward: 240,
    BaoshiYulanAlert: 292,
    H5ChatmaxCtrl: 302, // args [channel, role id, role name] or data: item record to show
    ResultPop: 306, // data: floor record
    JiXianRewardPop: 307,
    InviteCodeAlert: 310,
    AssistTip: 329, // data: entry of the call-for-help queue
    AssistTip2: 330, // data: teleport id
    ChongWuEquipSkillView: 331,
    ChongWuEquipJieDing: 332, // data: bag record of the piece
    ChongWuEquipXiLian: 333, // data: pet-equipment record
    ChongWuEquipRecyclePop: 334,
    ActivityQufuConfirm: 336,
    ActivityQufuRank: 337, // data: activity row
    KuafuNotice: 344,
    HaiXuanRankDialog: 346,
    DuoQiJuDianDialog: 351,
    BatchItemUseAlert: 366, // data: item id
    DiceKingPop: 374, // args [2]
    AppearanceUpPop: 375, // args [tab, page]
    UnionPurchase: 376,
    ShenWeiUpPop: 381, // data: type 7 or 8
    ShenWeiLvUpPop: 382, // data: type 2 to 6
    FaBaoPop: 383, // args [tab]
    ShenbingDialog: 385, // data: item id, args [activity row]
    LongZhuStoreDialog: 393,
    DwHeart: 395, // data: heart (1 or 2)
    SbZhuHunPop: 398, // data [stage, position]
    ZhenYingLuanDouTaskPop: 402,
    AssistTip3: 403, // data: entry of the camp's queue
    Kf5v5TeamDialog: 409, // data {lookOtherTeam}
    QianghuashiPop: 410, // args of the HUD button
    QianghuashiCanshenye: 412,
    QianghuashiCanshenyeResultPop: 413, // data: reward text
    GoalVipRewardPop: 422,
    FuncOpenCtrl: 425, // data: row of funcopen
    KuaFuBossTipsDialog: 428, // data: announcement text
    SanRiHaoLiAlertDialog: 429, // args [activity id] (173001 when empty)
    TianMoTaskDialog: 449,
    ZWayGetDialog2: 450, // data: number of purchases wanted (1 when absent)
    HuangBangPop: 452,
    RebateDescPop: 458,
    YuanBaoTianTang1: 459, // data: ticket item id
    OtherRoleKingShenQiPop: 462,
    DianFengYaoQingPop: 463,
    TuLuTotleAttr: 497, // data 1 land 5 only, else lands 1 to 4
    TuLuSuitAlert: 498, // data: group number
    TuLuRecyclePop: 499,
    TuLuBagPop: 500, // no data, or 1 for the emperor cards
    RolePop: 501, // args [tab of RolePopRadio]
    TuLuDiWangUpgrade: 502, // data: card row and level
    UnionPop: 506, // args [tab, sub-tab]: 0 first page, 2 activity hub
    UnionTaskPop: 507, // args [tab]: 2 star-official tasks
    BossARPGListPop: 509, // args [map type, map id]
    TuTengUpPop: 523, // data: totem type
    FcmPop: 527,
    TradePop: 543, // data: trade partner {uid, name}
    YaBiao: 548,
    FirstChargeDialog: 550,
    ActivityXunbaoRewardDialog: 554, // data: activity row, args [draw result]
    CosplayUpDialog: 555, // data: title id
    GiftBagPop: 559, // data: item row
    JinJieTaskPop: 560, // data: activity id
    ActivityXianShiJingXi: 561, // args [activity id]
    OtherRolePop_jzzy: 563,
    BoxClientPop: 565,
    FuliPopSuperMember: 567,
    MingGeHuiShou: 568,
    LieMingYuLangPop: 570,
    Kaijulibao: 572,
    SystemSetPop: 579, // args [tab]
    XiezhuDialog: 585,
    YuPeiWindowPop: 586,
    EquipSoulPop: 590, // args [tab]
    PaimaiPop: 591, // args [0, tab of PaimaiRadio]
    NewPlayerPop: 593,
    XunbaoDuiHuanPop: 594, // data: activity type
    XuanShangPop: 595,
    NewShiquTipsDialog: 605, // data: pick-up kind
    LianSaiJiangLiDialog: 607,
    LianSaiCanSaiDialog: 608,
    PaimaiBackPop: 611,
    OtherRolePop_sx: 612,
    LianSaiResultDialog: 613,
    ActivitySevenDayLuxury: 614,
    PaimaiPutOnAlert2: 615, // data: item record
    BiqiRewardDialog: 616,
    PaimaiXiajiaAlert: 619, // data: own listing
    BiqiOverDialog: 620,
    RoleLongZhuangPop: 624,
    RoleJiuzizhenyanPop: 625,
    RoleShenQiPop: 626,
    OtherRolePop_sq: 627,
    HuntBuyPop: 630, // args: the parts of the activity's param
    XunbaoGailvPop: 632, // data: activity id
    BatchItemCompoundAlert: 634, // data: the recipe row; args[0]: a charm makes it certain
    RoleShenBingPop: 635,
    ActivityLimitSur: 641, // args [show type, group]
    PaimaiRecordPop: 645,
    H5CbtRewardDialog: 648,
    ActivityDaLuBaoDian: 650,
    H5HuangLingMiJingAlert: 652,
    TeamApplyDialog: 655,
    TeamInviteDialog: 657,
    FriendPop_ss: 659, // data 1 add friend, 4 add to blacklist
    FriendApplyDialog: 660,
    AsuramApplyDialog: 661,
    TradeInviteDialog: 663,
    YaBiaoResult: 665, // data: result record
    UnionYaBiaoResult: 667, // no data; reads unionYaBiaoResult of union
    RecoveryRewardDialog: 671, // data: item id -> gained count
    ChuMoNewTaskView: 678,
    BagDialBoxDialogPop: 681, // data {id: box item id, lid}
    BagCountAlert: 683, // data: mode, args [item id, lid, -1, count]
    BagLuckBoxDialogPop: 688, // data {id: box item id, lid}
    StrengthSuitAlert: 692,
    RechargeCardPop: 694, // data: amount in yuan
    GuwuAlert: 696,
    MingGeQiangHuaPanel: 699,
    RecoveryRewardDialog2: 700, // data: reward record
    RoleXiaZhuangPop: 701,
    OtherRoleXiaZhuangPop: 702,
    UnionCreateDialog: 705,
    UnionPositionDialog: 706, // data: guild member record
    AutoPatrolDialog: 710, // data: patrol slot record
    StoreBuyItemAlert: 711, // data {storeId, initNum, limitNum}
    SbkRewardDialog: 713,
    OtherRoleShenBingPop: 715,
    H5BuffInfoDialog: 718, // data: buff records, args [BUFFINO_FROM value]
    SpecialActivityAlert: 722,
    UnionAllianceDialog: 724,
    FuliPopKey: 725,
    ActivityRecycleShowAlert: 726, // data: activity row
    StoreVoucherAlert: 727, // data {items, cfg, count}
    SuperGuajiPop: 732,
    UnionRedPackDialog: 734,
    ActivityGradeRankPop: 736, // data: activity row
    EmailAlert: 738, // data {select: 1 nearly full, 2 full}
    TreasureMapStoreBuyItemAlert: 739, // data {storeId, initNum, limitNum}
    TongTianFundView: 740,
    PvpTopCtrl: 742,
    CompoundResultPop: 743, // data: list of result texts (message 31011)
    BossRemindPop: 744, // data: boss list of map type 1
    FightJiXianResultPop: 746, // data: damage (Long)
    HelpDescPop: 749, // data: text id, or data 0 and args [text]
    UserTipsDialog: 751, // data 0, args [text, title, flag]
    ChooseNewSkillPop: 752,
    ActivityGradePunching3RankPanel: 753, // data: activity row
    ActivitySBKFPAlert2: 759,
    ActivitySBKFPAlert: 760, // data 0 cross-server, 1 local
    RankCommonDialog: 762, // data: KillType value
    YulanCommonDialog: 763, // data: YulanType value
    H5HomeJiuTianRankingDialog: 766,
    H5HomeJiuTianNvShen: 767,
    JiangLiAlert: 769, // data: reward-table id, args [ranking type]
    ActivitySBKRewardShow: 780, // data 0 local, 1 cross-server
    SbkRewardShowPop: 781, // data: activity row
    ShenYuanTurnCard: 785, // data: member list
    ShenYuanWait: 790, // data: member list, args [map class]
    RecycleTipsDialog: 791, // data: key of the recycle group
    RecycleSettingDialog: 792,
    CangBaoTuPop: 794, // data: list of {itemId, count}
    ZWayGetDialog3: 795, // args [ways id, caller's ui type]
    ZodiacAlert: 797,
    ZWayGetDialog: 798, // args [item id]
    TaskPanelCtrl: 800, // no data, or task row
    RoleKingShenQiPop: 802,
    BagShenqiDialog: 805,
    BagShenqiSet: 806,
    UnionLzResultDialog: 810, // data: record, args [map class]
    DownloadPop: 815, // data: picture name, or none
    SkillCountCtrl: 817, // data: count record (21005, 79015)
    BagRandomBoxDialogPop: 832, // data: record of 10041
    CurrencyGainPop: 835, // data: item id -> gained count
    UnionRedSend: 844,
    ItemTargetPop: 847, // data: item id, args [candidates, highest rank first]
    ChongWuSuitPop: 848,
    LowHpTips: 850,
    BossReviveTips: 854, // data: boss id or record of 73047, args [map type]
    BuffSmallTips: 856, // data {id, x, y ...}: the buff and a position
    ExclusiveSkillBtn: 857,
    ActLongZhuReward: 867, // data {id: activity id}
    OtherRoleLongZhuangPop: 868,
    ZhenYingTips: 869, // data: item id held
    ZhenYingTips2: 870, // data [item id, kind]
    ZhenYingTaskFinish: 871, // data: task row
    ZhenYingLoading: 872, // data: configuration row
    TongTianLuDialog: 890, // data {openType: 0 floor, 1 daily}
    TongTianLuResultPop: 891, // data {configId, success}
    AutoPatrolDialog2: 895,
    RechargeAlert: 899, // data {rcfg: recharge row, type}
    GmPop: 901,
    GameMemoryDialog: 902, // data: operation to run when it closes
    GmNpcPop: 903,
    AlertReliveDialog: 992, // data: relive record
    UnionRenameDialog: 994, // data none, args [item id]
    QrCodePop: 1001, // data {url, cfg, type, size}
    QrWebPop: 1002, // data {url}
    QiLinBiUpSuccessPop: 1301, // data: produced item id
    BagOverlyingAlert: 1400, // data {itemId, count}
    YJMLCResultDialog: 1401,
    RewardShow: 1402, // data: the reward, args [0, 1 if it can be claimed, {condition} of the extra one, origin]
    ActivityAdvanceCtrl: 1403, // data: timed-activity row
    TaskNewDialog: 1404,
    NpcDialog: 1405, // data: NPC row
    NpcDeliver: 1406, // data: NPC row
    NpcNewFunction: 1407, // data: NPC row, args [daily activity id]
    RecoveryRewardDialog3: 1409, // data: list of "item id#count" texts
    LongYuanTransPop: 1410, // data: teleport item id
    CangBaoTuCtrl: 1413, // data of the treasure-map model
    CloudTraderPop: 1417,
    storeBuyTipView: 1423, // args [store row ids]
    RechargeBackMoney: 1424,
    ZanZhuGeRenShouBao: 1428,
    GmNetPop: 1429,
    BossShouLingPop: 1433, // args [-, row id, monster id]
    BossZhizunPop: 1434, // args [-, row id, monster id]
    PersonalBossPop: 1436,
    BookBossPanel: 1441,
    ActivityQiYunGift: 1446,
    ActivityEveryDayGiftNew: 1447, // data: activity row
    ActivityEveryDayPay: 1448, // data: activity row
    MilingStore: 1450, // data {type, store}
    SummonBossPanel: 1451, // args [-, activity id]
    FourInheritPanel: 1453,
    GMChangeCareer: 1454,
    LingBaoQiangHua: 1456,
    TuLuDiWang: 1459,
    HuaShengUI: 1463,
    ZhulingPop: 1464,
    UnionPopList: 1465,
    UnionApplyList: 1466,
    UnionBaoDiZhuanPan: 1467,
    UnionYaBiaoPop: 1468,
    PaimaiJingPaiAlert: 1469, // data: product, args [bid or buy-out]
    BlackMarketPanel: 1470,
    TradeMoneyAlert: 1471,
    ZhenYingTaskPop: 1472, // args [kind]
    FireMonkeyNotice: 1473, // data: end of the turn in seconds
    CreateRolePop: 2000, // data: role list record (1002)
} as const;

/** Numbers that are layers of the screen and no windows. */
export const UILayer = {
    tips: 803,
    npcDialogs: 818,
    offers: 850,
    gains: 859,
    errors: 995,
    alerts: 2001,
} as const;
