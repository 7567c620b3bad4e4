/*
 * Gives the program one object, `gd`, through which it reaches its data models by alias. When the
 * module loads, a loop gives `gd` a getter and a setter for each alias in `MODELS`; a model
 * assigned later is kept in a variable that only those two can reach. Every getter also looks at
 * the shared variable `reads`, and `modelsReadBy` points that at a fresh set while it runs a
 * function, which is how it learns what the function asked. The imports are types only, so loading
 * this module loads none of the models' code.
 */
import type { ActivityContract } from './contracts/ActivityContract';
import type { ActivityLuckyRouletteContract } from './contracts/ActivityLuckyRouletteContract';
import type { AnglerContract } from './contracts/AnglerContract';
import type { ArpgInstanceContract } from './contracts/ArpgInstanceContract';
import type { AssistContract } from './contracts/AssistContract';
import type { AsuramContract } from './contracts/AsuramContract';
import type { AutoPatrolContract } from './contracts/AutoPatrolContract';
import type { BagContract } from './contracts/BagContract';
import type { BaiLianContract } from './contracts/BaiLianContract';
import type { BossContract } from './contracts/BossContract';
import type { CangBaoTuContract } from './contracts/CangBaoTuContract';
import type { ChatContract } from './contracts/ChatContract';
import type { ChongWuContract } from './contracts/ChongWuContract';
import type { ChongWuEquipContract } from './contracts/ChongWuEquipContract';
import type { ChouQianContract } from './contracts/ChouQianContract';
import type { ChuanqitafangContract } from './contracts/ChuanqitafangContract';
import type { CrossunionoccupyContract } from './contracts/CrossunionoccupyContract';
import type { CuiTiContract } from './contracts/CuiTiContract';
import type { CureContract } from './contracts/CureContract';
import type { DiwangHeartContract } from './contracts/DiwangHeartContract';
import type { DiyuzhiluContract } from './contracts/DiyuzhiluContract';
import type { DoorContract } from './contracts/DoorContract';
import type { DouQiContract } from './contracts/DouQiContract';
import type { EmailContract } from './contracts/EmailContract';
import type { FameContract } from './contracts/FameContract';
import type { FcmContract } from './contracts/FcmContract';
import type { ForgeContract } from './contracts/ForgeContract';
import type { FreeVipContract } from './contracts/FreeVipContract';
import type { FriendContract } from './contracts/FriendContract';
import type { FuliContract } from './contracts/FuliContract';
import type { FunctionOpenContract } from './contracts/FunctionOpenContract';
import type { GoalVipContract } from './contracts/GoalVipContract';
import type { GroupContract } from './contracts/GroupContract';
import type { GuajiContract } from './contracts/GuajiContract';
import type { GuanZhiContract } from './contracts/GuanZhiContract';
import type { HonourBattleContract } from './contracts/HonourBattleContract';
import type { HuangbangLingContract } from './contracts/HuangbangLingContract';
import type { HuaShengContract } from './contracts/HuaShengContract';
import type { IceTreasureContract } from './contracts/IceTreasureContract';
import type { InheritContract } from './contracts/InheritContract';
import type { InstanceContract } from './contracts/InstanceContract';
import type { InsureContract } from './contracts/InsureContract';
import type { JiuTianContract } from './contracts/JiuTianContract';
import type { JiuzizhenyanContract } from './contracts/JiuzizhenyanContract';
import type { JixianTiaoZhanContract } from './contracts/JixianTiaoZhanContract';
import type { KingEquipContract } from './contracts/KingEquipContract';
import type { KuafuContract } from './contracts/KuafuContract';
import type { KuafuSbkContract } from './contracts/KuafuSbkContract';
import type { LeaguebattleContract } from './contracts/LeaguebattleContract';
import type { LinggenShengHuaContract } from './contracts/LinggenShengHuaContract';
import type { LinggentianmingContract } from './contracts/LinggentianmingContract';
import type { LingzhuangStrengthContract } from './contracts/LingzhuangStrengthContract';
import type { LongHunZhanLingContract } from './contracts/LongHunZhanLingContract';
import type { LongZhuangContract } from './contracts/LongZhuangContract';
import type { MagicWeaponContract } from './contracts/MagicWeaponContract';
import type { MapContract } from './contracts/MapContract';
import type { MingGeContract } from './contracts/MingGeContract';
import type { MojinContract } from './contracts/MojinContract';
import type { NestContract } from './contracts/NestContract';
import type { OnlineContract } from './contracts/OnlineContract';
import type { OperContract } from './contracts/OperContract';
import type { PaimaiContract } from './contracts/PaimaiContract';
import type { PeakContract } from './contracts/PeakContract';
import type { PlayerContract } from './contracts/PlayerContract';
import type { PrivilegeContract } from './contracts/PrivilegeContract';
import type { QiangHuaLingBaoContract } from './contracts/QiangHuaLingBaoContract';
import type { QianMingContract } from './contracts/QianMingContract';
import type { RechargeContract } from './contracts/RechargeContract';
import type { SectSkillContract } from './contracts/SectSkillContract';
import type { ServerContract } from './contracts/ServerContract';
import type { SettingContract } from './contracts/SettingContract';
import type { ShenBinGaiZaoContract } from './contracts/ShenBinGaiZaoContract';
import type { ShenBinZhuHunContract } from './contracts/ShenBinZhuHunContract';
import type { ShenbingContract } from './contracts/ShenbingContract';
import type { ShengQiContract } from './contracts/ShengQiContract';
import type { ShenMoContract } from './contracts/ShenMoContract';
import type { ShenWeiContract } from './contracts/ShenWeiContract';
import type { ShenYuanContract } from './contracts/ShenYuanContract';
import type { ShenZhuContract } from './contracts/ShenZhuContract';
import type { ShiMuShaoZhuContract } from './contracts/ShiMuShaoZhuContract';
import type { ShiZhuangDunPaiUpContract } from './contracts/ShiZhuangDunPaiUpContract';
import type { ShouJueContract } from './contracts/ShouJueContract';
import type { SkillContract } from './contracts/SkillContract';
import type { StoreContract } from './contracts/StoreContract';
import type { TaskContract } from './contracts/TaskContract';
import type { TianMingContract } from './contracts/TianMingContract';
import type { TianMoContract } from './contracts/TianMoContract';
import type { TianShuShenJianContract } from './contracts/TianShuShenJianContract';
import type { TongTianRoadContract } from './contracts/TongTianRoadContract';
import type { TradeContract } from './contracts/TradeContract';
import type { TuLuContract } from './contracts/TuLuContract';
import type { UnionBaoDiContract } from './contracts/UnionBaoDiContract';
import type { UnionContract } from './contracts/UnionContract';
import type { WeekTaskContract } from './contracts/WeekTaskContract';
import type { WeiWangContract } from './contracts/WeiWangContract';
import type { XiaKeContract } from './contracts/XiaKeContract';
import type { XinfaContract } from './contracts/XinfaContract';
import type { XingHunContract } from './contracts/XingHunContract';
import type { XiuLuoAchievementContract } from './contracts/XiuLuoAchievementContract';
import type { XiuluoxunzhangContract } from './contracts/XiuluoxunzhangContract';
import type { XuanBingContract } from './contracts/XuanBingContract';
import type { XuanShangContract } from './contracts/XuanShangContract';
import type { XunBaoContract } from './contracts/XunBaoContract';
import type { YaBiaoContract } from './contracts/YaBiaoContract';
import type { YaoqianshuContract } from './contracts/YaoqianshuContract';
import type { YiHuoContract } from './contracts/YiHuoContract';
import type { YuPeiContract } from './contracts/YuPeiContract';
import type { ZanZhuContract } from './contracts/ZanZhuContract';
import type { ZhanXingContract } from './contracts/ZhanXingContract';
import type { ZhenFaContract } from './contracts/ZhenFaContract';
import type { ZhenYingContract } from './contracts/ZhenYingContract';
import type { ZhenYingLuanDouContract } from './contracts/ZhenYingLuanDouContract';
import type { ZhiZunShaiWangContract } from './contracts/ZhiZunShaiWangContract';
import type { ZhuanShengContract } from './contracts/ZhuanShengContract';
import type { ZhuLingContract } from './contracts/ZhuLingContract';
import type { ZuoQiContract } from './contracts/ZuoQiContract';
import type { DataBase } from './DataBase';

/** The data models in the order in which they are made: alias -> class. */
export const MODELS = {
    player: 'PlayerData',
    map: 'MapData',
    bag: 'BagData',
    inst: 'InstanceData',
    union: 'UnionData',
    serv: 'ServerData',
    skill: 'SkillData',
    xunbao: 'XunBaoData',
    angler: 'AnglerData',
    boss: 'BossData',
    forge: 'ForgeData',
    chat: 'ChatData',
    online: 'OnlineData',
    fame: 'FameData',
    insure: 'InsureData',
    fcm: 'FcmData',
    email: 'EmailData',
    fuli: 'FuliData',
    activity: 'ActivityData',
    recharge: 'RechargeData',
    setting: 'SettingData',
    douqi: 'DouQiData',
    arpgInst: 'ArpgInstanceData',
    nest: 'NestData',
    kuafu: 'KuafuData',
    friend: 'FriendData',
    group: 'GroupData',
    trade: 'TradeData',
    task: 'TaskData',
    yabiao: 'YaBiaoData',
    cangbaotu: 'CangBaoTuData',
    xuanShang: 'XuanShangData',
    funcopen: 'FunctionOpenData',
    cure: 'CureData',
    goalVipData: 'GoalVipData',
    store: 'StoreData',
    operData: 'OperData',
    honourbattle: 'HonourBattleData',
    asuram: 'AsuramData',
    kuafusbk: 'KuafuSbkData',
    paimai: 'PaimaiData',
    xinfa: 'XinfaData',
    crossunionoccupy: 'CrossunionoccupyData',
    iceTreasure: 'IceTreasureData',
    cuitiData: 'CuiTiData',
    privilege: 'PrivilegeData',
    linggentianmingData: 'LinggentianmingData',
    zhuansheng: 'ZhuanShengData',
    huasheng: 'HuaShengData',
    xiuluoxunzhang: 'XiuluoxunzhangData',
    xuanbing: 'XuanBingData',
    yihuo: 'YiHuoData',
    xinghun: 'XingHunData',
    tianming: 'TianMingData',
    chouqian: 'ChouQianData',
    shaizi: 'ZhiZunShaiWangData',
    xiakeData: 'XiaKeData',
    tongtianroad: 'TongTianRoadData',
    zanZhu: 'ZanZhuData',
    linggenshenghua: 'LinggenShengHuaData',
    inherit: 'InheritData',
    zhulingdata: 'ZhuLingData',
    chongWu: 'ChongWuData',
    chongWuEquip: 'ChongWuEquipData',
    shouJue: 'ShouJueData',
    huangbangling: 'HuangbangLingData',
    shenbing: 'ShenbingData',
    shenbinggaizao: 'ShenBinGaiZaoData',
    yupeiData: 'YuPeiData',
    shenwei: 'ShenWeiData',
    shenmo: 'ShenMoData',
    magicweapon: 'MagicWeaponData',
    zhenfa: 'ZhenFaData',
    sectSkill: 'SectSkillData',
    longzhuangdata: 'LongZhuangData',
    longHunZhanLing: 'LongHunZhanLingData',
    jiutian: 'JiuTianData',
    shenzhudata: 'ShenZhuData',
    tianmo: 'TianMoData',
    tianshushenjian: 'TianShuShenJianData',
    diyuzhilu: 'DiyuzhiluData',
    shizhuangdunpaiup: 'ShiZhuangDunPaiUpData',
    tulu: 'TuLuData',
    qianghualingbao: 'QiangHuaLingBaoData',
    lingzhuangStrength: 'LingzhuangStrengthData',
    weiwang: 'WeiWangData',
    baodi: 'UnionBaoDiData',
    luckyRoulerre: 'ActivityLuckyRouletteData',
    zuoqi: 'ZuoQiData',
    yaoqianshu: 'YaoqianshuData',
    xiuLuoAchievement: 'XiuLuoAchievementData',
    zhenying: 'ZhenYingData',
    guaji: 'GuajiData',
    kingEquipData: 'KingEquipData',
    diwangHertData: 'DiwangHeartData',
    door: 'DoorData',
    sbzhuhunData: 'ShenBinZhuHunData',
    zhenYingLuanDou: 'ZhenYingLuanDouData',
    zhanXingData: 'ZhanXingData',
    jiuzizhenyan: 'JiuzizhenyanData',
    assist: 'AssistData',
    bailiandata: 'BaiLianData',
    shiMuShaoZhu: 'ShiMuShaoZhuData',
    mingge: 'MingGeData',
    chuanqitafang: 'ChuanqitafangData',
    qianming: 'QianMingData',
    leaguebattleData: 'LeaguebattleData',
    shengqi: 'ShengQiData',
    peak: 'PeakData',
    freeVipData: 'FreeVipData',
    guanzhi: 'GuanZhiData',
    weektask: 'WeekTaskData',
    autopatrol: 'AutoPatrolData',
    jixiantiaozhanData: 'JixianTiaoZhanData',
    shenYuanData: 'ShenYuanData',
    mojin: 'MojinData',
} as const;

/**
 * Derived from the keys of `MODELS`, so a new entry there is accepted here at once, and an alias
 * in `LOGIN_ORDER` that `MODELS` doesn't have fails the type check. The reverse isn't checked: a
 * model left out of `LOGIN_ORDER` compiles and is simply not in that list.
 */
export type Alias = keyof typeof MODELS;

/** The data models that ask the server for their data after the login, in this order. */
export const LOGIN_ORDER: readonly Alias[] = [
    'guanzhi',
    'fame',
    'forge',
    'cuitiData',
    'linggentianmingData',
    'privilege',
    'chongWu',
    'magicweapon',
    'xunbao',
    'zhenfa',
    'kuafusbk',
    'yupeiData',
    'sectSkill',
    'skill',
    'longzhuangdata',
    'activity',
    'yaoqianshu',
    'tulu',
    'xiuLuoAchievement',
    'xiuluoxunzhang',
    'player',
    'tongtianroad',
    'honourbattle',
    'tianming',
    'chouqian',
    'guaji',
    'zhulingdata',
    'weiwang',
    'zhenying',
    'baodi',
    'xuanbing',
    'tianshushenjian',
    'shenbinggaizao',
    'shaizi',
    'diwangHertData',
    'yihuo',
    'sbzhuhunData',
    'lingzhuangStrength',
    'door',
    'jiuzizhenyan',
    'mingge',
    'qianming',
    'xinghun',
    'leaguebattleData',
    'shengqi',
    'peak',
    'freeVipData',
    'weektask',
    'autopatrol',
    'recharge',
    'mojin',
    'boss',
    'union',
];

/**
 * The typed view of `gd`, by contract instead of by class. A new model needs a line both here and
 * in `MODELS`: this one gives callers its type, that one gives `gd` its accessors. The compiler
 * doesn't compare the two lists, because `gd` is cast to this type. The cast also hides that a
 * field is undefined until its model has been assigned, so `gd.player.level` throws when it is
 * read too early.
 */
export interface DataModels {
    /**
     * First to be made but only 21st in `LOGIN_ORDER`: the two orders are independent, and moving
     * an alias in one doesn't move it in the other.
     */
    player: PlayerContract;
    map: MapContract;
    bag: BagContract;
    /**
     * Separate from `arpgInst`, despite the similar alias. Links of kind 4 send their request to
     * enter a map through this one, while the id of the instance the player is in is read from
     * `arpgInst.cfgId`.
     */
    inst: InstanceContract;
    /**
     * Fifth to be made, yet last in `LOGIN_ORDER`, so the models listed there before it can't
     * count on its answer having been requested.
     */
    union: UnionContract;
    serv: ServerContract;
    skill: SkillContract;
    xunbao: XunBaoContract;
    angler: AnglerContract;
    boss: BossContract;
    forge: ForgeContract;
    chat: ChatContract;
    online: OnlineContract;
    fame: FameContract;
    insure: InsureContract;
    fcm: FcmContract;
    email: EmailContract;
    fuli: FuliContract;
    activity: ActivityContract;
    recharge: RechargeContract;
    setting: SettingContract;
    douqi: DouQiContract;
    arpgInst: ArpgInstanceContract;
    nest: NestContract;
    kuafu: KuafuContract;
    friend: FriendContract;
    group: GroupContract;
    trade: TradeContract;
    task: TaskContract;
    yabiao: YaBiaoContract;
    cangbaotu: CangBaoTuContract;
    xuanShang: XuanShangContract;
    funcopen: FunctionOpenContract;
    cure: CureContract;
    goalVipData: GoalVipContract;
    store: StoreContract;
    operData: OperContract;
    honourbattle: HonourBattleContract;
    asuram: AsuramContract;
    kuafusbk: KuafuSbkContract;
    paimai: PaimaiContract;
    xinfa: XinfaContract;
    crossunionoccupy: CrossunionoccupyContract;
    iceTreasure: IceTreasureContract;
    cuitiData: CuiTiContract;
    privilege: PrivilegeContract;
    linggentianmingData: LinggentianmingContract;
    zhuansheng: ZhuanShengContract;
    huasheng: HuaShengContract;
    xiuluoxunzhang: XiuluoxunzhangContract;
    xuanbing: XuanBingContract;
    yihuo: YiHuoContract;
    xinghun: XingHunContract;
    tianming: TianMingContract;
    chouqian: ChouQianContract;
    /**
     * The alias has little in common with the class name, `ZhiZunShaiWangData`. Code that has only
     * one of the two names must go through `MODELS` to find the other; cutting "Data" off the
     * class name doesn't give the alias.
     */
    shaizi: ZhiZunShaiWangContract;
    xiakeData: XiaKeContract;
    tongtianroad: TongTianRoadContract;
    zanZhu: ZanZhuContract;
    linggenshenghua: LinggenShengHuaContract;
    inherit: InheritContract;
    zhulingdata: ZhuLingContract;
    chongWu: ChongWuContract;
    chongWuEquip: ChongWuEquipContract;
    shouJue: ShouJueContract;
    huangbangling: HuangbangLingContract;
    shenbing: ShenbingContract;
    shenbinggaizao: ShenBinGaiZaoContract;
    yupeiData: YuPeiContract;
    shenwei: ShenWeiContract;
    shenmo: ShenMoContract;
    magicweapon: MagicWeaponContract;
    zhenfa: ZhenFaContract;
    sectSkill: SectSkillContract;
    longzhuangdata: LongZhuangContract;
    longHunZhanLing: LongHunZhanLingContract;
    jiutian: JiuTianContract;
    shenzhudata: ShenZhuContract;
    tianmo: TianMoContract;
    tianshushenjian: TianShuShenJianContract;
    diyuzhilu: DiyuzhiluContract;
    shizhuangdunpaiup: ShiZhuangDunPaiUpContract;
    tulu: TuLuContract;
    qianghualingbao: QiangHuaLingBaoContract;
    lingzhuangStrength: LingzhuangStrengthContract;
    weiwang: WeiWangContract;
    baodi: UnionBaoDiContract;
    /**
     * The alias must be spelled here exactly as in `MODELS`, since it is the property's name at
     * run time. A correction in only one of the two places would leave callers with a property
     * that has no accessor.
     */
    luckyRoulerre: ActivityLuckyRouletteContract;
    zuoqi: ZuoQiContract;
    yaoqianshu: YaoqianshuContract;
    xiuLuoAchievement: XiuLuoAchievementContract;
    zhenying: ZhenYingContract;
    guaji: GuajiContract;
    kingEquipData: KingEquipContract;
    diwangHertData: DiwangHeartContract;
    door: DoorContract;
    sbzhuhunData: ShenBinZhuHunContract;
    zhenYingLuanDou: ZhenYingLuanDouContract;
    zhanXingData: ZhanXingContract;
    jiuzizhenyan: JiuzizhenyanContract;
    assist: AssistContract;
    bailiandata: BaiLianContract;
    shiMuShaoZhu: ShiMuShaoZhuContract;
    mingge: MingGeContract;
    chuanqitafang: ChuanqitafangContract;
    qianming: QianMingContract;
    /**
     * Decides whether tab 1 of window 569 is listed, once its row has a `conceal` condition and
     * the platform doesn't rule it out. `modelsReadBy` around that check therefore reports this
     * alias; for a row without `conceal` the check returns before it gets here.
     */
    leaguebattleData: LeaguebattleContract;
    shengqi: ShengQiContract;
    peak: PeakContract;
    freeVipData: FreeVipContract;
    /**
     * First in `LOGIN_ORDER`, although it is among the last to be made.
     */
    guanzhi: GuanZhiContract;
    weektask: WeekTaskContract;
    autopatrol: AutoPatrolContract;
    jixiantiaozhanData: JixianTiaoZhanContract;
    shenYuanData: ShenYuanContract;
    mojin: MojinContract;
}

/** What the server last said, by subject; `DataManager` makes the models. */
export const gd = {} as DataModels;

/**
 * The set that collects aliases at the moment, or null while nobody is collecting. A single
 * variable is enough because `modelsReadBy` runs its function synchronously: no other code can
 * slip in between setting it and putting it back.
 */
let reads: Set<Alias> | null = null;

// Runs once, while the module loads, so the accessors are in place before an importer can assign a
// model. Were a model assigned first, it would be a plain property, and the definition here would
// replace it and lose the value. `Object.keys` keeps the order of `MODELS`, so the keys of `gd`
// come in that order too. It returns plain strings, hence the cast.
for (const alias of Object.keys(MODELS) as Alias[]) {
    // Declared inside the loop so that each alias has a variable of its own. Outside it, all
    // accessors would share one, and every alias would answer with the model assigned last.
    let model: DataBase | undefined;
    // Not configurable, which is the default here: a model is replaced by assigning to the alias,
    // not by defining the property again, which would throw. Because the property is enumerable,
    // spreading `gd` or calling `Object.values` on it runs all the getters, and inside
    // `modelsReadBy` that reports every alias as read.
    Object.defineProperty(gd, alias, {
        get: () => {
            // Notes the alias, not what is done with the model. It counts even when the model is
            // still undefined, and reading `gd.bag` three times leaves one entry. A model taken
            // from `gd` beforehand and used later through a local variable isn't noticed, so code
            // that is to be tracked must go through `gd` each time.
            reads?.add(alias);
            return model;
        },
        // Assigning isn't recorded as a read. After a replacement the next read through `gd` gives
        // the new model, while code that kept a reference goes on using the old one.
        set: (value: DataBase) => {
            model = value;
        },
        enumerable: true,
    });
}

/** Runs something and answers which models it has asked. */
export function modelsReadBy(run: () => void): ReadonlySet<Alias> {
    // Keeps the collector of an enclosing call, or null if there is none, so that calls can be
    // nested.
    const outer = reads;
    const own = new Set<Alias>();
    // From here on reads go to the inner set alone. Take an outer function that reads `gd.bag`,
    // then calls `modelsReadBy` on one that reads `gd.task`, then reads `gd.map`: the inner answer
    // is task, the outer one bag and map. An outer caller that also depends on the inner reads has
    // to add that answer itself.
    reads = own;
    try {
        // Only what happens before this call returns is counted. Reads in a timer, or after the
        // first `await` of an async function, come too late. The answer also holds for this run
        // alone: in `a || b`, models that only `b` asks are missing when `a` was true, so a caller
        // that keeps the answer must ask again once one of those models changes.
        run();
    } finally {
        // Also runs when the function throws. Otherwise `reads` would keep pointing at this set,
        // and later reads from anywhere would pile up in it, or be missing from the enclosing
        // call's answer. The error itself goes on to the caller, who then gets no set.
        reads = outer;
    }
    // Holds the aliases in the order of their first read, and is empty when no model was asked.
    // Each call hands out a new set, and the getters no longer add to it unless the function left
    // another call running on it.
    return own;
}
