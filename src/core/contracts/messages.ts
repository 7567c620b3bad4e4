/** A 64-bit id. */
export interface Long {
    toString(): string;
    toNumber(): number;
    equals(other: Long): boolean;
}
export interface SkillBean {
    skillId: number;
    level: number;
    breakthrough: number;
    skillState: boolean;
    skilledPoint: number;
    skillSpecIds: number[];
}
export interface EquipItemBean {
    index: number;
    lid: Long;
    itemId: number;
    time: number;
    bind: number;
    improveLevel: number;
    extraType: number[];
    extraVlaue: number[];
    soulUp: number;
    jiPinBean: JiPinBean | null;
    fromBean: FromBean | null;
    itemStarBean: { lid: Long; level: number; lockStar: number } | null;
    healStoneBean: { current: number; max: number } | null;
    jingLianLevel: number;
    refineSoulLevel: number;
    qiLinBiExp: number;
    ziZhiBean: { ziZhiCfgId: number; aptitudeValue: number } | null;
    gemId: number;
    tiTanGemId: number;
    magicWeaponAttributeRate: number;
    magicWeaponBuffId: number;
    identifyBean: ({ index: number; attributeType: number; attributeValue: Long } | null)[];
    fengyin: number;
    longHunMix: ({ key: number; value: number } | null)[];
    refinementLevel: number;
    refinementRate: number;
    hunDunGemId: number;
    chaoticPowerLevel: number;
    birthChartLevel: number;
    data: ({ key: number; value: number } | null)[];
}
export interface ShenXiaoEquipBean {
    index: number;
    lid: Long;
    itemId: number;
    time: number;
    bind: number;
    extraType: number[];
    extraValue: number[];
    fromBean: FromBean | null;
    oldLingGenXiLianBean: (LingGenLineBean | null)[];
    newLingGenXiLianBean: (LingGenLineBean | null)[];
}
export interface JiPinBean {
    power: number;
    attributeType: number[];
    attributeValue: Long[];
}
export interface HuntItemBean {
    uniqueId: Long;
    itemId: number;
    count: number;
    jiPinBean: JiPinBean | null;
}
export interface HuntRecordBean {
    id: Long;
    itemId: number;
    name: string;
}
export interface SpecialCountBean {
    treasureId: number;
    count: number;
}
export interface GodEquipHuntExtInfo {
    freeHuntCount: number;
    blessingValue: number;
    weekHuntCount: number;
    drawRecord: number[];
}
export interface FromBean {
    type: number;
    params: string[];
}
export interface LingGenLineBean {
    type: number;
    cfgId: number;
}
export interface LingGenXiLianBean {
    index: number;
    oldLingGenXiLianBean: (LingGenLineBean | null)[];
    newLingGenXiLianBean: (LingGenLineBean | null)[];
}
export interface ShiShenEquipBean {
    index: number;
    lid: Long;
    itemId: number;
    time: number;
    bind: number;
    extraType: number[];
    extraValue: number[];
    fromBean: FromBean | null;
}
export interface ChongWuEquipItem {
    uniqueId: Long;
    configId: number;
    count: number;
    level: number;
    birthChartLevel: number;
    data: ({ key: number; value: number } | null)[];
}
export interface ShobakRoleBean {
    rid: Long;
    windId: number;
    sex: number;
    career: number;
    name: string;
    unionName: string;
    fashionTitle: number;
    fashionCloth: number;
    fashionWeapon: number;
    fashionWing: number;
    cloth: number;
    weapon: number;
    douLi: number;
    dunPai: number;
    head: number;
    veil: number;
    douLiFashionId: number;
}
export interface LeagueUnionBean {
    unionId: Long;
    unionName: string;
    hostId: number;
    index: number;
    saiQu: number;
    taoTaiType: number;
    unionPower: Long;
}
export interface LeagueUnionRankBean {
    unionId: Long;
    unionName: string;
    score: number;
    rank: number;
    sid: number;
}
export interface LeagueSignUnionBean {
    unionId: Long;
    hostId: number;
    unionName: string;
    power: Long;
    openDay: number;
}
export interface LeagueDayBean {
    day: number;
    begnTime: number;
    endTime: number;
}
export interface KeyValueBean {
    key: number;
    value: number;
}
export interface LeagueBattleBean {
    unions: (LeagueUnionBean | null)[];
    dflsGroup: number;
    saiQu: number;
    index: number;
    battleId: Long;
}
export interface FakeVipGoalBean {
    goalId: number;
    curCount: number;
    isDone: number;
}
export interface ItemCountBean {
    itemId: number;
    count: number;
}
export interface StoreBuyRecord {
    storeId: number;
    dayBuyNum: number;
    weekBuyNum: number;
    lifeBuyNum: number;
    serverDayBuyNum: number;
    serverLifeBuyNum: number;
    buyState: number;
    isDiscount: number;
    serverMonthNum: number;
}
export interface StoneSlot {
    index: number;
    state: number;
    lingShiId: number;
}
export interface StonePage {
    mijiIndex: number;
    lingShiList: (StoneSlot | null)[];
}
export interface BeastSkill {
    uniqueId: Long;
    itemId: number;
    count: number;
    level: number;
}
export interface RoleBaseData {
    name: string;
    career: number;
    sex: number;
    level: number;
    reinLevel: number;
    levelParam: number;
    totalPower: Long;
    roleCreateTime: number;
    punishmentNum: number;
    unionId: Long;
    unionName: string;
    yuekaInfo: { cardId: number } | null;
    ZZyuekaInfo: { cardId: number } | null;
    attributeType: number[];
    attributeValue: Long[];
}
export interface RoleSetting {
    id: number;
    state: boolean;
    state1: boolean;
    value: number;
    value2: number;
}
export interface ShortcutKey {
    index: number;
    type: number;
    param: number;
}
export interface ActivityGoalBean {
    goal: number;
    goalType: number;
    rewardState: number;
    rewardState2: number;
    leftCount: number;
    now: number;
    total: number;
}
export interface RankFigureBean {
    sex: number;
    weapon: number;
    cloth: number;
    wing: number;
    fashionCloth: number;
    fashionWeapon: number;
    douLiFashionId: number;
}
export interface CoinEntry {
    itemId: number;
    count: Long;
}
export interface BagItem {
    lid: Long;
    itemId: number;
    count: number;
    bind: number;
    time: number;
    business: number;
    extraType: number[];
    extraValue: number[];
    itemStarBean: { lid: Long; level: number; lockStar: number } | null;
    healStoneBean: { current: number; max: number } | null;
    jingLianLevel: number;
    refineSoulLevel: number;
    jiPinBean: JiPinBean | null;
    ziZhiBean: { ziZhiCfgId: number; aptitudeValue: number } | null;
    longHunMix: (KeyValueBean | null)[];
    chaoticPowerLevel: number;
    birthChartLevel: number;
    gridIndex: number;
    fengyin: number;
    fromBean: FromBean | null;
    identifyBean: ({ index: number; attributeType: number; attributeValue: Long } | null)[];
    gemId: number;
    tiTanGemId: number;
    hunDunGemId: number;
}
export interface SpecialItem {
    uniqueId: Long;
    configId: number;
    count: number;
}
export interface WornEquip {
    index: number;
    lid: Long;
    itemId: number;
    time: number;
    bind: number;
    improveLevel: number;
    extraType: number[];
    extraVlaue: number[];
    soulUp: number;
    jiPinBean: JiPinBean | null;
    fromBean: FromBean | null;
    itemStarBean: { lid: Long; level: number; lockStar: number } | null;
    healStoneBean: { current: number; max: number } | null;
    jingLianLevel: number;
    refineSoulLevel: number;
    qiLinBiExp: number;
    ziZhiBean: { ziZhiCfgId: number; aptitudeValue: number } | null;
    gemId: number;
    tiTanGemId: number;
    magicWeaponAttributeRate: number;
    magicWeaponBuffId: number;
    identifyBean: ({ index: number; attributeType: number; attributeValue: Long } | null)[];
    fengyin: number;
    longHunMix: (KeyValueBean | null)[];
    refinementLevel: number;
    refinementRate: number;
    hunDunGemId: number;
    chaoticPowerLevel: number;
    birthChartLevel: number;
    data: (KeyValueBean | null)[];
    bestAttBean: JiPinBean | null;
}
export interface EquipChange {
    equipIndex: number;
    changeEquip: WornEquip | null;
}
export interface TitleRecord {
    titleId: number;
    level: number;
}
export interface PlatformBadge {
    level: number;
    isMember: boolean;
    luxury: boolean;
    yearPay: boolean;
}
export interface ChatMessage {
    type: number;
    content: string;
    otherMsgBean: { sendUid: Long; sendName: string } | null;
    itemInfoBeans: (EquipItemBean | null)[];
    bean: PlatformBadge | null;
    extraBean: PlatformBadge | null;
}
export interface PrivateChatRole {
    uid: Long;
    name: string;
    level: number;
    career: number;
    sex: number;
    online: boolean;
}
export interface ViewedEquip {
    subtype: number;
    uniqueId: Long;
    itemId: number;
    improveLevel: number;
    extraType: number[];
    extraValue: number[];
    jiPinBean: JiPinBean | null;
    fromBean: FromBean | null;
    itemStarBean: { lid: Long; level: number; lockStar: number } | null;
    jingLianLevel: number;
    refineSoulLevel: number;
    gemId: number;
    tiTanGemId: number;
    hunDunGemId: number;
    magicWeaponAttributeRate: number;
    magicWeaponBuffId: number;
    identifyBean: ({ index: number; attributeType: number; attributeValue: Long } | null)[];
    longHunMix: (KeyValueBean | null)[];
    longAndXiaHun: (KeyValueBean | null)[];
    refinementLevel: number;
    chaoticPowerLevel: number;
}
export interface OtherPlayer {
    career: number;
    sex: number;
    level: number;
    unionName: string;
    rein: number;
    gzLevel: number;
    fenghao: number;
    fashionNbValueMaxId: number;
    fashionCloth: number;
    fashionWeapon: number;
    douLiFashionId: number;
    chuangChen: (KeyValueBean | null)[];
    shenWeiLV: number;
    zhenFaLV: number;
    chongWuLV: number;
    equipItemBeanList: (ViewedEquip | null)[];
    killGodList: ({
        index: number;
        itemId: number;
        fromBean: FromBean | null;
        longHunMix: (KeyValueBean | null)[];
    } | null)[];
    lingGenInfoBean: (LingGenXiLianBean | null)[];
    lbList: ({ index: number; itemId: number } | null)[];
    artifactList: (WornEquip | null)[];
    JiuZiZhenYanEquips: ({ subtype: number; uniqueId: Long; itemId: number } | null)[];
    JiuZiZhenYanTeShu: { tianMing: number; kuangBao: number; shouHu: number } | null;
    ChongWuCfgId: number;
    ChongWuEquips: ({ pos: number; equipItem: ChongWuEquipItem | null } | null)[];
    ChongWuUpSeccussEquips: ({ pos: number; cfgId: number } | null)[];
    ChongWuShouJue: (BeastSkill | null)[];
    strengthList: number[];
    refinementInfoList: ({ subType: number; level: number } | null)[];
    baoShiList: (StonePage | null)[];
    hunShiList: (StonePage | null)[];
    wenYuList: (StonePage | null)[];
    qianMingBeanList: ({ index: number; fashionId: number } | null)[];
    qiangHuaBean: ({ index: number; level: number } | null)[];
    LingNengBaiLianBean: ({ type: number; level: number } | null)[];
    beanList: ({ index: number; bean: ({ type: number; value: number } | null)[] } | null)[];
    ZhuLinglevel: ({ type: number; level: number } | null)[];
}
export interface TaskDataBean {
    taskId: number;
    state: number;
    goalDataList: ({ goalId: number; curCount: number } | null)[];
}
export interface GuildSummary {
    unionId: Long;
    unionName: string;
    zhenYing: number;
    unionLevel: number;
    leaderName: string;
    unionNum: number;
    augmentCount: number;
    enterLevel: number;
    autoEnter: number;
    applyState: number;
    bean: PlatformBadge | null;
    extraBean: PlatformBadge | null;
}
export interface GuildMember {
    id: Long;
    memberName: string;
    memberLevel: number;
    position: number;
    career: number;
    offlineTime: Long;
}
export interface GuildSetting {
    settingType: number;
    value: number;
    limitLevel: number;
}
export interface GuildInfo {
    unionInfo: {
        unionId: Long;
        unionName: string;
        unionLevel: number;
        juyiExp: number;
        announcement: string;
        leaderName: string;
        unionNum: number;
    } | null;
    positionInfo: { master: number; master2: number; numberTree: number; numberFour: number } | null;
    leftCoinDonateCount: number;
    leftItemDonateCount: number;
    unionEventBean: ({
        recordTime: number;
        announceId: number;
        operate: string;
        target: string;
        oldPosition: number;
        newPosition: number;
        oldLevel: number;
        newLevel: number;
    } | null)[];
    contribution: Long;
    contributionHistory: Long;
    allianceId: Long;
    memberInfo: (GuildMember | null)[];
    unionSetting: (GuildSetting | null)[];
}
export interface AssistCall {
    recordId: Long;
    seekerId: Long;
    seekerName: string;
    mapId: number;
    x: number;
    y: number;
    time: number;
}
export interface MailBean {
    id: Long;
    type: number;
    state: number;
    time: number;
    title: string;
    senderName: string;
    content: string;
    items: string;
}
export interface FriendBean {
    uid: Long;
    name: string;
    level: number;
    career: number;
    sex: number;
    offline: Long;
}
export interface PlayerCard {
    rid: Long;
    name: string;
    level: number;
    career: number;
    sex: number;
    unionName: string;
}
export interface TeamBean {
    groupId: Long;
    leaderId: Long;
    members: (PlayerCard | null)[];
}
export interface NestTeam {
    teamId: Long;
    leaderId: Long;
    duplicateId: number;
    membersInfo: ({ id: Long; name: string; level: number; career: number } | null)[];
}
export interface FieldBoss {
    mapId: number;
    hp: Long;
    hpTotal: Long;
    dieState: number;
    reliveTime: number;
    ownerName: string;
    num: number;
    forgeryId: number;
}
export interface BoardRow {
    uid: Long;
    name: string;
    career: number;
    level: number;
    rein: number;
    unionName: string;
    tongTianRoadId: number;
    huoSha: Long;
    bean: PlatformBadge | null;
    extraBean: PlatformBadge | null;
}
export interface BuffAdded {
    lid: Long;
    buffId: number;
    bid: Long;
    endTime: number;
    buffCdEndTime: number;
    param: string;
}
export interface ShownBuff {
    buffId: number;
    bid: Long;
    endTime: number;
    cdEndTime: number;
    param: string;
}
export interface EntityBuff {
    cfgId: number;
    bid: Long;
    endTime: number;
    param: string;
}
export interface PlayerBean {
    lid: Long;
    rid: Long;
    masterId: Long;
    name: string;
    sid: number;
    sex: number;
    career: number;
    level: number;
    x: number;
    y: number;
    dir: number;
    hp: Long;
    maxHp: Long;
    inner: Long;
    innerMax: Long;
    shield: Long;
    maxShield: Long;
    mapOffset: number;
    attackSpeed: number;
    unionId: Long;
    unionName: string;
    unionPosition: number;
    allianceId: Long;
    juyiLevel: number;
    groupId: Long;
    group: number;
    zhenYing: number;
    wing: number;
    teQuan: number;
    weiWangLevel: number;
    jingJieCfgId: number;
    gzLevel: number;
    fenghao: number;
    shenBingVipLevel: number;
    punishmentNum: number;
    gray: number;
    assistState: number;
    assistTargetId: Long;
    spiType: number;
    invisible: boolean;
    isCollect: boolean;
    canSearchCorpse: boolean;
    foreverBuffer: number[];
    bean: PlatformBadge | null;
    extraBean: PlatformBadge | null;
    fashionList: ({ fashionType: number; fashionId: number } | null)[];
    performerEquipBean: ({ equipIndex: number; itemId: number } | null)[];
    performerBufferBean: (EntityBuff | null)[];
}
export interface MonsterBean {
    lid: Long;
    mid: number;
    masterId: Long;
    x: number;
    y: number;
    dir: number;
    hp: Long;
    maxHp: Long;
    inner: Long;
    innerMax: Long;
    shield: Long;
    maxShield: Long;
    name: string;
    ownerName: string;
    createUnion: Long;
    group: number;
    model: number;
    titleId: number;
    nameColor: number;
    maBiRate: number;
    xialvguanghuan: number;
    nextRecoverHpTime: number;
    canSearchCorpse: boolean;
    performerBufferBean: (EntityBuff | null)[];
}
export interface NpcBean {
    lid: Long;
    nid: number;
    mapNpcId: number;
    x: number;
    y: number;
    dir: number;
    npcName: string;
    unionName: string;
}
export interface DropBean {
    lid: Long;
    itemId: number;
    count: number;
    x: number;
    y: number;
    dropTime: number;
    ownerProtectedTime: number;
    ownerId: Long;
    ownerUnionId: Long;
    monsterId: number;
    extraType: number[];
    extraValue: number[];
}
export interface GroundBuff {
    lid: Long;
    bufferId: number;
    x: number;
    y: number;
}
export interface AuctionProduct {
    productId: Long;
    itemBean: BagItem | null;
    joinType: number;
    buyCostItemId: number;
    banPrice: number;
    curBiddingPrice: number;
    bidderList: Long[];
    maxBidder: Long;
}

interface Bodies {
    1002: {
        randomRoleName: string;
        uid1: Long;
        roleName1: string;
        level1: number;
        sex1: number;
        career1: number;
        uid2: Long;
        roleName2: string;
        level2: number;
        sex2: number;
        career2: number;
        lastLoginUid: Long;
    };
    1005: string;
    1006: { uid: Long; uidStr: string; createClient: number; serverTime: Long };
    1010: Long;
    1011: string;
    1013: string;
    1014: number;
    1016: number;
    1018: { uid: Long; roleName: string; sex: number; level: number; career: number };
    1021: number;
    1025: string;
    1026: number;
    1027: number;
    1029: undefined;
    1033: number;
    1103: string;
    4002: {
        group: number;
        activityId: number;
        goal: number;
        type: number;
        leftCount: number;
        state: number;
        state2: number;
    };
    4004: { groupId: number; activities: ({ activityId: number; goalBean: (ActivityGoalBean | null)[] } | null)[] };
    4005: {
        groupId: number;
        rankInfoBeanList: ({
            activityId: number;
            rankInfoList: ({ rank: number; roleName: string; rid: Long; param: Long; rein: number } | null)[];
            firstRoleBean: RankFigureBean | null;
            secondRoleBean: RankFigureBean | null;
            thirdRoleBean: RankFigureBean | null;
        } | null)[];
        selfData: number;
    };
    4006: { activityId: number; totalNum: number };
    4008: { activityId: number; state: number };
    4012: {
        group: number;
        activityId: number;
        goal: number;
        type: number;
        now: number;
        state: number;
        state2: number;
        total: number;
    };
    4013: { activityId: number; days: number };
    4014: undefined;
    4015: ({ activityId: number; column: string; value: string } | null)[];
    4016: undefined;
    4017: { activityId: number; num: number };
    4018: { activityId: number; num: number };
    4019: { activityId: number; num: number };
    4020: { activityId: number; jiFen: number };
    4021: { groupId: number; kills: ({ activityId: number; count: number } | null)[] };
    4028: { activityId: number; rankParam: number };
    4029: { activityId: number; wheelNum: number };
    4033: undefined;
    4034: ({ day: number; key: number; goalBean: (ActivityGoalBean | null)[] } | null)[];
    4036: { activityId: number };
    4037: ({ activityId: number; beginTime: number; endTime: number } | null)[];
    4039: { activityId: number; rewardIndex: number };
    4041: { unionId: Long; unionName: string; leaderName: string };
    4050: { activityId: number; state: number; rewardList: number[] };
    4064: ({ recycleCfgId: number; times: number } | null)[];
    4065: ({ recycleCfgId: number; times: number; status: number } | null)[];
    4066: { recycleCfgId: number; times: number };
    4068: { activityId: number; show: boolean };
    4070: number;
    4071: number[];
    4072: ({ cfgId: number; name: string } | null)[];
    4073: number;
    4074: undefined;
    4076: { activityId: number; specialDay: number };
    4078: { recycleCfgId: number; times: number; status: number };
    4079: { activityId: number; huntCount: number };
    4082: { activityId: number; power: number };
    4083: { activityId: number; power: number };
    4084: { activityId: number; jiFen: number; alreadyRewardList: number[] };
    4085: { activityId: number; currentDrawRewardCount: number; totalRechargeCount: number };
    4087: {
        activityId: number;
        thisIndex: number;
        canDrawCount: number;
        extraRechargeCount: number;
        alreadyExtractIndex: number[];
        roundTimes: number;
        totalRound: number;
        reward: (ItemCountBean | null)[];
        preReward: string[];
        beans: ({ name: string; items: string } | null)[];
    };
    4092: number;
    4093: { activityId: number; rewardList: number[] };
    4095: { activityId: number; state: number; totalRechargeCount: number };
    4096: string;
    4098: number;
    4099: { activityId: number; state: number };
    4101: {
        period: number;
        type: number;
        rankList: ({
            rank: number;
            name: string;
            score: number;
            unionName: string;
            serverName: string;
            simpleInfo: RankFigureBean | null;
        } | null)[];
        myRank: number;
        myScore: number;
    };
    4102: { activityId: number; storeIds: number[] };
    4106: ({ activityId: number; day: number; group: number; goalBean: ActivityGoalBean | null } | null)[];
    4108: { activityId: number; day: number; group: number; goalBean: ActivityGoalBean | null };
    4109: number[];
    4110: number[];
    4111: {
        activityId: number;
        giftBean: ({ cfgId: number; rewardCount: number } | null)[];
        tokenBean: ({ cfgId: number; state: number } | null)[];
    };
    4113: { activityId: number; rewardList: number[] };
    4114: {
        activityId: number;
        totalCount: number;
        giftBean: ({ cfgId: number; rewardCount: number } | null)[];
        tokenBean: ({ cfgId: number; state: number } | null)[];
        count: number;
        rewardList: number[];
    };
    4116: number;
    4117: number;
    4118: {
        activityId: number;
        tasks: ({ id: number; cfgId: number; status: number; process: number; goal: number } | null)[];
    };
    4119: {
        activityId: number;
        task: { id: number; cfgId: number; status: number; process: number; goal: number } | null;
    };
    4122: { activityId: number; state: number };
    4123: { activityId: number; infoList: ({ id: number; CanReward: number } | null)[] };
    4125: number;
    4126: { beanList: ({ cfgId: number; changeCount: number } | null)[] };
    4128: ({ awardIds: number[]; CollectNum: number } | null)[];
    4131: ({ cfgId: number; complete: number; taskData: ({ complete: number; count: number } | null)[] } | null)[];
    4141: { groupCounts: ({ count: number } | null)[] };
    4142: { groupCounts: ({ count: number } | null)[]; rewardId: number[] };
    4147: ({ id: number; count: number } | null)[];
    4149: ({ key: string; state: number } | null)[];
    4150: { activityId: number; onlineTime: number; rewardCfgIds: number[] };
    4153: number;
    4163: ({ state: number; days: number } | null)[];
    4164: ({ pointKey: string; state: number } | null)[];
    4166: string[];
    4169: { activityId: number; FanPaiInfoBean: ({ index: number; rewardIndex: number } | null)[] };
    4174: { activityId: number; count: number; state: number };
    4175: { activityId: number; FanPaiInfoBean: { index: number; rewardIndex: number } | null };
    4177: {
        activityId: number;
        index: number;
        count: number;
        rewardInfo: ({ rewardIndex: number; state: number } | null)[];
        usedCount: number;
    };
    4181: { totalCount: number; count: number; todayRecharge: number };
    4186: {
        dailyPoint: number;
        totalPoint: number;
        rewardDrawList: number[];
        dailyTaskInfoList: ({ id: number; progress: number; target: number } | null)[];
    };
    4187: {
        activityId: number;
        rewardList: number[];
        rechargeTime: Long;
        cfgId: number;
        rechargeCount: number;
        roundDay: number;
        lastTime: Long;
    };
    4190: { receiveRec: number[]; count: number; level: number };
    4192: { activityID: number; rewards: ({ cfgId: number; state: number } | null)[] };
    4195: { activityId: number; rewardList: number[]; rechargeTime: Long; cfgId: number; rechargeCount: number };
    4198: string[];
    4200: { reCharge: number; rewardDrawList: number[] };
    4203: { activityId: number; times: number; params: string[] };
    4205: number;
    4207: { selfNums: number[]; bigRewardNums: ({ num: number; name: string } | null)[] };
    4208: { activityId: number; buyList: number[] };
    4210: { activityId: number; rewardList: number[] };
    4213: {
        activityId: number;
        thisIndex: number;
        alreadyExtractIndex: number[];
        scores: ({ index: number; count: number; lastGetTime: Long } | null)[];
        round: number;
        endDay: Long;
    };
    4214: { taskInfo: ({ order: number; count: number } | null)[] };
    4218: ({ key: number; value: number } | null)[];
    4222: { mapCreateTime: number; cid: number };
    4225: { activityId: number; progress: number; rewardList: number[] };
    4229: {
        activityId: number;
        beans: ({ time: Long; name: string; cfgId: number } | null)[];
        bean: ({ key: number; value: number } | null)[];
        useCount: number;
    };
    4230: { activityId: number; cfgId: number };
    4231: { activityId: number; beans: ({ time: Long; name: string; cfgId: number } | null)[] };
    4234: { activityId: number; time: number };
    4235: { isAlive: number };
    4238: { result: number };
    4241: {
        activityId: number;
        bean: ({ key: string; value: string } | null)[];
        alreadyRewardList: number[];
        type: number;
    };
    4244: ({ type: number; cfgId: number; beginTime: number; endTime: number; reward: number[] } | null)[];
    4247: {
        activityId: number;
        count: number;
        rechargeCount: number;
        zaJinDanRewardBean: ({ index: number; reward: ({ itemId: number; itemCount: number } | null)[] } | null)[];
    };
    4249: {
        activityId: number;
        buyTimes: ({ key: number; value: number } | null)[];
        selectReward: ({ key: number; value: number } | null)[];
    };
    4250: { activityId: number; count: number };
    4253: {
        activityId: number;
        rechargeCount: number;
        time: number;
        pexaReward: ({ goal: number; rewardState: number } | null)[];
    };
    4256: {
        availableCount: number;
        rechargeMoney: number;
        dianQiuRandomBeanList: ({ cfgId: number; randomNumber: number } | null)[];
        randomNumber: number;
    };
    4259: {
        activityId: number;
        reward: ({ key: number; value: number } | null)[];
        nextTime: number;
        myKill: number;
        received: number;
        monsterId: number;
        haveCount: number;
    };
    4264: { received: number; word: number[]; reward: ({ key: number; value: number } | null)[]; freeCount: number };
    4267: {
        activityId: number;
        openActivityLoginDay: number;
        rewardList: number[];
        moneyInvestment: number;
        rmbInvestment: number;
    };
    4269: { alreadyPass: string[]; round: number; senior: boolean; rewardList: number[] };
    4273: { maxDuiHuanCount: number; curDuiHuanCount: number; getedCount: Long };
    4275: { muti: number; autoReward: number; autoReset: number };
    4280: {
        activityId: number;
        currentIndex: number;
        rechargeCount: number;
        rewardIndex: number[];
        rewardList: number[];
    };
    4283: ({ key: number; value: number } | null)[];
    4284: { activityId: number; datas: number[]; timingData: ({ key: number; value: number } | null)[] };
    4287: {
        rechargeProgress: number;
        opened: boolean;
        hasGuanMingPower: boolean;
        required: boolean;
        guanMingName: string;
    };
    4289: { luckyNumber: number; numberList: number[] };
    4293: { activityId: number; alreadyCount: number };
    6004: ChatMessage;
    6007: OtherPlayer;
    6008: string[];
    6010: { pulledMsgs: (ChatMessage | null)[] };
    6013: string;
    6016: PrivateChatRole;
    6018: (PrivateChatRole | null)[];
    6019: number;
    7001: string[];
    7002: string;
    7003: string;
    7004: string;
    8001: { attr: { attributeType: number[]; attributeValue: Long[] } | null; closePiaoZi: number; power: Long };
    8002: RoleBaseData;
    8003: {
        exp: Long;
        extraExp: Long;
        shenBingExtraAddExp: Long;
        shenBingtotalExp: Long;
        curExp: Long;
        upgrade: Long;
        logAction: number;
        nextAddExpTime: number;
    };
    8004: { uid: Long; curLevel: number; levelPower: number };
    8007: number;
    8011: Long;
    8012: ({ id: number; type: number; mater: number } | null)[];
    8013: { petId: number; type: number; master: number };
    8024: RoleSetting;
    8025: (RoleSetting | null)[];
    8033: (ShortcutKey | null)[];
    8034: boolean;
    8036: number;
    8037: { rewardState: number; offSummaryTime: number; rewardList: (ItemCountBean | null)[]; recycleCount: number };
    8039: undefined;
    8041: number;
    8045: { x: number; y: number };
    8047: { shenlong: boolean; endTime: number };
    8050: number;
    8054: { leftConvertCount: number; cdEndTime: number };
    8055: number;
    8061: Long;
    8062: undefined;
    8063: { daoDaoYuanBao: Long; daoDaoAttr: Long };
    8066: number;
    8068: ({ type: number; key: Long; endTime: Long } | null)[];
    8070: { rangePickEndTime: number; autoRecyclingEndTime: number };
    8072: string[];
    8074: string[];
    8075: number;
    8077: number;
    9002: { skillInfo: (SkillBean | null)[]; fightValue: number };
    9004: { skillBean: SkillBean | null; fightValue: number };
    9006: { skillId: number; skillSpecIds: number[] };
    9009: ({ skill: number; lv: number } | null)[];
    9013: ({ type: number; level: number } | null)[];
    10002: {
        emptyFastGridCount: number;
        maxGridCount: number;
        addGridCount: number;
        coinList: (CoinEntry | null)[];
        rockList: (SpecialItem | null)[];
        baoShiList: (SpecialItem | null)[];
        neiDanList: (SpecialItem | null)[];
        shouJueList: (BeastSkill | null)[];
        tuLuBean: (SpecialItem | null)[];
        otherbagList: ({ typeID: number; itemsList: (ChongWuEquipItem | null)[] } | null)[];
        itemList: (BagItem | null)[];
    };
    10003: {
        action: number;
        coinList: (CoinEntry | null)[];
        rockList: (SpecialItem | null)[];
        baoShiList: (SpecialItem | null)[];
        shouJueList: (BeastSkill | null)[];
        tuLuBean: (SpecialItem | null)[];
        otherbagList: ({ typeID: number; itemsList: (ChongWuEquipItem | null)[] } | null)[];
        itemList: (BagItem | null)[];
        removedIdList: Long[];
        emptyFastGridCount: number;
    };
    10005: number;
    10008: { addGridCount: number; emptyGridCount: number; maxGridCount: number };
    10012: ({ globalId: number; useNum: number } | null)[];
    10015: { itemId: number; rewardList: (ItemCountBean | null)[] };
    10018: number;
    10022: { maxGridCount: number; itemList: (BagItem | null)[] };
    10023: { itemList: (BagItem | null)[]; removedIdList: Long[] };
    10027: number;
    10030: { uid: Long; itemList: (BagItem | null)[] };
    10031: number;
    10037: { equipLevelIds: number[] };
    10040: number;
    10041: { beans: (ItemCountBean | null)[]; index: number; cfgId: number; announceId: number };
    10042: { monsterId: number; count: number };
    10045: Long;
    10047: { itemId: number; expiredTime: number };
    10053: { recharge: number; yuanBao: number };
    10055: { decVal: number };
    10060: { pos: number; equipItem: ChongWuEquipItem | null };
    10061: {
        totalCount: ({ key: number; value: number } | null)[];
        usedCount: ({ key: number; value: number } | null)[];
    };
    10062: { itemId: number; totalCount: number; usedCount: number };
    10063: ({ pos: number; equipItem: ChongWuEquipItem | null } | null)[];
    10064: { type: number; isOpen: number; endTime: number; params: ({ value: number } | null)[] };
    11003: {
        type: number;
        item: (HuntItemBean | null)[];
        count: number;
        huntCount: number;
        godEquipHuntExtInfo: GodEquipHuntExtInfo | null;
    };
    11005: { warehouseType: number; item: (HuntItemBean | null)[] };
    11007: {
        type: number;
        record: (HuntRecordBean | null)[];
        records: (HuntRecordBean | null)[];
        huntCount: number;
        equipHuntExtInfo: { weekHuntCount: number; drawRecord: number[] } | null;
        godEquipHuntExtInfo: GodEquipHuntExtInfo | null;
    };
    11010: number[];
    11012: { activityId: number; item: (HuntItemBean | null)[]; count: number; huntCount: number };
    11014: { activityId: number; huntCount: number };
    11016: number[];
    11025: {
        activityId: number;
        item: (HuntItemBean | null)[];
        count: number;
        todayCount: number;
        summaryCount: number;
        specialList: (SpecialCountBean | null)[];
    };
    11026: { activityId: number; todayCount: number; summaryCount: number; specialList: (SpecialCountBean | null)[] };
    11027: { activityId: number; records: (HuntRecordBean | null)[]; recordByPrivate: (HuntRecordBean | null)[] };
    11031: { specialList: (SpecialCountBean | null)[]; summaryCount: number; roleId: Long };
    11032: { activityId: number; specialPersonList: ({ treasure: string; count: number } | null)[] };
    11034: {
        activityId: number;
        activityItemPoolBean: ({ treasureId: number; itemId: number; count: number } | null)[];
    };
    13001: { equipList: (WornEquip | null)[]; fightPower: number };
    13005: { equipChange: (EquipChange | null)[]; fightPower: number };
    13015: { itemId: number };
    13019: number;
    13023: { type: number; equipChange: (EquipChange | null)[] };
    13024: { equipList: (WornEquip | null)[] };
    13026: { type: number; index: number; itemStarBean: { lid: Long; level: number; lockStar: number } | null };
    13030: { hp: Long; mp: Long };
    13032: { index: number; lid: Long; level: number };
    13037: { equipChange: (EquipChange | null)[]; fightPower: number };
    13038: { equipList: (WornEquip | null)[]; fightPower: number };
    13043: { type: number; lid: Long; gemId: number };
    13046: {
        type: number;
        lid: Long;
        identifyBean: ({ index: number; attributeType: number; attributeValue: Long } | null)[];
    };
    13048: undefined;
    13050: { index: number; level: number; blessing: number; success: boolean };
    13051: ({ index: number; level: number; blessing: number } | null)[];
    13056: ({ index: number; level: number } | null)[];
    13059: ({ type: number; level: number } | null)[];
    13060: number;
    13062: ({ type: number; subTypeInfo: string[] } | null)[];
    13073: { type: number; lid: Long; tiTanGemId: number };
    13076: ({ subType: number; level: number; rate: number; result: number } | null)[];
    13081: { uniqueId: Long; hunDunGemId: number };
    13083: { equipId: Long; chaoticPowerLevel: number };
    16003: { state: number; nextFreshTime: number; storeClassId: number; storeInfo: (StoreBuyRecord | null)[] };
    16004: StoreBuyRecord | null;
    16006: { storeId: number; maxCount: number; dayCount: number };
    16010: { storeId: number; price: number } | null;
    16012: ({ storeId: number; price: number } | null)[];
    16015: { actId: number; storeIds: number[]; buyCount: number };
    17001: number[];
    17002: number;
    17004: { id: number; state: number };
    21004: ({ itemId: number; surplusCount: number } | null)[];
    21005: number;
    23002: ({ unionId: Long; applyState: number } | null)[];
    23003: { unionInfo: (GuildSummary | null)[]; type: number };
    23005: GuildInfo;
    23012: ({ id: Long; memberName: string; memberLevel: number } | null)[];
    23013: Long;
    23015: undefined;
    23016: string;
    23017: { id: Long; position: number };
    23021: { activePoint: number; infos: ({ key: number; value: number } | null)[] };
    23024: GuildSetting;
    23025: number;
    23026: number;
    23028: ({ monsterId: number; state: number; time: number } | null)[];
    23030: { challengeId: number; state: number; count: number };
    23031: number;
    23033: ({ rank: number; unionId: Long; unionName: string; score: number } | null)[];
    23034: undefined;
    23038: { money: number };
    23040: {
        todayCount: number;
        todayMoney: number;
        todayMoneyCount: number;
        unionRedPackBeanList: ({
            redPackId: Long;
            name: string;
            money: number;
            content: string;
            sendTime: number;
            surplusRedPack: number;
            isGet: boolean;
            isNull: boolean;
        } | null)[];
        unionRedPackRecordBean: ({ robber: string; money: number; robTime: number } | null)[];
    };
    23043: number[];
    23047: number;
    23052: { rid: Long; roleName: string; mapId: number; x: number; y: number };
    23057: { unionId: Long; unionName: string; roleName: string };
    23060: undefined;
    23062: (BagItem | null)[];
    23064: (BagItem | null)[];
    23066: (BagItem | null)[];
    23068: (BagItem | null)[];
    23070: ({ time: number; roleName: string; type: number; itemId: number; count: number } | null)[];
    23071: number;
    23074: { monsterId: number; hp: Long; maxHp: Long; state: number };
    23076: { monsterId: number; mapId: number };
    23077: ({ id: number; level: number } | null)[];
    23079: { id: number; level: number };
    23087: (AssistCall | null)[];
    23089: { recordId: Long; state: number };
    23091: { type: number; infos: AssistCall | null };
    23109: ({ rid: Long; roleName: string } | null)[];
    23110: AssistCall | null;
    23111: undefined;
    23113: undefined;
    23114: undefined;
    23115: { mapId: number; state: number; endTime: number };
    23117: undefined;
    23122: ({ unionId: Long; unionName: string; time: number } | null)[];
    23124: { itemId: number; count: number };
    23125: ({ unionId: Long; type: number; time: Long } | null)[];
    23127: (GuildSummary | null)[];
    23129: number;
    23131: { juyiLevel: number; juyiExp: number };
    23132: { escortUnionId: Long; robEscortUnionId: Long; cfgId: number };
    23134: { escortUnionId: Long; cfgId: number; arrive: number };
    23137: ({ configId: number; donateCount: number } | null)[];
    26002: { rankDataBean: (BoardRow | null)[] };
    26006: (BoardRow | null)[];
    28005: { curExp: number; curLevel: number };
    28006: { level: number; exp: number };
    28007: number[];
    28008: number[];
    30003: ({ group: number; count: number } | null)[];
    30004: { group: number; count: number } | null;
    30005: ({ group: number; count: number } | null)[];
    30006: { group: number; count: number } | null;
    30016: {
        beans: ({ affiliationCount: number; monsterType: number } | null)[];
        buyBeans: ({ bugAffiliationCount: number; monsterType: number } | null)[];
    };
    30020: undefined;
    30022: string[];
    31002: { configId: number; itemIdList: number[] };
    31004: { itemId: number; succedCound: number; configId: number };
    31011: string[];
    31015: { configId: number; blessProgress: number };
    31016: string[];
    31021: ({ key: number; value: number } | null)[];
    31023: ({ key: number; value: number } | null)[];
    31025: number;
    32001: {
        day: number;
        time: Long;
        createDays: number;
        combineDay: number;
        combineTime: Long;
        mergeCount: number;
        todayZeroTime: Long;
        todayWeek: number;
    };
    33003: TitleRecord;
    33004: number;
    33005: (TitleRecord | null)[];
    33007: TitleRecord;
    33009: number;
    33012: { titleId: number; level: number };
    33014: number;
    33016: (TitleRecord | null)[];
    33017: number;
    33022: string[];
    34001: boolean;
    34003: number;
    34004: number;
    34005: number;
    34006: number;
    34009: number;
    36002: (MailBean | null)[];
    36004: MailBean;
    36007: Long;
    39002: number[];
    39004: ({ rechargeId: number; state: number } | null)[];
    39006: {
        infos: ({ cfgId: number; sequence: number; state: number } | null)[];
        dayTotalRecharge: number;
        lifeTotalRecharge: number;
    };
    39007: undefined;
    39011: ({ cfgId: number; state: number; count: number } | null)[];
    39015: ({ cfgId: number; state: number; hasBuyTimes: number } | null)[];
    39017: {
        actId: number;
        optionRechargeInfoList: ({
            cfgId: number;
            itemIndex1: number;
            itemIndex2: number;
            state: number;
            count: number;
        } | null)[];
    };
    39019: ({ rewardType: number; curPos: number } | null)[];
    39021: undefined;
    39103: { rechargeTimes: number; endTime: Long; alreadyReward: number[] };
    39106: {
        infos: ({ cfgId: number; sequence: number; state: number } | null)[];
        dayTotalRecharge: number;
        lifeTotalRecharge: number;
        dayRealTotalRecharge: number;
        lifeRealTotalRecharge: number;
    };
    39108: {
        infos: ({ cfgId: number; sequence: number; state: number } | null)[];
        dayTotalRecharge: number;
        lifeTotalRecharge: number;
        dayRealTotalRecharge: number;
        lifeRealTotalRecharge: number;
    };
    40002: {
        rankInfos: ({
            rank: number;
            unionName: string;
            leaderName: string;
            personalName: string;
            score: number;
        } | null)[];
        type: number;
        shoBakUnion: string;
    };
    40004: {
        state: number;
        leaderBean: ShobakRoleBean | null;
        secondBean: ShobakRoleBean | null;
        thirdBean: ShobakRoleBean | null;
        nextStartTime: number;
        rewardDealLineTime: Long;
        rewardState: ({ itemId: number; state: number } | null)[];
        fiveState: number;
        count: number;
    };
    40006: {
        unionInfos: ({ rank: number; unionName: string; score: number } | null)[];
        personInfos: ({
            rid: Long;
            level: number;
            unionLevel: number;
            rank: number;
            roleName: string;
            score: number;
            career: number;
        } | null)[];
        systemScoreInfos: ({ rid: Long; rank: number; roleName: string; score: number } | null)[];
    };
    40007: { hasReward: number[]; personScore: number };
    40009: { unionId: Long; unionName: string; openPalace: number };
    40010: number;
    40012: ({ rid: Long; name: string; career: number; sex: number; x: number; y: number; unionId: Long } | null)[];
    40016: string[];
    40018: { type: number; roleId: Long; rewardState: ({ itemId: number; state: number } | null)[]; deadTime: Long };
    43023: { type: number; content: string };
    43106: string;
    44002: {
        goods_id: string;
        money: number;
        money_type: string;
        cp_trade_sn: Long;
        time: number;
        sign: string;
        level: number;
    };
    44004: undefined;
    44007: {
        order_id: string;
        timestamp: string;
        pay_sign: string;
        nonce_str: string;
        packageStr: string;
        sign_type: string;
    };
    44008: { shareCount: number; lastShareTime: number };
    44010: { goodsId: number; order_id: string };
    44011: number;
    44015: { goodsId: number; orderId: string };
    44022: { bind_mobile: number; is_adult: number };
    44023: number;
    44026: { configId: number[]; titles: number[] };
    44028: ({ configId: number; rewardedCount: number; canGetReward: Long } | null)[];
    44031: { lid: Long; platVip: number };
    45001: ({ cfgId: number; level: number; exp: number } | null)[];
    45002: { cfgId: number; level: number; exp: number };
    47008: ({ equips: (ShenXiaoEquipBean | null)[] } | null)[];
    47009: ({ equipIndex: number; changeEquip: ShenXiaoEquipBean | null } | null)[];
    50017: (EquipChange | null)[];
    50019: (WornEquip | null)[];
    56001: {
        dailyPoint: number;
        dailyTaskInfoList: ({ id: number; progress: number; target: number; hasDrawCount: number } | null)[];
        dailyRewardDrawList: number[];
    };
    56003: { rewardDrawList: number[] };
    56009: number;
    67101: { mapId: number; x: number; y: number };
    67102: {
        exitIdList: Long[];
        addItems: (DropBean | null)[];
        addNpcs: (NpcBean | null)[];
        addPlayers: (PlayerBean | null)[];
        addheros: (MonsterBean | null)[];
        addMonsters: (MonsterBean | null)[];
        addPets: (MonsterBean | null)[];
        addEvents: ({ eventId: number; lid: Long; x: number; y: number } | null)[];
        addBuffers: (GroundBuff | null)[];
    };
    67103: { lid: Long; x: number; y: number; mode: number };
    67104: { lid: Long; x: number; y: number; moveBack: number };
    67105: { lid: Long; hp: Long; inner: Long; shield: Long; x: number; y: number };
    67106: ({ lid: Long; nid: number; unionName: string; roleName: string } | null)[];
    67107: { mid: number; lid: Long; x: number; y: number; nextReliveTime: number };
    67108: { lid: Long; canSearchCorpse: boolean };
    67109: GroundBuff;
    67110: Long[];
    67111: { lid: Long; fashionType: number; fashionId: number };
    67112: { lid: Long; equip: { equipIndex: number; itemId: number } | null };
    67113: { rId: Long; sex: number };
    67114: { lid: Long; updateList: ({ updateType: number; value: Long } | null)[] };
    67115: { addPlayers: ({ lid: Long; jingJieCfgId: number } | null)[]; lid: Long; newValue: number };
    67116: { addPlayers: ({ lid: Long; gzLevel: number } | null)[]; lid: Long; newValue: number };
    67117: { lid: Long; weiWangLevel: number };
    67118: { lid: Long; teQuan: number };
    67119: { lid: Long; zhenYing: number };
    67120: { lid: Long; unionId: Long; position: number; juyiLevel: number; unionName: string };
    67121: { lid: Long; allianceId: Long; juyiLevel: number; unionName: string };
    67122: { rid: Long; invisible: boolean };
    67123: { lid: Long; bufferList: number[] };
    67124: { lid: Long; xialvGuanghuan: number };
    67125: { targetId: Long; param: Long; piaozi: number };
    67126: number;
    67127: { killerName: string; dieCount: number; autoReliveTime: number; leftFreeReliveCount: number };
    67128: { lid: Long; targetId: Long; totalTime: number };
    67129: number;
    67130: { id: number; level: number };
    67131: {
        monster: { createUnion: Long; lid: Long; x: number; y: number; hp: Long; maxHp: Long } | null;
        robUnionId: Long;
    };
    67132: { mapId: number; monsterList: string[]; monsterTimeList: string[] };
    69002: {
        skillId: number;
        attackerId: Long;
        skillLevel: number;
        targetId: Long;
        x: number;
        y: number;
        dir: number;
        hurtList: ({ id: Long; plus: number; effectValue: Long; hurt: Long } | null)[];
        bufferList: (BuffAdded | null)[];
    };
    69003: {
        attackerId: Long;
        x: number;
        y: number;
        dir: number;
        targets: ({ lid: Long; x: number; y: number } | null)[];
    };
    69004: { lid: Long; hp: Long; maxHp: Long; mp: Long; maxMp: Long };
    69005: { skillId: number; endTime: Long };
    69006: { lid: Long; killerId: Long; killerName: string };
    69007: { lid: Long; attackerId: Long };
    69009: { lid: Long; inner: Long; innerMax: Long };
    69013: { lid: Long; x: number; y: number };
    69015: number;
    69016: { targetId: Long; shield: Long };
    70001: { lid: Long; bid: Long };
    70002: BuffAdded;
    70003: BuffAdded;
    70004: (ShownBuff | null)[];
    70005: ShownBuff;
    70006: number;
    70007: { targetId: Long; buffId: number; ownerId: Long };
    70008: { buffId: number; cdEndTime: Long };
    70009: Long;
    71001: { cfgId: number; dupstate: number; createTime: number; endTime: number };
    71005: undefined;
    71006: undefined;
    71009: undefined;
    71010: undefined;
    71012: undefined;
    71013: undefined;
    71014: undefined;
    71015: undefined;
    71016: undefined;
    71018: undefined;
    71019: undefined;
    71020: undefined;
    71021: undefined;
    71023: undefined;
    71026: undefined;
    71028: undefined;
    71030: undefined;
    71031: undefined;
    71038: undefined;
    71039: undefined;
    71043: ({ duplicateId: number; count: number } | null)[];
    71045: { duplicateId: number; count: number };
    71046: undefined;
    71050: number;
    71051: { guwuTimes: number; myGoldTimes: number; myDiamondCount: number };
    71053: number;
    71056: { monsterTimes: number; monsterCount: number };
    71057: string[];
    71059: undefined;
    71060: undefined;
    71061: undefined;
    71064: { buffOwner: Long };
    71065: undefined;
    71066: undefined;
    71071: { ranks: ({ rank: number; name: string; hurt: Long } | null)[] };
    71076: { result: number; endTime: number };
    71078: undefined;
    71080: undefined;
    71082: ({ time: Long; roleName: string; groupTeamName: string[] } | null)[];
    72002: number;
    73010: { mapType: number; curNum: number; maxNum: number; restoreTime: number; bosses: (FieldBoss | null)[] };
    73015: ({ mapId: number; remind: number; doubleReward: number } | null)[];
    73016: number;
    73019: number;
    73021: ({ mapType: number; curNum: number; maxNum: number; restoreTime: number } | null)[];
    73022: { rid: Long; roleName: string; mapId: number; x: number; y: number };
    73025: { mapId: number; hp: Long; totalHp: Long };
    73026: undefined;
    73038: { rid: Long; roleName: string; mapId: number; x: number; y: number };
    73046: number[];
    73047: { mapId: number };
    79001: undefined;
    79002: ({ lid: Long; mid: number; x: number; y: number } | null)[];
    79003: ({ num: number; rid: Long; name: string; career: number; sex: number; x: number; y: number } | null)[];
    79004: ({ rank: number; name: string; score: number; self: number; killCount: number } | null)[];
    79005: { effect: number; count: number };
    79006: { rewardedList: number[]; rewardId: number };
    79007: { rank: number; score: number };
    79009: { groupOne: Long[]; groupTwo: Long[] };
    79010: Long;
    79011: number;
    79012: undefined;
    79013: number;
    79014: { bossref: number; buffref: Long };
    79015: { killCount: number; name: string };
    83002: { duplicateId: number[]; currentScore: number; rewardScore: string[] };
    83004: (NestTeam | null)[];
    83006: NestTeam;
    83012: undefined;
    83015: undefined;
    83016: { duplicateId: number; endTime: number };
    83017: { wave: number; totalWave: number; totalCount: number; killCount: number };
    83018: ({ uid: Long; cfgId: number; roleName: string } | null)[];
    84002: ({ sid: number; mapId: number; serverName: string } | null)[];
    84006: number;
    85003: number;
    86002: number;
    86003: { buffId: number; endTime: number };
    86004: number;
    86005: { skillId: number; exist: boolean };
    89011: number;
    100001: {
        friendList: (FriendBean | null)[];
        zuijinList: (FriendBean | null)[];
        choudiList: (FriendBean | null)[];
        hmdList: (FriendBean | null)[];
        applyList: (FriendBean | null)[];
    };
    100005: { type: number; removed: boolean; friend: FriendBean | null };
    101008: { groupBean: TeamBean | null };
    101011: ({ basicPlayerBean: PlayerCard | null } | null)[];
    101013: (TeamBean | null)[];
    101016: ({ playerName: string; groupId: Long } | null)[];
    101018: (PlayerCard | null)[];
    101020: (PlayerCard | null)[];
    101022: (PlayerCard | null)[];
    101024: { rid: Long; groupId: Long };
    101026: ({ rid: Long; name: string; mapId: number; x: number; y: number } | null)[];
    102001: TaskDataBean;
    102003: {
        mainTaskData: TaskDataBean | null;
        otherTaskDataList: ({ taskType: number; taskDataBean: TaskDataBean | null } | null)[];
    };
    102005: { taskType: number; state: number };
    102007: { leftFreeRefreshCount: number; leftAcceptCount: number; taskList: (TaskDataBean | null)[] };
    102016: { taskBean: TaskDataBean | null; leftAcceptCount: number };
    102018: number;
    102027: number;
    103002: { kind: number; products: (AuctionProduct | null)[] };
    103003: ({ type: number; info: AuctionProduct | null } | null)[];
    103004: ({ id: Long; dealSecStamp: number; type: number; price: number; itemBean: BagItem | null } | null)[];
    103005: ({ productId: Long; itemId: number; count: number } | null)[];
    103006: boolean;
    104002: { endTime: number; uid: Long; name: string };
    104004: { uid: Long; name: string };
    104007: { state: number; uid: Long };
    105002: {
        count: number;
        countLimit: number;
        insure: number;
        localCfgId: number;
        lid: Long;
        endTime: number;
        auto: number;
        type: number;
        crossCount: number;
        crossCountLimit: number;
        crossCfgId: number;
    };
    105003: { success: boolean; type: number; cfgId: number };
    105010: { localRobCount: number; crossRobCount: number };
    106002: { deliverId: number; x: number; y: number };
    106003: ({ itemId: number; count: number } | null)[];
    106004: number;
    106007: { randomCfgId: number[]; buyItem: number[] };
    108001: ({
        type: number;
        killInfoList: number[];
        hasDraw: boolean;
        killCount: ({ key: number; value: number } | null)[];
    } | null)[];
    108004: { countList: ({ mapId: number; count: number; sumCount: number; isAlive: number } | null)[]; type: number };
    108005: ({ mapId: number; bossInfo: ({ monsterId: number; reliveTime: number } | null)[] } | null)[];
    108007: ({ totalCount: number; liveCount: number; type: number } | null)[];
    108009: number[];
    108012: { countList: ({ mapId: number; monsterId: number; count: number } | null)[]; type: number };
    110003: number;
    110004: number;
    111001: { equipList: (EquipItemBean | null)[]; fightPower: number };
    111002: { equipChange: ({ equipIndex: number; changeEquip: EquipItemBean | null } | null)[]; fightPower: number };
    116002: { isInsure: boolean; equipBean: ({ count: number; iId: Long } | null)[] };
    116004: Long;
    121002: {
        dayReward: number;
        fakeVipList: ({
            level: number;
            fakeVipGoalBean: (FakeVipGoalBean | null)[];
            isReceivePrize: number;
            dayReward: number;
        } | null)[];
    };
    121004: { level: number; isReceivePrize: number };
    121005: { level: number; fakeVipGoalBean: FakeVipGoalBean | null };
    125051: undefined;
    125056: ({ rank: number; rid: Long; rName: string; count: number } | null)[];
    125057: {
        count: number;
        totalCount: number;
        ranks: ({ rank: number; rid: Long; rName: string; count: number; hostId: number; time: number } | null)[];
    };
    125058: { index: number; battleId: Long; unionId: Long; unions: (LeagueUnionBean | null)[] };
    125060: { groupNo: number; battleType: number; battleId: number; mapId: number };
    125061: { groupNo: number; battleId: number; unions: ({ unionId: Long; score: number } | null)[] };
    125062: {
        warNo: number;
        warResult: ({
            saiQu: number;
            winner: (LeagueUnionBean | null)[];
            fuHuoWinner: (LeagueUnionBean | null)[];
        } | null)[];
    };
    125063: {
        warNo: number;
        warSaiQu: ({
            saiQu: number;
            taiTaiWar: ({ battleId: number; index: number; unions: (LeagueUnionBean | null)[] } | null)[];
            fuHuoWar: ({ battleId: number; index: number; unions: (LeagueUnionBean | null)[] } | null)[];
        } | null)[];
    };
    125064: { groupNo: number; hostId: number; rid: Long; rName: string; count: number };
    125065: { groupNo: number; battleId: number; mapId: number; unions: ({ unionId: Long; score: number } | null)[] };
    125066: { mapId: number; ranks: (LeagueUnionRankBean | null)[] };
    126002: { matchType: number; matchState: number };
    126005: { matchType: number; matchState: number; leftCount: number; leftBuyCount: number };
    126007: ({ roleId: Long; contribution: number; camp: number } | null)[];
    126008: { selfScore: number; enemyScore: number };
    126009: {
        rankList: ({ roleId: Long; contribution: number; camp: number } | null)[];
        enemyScore: number;
        selfScore: number;
    };
    126010: number;
    126016: {
        winCamp: number;
        winKillCount: number;
        loseKillCount: number;
        rankList: ({
            roleId: Long;
            roleName: string;
            camp: number;
            job: number;
            sex: number;
            killCount: number;
        } | null)[];
    };
    126018: {
        leftCount: number;
        leftBuyCount: number;
        matchState: number;
        recoverTime: number;
        recHis: number[];
        todayWinCount: number;
        playerBean: { dan: number; stars: number; rank: number; winCount: number; totalCount: number } | null;
    };
    126020: ({ rid: Long; buffId: number; endTime: number } | null)[];
    126021: {
        duplicateInfoBean: ({
            rid: Long;
            roleName: string;
            camp: number;
            team: number;
            KillCount: number;
            exist: number;
            reliveCount: number;
        } | null)[];
        qiZhiRid: Long;
    };
    126022: ({ playerId: Long; camp: number; dan: number; job: number; sex: number } | null)[];
    126025: {
        selfRank: number;
        selfDan: number;
        selfStar: number;
        rankBean: ({ rank: number; dan: number; star: number; roleName: string } | null)[];
    };
    126027: {
        PvpTeamBean: ({
            teamId: number;
            leaderId: Long;
            duplicateId: number;
            index: number;
            roleCount: number;
            leaderName: string;
        } | null)[];
    };
    126032: {
        teamId: number;
        leaderId: Long;
        duplicateId: number;
        index: number;
        roleCount: number;
        teamRoleBean: ({ id: Long; nickName: string; rein: number; level: number; job: number } | null)[];
    };
    126033: undefined;
    126037: number;
    126038: { panelInfo: ({ rId: Long; roleName: string; camp: number; cfgId: number[]; select: number } | null)[] };
    126040: number;
    126042: ({ time: number; teamA: string[]; teamB: string[]; result: number; score: number } | null)[];
    126045: { level: number; count: number; receiveRec: number[] };
    139001: ({ group: number; gifts: ({ giftId: number; status: number } | null)[] } | null)[];
    139003: undefined;
    139004: PlatformBadge;
    139006: ({ configId: number; getTime: number } | null)[];
    139008: number;
    139009: { level: number; extra: number; normalLevel: number };
    139010: ({ group: number; gifts: ({ giftId: number; status: number } | null)[] } | null)[];
    139014: number;
    139017: { loginDay: number; gotGifts: number[]; level: number; level2: number };
    144001: ({ lid: number; belong: number; process: number; targetProcess: number } | null)[];
    144002: { lid: number; belong: number; process: number; targetProcess: number };
    144003: { redScore: number; blueScore: number };
    144004: number;
    144006: {
        playerInfoBeans: ({
            rid: Long;
            name: string;
            team: number;
            killCount: number;
            score: number;
            MVP: number;
            escape: number;
        } | null)[];
        winTeam: number;
        end: boolean;
    };
    144008: { state: number; leftCount: number };
    144009: { score: number; rank: number };
    144010: { belong: number; targetProcess: number; process: number };
    144011: undefined;
    144012: undefined;
    144015: ({ rid: Long; name: string; team: number; x: number; y: number } | null)[];
    144017: number;
    144018: number;
    146002: {
        sid: number;
        unionName: string;
        personScoreRank: ({ roleName: string; rid: Long; count: number; rank: number; sid: number } | null)[];
        selfScore: number;
        killCount: number;
        hasReward: number[];
        flagTime: Long;
        bossTime: Long;
        boss: number;
    };
    146003: { sid: number; unionId: Long; unionName: string; openPalace: number };
    146004: {
        state: number;
        leaderBean: ({
            rid: Long;
            position: number;
            windId: number;
            sex: number;
            career: number;
            name: string;
            unionName: string;
            fashionTitle: number;
            fashionCloth: number;
            fashionWeapon: number;
            fashionWing: number;
            cloth: number;
            weapon: number;
            douLi: number;
            dunPai: number;
            head: number;
            veil: number;
            sid: number;
            douLiFashionId: number;
        } | null)[];
    };
    146006: number;
    157002: {
        unionRankList: ({ rank: number; unionId: Long; unionName: string; totalHurt: Long } | null)[];
        playerRankList: ({ rank: number; rId: Long; roleName: string; totalHurt: Long } | null)[];
    };
    157005: {
        unionRankList: ({ rank: number; unionId: Long; unionName: string; totalHurt: Long } | null)[];
        playerRankList: ({ rank: number; rId: Long; roleName: string; totalHurt: Long } | null)[];
    };
    157006: number;
    157008: { continueTime: Long; boss1dieTime: Long; boss2dieTime: Long; boss3dieTime: Long };
    158001: { goldBossNum: number; goldBossDayNum: number };
    158003: ({ mapId: number; monsterId: number; reliveTime: number; ownerName: string } | null)[];
    158004: ({ mapId: number; count: number } | null)[];
    158005: { mapId: number; monsterId: number; reliveTime: number; ownerName: string };
    187001: { equipIndex: number; changeEquip: ShiShenEquipBean | null } | null;
    187002: (ShiShenEquipBean | null)[];
    202002: number;
    202004: number;
    206001: { freeCount: number; payCount: number };
    206003: { wave: number; monsterNum: number };
    206005: { count: number; buyCount: number };
    206007: { guessCorrect: number; guessInCorrect: number; currentTouZiNumber: number };
    206010: number;
    206012: { param: string[]; sweep: boolean };
    207002: { openBoxBean: ({ boxId: number; itemId: number; count: number } | null)[]; index: number };
    208003: { duplicateId: number; rewardState: number };
    209001: {
        playerRankList: ({ roleName: string; totalHurt: Long; rank: number; rId: Long } | null)[];
        selfHurt: Long;
    };
    209002: {
        playerRankList: ({ roleName: string; totalHurt: Long; rank: number; rId: Long } | null)[];
        selfHurt: Long;
    };
    210004: {
        unlockedHandbookCids: number[];
        requiredRewardCids: number[];
        monsterCardProgress: ({ key: number; value: number } | null)[];
    };
    216002: undefined;
    216005: number;
    217002: { mijiIndex: number; lingShi: StoneSlot | null; type: number };
    217003: { hunShiList: (StonePage | null)[]; baoShiList: (StonePage | null)[]; wenYuList: (StonePage | null)[] };
    218002: {
        unionBean: ({ unionName: string; score: number; rank: number; sid: number } | null)[];
        personBean: ({ roleName: string; score: number; rank: number; sid: number } | null)[];
        selfScore: number;
        selfUnionScore: number;
        hasReward: number[];
    };
    218004: { npcunionName: string[]; rid: Long };
    220004: { count: number; buyCount: number };
    220005: { count: number; beanList: ({ cfgId: number; itemId: number; count: number; cfgCount: number } | null)[] };
    222012: ({ key: number; value: number } | null)[];
    222013: { subType: number; cid: number };
    223003: LingGenXiLianBean;
    223005: (LingGenXiLianBean | null)[];
    224002: { cfgId: number; titleId: number; exp: number; suitLevel: number };
    231002: { beanList: ({ cid: number; time: number; reward: number; firstReward: number } | null)[]; cid: number };
    231004: { state: number; enabledProtect: number };
    232002: { usageCount: number; remainingPoints: number; bean: ({ type: number; count: number } | null)[] };
    232007: { tf1: number; tf2: number; perceptionConfigId: number };
    232008: {
        idx: number;
        upSuccess: number;
        upFailed: number;
        count: number;
        tf1: number;
        tf2: number;
        perceptionConfigId: number;
    };
    233011: { LingGenTianMingCidList: number[]; goalsCidList: number[] };
    233012: number;
    233013: number;
    234003: {
        count: number;
        oldcount: number;
        shaChengJuanXianBean: ({ uid: Long; name: string; count: number; time: number; rank: number } | null)[];
    };
    235004: { configId: number; yestConfigId: number; receive: number };
    235005: { configId: number; success: number };
    236002: { level: ({ type: number; level: number; exp: number } | null)[]; useCount: number };
    237002: ({ type: number; level: number } | null)[];
    237004: undefined;
    238003: { lineageUnionId: number; lineageRoleBeanList: ({ type: number; level: number } | null)[] };
    239001: number;
    240002: {
        actState: number;
        layer: number;
        count: number;
        recState: number;
        totalCount: number;
        landID: number;
        condition: string;
        reward: string;
    };
    240004: number;
    240007: { state: number; cfgID: number };
    241002: number;
    241004: { ret: number; locked: number[] };
    241006: { locked: number[]; totalCount: number };
    241008: { success: boolean; pos: number; info: BeastSkill | null };
    241009: (BeastSkill | null)[];
    242004: {
        configId: number;
        monsterConfigId: number;
        state: number;
        time: number;
        type: number;
        killCount: number;
        aidCount: number;
        refreshCount: number;
        linkID: string;
    };
    243001: { yaZhiLevel: number; beans: ({ type: number; level: number; cfgId: number } | null)[]; desc: string };
    244002: { itemConfigId: number; magicWeaponAttributeRate: number; magicWeaponBuffId: number };
    244005: {
        configIdList: number[];
        weaponList: ({
            slotConfigId: number;
            itemConfigId: number;
            magicWeaponRate: number;
            magicWeaponBuffId: number;
        } | null)[];
    };
    245003: {
        circleSuitConfigId: number;
        magicCircleBeanList: ({
            zhuFuTime: number;
            baoJi: number;
            progress: number;
            level: number;
            type: number;
        } | null)[];
    };
    246002: number[];
    247004: { resType: number; index: number; type: number; lid: Long; longhunGemIdList: number[]; fuHunType: number };
    247005: { configId: number; fuHunType: number };
    247007: ({ index: number; bean: ({ type: number; value: number } | null)[] } | null)[];
    248002: {
        shenMoSuitConfigId: number;
        shenMoDuanTiBeanList: ({ configId: number; type: number; level: number } | null)[];
    };
    248004: { configId: number; flag: boolean };
    249001: {
        activityId: number;
        zlCount: number;
        recharge: number;
        reward1: number[];
        reward2: number[];
        reward3: number[];
    };
    250005: { jiFen: number; killCount: number; reward: number[] };
    250006: ({ ranking: number; uid: Long; name: string; score: Long } | null)[];
    250007: number;
    250008: ({ mcid: number; time: number; exit: number } | null)[];
    251002: { taskInfo: ({ key: number; value: number } | null)[]; reward: number[] };
    251004: {
        hpList: ({ key: number; value: number } | null)[];
        mapCfgId: number;
        monsterList: string[];
        monsterTimeList: string[];
    };
    252004: { jiFen: number; killCount: number; reward: number[] };
    252006: {
        jiFenRank: ({ ranking: number; uid: Long; name: string; score: Long } | null)[];
        killRank: ({ ranking: number; uid: Long; name: string; score: Long } | null)[];
    };
    253003: ({ type: number; cfgId: number } | null)[];
    254002: {
        totalCount: number;
        totalFreeCount: number;
        usedCount: number;
        usedFreeCount: number;
        endTime: number;
        level: number;
        point: number;
        reward1: number[];
        reward2: number[];
    };
    254005: undefined;
    255002: { bossCount: number; monsterCount: number };
    256002: number;
    257002: { level: number; count: number; receiveRec: number[] };
    258002: { success: boolean; pos: ({ pos: number; cfgId: number } | null)[] };
    258005: ChongWuEquipItem | null;
    258008: ({ pos: number; equipItem: ChongWuEquipItem | null } | null)[];
    259007: { configId: number; surplusCount: number; surplusBuyCount: number };
    259008: { suitConfigId: number; fateBeanList: ({ type: number; level: number } | null)[] };
    260002: {
        activited: number;
        offLineTime: number;
        rewardList: (ItemCountBean | null)[];
        taskRewards: (ItemCountBean | null)[];
        logs: ({ type: number; logTime: number; logLangId: number; logParams: string[] } | null)[];
        rewardMultiple: number;
    };
    260004: (ItemCountBean | null)[];
    261002: { level: number; isRequired: boolean; isLevelUp: boolean };
    262002: { type: number; lastExit: Long };
    262004: { jingYun: number; jingYunCount: number; shenFeng: number; shenFengCount: number; buffer: number };
    262006: {
        type: number;
        shiLiTotal: number;
        zYShiLiBean: ({
            unionId: Long;
            unionName: string;
            leaderId: Long;
            leaderName: string;
            memCount: number;
            zhenYing: number;
            shiLi: number;
            sid: number;
        } | null)[];
    } | null;
    262010: { cfgId: number; state: number };
    262012: { ctCount: number; bzCount: number };
    262014: { rid: Long; roleName: string; x: number; y: number; mapId: number; zhenYing: number };
    263001: { totalCount: number; usedCount: number; rewardList: number[] };
    263003: ({ itemId: number; count: number } | null)[];
    264004: {
        totalCount: number;
        usedCount: number;
        todayCount: number;
        myCount: number;
        openTime: number;
        bossIdx: number;
    };
    264005: { totalCount: number; monsterIdx: number };
    264006: {
        totalTurnCount: number;
        freeTurnCount: number;
        turnedCount: number;
        rewardItems: number[];
        rewardedList: number[];
    };
    264008: number;
    265003: number;
    266003: ({ sub: number; level: number } | null)[];
    267001: {
        remouldBeanList: ({ pos: number; level: number; extraProbability: number } | null)[];
        totalLevel: number;
    };
    267004: { pos: number; flag: boolean };
    268001: { supremeDiceBeanList: ({ uid: Long; name: string; successNumber: number[] } | null)[]; number: number[] };
    269003: ({ pos: number; level: number } | null)[];
    270002: ({ rechargeId: number; isActivation: boolean; count: number } | null)[];
    271003: ({ type: number; subType: number; level: number } | null)[];
    272002: { configId: number; exp: Long; itemList: number[] };
    273004: {
        fireBeanList: ({ type: number; upCfgId: number; shengJieId: number } | null)[];
        count: number;
        buyCount: number;
    };
    274002: number[];
    274004: {
        taskDestoryFlag: number;
        taskKillMonster: number;
        taskKillPlayer: number;
        UnionScore: number;
        myKillPlayer: number;
        myZhenYingKillPlayer: number;
        theyZhenYingKillPlayer: number;
    };
    274005: {
        killPlayerRank: ({ rank: number; rid: Long; name: string; killPlayerCount: number } | null)[];
        unionScoreRank: ({ rank: number; unionId: Long; name: string; score: number } | null)[];
    };
    274006: number;
    275001: ({ pos: number; level: number } | null)[];
    276003: ({ pos: number; level: number } | null)[];
    277002: { tianMing: number; kuangBao: number; shouHu: number };
    278002: {
        currentIntegral: number;
        count: number;
        lowerGuard: number;
        seniorGuard: number;
        monsterDieCount: number;
    };
    279005: { beanList: ({ index: number; fashionId: number } | null)[]; activiedList: number[] };
    280002: { rewardList: ({ key: number; value: number } | null)[]; eventList: number[]; progress: number };
    280004: ({ key: number; value: number } | null)[];
    280010: { configId: number; rewardId: number };
    280011: ({ equipList: (EquipItemBean | null)[]; index: number } | null)[];
    280013: { index: number; itemId: number };
    280016: { level: number; itemId: number };
    281005: {
        qualifications: boolean;
        participants: Long[];
        preParticipants: Long[];
        changeParticipantsTime: number;
        acquireQualificationCertificate: boolean;
        lastBuyTime: number;
        rank: number;
        taoTaiType: number;
        haiXuanJinJi: number;
        season: number;
    };
    281008: { index: number; battleId: Long; unions: (LeagueUnionBean | null)[] };
    281011: (LeagueUnionBean | null)[];
    281013: ({
        saiQu1: (LeagueBattleBean | null)[];
        saiQu2: (LeagueBattleBean | null)[];
        saiQu3: (LeagueBattleBean | null)[];
        saiQu4: (LeagueBattleBean | null)[];
    } | null)[];
    281014: { unions: ({ unionId: Long; unionName: string; score: number } | null)[]; unionId: Long };
    281015: {
        infos: ({ battleId: Long; unionId: Long; unionName: string; result: number; time: number } | null)[];
        totalCount: number;
        successCount: number;
    };
    281018: ({
        roleId: Long;
        roleName: string;
        host: number;
        totalCount: number;
        successCount: number;
        rank: number;
    } | null)[];
    281022: {
        infos: ({ roleId: Long; roleName: string; host: number; totalCount: number; rank: number } | null)[];
        serverTotalCount: number;
        totalCount: number;
    };
    281024: number;
    281026: { dflsGroup: number; state: number };
    281027: Long;
    281029: { styleType: number; endTime: number };
    281030: undefined;
    281032: (LeagueUnionRankBean | null)[];
    282002: { scroe: number; wave: number; hp: number; monsterCount: number };
    283001: ({ type: number; level: number } | null)[];
    284005: {
        levelId: number;
        exp: number;
        bigPrize: number;
        buyExpCount: number;
        rewardList: number[];
        taskInfoList: ({
            id: number;
            completedNum: number;
            hasDrawCount: number;
            status: number;
            progress: number;
            target: number;
        } | null)[];
    };
    285002: { signInBean: ({ date: number; type: number; configId: number } | null)[]; dayNum: number };
    286003: number;
    287006: { cfgId: number; exp: number; freeVipFreeGift: number[]; freeVipPayGift: number[] };
    288003: {
        rewardList: number[];
        taskInfoList: ({
            id: number;
            completedNum: number;
            hasDrawCount: number;
            status: number;
            progress: number;
            target: number;
        } | null)[];
    };
    289004: { setType: string[]; setPatrolMap: string[] };
    290002: {
        day: number;
        dailyHurt: Long;
        weeklyHurt: Long;
        maxHurt: Long;
        privilege: number;
        fightCount: number;
        buyCount: number;
        dailyMaxHurt: Long;
        extraCount: number;
        usrExtraCount: number;
    };
    290006: Long;
    290008: {
        type: number;
        division: number;
        beanList: ({
            rank: number;
            name: string;
            parameter: number;
            dataValue: Long;
            time: number;
            roleId: Long;
        } | null)[];
    };
    290009: Long;
    291004: { type: number; level: number };
    292003: { totemList: ({ type: number; level: number; exp: number } | null)[]; count: number };
}
/** What message `Id` carries once it is decoded. */
export type In<Id extends keyof Bodies> = Bodies[Id];
