import type { CheckName } from '#core/AnglerData';
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';

/** What other code asks of `gd.angler`. */
export interface AnglerContract extends DataBase {
    enabled: boolean;
    activity_groups: Dict<Dict<number>>;
    activity_groups_hint: Dict<number>;
    onceRedDic: Dict<boolean>;
    /** 1: dot. */
    union_show: number;
    /** 1: dot. */
    union_store: number;
    /** 1: dot. */
    union_store_jl: number;
    /** 1: dot. */
    union_zhboss: number;
    /** 1: dot. */
    union_tzboss: number;
    /** 1: dot. */
    union_slboss: number;
    /** 1: dot. */
    union_active: number;
    /** 1: dot. */
    union_apply: number;
    /** 1: dot. */
    union_redpackage: number;
    /** 1: dot. */
    union_zhenying: number;
    /** 1: dot. */
    equip_fuhun: number;
    /** 1: dot. */
    hefuLevEnough: number;
    /** 1: dot. */
    bag_hasItemCanBeUse: number;
    /** 1: dot. */
    first_charge: number;
    /** 1: dot. */
    email_read: number;
    /** 1: dot. */
    baodian_read: number;
    /** 1: dot. */
    fashion: number;
    /** 1: dot. */
    sevenAngler: number;
    /** 1: dot. */
    activityArmRecycleHint: number;
    /** 1: dot. */
    activitySuitRecycleHint: number;
    /** 1: dot. */
    activitySingleArmHint: number;
    /** 1: dot. */
    activityZhuanshuHint: number;
    /** 1: dot. */
    rongyaobaozangHint: number;
    zs_levelup: boolean;
    equip_shenshi_fuhun: boolean;
    equip_hundun_xiangqian: boolean;
    guajiaHint: boolean;
    kuafuHint: boolean;
    fashionduanzaoHint: boolean;
    shenbingduanzaoHint: boolean;
    yaoqianshuHint: boolean;
    sevenDayLuxury: boolean;
    xinfaHint: boolean;
    baoshiHint: boolean;
    unionDonateHint: boolean;
    personalBossHint: boolean;
    diShaTaskHint: boolean;
    xingGuanTaskHint: boolean;
    txdyHint: boolean;
    h5ShareHint: boolean;
    h5BuffHint: boolean;
    h5SignHint: boolean;
    strengthHint: boolean;
    guanzhiHint: boolean;
    douqiHint: boolean;
    chongwuHint: boolean;
    zhouwenhint: boolean;

    checkActivityAngler(notify?: boolean, group?: number): void;
    checkAllAngler(fromTimer?: boolean): void;
    checkBaoDianRead(notify?: boolean): void;
    checkCompoundAngler(kind?: number): boolean;
    checkDailyCharge(notify?: boolean): void;
    checkEmailRead(notify?: boolean): void;
    checkEquipduanzaoHint(slot: number): boolean;
    checkEquipFuhun(notify?: boolean): void;
    checkEquipHunDunXiangQian(notify?: boolean): void;
    checkFashionAnger(notify?: boolean): void;
    checkFirstCharge(notify?: boolean): void;
    checkGuanmingHint(): boolean;
    checkGuanZhiHint(notify?: boolean): void;
    checkHasItemCanBeUse(notify?: boolean): void;
    checkKuafuHint(notify?: boolean): void;
    checkRongyaobaozangHint(notify?: boolean): void;
    checkTxdyHint(notify?: boolean): void;
    checkUnionAngler(notify?: boolean): void;
    checkUnionDonateHint(notify?: boolean): void;
    checkXunBaoCan1(notify?: boolean): void;
    checkZsLevelUp(notify?: boolean): void;
    updateAnglerChange(): void;
    checkActivityRecycle(notify?: boolean): void;
    checkActivitySingle(notify?: boolean): void;
    checkActivityZhuanshu(notify?: boolean): void;
    checkSevenDayLuxury(notify?: boolean): void;
    checkSevenAngler(notify?: boolean): void;
    checkFashionduanzaoHint(notify?: boolean): void;
    checkShenbingduanzaoHint(notify?: boolean): void;
    checkEquipShenShiFuhun(notify?: boolean): void;
    checkZiZhiLingWu(notify?: boolean): void;
    checkGuajiHint(notify?: boolean): void;
    checkDouQiHint(notify?: boolean): void;
    checkChongWuHint(notify?: boolean): void;
    chceckZhouWenHint(notify?: boolean): void;
    checkYaoqianshuHint(notify?: boolean): void;
    checkPersonalBossHint(notify?: boolean): void;
    checkStrengthHint(notify?: boolean): void;
    checkH5ShareHint(notify?: boolean): void;
    checkH5BuffHint(notify?: boolean): void;
    checkH5SignHint(notify?: boolean): void;
    checkDiShaTaskHint(notify?: boolean): void;
    checkXingGuanTaskHint(notify?: boolean): void;
    checkArpgBossAnger(notify?: boolean): void;
    checkGoldBattleFieldCan(notify?: boolean): void;
    checkFuncOpenReward(notify?: boolean): void;
    checkRoleSkillAngle(notify?: boolean): void;
    checkUnderLine(notify?: boolean): void;
    checkHefuStore(notify?: boolean): void;
    checkXinfaHint(notify?: boolean): void;
    checkBaoshiHint(notify?: boolean): void;
    checkRuneEquipHint(notify?: boolean): void;
    checkBagHCAngler(notify?: boolean): void;
    prepareCheck(...names: CheckName[]): void;
    prepareCheckAll(): void;
    updateLogic(): void;
}
