/** Names by the value that they have or answer while their owner is missing; `none`: `undefined`, `long`: the zero id. */
export type Answers = { readonly [value: string]: string };
/**
 * Each alias maps to a pair whose order matters: index 0 holds fields, index 1 operations. Inside
 * each, the key is the value written as text and the string lists the names sharing it, separated
 * by spaces, so one value needs only one key. For example, `zhuansheng: [{ 0: 'cfgId lv' }, {
 * none: 'updateInfo' }]` gives 0 for both fields and `undefined` for the operation. An owner
 * without fields still needs an empty first object, as `forge` has. This type checks only that
 * shape: a misspelt name or a malformed value key inside it still compiles.
 */
type Members = Record<string, readonly [fields: Answers, operations: Answers]>;

/** Alias of `gd` -> its fields, then its operations. */
export const NEUTRAL = {
    player: [
        {
            0: 'career sex roleCreateTime sid wdState sdState level levelParam expPopAll jingyanchi reinLzNum vipLevel vipExp power totalPower equipBasePower shenqiEquipPower zxPower daoDaoYuanBaoNum punishmentNum curJingJieLevelId mhIsAct shareCount lastShareTime titleId fashionId weaponId fazhenId petId douliId zujiId dqfashionId qieGeId fashionWing underlineState petOverTime mainUIState transTime timeStamp chongWuLV shenWeiLV zhenFaLV atkNum startTime',
            '9': 'mSkillHandCount',
            '14': 'handyCount',
            '20': 'mSkillHandKeyStartIndex',
            '100': 'attIntval',
            long: 'uid exp upgrade',
            null: 'unionid asuramid yuekaInfo ZZyuekaInfo tiyanTimeInfo gmChangeCareerInfo underlineinfo petData killRolePanelXY choseEquip otherPlayer',
            '""': 'roleName randomName',
            '-1': 'createClient reviveBuffCd',
            true: 'havePlayer main_show waitToStart isfirstHandyKey',
            false: 'createRole isAndiGet zuoqiState zuoqiState2 killMonsterSet isTest',
            '{}': 'vipAwardDic freeVipAwardDic attribute rechargeInfo teQuanCardInfo spBuff spBuffCd otherPlayerLongzhuang otherPlayerEquip otherOldLingGenXiLianBean oldLingGenXiLianBean newLingGenXiLianBean equipInfo strengthInfo settingDic itemKeys itemGroupCdDic mSkillHandDic',
            '[]': 'customShortCutkeyUItypes qihunInfo teJieInfo equipIndex_8 equipIndex_4 tejieEquipIndex_7 tejieEquipIndex_6 mijiEquipIndex_12 shenbingEquipIndex_12 wuLueEquipIndex_24 shengXiaoEquipIndex_12 handyKeys handItemKeys keysindex',
            '{"shenlong":false,"endTime":0}': 'slBuff',
        },
        {
            0: 'getAtk getCustomShortCutkeyByUIType getLinggenXiLianAllPInfen getLinggenXiLianPinfen getShiQuFanWei getTejieTotalLv changePropoty getDDYBNum getposMin getposMax',
            none: 'attributeChange changeCustomShortCutkey changeEquip changeGodXuanEquip changeRoleName changeRoleSettingInfo changeSCState changeSdState changeShenQiEquip changeShiShenEquip changeVipInfo changeWdState changeZhuxianEquip changeZZEquip destroyMxs getEquipByPos getExpBuff getZZEquip initBaseInfo initStrengthInfo resoverFulingData sendChose setBaseInfo setEquipInfo setExp setExpLevelUID setGodXuanEquipInfo sethandyKeys setKillPanelXY setMhActState setOtherPlayerEquip setOtherPlayerLingGen setRandomName setRoleSettingInfo setShenlong setShenQiEquip setShiShenEquip setTotalPower setVipAwardArr setZhuxianEquipInfo updataJingJie updateAllLingegen updateCdTime updateChangeCareerInfo updateDDYB updateEquipJingLianLv updateFuHunInfo updateHunDunFuHunInfo updateIdentifyInfo updateLinggen updateMxsHpMp updateQiHunInfo updateQStarNum updateRechargeInfo updateShenShiFuHunInfo updateStrength updateTeJieCuiLian updateTeQuanCardInfo updateTiyanTimeInfo vipFreeAwardArr wearEquip getSettingValue setPower setBasicAttribute checkPickupLevel useHandItem usehandyKey changeBindSJState updateActivityAngler setVipInfo',
            false: 'autoPet canUpOneByEquip checkAllHintByDD checkAllHintByKing checkFulingPower checkLingGenMinLv fulingMax jingJieRed teJieCuiLianRed checkWearByItemId checkCustomShortCutKey getZuFuIsCanUp getZuFuRed',
            true: 'checkPinkuUp checkShowDropName sameCareer',
            null: 'getCfgByEquip getCurCuiLianInfo getSetState',
            '[null,null,0,0]': 'getLingEquipLv',
            '""': 'getRandomName',
            '[]': 'getEquipCfgInfo',
        },
    ],
    map: [
        {
            0: 'curMapId mzBossId',
            '1': 'autoMoveStep',
            null: 'mzBossLid config lastTouchedPoint mapTransmitPointData',
            '[]': 'safeArea',
            '-1': 'autoMoveDir',
            false: 'joyEnd',
            '{}': 'attractLid',
        },
        {
            null: 'caluOnePath findPath',
            true: 'checkCanStand',
            none: 'enterMap updateRockerMoveStep prepareToEnterMap gotoStagePoint removeUnWalk',
            false: 'isCSPos isSafe',
            '[0,0]': 'getBlockCellXY',
        },
    ],
    bag: [
        {
            0: 'binding_gold money binding_money cqb bind_cqb fame allmoney emptyItemGridCount maxItemGridCount addGridCount bagUseItem exchangeNum giftBagOpenNum giftBagOpenMaxNum s_maxGridCount',
            '5': 'handItemCount',
            '61': 'allItemGridCount',
            '300': 'shouJieItemGridCount',
            '10001': 'handItemGridStartIndex',
            '{}': 'bagDic handItems itemCount coins itemCDs itemSurplusNum itemUseCount boxReward ViewShowId recycleCfg reTraderCfg recycleLog recycleLids xunbaoRecycleLids myTradeItemByLid tradeItem',
            '[]': 'itemList equipList xinfaList baoshiList tuluList petEquipList MingGeEquipList wenzhouList shoujueList useItemTipsViews wearEquipTipsArr blessStrArr giftBagOpenInfo storageList',
            '[20009067,20008067]': 'kongjianyaoshis',
            true: 'jiPinRecycleBoo benZhiYeRecycleBoo comPound compoundSelect equipFirstGetTips bagLuckyWheelShowEff bagRandomBoxShowEff bagFullTipTag showDiscardAlert',
            false: 'autoRecycleBoo autoRonglianBoo fuHunRecycleBoo quickCompoundBoo storageFast',
            null: 'playGold',
        },
        {
            0: 'checkItemByType2 getCount getMohunId getBadMarkId getShenbingBoxid getShenbingPercent',
            '1': 'getPosType',
            none: 'change changeAddCount changeKillmonster checkLuoyangDeliver getShenqiItem sendReqGiveUpItem sendReqUseItem setBagInfo setItemUseCount setItemUseNum showErrArrs2 showLack showUseOverEffect tradeItemChange updateBlessInfo updatecck updateEquipJingLianLv updateExchange updateItemUseCount updateJiaoxie updateQStarNum updateRecycleLog updateStorage updateStorageGridCount useItem wearEquip getLidFromItemId sendReqTradeItem storageInfo clickHandler updateItemUseNum updateGiftBagOpenInfo removeCurWearEquipTips storageIn useUnionZHL storageCostItems recycle offerSinceLevel someTipsShowOrHinde updateCoin getXilianCostByType',
            false: 'checkCompound checkCompoundInGroup checkEnoughCost checkFaBaoAllRed checkIsCostByItemId checkRuneHint updateAllHundunXilianHint checkItemOverlying canUseHandItem checkAutoUse qianKunDaiOpen ifUsedAndTurnTo checkZhenYanHint checkZhenYanChangeHint checkBlessHint checkFabaoHecheng checkFaBaoHechengByCfg checkRuneHintBySubType checkHundun CanUpOne checkHundunCost',
            '[]': 'autoRecycle getLidArrFromItemId getListByType2 getPosListByType getSubtype getHundunEquipPosList',
            '""': 'getGridCondition',
        },
    ],
    inst: [
        { 0: 'operateBool', null: 'sbkScore', false: 'isShield', '{}': 'itemUseMark' },
        { none: 'sendReqEnterArpgMapMessaged' },
    ],
    union: [
        {
            0: 'unionLevel unionJuYiExp leftCoinDonateCount leftItemDonateCount contribution contributionHistory joinCd extend todayCount todayMoney todaySendMoney sbkFPState sbkFPTime sbkOpenCount sbkStartTime diaoxDieCoolTime nextChallengetId onlineNum tutenDayNum deliverYaBiaoTime',
            '3600': 'sbkLastTime',
            false: 'haveUnion isUnionYaBiao closeActivityAvce _farAway',
            null: 'unionInfo unionPosition sbkLeaderBean sbkSecondBean sbkThirdBean sbkFPInfo warlordUnion unionChallengetInfo myAssData unionYaBiaoInfo unionYaBiaoResult biaoCheEntityInfo2',
            '""': 'unionName',
            '[]': 'unionLogList unionList unionApplyList unionAffairApply unionMemberList unionRedPackList unionRedPackRecordList sbkFPRewardState sbkHistory sbkCurPersonList sbkAllPersonList unionChallengetRankInfo rankRewardInfo unionBossInfo unionSkill storageLog',
            '[1,1]': 'doReqSetInfo',
            '{}': 'unionSettingDic unionWarList unionAllianceList tutenDic biaoCheAllEntityInfo',
        },
        {
            0: 'getUnionBossTrueHp getUnionPosition getJuanXianNumById getttMinLv',
            false: 'CanUpShenhuang checkJuanXianRed updataTTHint checkHintByType tutengUpCanCost',
            none: 'changeMemberPosition changeUnionActiveInfo changeUnionName changeUnionSettingInfo clearUnionInfo getRoleInfoByLong getSbkCurRankInfo getWarlordUnion resoverJuanxianDt setAssistInfo setRedPackInfo setShobakHistoryInfo setShobakMBInfo setShobakRankInfo setStorage setTutengData setUnionLzInfo setUnionOwnMapInfo setUnionRelation updateAssisterList updateAssistState updateBeInvitedInfo updateDatiFood updateKuaFuUnionList updateSingleAssistInfo updateStorage updateUnionAnnounce updateUnionBossInfo updateUnionInfo updateUnionList updateUnionListState updateUnionSkillInfo updateUnionYaBiao updateUnionYaBiaoResult updateZeroUnionDonate zhaoHuanUnionBoss updateMapUnionYaBiaoInfo changeUnionApplyList changeUnionBossList changeUnionChallenget changeUnionChallengetRank setFirstRewardId GetCall setStorageLog setUnionSkillInfo setMyAssData setUnionAffairApply updateUnionYaBiaoInfo updateDuoQiName setJuanXianState getttInfoByType',
            '""': 'getZJLDesc getUnionPositionLang',
            '[]': 'getCostBuyType',
        },
    ],
    serv: [
        {
            0: 'port openDay openTime createDay hefuDay hefuTime hefuCount curZeroTime curWeekDay servertime',
            '""': 'host loginName restartServerMsg',
            false: 'reconnecting restartServer enterComp hefu',
        },
        { none: 'stopHeartBeats startHeartBeats heart' },
    ],
    skill: [
        {
            0: 'arpgNextSkill useSkillInMove',
            '-1': 'usingSkillid',
            null: 'roleSkillObject',
            '{}': 'skillCDs EnHanceDic summonDic',
            '[]': 'arpgNextSkillPoint useSkillInMovePoint globalBuffSkillids skillJueXin',
        },
        {
            0: 'getSkillJueXinTotleLv getLvByType',
            none: 'changeSkillInfo changeSkillSpecial clearMoveUseSkill clearNextSkill setCallPet setSkillEnhance setSkillnfo updateSkillJueXin getNowCfgByType getNextCfgByType',
            false: 'checkMinWenHint checkSkillJueXinRedHint isCd checkMP checkPassiveSkill checkSkillIsLearn checkSKillJueXinHint checkRedByType',
        },
    ],
    xunbao: [
        {
            0: 'dayCount activitydayCount xunbaoCounts xunbaoTime zhongYuanXunBaoCount jiaRiXunBaoCount activityFreeTime xunbaoQuality',
            '[]': 'records myRecords equipRecord SzBoxArr dropEntitys extraProbabilityArr',
            '{}': 'actDayCountById teJieXunBaoCountDic mibaoNewCount longzhuData Xunbao8888List warehouses lixianWarehouses shenjiaData',
            false: 'xunbaoRecycleFlag xunbaoTips isJumpXunbao XunBaoShowEff shenjianInitCreateItem',
            true: 'isXunbao',
            null: 'xunbaomsg Xunbao8888Info xunbaoWaAct',
        },
        {
            false: 'checkAllLingbaoRed checkRedByPage checkXunbaoRecycleHint isItemShowArrow getCountByStr',
            none: 'clearXunbaoEntity compoundExtraProbability setActivityRecordsInfo setChangeRecord setEquipRecord setLingbaoResult setRecordsInfo setSZBoxInfo setWareHouseInfo setXunbao8888Info setXunbaoMap showActivityHuntResult showHuntResult udpateShenjiaXunbaoPerson udpateShenjiaXunbaoQuanfu updateChoujiangNew updateCompound2ExtraProbabilityInfo updateLixianWarehouseInfo updateLongZhuData updateTeJieXunBaoCount updateXunbao8888Info updateXunbao8888Log xunbaoEnd runeCompound addEffDrop checkXunBaoCreate autoRecycle setRunesInfo changeRunesInfo runesImprove runesPosition',
        },
    ],
    angler: [
        {
            0: 'union_show union_store union_store_jl union_zhboss union_tzboss union_slboss union_active union_apply union_redpackage union_zhenying equip_fuhun hefuLevEnough bag_hasItemCanBeUse first_charge email_read baodian_read fashion sevenAngler activityArmRecycleHint activitySuitRecycleHint activitySingleArmHint activityZhuanshuHint rongyaobaozangHint',
            false: 'enabled zs_levelup equip_shenshi_fuhun equip_hundun_xiangqian guajiaHint kuafuHint fashionduanzaoHint shenbingduanzaoHint yaoqianshuHint sevenDayLuxury xinfaHint baoshiHint unionDonateHint personalBossHint diShaTaskHint xingGuanTaskHint txdyHint h5ShareHint h5BuffHint h5SignHint strengthHint guanzhiHint douqiHint chongwuHint zhouwenhint',
            '{}': 'activity_groups activity_groups_hint onceRedDic',
        },
        {
            none: 'checkActivityAngler checkAllAngler checkBaoDianRead checkDailyCharge checkEmailRead checkEquipFuhun checkEquipHunDunXiangQian checkFashionAnger checkFirstCharge checkGuanZhiHint checkHasItemCanBeUse checkKuafuHint checkRongyaobaozangHint checkTxdyHint checkUnionAngler checkUnionDonateHint checkXunBaoCan1 checkZsLevelUp updateAnglerChange checkActivityRecycle checkActivitySingle checkActivityZhuanshu checkSevenDayLuxury checkSevenAngler checkFashionduanzaoHint checkShenbingduanzaoHint checkEquipShenShiFuhun checkZiZhiLingWu checkGuajiHint checkDouQiHint checkChongWuHint chceckZhouWenHint checkYaoqianshuHint checkPersonalBossHint checkStrengthHint checkH5ShareHint checkH5BuffHint checkH5SignHint checkDiShaTaskHint checkXingGuanTaskHint checkArpgBossAnger checkGoldBattleFieldCan checkFuncOpenReward checkRoleSkillAngle checkUnderLine checkHefuStore checkXinfaHint checkBaoshiHint checkRuneEquipHint checkBagHCAngler prepareCheck prepareCheckAll updateLogic',
            false: 'checkCompoundAngler checkEquipduanzaoHint checkGuanmingHint',
        },
    ],
    boss: [
        {
            0: 'lumodupNum gmTreasureFuli goldBossNum goldBossDayNum',
            '1': 'bossSel MingGeSel fuliSel',
            '{}': 'arpgBossInfoDic arpgBossTimeDic arpgMapTimeDic arpgBossSetDic bossDoubleDic materialbossdic dupCountData bossTypeCount arpgMapInfo bossDropCount bossDropAddCount bossnum bossbuynum',
            true: 'isbossRemin actBtnState oldActBtnState',
            '[]': 'reliveSet',
            null: 'lunhuitaData worldBossHurtRank worldBossResultHurtRank rankData fireMonkeyInfo',
        },
        {
            0: 'getYsValleyCount getBossMaxCountById getBossAssistInfo',
            false: 'chechTianGuanRed checkCanShowDialog checkFeishengshilianHint checkPersonalBossHint isDakuafumap iskuafumap',
            none: 'finishStage getmonsterHp setAllBossDropCount setArpgBossSetInfo setBossAssistInfo setGoldBossDic setGoldBossInfo setLunHuiTaData setLunHuiTaInfo showWorldBossClosePanel teamZhaoHuan unionZhaohuan updateAffiliationNum updateARPGBoss updateBossHp updateCount updateGoldBossInfo updateGoldBossNum updateReliveSet updateWorldBossHurtRank updateBossDropCount setAllBossAddDropCount updateAllBossAddDropCount checkTianGuanData setDuplicateCount updateDuplicateCount',
            '[]': 'getGlobalByBossType getBossListByType',
            null: 'getBossDropCount',
        },
    ],
    forge: [{}, { none: 'cloneEquip copyEquip' }],
    chat: [
        {
            0: 'platformShareNum lastSendMsgTime lastEnterChannel from',
            '1': 'lastSendMsgChannel',
            '200': 'startHight',
            '{}': 'chatMsgDic siliaoDic xiezhuInfo',
            '[]': 'symbol sendMsgHistory privateChatHistoryRoleValues',
            false: 'LookUnion chatHeighterBool',
            null: 'talkToId',
            '""': 'talkToName',
        },
        {
            '""': 'checkMsgSpecialSymbol',
            none: 'onRecivedAnnouce onRecivedAnnouce2 onRecivedMsg removeMsg sendGetPlayerInfo updatePrivateChatHistoryData updateXiezhuInfo storageFindPrivateChatRoleInfo',
            false: 'checkMesg',
        },
    ],
    online: [{}, { none: 'setOpenDay' }],
    fame: [
        { 0: 'titleCaoLv caoSpecialNum mingjianglv', '{}': 'titleDic titleTypeName', '[]': 'titlePosInfo cosDic' },
        {
            0: 'getMaxFashionLv',
            none: 'addTitle putgrowup putOnTitle removeTitle titleLevelChange updataTitleList updateRoleOnTitle updateTitlePosInfo putOffTitle updateTitleCaoLv updateTitleSpecialNum growupchange',
            false: 'checkAllMingjiangHint checkAllSuitHint checkAllTitleHint checkAllZuoQiHint checkMingjiangHint checkSelectAnger checkZqUp canShowBtn canUpOne canUpBySuit checkSuithasAllTitle checkRoleHint',
            '[]': 'getFashingTypeList getFashionAttrs',
        },
    ],
    insure: [{ '{}': 'insureEquip' }, { none: 'updateInsureEquip' }],
    fcm: [
        { 0: 'time bindIdentityState isAdult', false: 'statue fcmOpen' },
        { none: 'changeBindIdentityState settime disConnectHandler' },
    ],
    email: [{ '[]': 'emails baodians' }, { none: 'changeEmailInfo removeEmail updateEmailInfo' }],
    fuli: [{ 0: 'showInviteCodeBtn needinviteCode', '""': 'inviteCode' }, { none: 'changeInviteCode' }],
    activity: [
        {
            0: 'renHuangBossState ContractLevel yupeiLv buyGiftDay maxRound sbkuanghuan xunbaoCount moneyShengYanNum specialActivityBossBornTime specialActivityBossEndTime unlockKaoshangling mapCreateTime cid showOperKivoButton deliverId newYearState',
            '1': 'loginRewardDefaultIndex selectGroup RankType',
            true: 'checkJiaRiBossH checkHongBaoBossH firstOpenlieshashangcheng showAlert wangZheLianGouShowTip sevendayLoginIsShowTip showTipsbox231 clickChongwuleyuan',
            false: 'specialActivityBossAlive XunLongZhuanPanTick isCheckBox qiYuFirstRedhint isChouCaishenye',
            '{}': 'activitygroups activityranks activityRankMyData activityfinal weeklyTotalCharges xunbaoTimes yuanbaoNum loginDays myRankdata dailyRebateDays queryActivityStateData actTimeDic grouptimes xunbaoSum buyCountInfo specialDay lingFuCountDic tongTianFundStateDic masterTrialGift masterTrialGar suitPowers ShenBingPowers conditionActivity actDicByType charge3to4 hefuleichong xinchunleichong guoqingleichong dayGiftBean dayTokenBean sevenGift millionTaskStatusArr rewardListInfo aDiscountInfo LuxuryExchargeArr RechargeDoubleInfo weekendMaster touZiAlreadyBought isFirstOpenLim czJiJinDataDic qiYuDataDic Jianghu huiKuiHaoli chaoZhiShuangKaInfo chaoZhiShuangKaHint baojiDic fuliReward fuliWheelInfo fuliWheelInfo2 ruyiZhuanpan ruyiJilu xydialReward dialData fanpaiInfo luckyBaokuData huntPointRewardMessage zjdData mibaoDic BossJiFen summonBossInfo mingRenTangRankInfo mingRenTangWangQiRankInfo singleLimitArr RecycleArr sevenDic freeEquips onlineTimeInfo MergeServerInfo',
            '[]': 'investmentInfo jijin LongZhuRewards fengyunwinData equipCollectProgress recycleLog curMingJiangShowInfo',
            null: 'tongTianFundInfo millionMoneyData pexaInfo zanZhuTiaoZhanInfo libaozixuanInfo tuangouInfo dianQiuInfo miBaoHaoLi tianXuanInfo dailyBossTimes qianghuashiInfo caishenyeInfo cangJinGeInfo renHuangJiSiData luckyBossInfo newYearShakeInfo qufuNameInfo conditionResult dailyKillMonsterInfo carTagExchangeInfo lastFirstGetMsg offstore tianXuanActCfg curMingRenTangActMsg sevendayLoginCurSelectInfo',
            '""': 'baojiAnnounce',
            '{"luckyNumber":-1,"numberList":[]}': 'xinYunDuoKuiInfo',
            '{"dailyPoint":0,"totalPoint":0,"rewardDrawList":[],"dailyTaskInfoList":[]}': 'crossInfo',
        },
        {
            0: 'canFuliRewardByActId isLongZhuReward checkMillionHint getLingFuCount getQiYuDay getRenHuangJiSiCount isRewardByActidandId getTzNewRewardStateByIdx getFengyunTargetByID getCZJiJinDay getDay getAct3to4Day getActHeFuLeiChongDay getLongHuntCount getDaBiaoGoal getNowRewardNum costvalue getRewardIsMaxDayById getPayTime getJijinLoginDay checkJiJinTime getActJDay getOneState getBaokuRewardState getRandomNumberByCfgId getCrossCurStep getCrossTaskState',
            false: 'bossFuLiHint ChckHasZpCount checkActivityGroupOpen checkAllHintByActId checkBossComingHint checkcontentlibao checkFengyunIsCanRecv checkFengyunSingleHint checkHaocheduihuanHint checkHuiKuiHaoLiRed checkIsTouZi checkJiangHuNewAllRed checkJingHuaAllRed checkKaiFuTeHuiLiBaoHint checkKaoshanglingHint checkLieshashangchengHint checkLuckyBossHint checkMeirihuoyueHint checkMergeServerHint checkMingJiangJingjiHit checkNewyearPrayHint checkOneGiftHint checkOneRechargeHint checkOnlineTimeHint checkOnlineTimeRechargeHint checkPayTZHintByAid checkPexaHint checkQianghuashiHit checkRenHuangJiSiHint checkSMStoreHint checkSMStoreHint2 checkStoreAngler checkSurGIftHint checkTianShiTouZiHint checkTouziHintByAid checkXsjxHint checkXunbaoHint checkYiyuanlibaoHint checkZaJinDanHint checkZanZhuHint checkZhongYuanXunBaoHint2 checkZhongYuanXunBaoRed crossTaskCanMove getBaoJiRed getCZJiJinRedhint getDaBiaoRed getDianQiuRedHint getExchangeShopRed getQiYuRedHint getWangZheZhengBaHint lcRechargeRewardHint shoulingshilianHint tongTianFundRed updatebosspaihang zhiGouHint checkTouZiHint checkTouZiDay checkTouziShow isTrueHeFuCount checkTianShiTouZiShow isQiYuFinish checkHideJianghuPanel rechargeRewardCfgHint checkSBKuangHuanHint checkActivityPurchargeGiftShow checkLuckyChoujiang checkLzHunt checkBaoKuHint getZhiGouClicked RechargeIsOver checkActivityPopOpen checkXinChunLeiChong checkGuoqingLeiChong rechargeRewardHint checkMiBaoHaoLiHint CheckHeFuHint xinShiJingXiHit checkInvestmentShow checkjijinHint checkjihuo isPianDian isZhuDian checkOneActivityOpen checkGiftPack checkZhouMoDaLiHint checkLuckyRouletteHint canBuy checkFengyunIsCanRecvByID checkFinshTouzi checkFinishTianShiTouZi checkHasBuyAll updatetongjianjijin getIsRecharge getIsDayReward mingJiangState',
            none: 'changeActivity changeActivity2 changeActivityConfig changeMasterInfo changeRecycle changeSevenGiftInfo changeSingleLimitInfo checkReqActivityData checkTouZiReward getGodBless getRecycleLog mergeRedEquipTip resConditionResult resoverFuliLiBao setBaoJiData setDialInfo setJianghuZhanLieng setPayTZData setRecycleInfo setRenHuangBossState setSbkUnionInfo setSevenDayInfo setSingleLimitInfo setTouZiBuyInfo setTZSpecialDay setXyDialRewardInfo setZhiGouClicked showOperActiveButton updataRankData updateActivity updateActivityFinalReward updateActivityRanks updateActOverTime updateADiscountInfo updateBaokuData updateBossJiFen updateBossKill updateBurden updateCarTagExchangeInfo updateChaoZhiShuangKaInfo updateCMDResEnterDailyDuplicateMessage updateCMDResFengYunBiShengTargetTypeCountMessage updateConditionActivity updateCostYuanbao updateCrossInfo updateCZJiJinData updateDailyKillMonsterInfo updateDailyRebateDay updateDianQiuInfo updateEveryDayGift updateFanpai updateFengyunwinData updateFengyunWinPoint updateFreeEquip updateFuliWheel2Info updateFuliWheelInfo updateGuanMingInfo updateHefuBossJf updateHuiKuiHaoLiData updateHuntGiftNum updateHuntPointRewardMessage updateInvestmentInfo updateJinfo updateJinHuXianRuiData updateLibaozixuanInfo updateLingfuCount updateLogindays updateLongZhuInfo updateLuckTreasure updateLuckyBossInfo updateLuxuryExcharge updateMasterGarInfo updateMasterInfo updateMergeServer updateMergeServerBean updateMiBaoHaoLi updateMiLing updateMillionMoney updateMingRenTangRankInfo updateNewYearShakeInfo updateoffstore updateOneRecharge updatePexaInfo updateQieGeJiAlthletic updateQiYuData updateQueryActivityStateData updateRechargeDoubleInfo updateRenHuangBossAlive updateRenHuangJiSiData updateRuyiData updateRuyiJilu updateRuyiResult updateSBKuangHuan updateShenBingPowers updateSingleFanpai updateSpecialBoss updateSuitPowers updateSummonBossInfo updateSurpriseGift updateTianXuanInfo updateTongTianData updateTuanGouInfo updateUnlimitReward updateUnlockKaoshangling updateWeekendMaster updateWeeklyChargeNum updateXianshiData updateXinYunDuoKuiInfo updateXunbaoCount updateYuanBaoTianTang updateZaJinDan updateZanZhuTiaoZhan clearMergeRedEquipTime updateMasterGiftInfo getChoicePreset getShowType getMingRenTangWangQiActMsg updateMingRenTangRoleShow checkChaoZhiShuangKaHint updateDailyBossTimes updateCMDResRandomDailyDuplicateMessage',
            null: 'checkMingRenTangActMsg getActivityBean getActivityBean2 getActivityGoal getFengyunDataByID getFuliRewardByActId getInfoByactId getQiYuConfig getrechargeCfg getgoalBean getTzNewBean getInfoByLibaoId getCZJiJinConfig getfanliAct getLeichongAct getLeichongActNew checkLeichongActNew getTzList getJinfoBytype getSuperDataByQuDao getdataByAct',
            '[]': 'getDayMasterTrialInfo getInTimeLibao getZhanLingCfgByactId getZhanLingCfgByactId2 getTouZiList getAllRewardById getJlist getNewList',
            '{"activityId":0,"rewardList":[],"rechargeTime":0,"cfgId":0,"rechargeCount":0}': 'getQiYuData',
            '{"activityId":0,"rewardList":[],"rechargeTime":0,"cfgId":0,"rechargeCount":0,"roundDay":0,"lastTime":0}':
                'getCZJiJinData',
            '{"count":0,"money":0}': 'getTakenOut',
        },
    ],
    recharge: [
        {
            0: 'dayTotalRecharge dayTotalRechargeNew allChargeState allChargeState_real maxRechargeId vipfuliHint',
            '1': 'firstTotalGetBol',
            '[]': 'dayPayRewards rechargeIds',
            '{}': 'dayPayRewardsNew PurchaseInfo',
            null: 'doubleRechargeInfo rechargeBackInfo',
            true: 'isShowRechargeAlert',
        },
        {
            false: 'checkNewLeiChongHint getRechargeBackHint',
            none: 'checkShowSuperVip payCallBack setDayPayInfo setDoubleRechargeInfo setLeiChong setRechargeIds updataPersonalTailorInfo updataPurchaseInfo updatavipfuliInfo updateDayPayInfo getRechargeBackStatus setFirstCharge showRechargeTips',
        },
    ],
    setting: [
        { 0: 'guajitype mapDeadCount', true: 'showBuyYaoRemind', '[]': 'allmapid' },
        {
            0: 'getYaoItemid',
            none: 'checkSuperGuajia clearMapGuaji stopcheck chiyao autoBuySuiji autoKillSelectMonster goHome',
        },
    ],
    douqi: [{ 0: 'cfgId' }, { false: 'checkHint checkUpgrade' }],
    arpgInst: [
        {
            0: 'fightModel freeAutoSkllID findMonsterid findNPCid findCaiJiid dieCount dupstate mapskillid mapskillLevel digCd biqiRank biqiScore biqiKill biqiBossTime biqiBossEnd biqiBuffTime guwuTimes myGoldTimes myDiamondCount dreamlandTime SlaveState cfgId createTime endTime',
            '1': 'biqiMyGroup',
            none: 'autoFightType',
            true: 'hpRemindBol issafe',
            '-1': 'clickType',
            false: 'shiftKey ctrlKey isDuoqi diging cbtRunning tiantiTimeOut',
            null: 'miningTargetUid fanjiPlayer shenYuanTime shenYuanRank jianjiMonsterInfo treasurePoint mDialogNPC monsterPanelInfo Slaveinfo',
            '[]': 'biqiRankData jiqingpaodianData enemyArr playerMonsterArr',
            '{}': 'monsterPanelInfo2',
        },
        {
            none: 'addShowBuff openNPCDialog removeShowBuff setAutoFight setNowSkillCount updateMonsterPanelInfo updateReviveBuffCd updateSpecialBuff stopMinig checkAttackYou setPlayerMark reliveHandle updateZombieHunter updateMiGongBossState',
            '[]': 'getAttackerName',
            false: 'UpdateAttackYou checkMyAttack getShiftKey checkCJCorpse',
            '""': 'getFightModelStr',
        },
    ],
    nest: [
        { null: 'teamData rewardinfo progress' },
        { none: 'updateProgress setKillList setTeamInfo setTeamList', '-1': 'getScoreById' },
    ],
    kuafu: [{ '[]': 'bossList', false: 'iskuafu kuafuTips', none: 'tiliState' }, { none: 'enterInKuafu setListData' }],
    friend: [
        { '[]': 'friendList zuijinList choudiList hmdList applyList' },
        { none: 'changeFriendList updateFriendList', false: 'isInHeiMingDan' },
    ],
    group: [
        { null: 'myTeam teamMember applyInfor fromId', '[]': 'invitations nearTeam nearPlayer myFriend unionMember' },
        {
            none: 'applyInforUpdate myTeamUpdate setallteamMember updateOtherPlayerGroupid updateTeamIcon nearTeamUpdate invitationsUpdate',
            false: 'isTeamMenber',
        },
    ],
    trade: [
        { null: 'invitator tradeTargetUid', '""': 'tradeTargetName', '{}': 'tradeState', false: 'tradeClose' },
        { none: 'invitUpdate stateUpdate' },
    ],
    task: [
        {
            0: 'leftFreeCount leftAcceptCount ChuMotimes rcgiveuptimes curSelectTaskSmallId',
            null: 'currentMainTask ingTaskid ChuMoTask',
            '{}': 'dailyTaskDic unfoldDic',
            '[]': 'bossTaskList',
            true: 'isAutoGoTask isAutoTransfer h5TaskTouchbol bosstaskShowAlert',
            false: 'firstautoGoTask isIngTaskGo stopAutoTask',
        },
        {
            0: 'getTypeFirstTask getTaskPinkID',
            false: 'canUpSevenTask canUpSevenTaskByGroup getUnintBaotuRed getUnionTaskRed getXingGuanTaskRed upAllSevenTaskState',
            none: 'dailyTaskUpdate deleteDailyTask gotask setAllTaskInfo showXingGuanTip sortList transForTask jumpToNpc updateBossTaskInfo updateChuMoTaskInfo updateRecoverytimes UpdateTaskProcess completeAutoTask checkChangePos showpanel setgoaltask dealGuide',
            null: 'getDayReward getSevenTaskInfo',
        },
    ],
    yabiao: [
        {
            0: 'emsMaxNum emsNum tubao emsId localRobCount endTime emsType emsMaxNumKf emsNumKf emsIdKf kfRobCount emsMove carMapId',
            long: 'lid',
            false: 'isAuto _farAway',
            none: 'carGridX carGridY',
        },
        {
            0: 'getBiaoCheGroup',
            none: 'autoEms closeNotice getBiaoCheConCfg getEmsResult showAutoMark startCheck updateEms updateRobCount clearAttackNotice underAttack requestStart updateEmsState',
            false: 'getFarWay isDoubleEms',
        },
    ],
    cangbaotu: [
        {
            0: 'cbtLeftCount cbtBossState bookItemid',
            null: 'cangBaoTuStoreInfo',
            '[]': 'bookDugIndexs bookReward',
            false: 'isMoBai',
        },
        {
            0: 'checkCanPick',
            false: 'checkCost sendCaiji',
            none: 'getCbtBossState getPos getReward updateCangBaoTuStoreInfo updateCbtCount',
        },
    ],
    xuanShang: [
        {
            '{}': 'allTypeData hintData killData mapMonsterNum mapMonster1Time allNumData typeNumData shoulingtopdic',
            true: 'finishXuanShang',
            none: 'minType',
            '[]': 'shoulingtoparr',
        },
        {
            0: 'getRelTime',
            false: 'checkFuLiBossGuiShuTimes checkHint isXsAllComplete',
            none: 'setXuanShangData setMapMonsterNumber setMapMonsterTime setAllCsNumData setshoulingtop setType4BossData',
        },
    ],
    funcopen: [{}, { none: 'getOpenListInfo updateCompleteInfo updateRewardsInfo' }],
    cure: [{ 0: 'cureCd cureCd2 curetimes', true: 'curebol' }, { none: 'updateCd' }],
    goalVipData: [
        { 0: 'lv dayReward', '{}': 'goalLevelStateDic rewardStateData goalData' },
        {
            none: 'changeGoalInfo changeRewardState getLastId updateData initKillVipList',
            false: 'checkGRewardHint checkRedhint canGet checkHint checkHintByLv',
        },
    ],
    store: [
        {
            0: 'refreshState refreshState2 buyNum gouWuCheBuyCount',
            '{}': 'storeInfoDic storeListDic storeBargain',
            true: 'storeBuyShowAlert smStoreRefreshCostAlert',
            '[]': 'gouWuCheItems',
        },
        {
            0: 'getStoreItemPrice',
            '10': 'getGouWuCheNowDiscount getGouWuCheNextDisCount getGouWuCheDiscount',
            none: 'changeStore changeStore2 commonBuy getFreshTimeById updataStoreBargain updateGouWuCheItems updateStore toBuy',
            '-1': 'getAllLimitCount getLimitCount',
            '[]': 'getStroeListById',
            false: 'isGouWuCheEnd gouWuCheFull getBuyZanZhuStore',
        },
    ],
    operData: [
        {
            0: 'operLv operVipExtra operNormalLv crazyState giftZorpState loginDay wxShareState operBuffId',
            '{}': 'operRewardInfo operOnlineTime shareInfo',
            null: 'blueInfo gifts signInfo memberInfo receiveInfo',
        },
        {
            0: 'getRewardState',
            false: 'checkGiftReceived checkOperIdStateHint checkReceived checkOperStateHint checkIsHeZi',
            none: 'getOperOnlineTime getOperRewardInfo reportPlatformInfo setPlatformGift updateWxShareInfo updateQuibPlatInfo updateReceiveInfo updateSignInfo getRewardInfo sendLQDremuRewardMsg getOperLv getOperBuff getCrazyReward updateMemberInfo updateShareState',
            '""': 'getGroup getBtnLabel',
        },
    ],
    honourbattle: [
        {
            0: 'kf5v5MatchState isopen kf5v5MyTeam nowqzjdkillnum qzjdgetkillnum myScore myRank myCamp qzjdMyscore',
            false: 'isWzzbMap is5v5',
            '{}': 'panelInfoDic wzzbrolearr strongholdarr kf5v5RoleDic allBuffPanelInfo',
            '{"leftCount":0,"leftBuyCount":0,"matchState":0,"recoverTime":0,"recHis":[],"todayWinCount":0,"playerBean":null}':
                'wzzbCountInfo',
            null: 'scoreInfo wzzbFightInfo wzzbResultInfo wzzbRankInfo allTeamInfo teamInfo qzjdtotalscore qzjdpanelinfo kf5v5PanelData kf5v5ResultData qzjdmayinfo myBuffPanelInfo',
            '[]': 'otherPlayerInfo wzzbHitroys allRoleInMap',
            '{"level":0,"count":0,"receiveRec":[],"receiveDic":{},"rewardRedHint":false}': 'achievement5v5',
        },
        {
            none: 'closeAddProcess resultRank setrandombuff startAddProcess updateAchievement5v5 updateAllBuffPanelInfo updateAllPlayerInMap updateAllStrongHoldInfo updateAllTeamInfo updateBuffInfo updateExitTeam updateMatchState updateOtherPlayerInfo updatePanelInfo updateQzjdGetReward updateQzjdKillNum updateQzjdPanelInfo updateQzjdPersonalInfo updateQzjdRankInfo updateRankInfo updateScoreInfo updateStrongHoldInfo updateStrongHoldMyScore updateStrongHoldToTalScore updateTeamInfo updateWzzbCountInfo updateWzzbFightInfo updateWzzbHistroy updateWzzbRankInfo updateWzzbResultInfo',
            false: 'getAchievement5v5PanelRedHint_2 getAchievement5v5PanelRedHint',
            '[]': 'getAchievement5v5TaskList',
        },
    ],
    asuram: [{ '[]': 'asuramApplyList' }, {}],
    kuafusbk: [
        {
            null: 'kfSbkMapInfo kfSbkDefenceInfo kfSbkInfo kfSbkLeaderBean kfSbkSecondBean kfSbkThirdBean',
            '""': 'unionName',
            '{"count":0,"oldcount":0,"shaChengJuanXianBean":[]}': 'resShaChengJuanXianInfoMessage',
        },
        {
            0: 'getJuanXianBuff',
            none: 'updateDefenceSiegeInfo updateMapPanelInfo updateSbkPanelInfo updateShaChengJuanXian',
        },
    ],
    paimai: [
        {
            '-1': 'selectTab',
            none: 'curRank',
            '{}': 'myPutonListData',
            '[]': 'dealRecordList costBackData',
            false: 'paimaiUnionHit',
        },
        { '[]': 'getRecordListByTab', false: 'checkCanToPai', none: 'getItemPaimaiparam' },
    ],
    xinfa: [
        {
            '{}': 'baoshiInfo xinfaInfo wenYuList zhouWenTotalLv zhouWenTotalAttr',
            '[]': 'itemIdList',
            null: 'zhouwenhintlist zhouwenhintItem',
        },
        {
            false: 'checkBaoshiHint checkCostItems checkHunshiHint checkZhouWenHint checkHunshiSubHint checkBaoshiSubHint checkHunshiIndexHint checkBaoshiIndexHint',
            '[]': 'getItemList getZhouWenItems',
            none: 'getZhouWenId initXinfaInfo updateXinfa updateZhouWenData',
            '[null,null]': 'getZhouWensSuit',
        },
    ],
    crossunionoccupy: [
        { 0: 'curNpcId', null: 'crossunionoccupyInfo rid', '[]': 'allNpcInfo' },
        { none: 'updateAllNpcInfo updateCrossUnionOccupyInfo' },
    ],
    iceTreasure: [
        { null: 'changanmijingInfo changanmijingItemInfo' },
        { none: 'updateChangAnMiJingInfo updateChangAnMiJingItemInfo' },
    ],
    cuitiData: [
        {
            0: 'hasPoint numType1 numType2 tmpUseCount tmpOnlyCount',
            '1': 'choseChangePoint',
            '20': 'MAX_USE_COUNT',
            null: 'danyaoData tianfuLvDic',
            '{}': 'tmpUseDanyaoDic',
        },
        {
            0: 'getTianfuLv getChooseDanyaoOne getTmpOnlyCount',
            false: 'checkDanyaoRed checkTianfuRed checkRed checkNextCfg',
            none: 'updateDanyao updateTianfu updateTianfuOne getPointCfgByType getDanyaoByType setChooseDanyao resetDanyao getDanyaoCfg getDanyaoNextCfg danyaoUp',
        },
    ],
    privilege: [
        {
            0: 'pickup',
            '{}': 'privilegeInfo',
            false: 'zidonghuishou bag cangku',
            '""': 'use',
            null: 'batchPickup autoRecycle',
        },
        { 0: 'getPrivilegeValue', false: 'checkRedHint checkPrivilege', none: 'updateInfo updatePrivilege' },
    ],
    linggentianmingData: [
        { '[]': 'tianmingList chenghaoList' },
        {
            0: 'canChenghaoByType checkupHint getCanlockByBagId getCanlockById getHasNum getPage getTianmingArea',
            '1': 'getOpenArea',
            false: 'canOpenShenghua checkRed',
            none: 'resoverChenghao resoverlock updteAllList',
        },
    ],
    zhuansheng: [{ 0: 'cfgId lv' }, { none: 'updateInfo' }],
    huasheng: [{}, { none: 'updateInfo' }],
    xiuluoxunzhang: [{ 0: 'cfgId lv jlv xxnum', false: 'redHint' }, { none: 'updateInfo' }],
    xuanbing: [{ 0: 'cfgData lv jjlv', none: 'title', false: 'redHint h5updateHin' }, { none: 'updateInfo' }],
    yihuo: [
        { 0: 'count buyCount', '[]': 'cfgData' },
        { 0: 'getsumLv', none: 'updateInfo' },
    ],
    xinghun: [{}, { none: 'updateInfo' }],
    tianming: [
        { 0: 'sumLv', null: 'cfgData', '{}': 'typeLvDic infoByTypeDic', '[]': 'typeList' },
        { 0: 'getCurSerInfo', none: 'getPage updateInfo', false: 'h5updateHin updateHin' },
    ],
    chouqian: [{ false: 'redHin ChouQianPanTick', null: 'cfgData' }, { none: 'updateInfo' }],
    shaizi: [{ false: 'redHint', null: 'cfgData' }, { none: 'updateInfo' }],
    xiakeData: [
        { null: 'xiakeRewardData', '[500,501,502,503]': 'TASK_CHONGZHI' },
        {
            0: 'canReward getProgress getNowLv',
            false: 'checkTaskAndReward checkRewardRed checkAllTaskRed HasOneReward checkRedByGroup',
            none: 'updatexiakeReward getTaskCfg getActivityData',
            '[]': 'getXiakeList getxiakeTaskCfgs getTaskByType',
            null: 'getNowXiake getNextXiake',
        },
    ],
    tongtianroad: [{ 0: 'cfgId receive yestConfigId' }, { false: 'checkDailyRewardsHint', none: 'updateInfo' }],
    zanZhu: [
        { 0: 'duiHuanRechargeLeft exchangedItem2' },
        {
            0: 'getYuanBaoMax getGeRenShouBaoState',
            false: 'getGeRenShouBaoHint getHuiShouRedHint',
            none: 'updateGeRen updateRMBExchangeMessage updateRMBInfoMessage getDuiHuan1Message getDuiHuan2Message',
            '{}': 'getGeRenData',
        },
    ],
    linggenshenghua: [
        { 0: 'maxUseCount', '[1,2,3,4,5,6,7,8,9,10,11,12]': 'SHENGXIAO_POS', '[]': 'svrData landSelects' },
        {
            0: 'checkUpOne getAllLevel getExpByPos getLvByPos getPointByItemid',
            '""': 'getAllAttr',
            none: 'getAllSuitLvCfg resolverData',
            null: 'getChoseCfg',
            '[]': 'getQuickList',
            false: 'checkMax',
        },
    ],
    inherit: [
        { '[]': 'inheritLvArr' },
        {
            0: 'getLvByType',
            '1': 'getUseBuffCfgId',
            false: 'checkRed checkData',
            none: 'updateInheritInfo getNewCfgByType',
        },
    ],
    zhulingdata: [
        { '[]': 'levelData POS_LIST' },
        {
            0: 'getlvByPos',
            false: 'canUPone checkHint isMax',
            null: 'getcfgLvByPos getChosePosLvCfg getUpCfg',
            '["",""]': 'getColAttrByPos',
            '""': 'getPosName',
            none: 'resoveFail resovleData',
            '[]': 'getcfgsByPos',
            '{}': 'getCounts',
        },
    ],
    chongWu: [
        { '99999': 'cfgId' },
        {
            0: 'getChongWuLevel getZuoQiLv',
            false: 'checkSuitShow getLevelUpHint getSelectHit',
            none: 'updateChongWu',
            '[null,null]': 'getSuitConfig',
        },
    ],
    chongWuEquip: [
        { '{}': 'equipInfo' },
        {
            0: 'getConfigIdByPos getCountBuySkillId_otherPlayer getCountBySkillId',
            false: 'getStrengthenHint getStrengthenHintByPos',
            none: 'initPetEquipInfo updatePetEquipInfo updatePetStrengInfo',
        },
    ],
    shouJue: [
        { 0: 'lockNum', '4': 'maxLock', '[]': 'equiped lockArr' },
        {
            none: 'changeEquiped changeLock getShouJue updateEquiped updateLock sendLock getLockCost getQiangHuaConfig',
            false: 'getQiangHuaHint canQiangHua',
        },
    ],
    huangbangling: [{ null: 'data' }, { false: 'checkData', none: 'updateData' }],
    shenbing: [{ 0: 'tequanInfo' }, { none: 'SetXinTequan' }],
    shenbinggaizao: [
        { null: 'data', '{}': 'posName' },
        {
            0: 'getMinLvByType',
            false: 'checkRedDots',
            '[]': 'getCfgsByType',
            none: 'getCurSuitCfg getInfoByPos updateShenBinInfo',
        },
    ],
    yupeiData: [
        { 0: 'cfgId dailyPoint', '{}': 'dailydic', '[]': 'receivedArr' },
        {
            0: 'checkRewardById',
            false: 'checkAllHint checkHint checkHintChoseId checkZnHint checkCanUp checkReceived',
            none: 'getCanGetCfg getNowLvCfg initData setQuick updateCfg updateReceived',
        },
    ],
    shenwei: [
        { 0: 'yaZhiLevel', '""': 'desc', '[]': 'beans' },
        { 0: 'getShenWeiLvByType', false: 'checkRed getRedState getRedState1', none: 'getShenWeiCfgByLv updateData' },
    ],
    shenmo: [{ null: 'info upInfo' }, { none: 'getLevelByType setInfo updateInfo' }],
    magicweapon: [
        { null: 'kongData', '{}': 'gridsData' },
        {
            false: 'checkAllRed checkRedByPos',
            none: 'createShowItem dazao getCfgById resetTempData sendChose updateKongData',
            '""': 'getAttr formatAttr',
        },
    ],
    zhenfa: [
        { 0: 'suitLevel', null: 'zhenFaData' },
        {
            0: 'getZHenFaLevel getZuJiLevel',
            false: 'getZhenFaLevelUpHint getZuJiLevelUpHint',
            '{"zhuFuTime":0,"baoJi":0,"progress":0,"level":0,"type":3}': 'getZuJiData',
            none: 'updateCMDResMagicCircleInfoMessage',
        },
    ],
    sectSkill: [{}, { 0: 'getLevel', false: 'canLevelUp checkRedHint', null: 'getCfg', none: 'updateData getCfgById' }],
    longzhuangdata: [
        { '{}': 'longHunRongHeNewInfo suitLvId' },
        {
            0: 'getAllLv getEndSubtypeByType1 getStartSubtypeByType1 offsetCompoundType offsetType getAllLv_chat getAllLv_other HasAttr getTypeByItemid getLevelByItemid getLvByPos',
            false: 'checkHechengHint checkItem checkLongZhuangAllRed checkRedByEquip checkRongheRed checkRoleRed HasBagItemsByType',
            '[]': 'getBagItemsByType positionsOf',
            none: 'getDefaultCost updateLongHunInfo updateLongHunRongHeInfo updateSuitLv',
        },
    ],
    longHunZhanLing: [
        { '{}': 'longHunZhanLingInfo longHunZhangLingHint' },
        {
            0: 'getUnlockState',
            false: 'getRedHint checkRedHint',
            none: 'updateLongHunZhanLing',
            '{"activityId":0,"zlCount":0,"recharge":0,"reward1":[],"reward2":[],"reward3":[]}': 'getData',
        },
    ],
    jiutian: [
        { 0: 'nvshenTime', '{"jiFen":0,"killCount":0,"reward":[]}': 'jiuTianInfo', '[]': 'jiuTianMonsterInfo ranking' },
        { none: 'updateCommonRankingMsg updateJiuTianInfoMsg updateJiuTianMonsterInfoMsg updateNvShenTimeMsg' },
    ],
    shenzhudata: [
        { '[401,402,406]': 'typeArr', '{"401":"斗笠","402":"盾牌","406":"面纱"}': 'typeNameDic' },
        { false: 'checkRedByEquip checkShenZhuHint', null: 'getEquipByType', none: 'sendChose' },
    ],
    tianmo: [
        { null: 'tianMoTaskInfo bossHpInfo' },
        { false: 'getTianMoRedHint', none: 'updateBossHpInfo updateTianMoTaskInfo' },
    ],
    tianshushenjian: [{}, { 0: 'getLevelByType', none: 'updateInfo' }],
    diyuzhilu: [
        { null: 'diyuzhiluInfo diyuzhiluRankInfo wudichengjindiInfo' },
        { none: 'updateDiyuzhiluInfo updateDiyuzhiluRankInfo updateWudichengjindiInfo' },
    ],
    shizhuangdunpaiup: [
        { '{}': 'curInfoDic shengjieDicByType' },
        { false: 'duiPaiCostEnough shiZhuangCostEnough', none: 'initCfg updateInfo' },
    ],
    tulu: [
        {
            null: 'tuluDataInfo',
            '[]': 'unlockedHandbookCids requiredRewardCids monsterCardProgress',
            '{"1":[1,16],"2":[17,28],"3":[29,36],"4":[37,40],"5":[41,60]}': 'tuluIndex',
        },
        {
            0: 'getTotleLevelByLand getTuLuLvByIndex',
            false: 'checkCangBaoGeHint checkCangBaoGeHint_group',
            none: 'tuLuInfo',
        },
    ],
    qianghualingbao: [
        { '[]': 'qianghua libao' },
        {
            0: 'getCountByGiftId getLevelByPos getLingBaoSuitMinRank',
            false: 'checkAllLingbaoEquipRed checkEquipRed checkEquipRedByPos',
            none: 'updateLingBaoLibaoInfo updateQiangHuaLingBaoInfo',
        },
    ],
    lingzhuangStrength: [
        { '[]': 'strengthInfo' },
        {
            0: 'getLevelByPos getSuitLv',
            false: 'checkAllLingZhuangEquipRed checkEquipRed checkEquipRedByPos',
            none: 'updateStrengthInfo',
        },
    ],
    weiwang: [
        { null: 'weiWangInfo' },
        { 0: 'getWeiWangLevel', false: 'getLevelUpHint getLingQuHint getTaskHint', none: 'updateWeiWangInfo' },
    ],
    baodi: [{ null: 'data zhuanPan' }, { none: 'updateInfo updateZhuanPanInfo' }],
    luckyRoulerre: [{ null: 'luckyRouletteData' }, { none: 'updateDataInfo' }],
    zuoqi: [
        { 0: 'zuoqiId', '{"cfgId":0,"titleId":0,"exp":0,"suitLevel":0}': 'zuoqiInfo' },
        { none: 'updateZuoQiInfo' },
    ],
    yaoqianshu: [{ null: 'yaoqianshuInfo' }, { none: 'updateYaoqianshuInfo' }],
    xiuLuoAchievement: [
        { 0: 'level count', '[]': 'receiveRec', '{}': 'receiveDic', false: 'rewardRedHint' },
        { false: 'getAchievementPanelRedHint_2 getAchievementPanelRedHint', none: 'updateData', '[]': 'getTaskList' },
    ],
    zhenying: [
        {
            0: 'chooseZhenYing lastExit banzhuanInfo bzCount ctCount',
            null: 'ZYShiLiInfo ZYShiLiDetailInfo bzCfg',
            '{}': 'banzhuanTime',
        },
        {
            0: 'checkBagItemByType',
            none: 'nextAssist onUnionExit updateBanZhuanInfo updateBanZhuanTimeInfo updateChooseZhenYing updateZYShiLiDetailInfo updateZYShiLiInfo addAssistData getZhenYingBanZhaunCfg',
        },
    ],
    guaji: [
        { null: 'liXianGuaJiInfo', '[]': 'liXianGuaJiGetRewardInfo' },
        { none: 'checkGuajiOpen updateLiXianGuaJiGetRewardInfo updateLiXianGuaJiInfo' },
    ],
    kingEquipData: [
        { '{"1":{"start":801,"end":810}}': 'getPosData', true: 'canClick', '[]': 'posList' },
        {
            0: 'getPosLvByType',
            false: 'chechHitByType checkHintByPos',
            null: 'getPosCfgByType getDataByType',
            '[]': 'getSuitLvByType',
            none: 'setData choseCell ClickCellToWeen',
        },
    ],
    diwangHertData: [
        { '[]': 'svrData' },
        { 0: 'getLv getAllLv', false: 'checkRed canUpOne', none: 'resovleData getCfg' },
    ],
    door: [{ null: 'doorInfo' }, { none: 'updateDoorInfo' }],
    sbzhuhunData: [
        {},
        {
            '1': 'getPosLv',
            false: 'canShowZhuHun checkAllred checkRedByPosOrBtn',
            '[null,null]': 'getPosLvCfg',
            '[null,0,null,0]': 'getSuits',
            none: 'updateInfo',
        },
    ],
    zhenYingLuanDou: [
        {
            false: 'isInMap taskHint',
            '[]': 'rewardList',
            null: 'warInfo hpInfo',
            '{"killPlayerRank":[],"unionScoreRank":[]}': 'rankData',
        },
        { false: 'isLuanDouMap', none: 'updateHpInfo updateRank updateReward updateWarInfo' },
    ],
    zhanXingData: [
        { '1': 'selectId', '[160111,160112,160113,160114]': 'mapIdArray' },
        { none: 'setInfo updateZhanXingTiaoZhan updateZhanXingZhaoHuanPanel' },
    ],
    jiuzizhenyan: [{ null: 'jiuzizhenyanInfo' }, { none: 'updateJiuzizhenyanInfo' }],
    assist: [
        { true: 'notice', '[]': 'dataList' },
        { none: 'removeAssist setNotice updateSbkData updateTaotaisaiData updateUnionData updateZhenYingLuanDouData' },
    ],
    bailiandata: [
        {
            '{"319":"法宝","320":"守护","321":"勋章","322":"玉玺","323":"军鼓"}': 'posName',
            '[319,320,321,322,323]': 'equipPos',
            '{}': 'EquipPosData',
        },
        {
            0: 'getLevelByPos getOthePosLv getMinLv getOtherMinLv',
            false: 'checkHint checkUpByPos',
            '["",""]': 'getAttrStr',
            none: 'getCfgByPosLv qianghuaScuess setData',
            '[]': 'getCfgsByPos',
            '[null,null]': 'getPosCfgAttrByLv',
            '{"cfg":null,"active":false}': 'getSuitCfg',
        },
    ],
    shiMuShaoZhu: [{ 0: 'currentIntegral count lowerGuard seniorGuard monsterDieCount' }, { none: 'updateData' }],
    mingge: [
        {
            0: 'progress curPos',
            false: 'mingGeUpRed minggeDress mingGeHeChengRed MingGeTick',
            '[]': 'cfgData eventList huishouSelects',
            null: 'equipInfo shengjiData',
            '{}': 'lieMingShengJiDic',
            '[1,2,3,4,5,6]': 'huishouTpes',
        },
        {
            none: 'changeEquip changeQianghua getCostList getEquip rowOf setEquip strengthen updateInfo',
            false: 'findEquipByUseType getCurListCanDress getMingGeRed',
            null: 'findUpCfg',
        },
    ],
    chuanqitafang: [{ '1': 'selectIndex', null: 'chuanqitafangInfo' }, { none: 'updateChuanqitafangInfo' }],
    qianming: [
        {
            null: 'curQianMingInfo',
            '{}': 'qianMingInfoDic qianMingEquipInfoDic qianmingByItemIdDic qianmingByTypeIdDic',
        },
        { '[]': 'getEquipList', false: 'qianMingRed', none: 'updateInfo' },
    ],
    leaguebattleData: [
        {
            0: 'jiangJin',
            null: 'DFLSInfo DFLSBattleInfo huangGongScoreInfo gameReadyCountDownInfo winUnionInfo',
            '[]': 'haiXuanJinJiInfo taoTaiBattleInfo haiXuanRankInfo jingCaiRankArr',
            '{"infos":[],"serverTotalCount":0,"totalCount":0}': 'juanXianInfo',
            '{"infos":[],"totalCount":0,"successCount":0}': 'jingCaiInfo',
        },
        {
            0: 'getDFLSseason getReadyDay getTaoTaiType getSeason getChangeCount',
            false: 'getIsBiSai getIsJoin isNoBiSaiTime isOpen isTaotai checkInList checkInpreParticipants checkInparticipants',
            none: 'updateDFLSBattleInfo updateDFLSHaiXuanRankInfo updateDFLSHuangGongScoreInfo UpdateDFLSInfo updateGameReadyCountDownInfo updateHaiXuanJinJiInfo updateJiangJin updateJingCaiInfo updateJingCaiRank updateJuanXianInfo updateTaoTaiBattleInfo updateWinUnionInfo',
            '[]': 'getparticipants getpreParticipants roleList roleTmpList',
            '{"state":0,"endTime":0}': 'getJuanXianHuoDongState',
        },
    ],
    shengqi: [{ '{}': 'lvDic' }, { 0: 'getTotalLv', none: 'updateData updateSingle' }],
    peak: [
        {
            0: 'lv exp bigPrize buyExpCount',
            '1': 'season',
            '[]': 'rewardList taskInfoList',
            '{}': 'rewardDic',
            false: 'hint',
        },
        {
            0: 'getBeanState',
            none: 'updateData getDfLevel getCurSeasonLevelCfg receiveAllReward',
            '[]': 'getCurSeasonCfgArr getTaskCfgs',
        },
    ],
    freeVipData: [
        { '[]': 'fmtConfig', none: 'data', false: 'isHint' },
        { false: 'checkHint', none: 'refreshData' },
    ],
    guanzhi: [{ 0: 'guanzhiLevel' }, { false: 'checkCost', none: 'updateGuanZhiLevel checkCost2' }],
    weektask: [
        { null: 'ZhouChangData' },
        {
            0: 'getRewardState checkOneTaskState checkLineTask getLingNum',
            false: 'checkAllHint',
            none: 'setData getTaskInfo',
            '[]': 'getTaskCfgs getTaskTypeList',
        },
    ],
    autopatrol: [
        {
            0: 'curIndex curNullTime zhuchengTime',
            '1': 'changeMap',
            null: 'autoPatrolInfo',
            '[]': 'patrolMap',
            true: 'isAutoXunhang',
            false: 'isAutoFuhuo isAutoFanji isShoudong isRechargeXunhang guajiState',
        },
        { 0: 'selcetMap', none: 'changeIndex updateAutoPatrolInfo', false: 'checkMap' },
    ],
    jixiantiaozhanData: [
        { null: 'jixianInfo', '{}': 'jixianRankInfo' },
        {
            none: 'setFubtnHit setInfo setRankInfo setResultHit',
            null: 'getRanklistByType getOneRank getMyRank getShowReward',
            '[]': 'getActCfgs getAllListByType',
        },
    ],
    shenYuanData: [
        {},
        {
            false: 'getShenYuanAllTaskRed checkRedPoint checkCost1 checkCost2 getShenYuanTaskRed',
            none: 'getRandReward getShenYuanCurrTask',
        },
    ],
    mojin: [{ null: 'mojinInfo' }, { false: 'checkMojinHint', none: 'updateMojinInfo' }],
} satisfies Members;

/** The same for the parts of the program in `late`. */
export const NEUTRAL_PARTS = {
    uim: [
        { '{}': 'uiPoint', '[749,686,645]': 'escViewType' },
        {
            none: 'show offer hide showOrHide getUI hideAllUI showMain hideArpgEnterUI hideTaskUI hideKuaFuEnterUI onalpha closealpha hideUIByESC init someTipsShowOrHinde showOrHideAllUI checkOpenUi hideWithshowOrHide',
            false: 'isOtherEscView checkIsH5SpecialTips',
        },
    ],
    ncm: [
        {},
        {
            0: 'showImage',
            none: 'err showAnnounce5 mouseErr showAnnouce showAnnounce3 showSpecialAnnouce show showBiqiTime hideBiqiTime showkfyjTime hidekfyjTime init showEquipSuitUp setNoticeVisible makeRoom hideImage onResize',
        },
    ],
    emIns: [
        {
            '50': 'ConPassedTime',
            none: 'firstPlayer controlPlayerID PLAYERCLASS',
            null: 'mouseRole lastSelect',
            '{}': 'eventDic eventSpriteDic',
            true: 'enabled',
        },
        {
            none: 'createEntity getEntity selectEntity changeControlPlayer updateLogic resetPlayer destoryAllEntity enterToMapLayer createEntityInfo',
            '{}': 'getAllNpc getAllMonster getAllDrop getAllEntity getAllMinion getAllPlayer',
            false: 'destoryEntity',
        },
    ],
    mum: [{}, { none: 'resiger destory ressize popMouseStart stopMouse' }],
    gcm: [{}, { none: 'addWinNum triggerGC' }],
    AlertDialog: [
        { 1: 'AGREE', 2: 'CANCEL', 3: 'AGREE_SELECT', 4: 'CANCEL_SELECT', 5: 'CLOSE_SELECT' },
        { none: 'showAlert showAlertById lycShow' },
    ],
    TipsManager: [{}, { none: 'init showTips closeTip clickCloseTip' }],
    GameSceneManager: [
        {
            0: 'scrollX scrollY',
            '1': 'curscale',
            none: 'root tilesLayer smallTilesLayer objectsLayer sceneEffectLayer staticLayer shadowLayer effectBelowLayer roleLayer effectAboveLayer infoLayer txtInfoLayer hurtEffectLayer',
            '{}': 'layers',
            false: 'init enabled isOriginal',
            null: 'mapConfig curInstance',
        },
        {
            none: 'getLayer initCompnents changeMap initMap enterMaphandle enterMapAfterhandle checkDialogShow checkActBtnState destroy exit enter resize updateMap setRootScale addLayer',
        },
    ],
} satisfies Members;
