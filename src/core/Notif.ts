import type { ChatMessage, EquipChange, In, Long, WornEquip } from './contracts/messages';
import type {
    BagEquipGridData,
    CallBack3,
    CustomChatOb,
    Entity,
    KingEquipCell,
    magicGridData,
    TaskInfo,
} from './contracts/types';
import type { Row } from './tables/Row';

/** What data models tell their observers; beside each the models of `gd` that send it. */
export const Notif = {
    randomNameArrived: 0, // player
    inviteCodeRefused: 1, // player
    totalPowerStored: 2, // player
    attributesChanged: 3, // player
    activityButtonsStale: 4, // activity
    bagChanged: 5, // bag
    bagCellsAdded: 6, // bag
    recycleMarksCleared: 7, // bag
    recycleMarksChanged: 8, // bag
    quickUseCountAdded: 9, // bag
    warehouseChanged: 10, // bag
    warehouseCellsChanged: 11, // bag
    currenciesChanged: 12, // bag
    equipChanged: 13, // player
    zhuxianEquipChanged: 14, // player
    godXuanEquipChanged: 15, // player
    artifactEquipChanged: 16, // player
    baseInfoChanged: 17, // player
    expChanged: 18, // player
    levelChanged: 19, // player
    expGained: 20, // player
    zodiacEquipChanged: 21, // player
    groupVipLevelReached: 22, // player
    powerChanged: 23, // player
    expBuffSoon: 24, // player
    instanceEntryRefresh: 25, // bag
    mainShowChanged: 26, // player
    sexChanged: 29, // player
    skillsChanged: 30, // skill
    skillLevelUp: 31, // skill
    offlineRewardTaken: 32, // player
    headChanged: 33, // player
    expPoolRecord: 34, // player
    dailyActivityReminder: 35, // activity
    auctionListsChanged: 36, // paimai
    auctionRecordsChanged: 37, // paimai
    auctionRefundChanged: 38, // paimai
    guildAuctionNotice: 39, // paimai
    guildJoinCooldown: 41, // union
    guildInfoChanged: 42, // union
    guildListArrived: 43, // union
    guildBossListArrived: 44, // union
    guildApplicationsArrived: 46, // union
    guildRedPacketHint: 47, // union
    guildChallengeArrived: 48, // union
    guildChallengeRankArrived: 49, // union
    guildRedPacketsArrived: 50, // union
    guildRedPacketSent: 51, // union
    guildRedPacketGrabbed: 52, // union
    swornGroupApplications: 55, // asuram
    rebirthPearlsChanged: 56, // player
    levelUp: 57, // player
    firstChargeTeaser: 58, // recharge
    storeListArrived: 60, // store
    mysteryStoreRefreshed: 61, // store
    storePurchased: 62, // store
    storeBargainArrived: 64, // store
    discountPackChanged: 65, // activity
    masterGiftChanged: 67, // activity
    masterTrialChanged: 69, // activity
    surpriseGiftChanged: 70, // activity
    dailyGiftChanged: 71, // activity
    offStoreChanged: 72, // activity
    huntRecordsChanged: 73, // xunbao
    huntWarehouseChanged: 74, // xunbao
    runeSlotsChanged: 75, // xunbao
    mapHuntCountsChanged: 76, // xunbao
    mapHuntLogChanged: 77, // xunbao
    huntEquipRecord: 78, // xunbao
    runeImproved: 79, // xunbao
    runeCompounded: 80, // xunbao
    huntDayCountChanged: 81, // xunbao
    huntResultArrived: 82, // xunbao
    huntResultShown: 83, // xunbao
    huntBoxListArrived: 84, // xunbao
    huntHintChanged: 85, // xunbao
    huntFinished: 86, // xunbao
    offlineHuntWarehouseChanged: 87, // xunbao
    systemButtonsFold: 89, // player
    redDotsChanged: 90, // angler
    minuteTick: 91, // angler
    mapEntered: 92, // player
    fieldBossListChanged: 93, // boss
    fieldBossHpChanged: 95, // boss
    chatLineArrived: 98, // chat
    privateChatChanged: 99, // chat
    privateChatHistoryArrived: 100, // chat
    systemChatLine: 101, // chat
    chatChannelMode: 103, // chat
    ownChatLine: 104, // chat
    gmButtonShown: 105, // chat
    chatLineRemoved: 106, // chat
    vipLevelChanged: 109, // player
    vipAwardsChanged: 110, // player
    freeVipAwardsChanged: 111, // player
    playTimeLimitChanged: 112, // fcm
    titleWorn: 113, // fame
    titleTakenOff: 114, // fame
    mailArrived: 115, // email
    mailChanged: 116, // email
    mailRemoved: 117, // email
    taskGuide: 118, // task
    inviteCodeArrived: 119, // fuli
    activityRecord4098: 120, // activity
    activityWindowMove: 122, // activity
    activityStatesChanged: 123, // activity
    goalChanged: 124, // activity
    goalProgressChanged: 125, // activity
    activityRanksChanged: 126, // activity
    loginDaysChanged: 127, // activity
    weeklyRechargeChanged: 128, // activity
    finalRewardChanged: 131, // activity
    wheelStateChanged: 132, // activity
    activityGroup110Changed: 133, // activity
    doubleRechargeDaysChanged: 134, // activity
    dialRewardChanged: 135, // activity
    ownActivityRankChanged: 136, // activity
    dailyRebateChanged: 137, // activity
    huntGiftCountChanged: 138, // activity
    buttonTextsStale: 139, // recharge
    boughtProductsChanged: 140, // recharge
    firstChargeChanged: 141, // recharge
    dailyRechargeChanged: 142, // recharge
    purchasesChanged: 143, // recharge
    sevenGiftChanged: 145, // activity
    singleLimitsArrived: 148, // activity
    singleLimitChanged: 149, // activity
    equipFirstGetHint: 150, // angler
    recycleLogArrived: 151, // activity
    conditionActivitiesChanged: 152, // activity
    goalClaimed: 153, // activity
    siegeStateArrived: 155, // union
    siegeHistoryArrived: 156, // union
    siegeRewardsArrived: 157, // union
    siegeRanksArrived: 158, // union
    settingChanged: 159, // player
    customKeysChanged: 160, // player
    bossMapCountsChanged: 162, // xuanShang
    bossTotalsChanged: 163, // xuanShang
    pinnedBossesChanged: 164, // xuanShang
    bossRespawnTimesChanged: 165, // xuanShang
    specialEquipPageStale: 166, // player
    fightingSpiritChanged: 167, // douqi
    ownLookChanged: 168, // player
    unused170: 170,
    petEntryAdded: 171, // player
    abyssRankChanged: 172, // arpgInst
    crowdLimitReached: 173, // inst
    buttonTipStale: 174, // activity
    activityButtonsFold: 175, // player
    activityButtonsHide: 176, // player
    activityButtonsShow: 177, // player
    activityRedDotsStale: 178, // player
    guideRowsStale: 179, // task
    itemUseMarksChanged: 180, // inst
    siegeScoreChanged: 183, // inst
    activityButtonRefresh: 185, // angler
    ownHpChanged: 186, // arpgInst, player
    ownInnerForceChanged: 187, // arpgInst
    escortHpChanged: 188, // arpgInst
    mapChanging: 189, // player
    unused190: 190,
    autoModeChanged: 191, // player
    castleHolderArrived: 192, // union
    nameChanged: 194, // player
    rechargeTip: 196, // recharge
    targetSelected: 204, // arpgInst
    targetOwnerChanged: 205, // arpgInst
    targetCleared: 208, // arpgInst
    mapControllerDisposed: 210, // arpgInst
    mapControllerStarted: 211, // arpgInst
    entityPlaced: 212, // player
    routeChanged: 213, // player
    visibilityChanged: 214, // player
    summonStateChanged: 215, // arpgInst
    godBlessingArrived: 216, // activity
    godBlessingDone: 217, // activity
    ownPlayerDied: 218, // player
    itemShortage: 219, // bag
    activityPreviewMarker: 222, // player
    phoneBindingChanged: 223, // player
    identityBindingChanged: 224, // fcm
    killPanelMoved: 226, // player
    starLevelChanged: 227, // player, bag
    refineLevelChanged: 228, // player, bag
    bagGridStale: 229, // bag
    potionOffer: 230, // bag
    fightSkillChosen: 231, // player
    exchangeCountChanged: 232, // bag
    openCrossMapEntered: 234, // player
    openCrossMapLeft: 235, // player
    fightModeChanged: 239, // arpgInst
    buffListChanged: 242, // arpgInst
    buffAdded: 243, // arpgInst
    buffRemoved: 244, // arpgInst
    cooldownBuffAdded: 245, // arpgInst
    specialBuffRemoved: 246, // arpgInst
    summonInfoChanged: 247, // arpgInst
    divineDragonEffect: 248, // player
    reviveCooldownChanged: 249, // arpgInst
    summonReturnTime: 250, // arpgInst
    ownBuffsChanged: 251, // arpgInst
    battleMatchState: 252, // honourbattle
    contributionRankChanged: 253, // honourbattle
    finalContributionRank: 254, // honourbattle
    sideScoresChanged: 255, // honourbattle
    battleBuffsChanged: 256, // honourbattle
    ladderOpponentsFound: 257, // honourbattle
    ladderRecordChanged: 258, // honourbattle
    ladderBattleState: 259, // honourbattle
    ladderResultArrived: 261, // honourbattle
    ladderRankArrived: 262, // honourbattle
    lastReviveUsed: 263, // honourbattle
    crossBattleLeft: 264, // honourbattle
    allTeamsArrived: 265, // honourbattle
    ownTeamArrived: 266, // honourbattle
    ownTeamLeft: 267, // honourbattle
    strongholdsArrived: 271, // honourbattle
    strongholdChanged: 272, // honourbattle
    strongholdTotalScore: 273, // honourbattle
    strongholdOwnScore: 274, // honourbattle
    strongholdOwnRank: 275, // honourbattle
    strongholdPlayersArrived: 276, // honourbattle
    strongholdPanelArrived: 277, // honourbattle
    playersOnMapArrived: 278, // honourbattle
    strongholdKillCount: 279, // honourbattle
    strongholdKillReward: 280, // honourbattle
    battleSkillChoices: 281, // honourbattle
    battleSkillGranted: 282, // honourbattle
    battleSkillRemoved: 283, // honourbattle
    mapSkillUsed: 284, // arpgInst
    exclusiveSkillGranted: 285, // honourbattle
    autoFightStopped: 286, // boss
    borderMarksArrived: 287, // arpgInst
    borderEnemiesChanged: 288, // arpgInst
    borderEffectCount: 289, // arpgInst
    borderOwnRankChanged: 290, // arpgInst
    borderRewardsArrived: 291, // arpgInst
    borderRankChanged: 292, // arpgInst
    borderKillCountChanged: 293, // arpgInst
    borderRefreshTimes: 294, // arpgInst
    pendantTasksArrived: 295, // yupeiData
    pendantBoxesClaimed: 296, // yupeiData
    recipeChosen: 297, // bag
    compoundResult: 299, // bag
    taskCountsChanged: 300, // task
    storyTaskChanged: 301, // task
    taskCompletedEffect: 302, // task
    mainTaskProgress: 303, // task
    taskListChanged: 304, // task
    taskTypeAdded: 305, // task
    demonHuntArrived: 306, // task
    recoveryTimesArrived: 308, // task
    escortStarted: 310, // yabiao
    escortEnded: 311, // yabiao
    escortInfoArrived: 312, // yabiao
    escortPauseChanged: 313, // yabiao
    ownCartInView: 314, // arpgInst
    nestKillListArrived: 315, // nest
    nestTeamArrived: 317, // nest
    nestTeamCleared: 318, // nest
    nestRunState: 319, // nest
    nestResultArrived: 320, // nest
    crossServerListArrived: 321, // kuafu
    crossServerStateChanged: 323, // kuafu
    friendRecordChanged: 325, // friend
    teamInvitationsChanged: 327, // group
    teamApplicationsCleared: 328, // group
    teamLeft: 330, // group
    playerListArrived: 331, // group
    teamApplicationsHint: 332, // group
    playerTeamChanged: 333, // group
    teamPositionsArrived: 334, // group
    tradeInvitation: 335, // trade
    tradeCancelled: 336, // bag
    tradeStateChanged: 337, // trade
    buffListStale: 338, // arpgInst
    guildStorageLogArrived: 340, // union
    crossSiegeMapPanel: 341, // kuafusbk
    crossSiegeStateArrived: 342, // kuafusbk
    crossSiegeDefence: 343, // kuafusbk
    dragOverBagCell: 344, // bag
    dragOverWornSlot: 345, // player
    specialDragEnded: 346, // player
    shortcutKeysChanged: 347, // player
    cooldownStarted: 348, // player
    unused349: 349,
    latencyChanged: 350, // serv
    treasureBookChanged: 351, // cangbaotu
    treasureMapUsesChanged: 352, // cangbaotu
    treasureBossStateChanged: 353, // cangbaotu
    digInterrupted: 354, // cangbaotu
    skyCoffinWelfareChanged: 355, // boss
    titleDrawLevelChanged: 356, // fame
    titleSpecialCountChanged: 357, // fame
    gatherTargetInReach: 361, // arpgInst
    gatherTargetGone: 362, // arpgInst
    progressStarted: 363, // arpgInst
    progressStopped: 364, // arpgInst
    challengeTypeKnown: 365, // xuanShang
    chooseUseCountArrived: 366, // bag
    recycleChoiceChanged: 367, // bag
    recycleItemsChanged: 368, // bag
    recycleRowTicked: 369, // bag
    bountyArrived: 370, // xuanShang
    bossRowCountsArrived: 371, // xuanShang
    digCooldownChanged: 373, // arpgInst
    digProgressClosed: 374, // arpgInst
    shovelButtonShown: 375, // arpgInst
    itemUsed: 379, // bag
    wearLinkOpened: 380, // player
    equipInsured: 381, // insure
    insuranceAbandoned: 382, // insure
    operatorRewardsChanged: 383, // operData
    operatorLevelChanged: 384, // operData
    operatorOnlineTime: 385, // operData
    operatorBuffChanged: 386, // operData
    crazyRewardChanged: 387, // operData
    npcRowsStale: 388, // player
    buffTimesStale: 389, // player
    ladderTimedOut: 390, // arpgInst
    ladderFightEnded: 391, // arpgInst
    contractLevelChanged: 392, // activity
    levelRecordArrived: 393, // player
    activityGroup24Changed: 394, // angler
    button84Stale: 395, // activity
    battleOpenChanged: 396, // honourbattle
    nineHeavensState: 397, // jiutian
    nineHeavensMonsters: 398, // jiutian
    nineHeavensRank: 399, // jiutian
    goddessTime: 400, // jiutian
    serverDayChanged: 402, // serv
    healCooldownChanged: 407, // cure
    healTimesChanged: 408, // cure
    waveChanged: 409, // arpgInst
    guildInfoApplied: 410, // union
    goalVipChanged: 412, // goalVipData
    goalVipRewardChanged: 414, // goalVipData
    buffIconsStale: 415, // player
    skillCountChanged: 416, // arpgInst
    terminalRewardChanged: 417, // player
    mhStateChanged: 418, // player
    button10030Stale: 419, // activity
    button10038Stale: 420, // activity
    shareStateChanged: 421, // operData
    guildAssistCallsChanged: 422, // union
    guildAssistCallUpdated: 423, // union
    guildLordRankArrived: 424, // union
    guildLordRecord157006: 430, // union
    guildCapacityExtended: 431, // union
    personalBossListChanged: 432, // boss
    activityGroup99Changed: 436, // activity
    activityGroup1Changed: 437, // activity
    bagExchangeRecord: 438, // bag
    skillKeySelected: 440, // skill
    skillKeyDeselected: 441, // skill
    unused442: 442,
    limitedOfferIcon: 443, // activity
    bossDropCountsChanged: 445, // boss
    mapTablePointsStale: 447, // player
    challengeCountsChanged: 449, // boss
    activityHuntCountChanged: 453, // activity
    zombieHunterChanged: 454, // arpgInst
    walkModeChanged: 455, // arpgInst
    allianceRequestsChanged: 456, // union
    mergeTasksChanged: 458, // activity
    singleRechargeChanged: 460, // activity
    luxuryExchangeChanged: 461, // activity
    safeZoneChanged: 462, // player
    headInfoStale: 464, // arpgInst
    careerChangeRecord: 465, // player
    investmentButtonRefresh: 466, // activity
    fundBought: 467, // activity
    firstGetChanged: 468, // activity
    godSlayerEquipChanged: 469, // player
    specialBossChanged: 470, // activity
    mazeBossStateChanged: 471, // arpgInst
    expPoolChanged: 472, // player
    soulGemChanged: 473, // player
    divineStoneChanged: 474, // player
    equipIdentified: 475, // player
    equipDone13048: 476, // player
    fireMonkeyChanged: 477, // boss
    dailyInstanceWave: 479, // activity
    compoundTextsArrived: 480, // bag
    exclusiveCollectionChanged: 481, // activity
    fengyunGoalsChanged: 482, // activity
    boxDrawResult: 483, // bag
    bossOwnershipChanged: 484, // boss
    worldBossRankChanged: 485, // boss
    warehouseClosed: 486, // bag
    reliveDialogToggled: 487, // player
    button218Stale: 488, // activity
    hoardBossInView: 489, // arpgInst
    platformGiftChanged: 490, // operData
    strengthenResult: 491, // player
    strengtheningStoneEvent: 492, // activity
    wealthDiceUpdated: 493, // activity
    wealthDiceOpened: 494, // activity
    doubleRechargeChanged: 495, // recharge
    onlineTimeChanged: 497, // activity
    activityRecord4153: 498, // activity
    bossAnnouncement: 499, // chat
    blessingsChanged: 500, // bag
    blessingTextsChanged: 501, // bag
    inlaysChanged: 502, // xinfa
    gemPicked: 504, // xinfa
    occupationStateChanged: 505, // crossunionoccupy
    occupationOwnersChanged: 506, // crossunionoccupy
    captureCircleChanged: 507, // player
    platformMemberChanged: 508, // operData
    platformReceiveChanged: 509, // operData
    iceTreasureStateChanged: 510, // iceTreasure
    iceTreasureStockChanged: 511, // iceTreasure
    investmentChanged: 512, // activity
    mapHuntProgress: 513, // xunbao
    guildLevelExpChanged: 514, // union
    shareRecordsChanged: 515, // operData
    pearlRewardsChanged: 516, // activity
    pearlCountsChanged: 517, // xunbao
    cardFlipped: 518, // activity
    spiritRootRerolled: 519, // player
    weaponPrivilegeChanged: 520, // shenbing
    groupBuyChanged: 521, // activity
    equipSpiritChanged: 522, // player
    jinHuXianRuiChanged: 523, // activity
    privilegesChanged: 525, // privilege
    elixirsArrived: 526, // cuitiData
    elixirPointsPending: 527, // cuitiData
    talentsChanged: 528, // cuitiData
    talentRaised: 529, // cuitiData
    destiniesArrived: 530, // linggentianmingData
    destinyActivated: 531, // linggentianmingData
    destinyContinentClaimed: 532, // linggentianmingData
    siegeDonationsChanged: 533, // kuafusbk
    rebirthChanged: 534, // zhuansheng
    transformationChanged: 535, // huasheng
    medalChanged: 536, // xiuluoxunzhang
    mysticWeaponChanged: 537, // xuanbing
    rechargeFundChanged: 538, // activity
    storyTaskChosen: 539, // task
    heroLadderChanged: 540, // xiakeData
    heavenRoadChanged: 541, // tongtianroad
    sponsorExchangeChanged: 542, // zanZhu
    personalFirstDropsChanged: 543, // zanZhu
    sublimationChanged: 544, // linggenshenghua
    infusionChanged: 545, // zhulingdata
    lineageChanged: 546, // inherit
    advancementRoadChanged: 547, // activity
    crossStaminaChanged: 548, // kuafu
    mapBossesArrived: 549, // arpgInst
    petChanged: 550, // chongWu
    fateChanged: 551, // tianming
    starSoulChanged: 552, // xinghun
    fortuneSticksChanged: 553, // chouqian
    diceKingChanged: 554, // shaizi
    reincarnationTowerChanged: 555, // boss
    reincarnationFloorEnded: 556, // boss
    swordFundChanged: 557, // activity
    rechargeChallengeChanged: 558, // activity
    beastArtsChanged: 559, // shouJue
    beastArtLocksChanged: 560, // shouJue
    huntMilestonesChanged: 561, // activity
    imperialOrderChanged: 562, // huangbangling
    threeDayGiftChanged: 563, // activity
    allFirstChargesClaimed: 564, // recharge
    pendantLevelChanged: 565, // yupeiData
    pendantQuickFinish: 566, // yupeiData
    divineMightChanged: 567, // shenwei
    magicWeaponSlotsChanged: 568, // magicweapon
    treasureStoreDrawn: 569, // cangbaotu
    formationChanged: 570, // zhenfa
    luckyNumbersChanged: 571, // activity
    castleRevelryClaims: 572, // activity
    ringHuntCountsChanged: 573, // xunbao
    luckyHuntCountChanged: 574, // xunbao
    magicWeaponCellChosen: 575, // magicweapon
    newDailyRechargeChanged: 576, // recharge
    goldPavilionChanged: 577, // activity
    sectSkillsChanged: 578, // sectSkill
    freeEquipsChanged: 579, // activity
    bossTasksArrived: 580, // task
    skillAwakeningsChanged: 581, // skill
    statePageStale: 582, // player
    temperingStateArrived: 584, // shenmo
    temperingResult: 585, // shenmo
    fusedGemsChanged: 586, // longzhuangdata
    outfitSuitChanged: 587, // longzhuangdata
    outfitCellChosen: 588, // longzhuangdata
    dragonPassChanged: 589, // longHunZhanLing
    huntCountClaimsChanged: 590, // activity
    castingSlotChosen: 591, // shenzhudata
    bossPointsChanged: 592, // activity
    blessingValueChanged: 593, // activity
    monsterCardsChanged: 594, // tulu
    sacrificeCountsChanged: 595, // activity
    demonTasksChanged: 596, // tianmo
    demonHpChanged: 597, // tianmo
    ingotHeavenChanged: 598, // activity
    hellRoadStateChanged: 599, // diyuzhilu
    hellRoadRanksChanged: 600, // diyuzhilu
    lookRankChanged: 601, // shizhuangdunpaiup
    mountChanged: 602, // zuoqi
    mountedChanged: 603, // player
    moneyTreeChanged: 604, // yaoqianshu
    moneyTreeShaken: 605, // yaoqianshu
    forbiddenLandChanged: 606, // diyuzhilu
    ladderAchievementChanged: 607, // xiuLuoAchievement
    achievement5v5Changed: 608, // honourbattle
    ringTemperingChanged: 609, // player
    petEquipResult: 610, // chongWuEquip
    petEquipChanged: 611, // chongWuEquip
    petStrengthChanged: 612, // chongWuEquip
    ladderMatchState: 613, // honourbattle
    ruyiWheelChanged: 614, // activity
    ruyiRecordsChanged: 615, // activity
    ruyiResult: 616, // activity
    rouletteChanged: 617, // luckyRoulerre
    rouletteResult: 618, // luckyRoulerre
    ladderHistoryArrived: 619, // honourbattle
    activityEndTimeArrived: 620, // activity
    giftBagPlanChanged: 621, // bag
    emperorBossStateChanged: 622, // activity
    passUnlockArrived: 623, // activity
    attackerChosen: 624, // arpgInst
    campChanged: 625, // zhenying
    campPowerChanged: 626, // zhenying
    prestigeChanged: 627, // weiwang
    campPowerDetail: 628, // zhenying
    wineTablesChanged: 629, // arpgInst
    offlineReportArrived: 630, // guaji
    offlineReportClaimed: 631, // guaji
    millionRechargeChanged: 632, // activity
    valueCardsChanged: 633, // activity
    emperorBossAnnounced: 634, // activity
    emperorBossGone: 635, // activity
    randomGuildName: 636, // union
    goldenEggChanged: 637, // activity
    campTaskStateChanged: 638, // zhenying
    campTaskItemFound: 639, // zhenying
    spendCountChanged: 640, // activity
    treasureGroundChanged: 641, // baodi
    treasureWheelChanged: 642, // baodi
    treasureWheelResult: 643, // baodi
    chosenPacksChanged: 644, // activity
    chosenPackAsked: 645, // activity
    pexaGoalsChanged: 646, // activity
    cartChanged: 647, // store
    chaosGemChanged: 648, // player
    compoundRatesChanged: 649, // bag
    bookSwordChanged: 650, // tianshushenjian
    kickStateChanged: 651, // activity
    kickBallLanded: 652, // activity
    itemUseCountsChanged: 653, // bag
    remouldFinished: 654, // shenbinggaizao
    kingEquipChanged: 655, // kingEquipData
    kingCellChosen: 656, // kingEquipData
    kingCellMoved: 657, // kingEquipData
    treasureHouseChanged: 658, // activity
    realmChanged: 659, // player
    magicTreasureResult: 660, // xunbao
    treasureGiftPacksChanged: 661, // qianghualingbao
    treasureEnhancementChanged: 662, // qianghualingbao
    campEquipLevelsChanged: 663, // lingzhuangStrength
    emperorHeartChanged: 664, // diwangHertData
    upgradeEquipChosen: 665, // player
    chaoticPowerChanged: 666, // player
    mysticDoorChanged: 667, // door
    strangeFireChanged: 669, // yihuo
    weaponInfusionChanged: 670, // sbzhuhunData
    itemGroupCooldowns: 671, // player
    celebrityTapped: 672, // activity
    celebrityRanksArrived: 673, // activity
    meleeRewardsChanged: 675, // zhenYingLuanDou
    meleeCountersChanged: 676, // zhenYingLuanDou
    meleeRanksArrived: 677, // zhenYingLuanDou
    meleeMonsterHpChanged: 678, // zhenYingLuanDou
    luckyBossChanged: 679, // activity
    starSummonPanel: 680, // zhanXingData
    mantraChanged: 681, // jiuzizhenyan
    compoundPityChanged: 682, // xunbao
    assistPopupSwitched: 683, // assist
    assistQueueChanged: 684, // assist
    guardDefenceChanged: 685, // shiMuShaoZhu
    refiningSlotsChanged: 686, // bailiandata
    refiningResult: 687, // bailiandata
    stoneSynthesisDone: 688, // mingge
    newYearPrayerChanged: 689, // activity
    fateHuntChanged: 690, // mingge
    fateStoneStrengthened: 691, // mingge
    inscriptionsChanged: 692, // skill
    towerDefenceChanged: 693, // chuanqitafang
    wornFateStonesChanged: 694, // mingge
    signaturesChanged: 695, // qianming
    leagueInfoChanged: 696, // leaguebattleData
    leagueDonationsChanged: 697, // leaguebattleData
    leaguePrizePoolChanged: 698, // leaguebattleData
    leagueBetsChanged: 699, // leaguebattleData
    leagueBetRankArrived: 700, // leaguebattleData
    leagueKnockoutArrived: 701, // leaguebattleData
    leagueAuditionArrived: 702, // leaguebattleData
    leagueAuditionRank: 703, // leaguebattleData
    leaguePalaceScores: 704, // leaguebattleData
    leagueReadyCountdown: 705, // leaguebattleData
    leagueWinnerArrived: 706, // leaguebattleData
    leaguePromotionsArrived: 707, // leaguebattleData
    signatureEntryChosen: 708, // bag
    warriorOrderChanged: 709, // peak
    sacredVesselsChanged: 710, // shengqi
    passStateChanged: 711, // activity
    signInChanged: 712, // operData
    shareCountChanged: 713, // chat
    auditionCall: 714, // leaguebattleData
    knockoutCall: 715, // leaguebattleData
    titleLevelsChanged: 716, // fame
    freeVipChanged: 717, // freeVipData
    officialRankChanged: 718, // guanzhi
    bossAssistCountsChanged: 719, // boss
    heavenRoadFundChanged: 720, // activity
    weeklyBoardChanged: 721, // weektask
    dailyKillsChanged: 722, // activity
    trialTimesChanged: 723, // player
    recycleTrialEnded: 724, // player
    pickupTrialEnded: 725, // player
    carExchangeChanged: 726, // activity
    productCountsChanged: 727, // player
    payWheelChanged: 728, // activity
    patrolInfoArrived: 729, // autopatrol
    patrolStateChanged: 730, // autopatrol
    titleShopButtonRefresh: 731, // store
    extremeRecordChanged: 732, // jixiantiaozhanData
    extremeRankArrived: 733, // jixiantiaozhanData
    extremeDamageChanged: 735, // jixiantiaozhanData
    assistCallsChanged: 736, // chat
    upperLeftButtonAdded: 737, // activity
    timedPacksChanged: 738, // activity
    abyssRunsArrived: 740, // arpgInst
    remouldChanged: 741, // shenbinggaizao
    serverNamingChanged: 742, // activity
    serverNameAccepted: 743, // activity
    luckyDigitsChanged: 744, // activity
    runePicked: 745, // xinfa
    runeGroupTapped: 746, // xinfa
    tombRaiderChanged: 747, // mojin
    factionSkillTapped: 748, // mojin
    totemsChanged: 749, // union
    rechargeRebateChanged: 750, // recharge
    gmControlsStale: 751, // player
    conditionResultsChanged: 752, // activity
    guildEscortInfo: 753, // union
    guildEscortResult: 754, // union
    guildCartChanged: 755, // union
    worldLevelChanged: 756, // player
    summonBossChanged: 757, // activity
    guildDonationsChanged: 758, // union
    privateChatWaiting: 759, // chat
    inspirationChanged: 760, // arpgInst
} as const;

/** What the notifications carry; those that are not named here carry nothing. */
interface Payloads {
    /** Name. */
    [Notif.randomNameArrived]: string;
    /** Refusal code. */
    [Notif.inviteCodeRefused]: number;
    /** Whether more than currencies and systems' pieces changed. */
    [Notif.bagChanged]: boolean | undefined;
    /** Cells added. */
    [Notif.bagCellsAdded]: number;
    [Notif.quickUseCountAdded]: { id: number; addc: number };
    /** Worn list or change list. */
    [Notif.equipChanged]: (WornEquip | EquipChange | null)[];
    [Notif.godXuanEquipChanged]: In<13024> | In<13023>;
    [Notif.expChanged]: In<8003>;
    /** Level. */
    [Notif.groupVipLevelReached]: number;
    [Notif.expBuffSoon]: In<8003>;
    /** Changed skill record or none. */
    [Notif.skillsChanged]: NonNullable<In<9004>['skillBean']> | undefined;
    /** List type. */
    [Notif.guildListArrived]: number;
    [Notif.guildRedPacketSent]: In<23047>;
    /** Record {money}. */
    [Notif.guildRedPacketGrabbed]: In<23038>;
    /** Whether some may wait. */
    [Notif.swornGroupApplications]: boolean;
    /** Store type. */
    [Notif.storeListArrived]: number;
    /** 1 when a free refresh is left. */
    [Notif.mysteryStoreRefreshed]: number;
    /** Store row id. */
    [Notif.storePurchased]: number;
    [Notif.storeBargainArrived]: In<16010>;
    /** Activity id. */
    [Notif.surpriseGiftChanged]: number;
    /** Activity id. */
    [Notif.dailyGiftChanged]: number;
    /** Last entry. */
    [Notif.huntEquipRecord]: In<11016>[number];
    /** Config id. */
    [Notif.runeCompounded]: number;
    /** Day count. */
    [Notif.huntDayCountChanged]: number;
    [Notif.huntBoxListArrived]: number[];
    [Notif.runeSlotsChanged]: { index: number; itemId: number }[];
    [Notif.runeImproved]: { msg: unknown; levelNum: number };
    [Notif.luckyHuntCountChanged]: In<11032>;
    /** Record; reward ids from 4142. */
    [Notif.huntResultArrived]: In<11012> | In<11025> | number[];
    [Notif.huntResultShown]: In<11012>;
    /** False. */
    [Notif.systemButtonsFold]: boolean;
    /** Map type. */
    [Notif.fieldBossListChanged]: number;
    /** Map id. */
    [Notif.fieldBossHpChanged]: number;
    /** Chat line. */
    [Notif.chatLineArrived]: ChatMessage | CustomChatOb;
    /** Mode 1, 2 or 3. */
    [Notif.chatChannelMode]: number;
    /** Title id. */
    [Notif.titleWorn]: number;
    /** Task entry, or the number 300. */
    [Notif.taskGuide]: TaskInfo | 300;
    /** Code. */
    [Notif.inviteCodeArrived]: string;
    [Notif.activityRecord4098]: In<4098>;
    [Notif.activityWindowMove]: { actid: number; sub: number; acttype: number };
    [Notif.goalChanged]: In<4002>;
    [Notif.goalProgressChanged]: In<4012>;
    /** Record of 4005 or of 4018. */
    [Notif.activityRanksChanged]: In<4005> | In<4018>;
    [Notif.loginDaysChanged]: In<4019>;
    [Notif.weeklyRechargeChanged]: In<4006>;
    /** Record of 4008, none from 39103. */
    [Notif.finalRewardChanged]: In<4008> | undefined;
    /** `thisIndex`. */
    [Notif.wheelStateChanged]: number;
    [Notif.dialRewardChanged]: In<4039>;
    [Notif.ownActivityRankChanged]: In<4028>;
    [Notif.huntGiftCountChanged]: In<4017>;
    [Notif.purchasesChanged]: In<39011>;
    [Notif.singleLimitChanged]: In<4078>;
    [Notif.conditionActivitiesChanged]: In<4037>;
    /** Setting id. */
    [Notif.settingChanged]: number;
    [Notif.ownLookChanged]: { lid: Long; weaponId: number; clothId: number };
    /** Entry. */
    [Notif.petEntryAdded]: In<8012>[number];
    /** Button id. */
    [Notif.buttonTipStale]: number;
    /** State. */
    [Notif.activityButtonsFold]: boolean;
    [Notif.itemUseMarksChanged]: In<10012>;
    /** Button id (100 touch, 64 mouse). */
    [Notif.activityButtonRefresh]: number;
    /** Auto mode. */
    [Notif.autoModeChanged]: number;
    /** Tip record. */
    [Notif.rechargeTip]: unknown;
    [Notif.targetSelected]: Entity;
    [Notif.godBlessingArrived]: In<4073>;
    /** State. */
    [Notif.phoneBindingChanged]: number;
    /** Value. */
    [Notif.identityBindingChanged]: number;
    [Notif.starLevelChanged]: In<13026>;
    [Notif.refineLevelChanged]: In<13032>;
    /** 1 to show. */
    [Notif.potionOffer]: number;
    /** Row id. */
    [Notif.fightSkillChosen]: number;
    [Notif.buffAdded]: { entity: Entity; id: Long };
    [Notif.buffRemoved]: { entity: Entity | undefined; id: Long };
    [Notif.cooldownBuffAdded]: { entity: Entity; id: Long };
    [Notif.specialBuffRemoved]: In<70006>;
    /** End in seconds. */
    [Notif.summonReturnTime]: number;
    /** 0. */
    [Notif.ladderRankArrived]: number;
    /** Teams. */
    [Notif.allTeamsArrived]: In<126027>['PvpTeamBean'];
    /** End. */
    [Notif.strongholdPlayersArrived]: boolean;
    /** 999. */
    [Notif.autoFightStopped]: number;
    [Notif.borderMarksArrived]: In<79002>;
    [Notif.borderEnemiesChanged]: In<79003>;
    [Notif.borderEffectCount]: In<79005>;
    [Notif.borderOwnRankChanged]: In<79007>;
    [Notif.borderRewardsArrived]: In<79006>;
    /** Ranking list. */
    [Notif.borderRankChanged]: In<79004>;
    [Notif.borderRefreshTimes]: In<79014>;
    /** Recipe row. */
    [Notif.recipeChosen]: Row<'compound'> | undefined;
    [Notif.compoundResult]: In<31004>;
    [Notif.taskCountsChanged]: TaskInfo;
    [Notif.storyTaskChanged]: TaskInfo;
    /** Task entry or none. */
    [Notif.taskListChanged]: TaskInfo | undefined;
    [Notif.nestRunState]: In<83017>;
    [Notif.nestResultArrived]: In<83016>;
    /** Record {type}; type 5 = applications. */
    [Notif.friendRecordChanged]: { type: number };
    /** See conflict. */
    [Notif.teamInvitationsChanged]: number;
    /** 1 nearby, 2 friends, 3 guild members. */
    [Notif.playerListArrived]: number;
    /** Whether some wait. */
    [Notif.teamApplicationsHint]: boolean;
    [Notif.playerTeamChanged]: In<101024>;
    [Notif.teamPositionsArrived]: In<101026>;
    /** Seconds left. */
    [Notif.tradeInvitation]: number;
    /** Grid index. */
    [Notif.dragOverBagCell]: number;
    /** Slot. */
    [Notif.dragOverWornSlot]: number;
    [Notif.cooldownStarted]: { type: number; param: number };
    /** Target. */
    [Notif.gatherTargetInReach]: Entity;
    [Notif.progressStarted]: { totalTime: number; limitTime: number; typeStr: string; callback?: CallBack3 };
    /** Count. */
    [Notif.chooseUseCountArrived]: number;
    /** Item ids. */
    [Notif.recycleItemsChanged]: number[];
    /** Row or nothing. */
    [Notif.recycleRowTicked]: Row<'huishou'> | undefined;
    /** HUD button id (105 touch, 58 mouse). */
    [Notif.bountyArrived]: number;
    /** Flag. */
    [Notif.shovelButtonShown]: boolean;
    /** Item id. */
    [Notif.itemUsed]: number;
    /** Tab or 0. */
    [Notif.wearLinkOpened]: number;
    [Notif.operatorLevelChanged]: In<139004>;
    [Notif.operatorOnlineTime]: In<139006>;
    /** Record {monsterCount}. */
    [Notif.waveChanged]: { monsterCount: number };
    [Notif.skillCountChanged]: In<21005> | In<79015>;
    /** Whether calls remain. */
    [Notif.guildAssistCallsChanged]: boolean;
    [Notif.guildLordRankArrived]: In<157002>;
    [Notif.guildLordRecord157006]: In<157006>;
    [Notif.bagExchangeRecord]: In<10041>;
    /** Shortcut name. */
    [Notif.skillKeySelected]: string;
    /** Shortcut name. */
    [Notif.skillKeyDeselected]: string;
    [Notif.limitedOfferIcon]: { show: number; nowovertime: number };
    [Notif.luxuryExchangeChanged]: In<4126>;
    /** Button id. */
    [Notif.investmentButtonRefresh]: number;
    /** Record, or the flag `equipFirstGetTips`. */
    [Notif.firstGetChanged]: In<4078> | boolean | undefined;
    /** Record {wave, monsterNum}. */
    [Notif.dailyInstanceWave]: In<206003>;
    /** Result texts. */
    [Notif.compoundTextsArrived]: In<31011>;
    [Notif.fengyunGoalsChanged]: In<4131> | In<4147> | In<4164>;
    [Notif.boxDrawResult]: In<207002>;
    /** False opens, true closes. */
    [Notif.reliveDialogToggled]: boolean;
    /** Owner's name. */
    [Notif.hoardBossInView]: string;
    /** Success. */
    [Notif.strengthenResult]: boolean;
    [Notif.activityRecord4153]: In<4153>;
    [Notif.bossAnnouncement]: string;
    [Notif.blessingsChanged]: In<31015>;
    [Notif.blessingTextsChanged]: In<31016>;
    /** Gem item id. */
    [Notif.gemPicked]: number;
    /** 1 own, 2 server-wide. */
    [Notif.mapHuntProgress]: number;
    /** Card record. */
    [Notif.cardFlipped]: In<4175>['FanPaiInfoBean'];
    /** Value. */
    [Notif.weaponPrivilegeChanged]: number;
    [Notif.talentRaised]: unknown;
    /** Task id. */
    [Notif.storyTaskChosen]: number;
    /** Boss respawn record. */
    [Notif.mapBossesArrived]: unknown;
    /** Record {state}. */
    [Notif.reincarnationFloorEnded]: { state: number };
    /** Task id. */
    [Notif.pendantQuickFinish]: number;
    [Notif.divineMightChanged]: In<243001>;
    [Notif.ringHuntCountsChanged]: In<11032>;
    /** Cell record. */
    [Notif.magicWeaponCellChosen]: magicGridData;
    [Notif.newDailyRechargeChanged]: In<39108>;
    /** 0 fused, 1 split, or none. */
    [Notif.fusedGemsChanged]: number | undefined;
    /** [cell, list index]. */
    [Notif.outfitCellChosen]: [cell: BagEquipGridData, list: number];
    /** [type, index]. */
    [Notif.castingSlotChosen]: [type: number, index: number];
    [Notif.ringTemperingChanged]: In<13076>;
    [Notif.petEquipResult]: In<258005>;
    [Notif.ruyiResult]: In<4230>;
    /** Won items. */
    [Notif.rouletteResult]: In<263003>;
    /** Occupied tables. */
    [Notif.wineTablesChanged]: In<71057>;
    [Notif.emperorBossAnnounced]: string;
    /** Name. */
    [Notif.randomGuildName]: string;
    /** [item id, kind]. */
    [Notif.campTaskItemFound]: [itemId: number, kind: number];
    [Notif.spendCountChanged]: In<4250>;
    /** Index. */
    [Notif.treasureWheelResult]: number;
    /** Pack record. */
    [Notif.chosenPackAsked]: unknown;
    [Notif.compoundRatesChanged]: In<31021>;
    [Notif.kickStateChanged]: In<4256>;
    /** Cell. */
    [Notif.kingCellChosen]: KingEquipCell;
    /** Cell. */
    [Notif.kingCellMoved]: KingEquipCell;
    [Notif.magicTreasureResult]: In<31023>;
    /** Ranked player or none. */
    [Notif.celebrityTapped]: unknown;
    /** Flag. */
    [Notif.starSummonPanel]: boolean;
    /** Count. */
    [Notif.compoundPityChanged]: number;
    [Notif.refiningResult]: In<13060>;
    [Notif.fateStoneStrengthened]: In<280016>;
    /** Entry. */
    [Notif.signatureEntryChosen]: unknown;
    /** 1 to show. */
    [Notif.auditionCall]: number;
    /** 1 to show. */
    [Notif.knockoutCall]: number;
    /** 1 started, 0 stopped. */
    [Notif.patrolStateChanged]: number;
    /** Damage. */
    [Notif.extremeDamageChanged]: Long;
    /** Runs. */
    [Notif.abyssRunsArrived]: In<71082>;
    /** Rune item id. */
    [Notif.runePicked]: number;
    /** Group index. */
    [Notif.runeGroupTapped]: number;
    [Notif.factionSkillTapped]: { evt: unknown; cfg: unknown };
    /** Cart record. */
    [Notif.guildCartChanged]: unknown;
    /** World level record. */
    [Notif.worldLevelChanged]: In<8077>;
}

type NotifId = (typeof Notif)[keyof typeof Notif];

/** A task goes on, tasks come or go, the first one of its type is there: whatever shows tasks or their dots hears all three. */
export const TASK_NEWS: readonly number[] = [Notif.taskCountsChanged, Notif.taskListChanged, Notif.taskTypeAdded];

/** Notification id -> its data. */
export type NotifData = { [Id in NotifId]: Id extends keyof Payloads ? Payloads[Id] : undefined };

/** The arguments of a window's `update`: testing the id tells the type of the data. */
export type NotifArgs = { [Id in NotifId]: [id: Id, data: NotifData[Id]] }[NotifId];
