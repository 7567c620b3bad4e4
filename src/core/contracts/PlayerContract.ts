import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type {
    BagItem,
    EquipChange,
    In,
    LingGenLineBean,
    LingGenXiLianBean,
    Long,
    OtherPlayer,
    RoleBaseData,
    RoleSetting,
    ShortcutKey,
    ViewedEquip,
    WornEquip,
} from './messages';
import type { ARpgBuffVO, BagEquipGridData, EquipGridData } from './types';

/** What other code asks of `gd.player`. */
export interface PlayerContract extends DataBase {
    uid: Long;
    unionid: Long | null;
    asuramid: Long | null;
    roleName: string;
    randomName: string;
    career: number;
    sex: number;
    roleCreateTime: number;
    sid: number;
    wdState: number;
    sdState: number;
    level: number;
    levelParam: number;
    expPopAll: number;
    jingyanchi: number;
    reinLzNum: number;
    vipLevel: number;
    vipExp: number;
    createClient: number;
    havePlayer: boolean;
    createRole: boolean;
    exp: Long;
    upgrade: Long;
    vipAwardDic: Dict<number>;
    freeVipAwardDic: Dict<number>;
    attribute: Dict<number>;
    rechargeInfo: Dict<number>;
    teQuanCardInfo: Dict<number>;
    power: number;
    totalPower: number;
    equipBasePower: number;
    shenqiEquipPower: number;
    zxPower: number;
    daoDaoYuanBaoNum: number;
    punishmentNum: number;
    curJingJieLevelId: number;
    mhIsAct: number;
    attIntval: number;
    yuekaInfo: { cardId: number } | null;
    ZZyuekaInfo: { cardId: number } | null;
    tiyanTimeInfo: In<8070> | null;
    gmChangeCareerInfo: In<8054> | null;
    qihunInfo: In<13056>;
    shareCount: number;
    lastShareTime: number;
    isAndiGet: boolean;
    titleId: number;
    fashionId: number;
    weaponId: number;
    fazhenId: number;
    petId: number;
    douliId: number;
    zujiId: number;
    dqfashionId: number;
    qieGeId: number;
    fashionWing: number;
    /** Setting `zuoqiState` to another value sends 603. */
    zuoqiState: boolean;
    zuoqiState2: boolean;
    underlineinfo: In<8037> | null;
    underlineState: number;
    petData: In<8012> | null;
    /** What the player's own keys open: ui type "#" tab. */
    readonly customShortCutkeyUItypes: readonly string[];
    petOverTime: number;
    spBuff: Dict<ARpgBuffVO>;
    spBuffCd: Dict<number>;
    slBuff: { shenlong: boolean; endTime: number };
    reviveBuffCd: number;
    killMonsterSet: boolean;
    killRolePanelXY: In<8045> | null;
    main_show: boolean;
    waitToStart: boolean;
    mainUIState: number;
    transTime: number;
    timeStamp: number;
    chongWuLV: number;
    shenWeiLV: number;
    zhenFaLV: number;
    choseEquip: EquipGridData | BagEquipGridData | null;
    atkNum: number;
    startTime: number;
    isTest: boolean;
    otherPlayer: OtherPlayer | null;
    otherPlayerLongzhuang: Dict<NonNullable<OtherPlayer['killGodList'][number]>>;
    otherPlayerEquip: Dict<ViewedEquip>;
    otherOldLingGenXiLianBean: Dict<LingGenLineBean[]>;
    oldLingGenXiLianBean: Dict<LingGenLineBean[]>;
    newLingGenXiLianBean: Dict<LingGenLineBean[]>;
    equipInfo: Dict<EquipGridData>;
    strengthInfo: Dict<{ index: number; level: number; blessing: number }>;
    teJieInfo: In<13076>;
    /** Null: a cell without a slot. */
    equipIndex_8: (number | null)[];
    /** Null: a cell without a slot. */
    equipIndex_4: (number | null)[];
    /** Null: a cell without a slot. */
    tejieEquipIndex_7: (number | null)[];
    /** Null: a cell without a slot. */
    tejieEquipIndex_6: (number | null)[];
    mijiEquipIndex_12: number[];
    shenbingEquipIndex_12: number[];
    wuLueEquipIndex_24: number[];
    shengXiaoEquipIndex_12: number[];
    settingDic: Dict<RoleSetting>;
    itemKeys: Dict<number>;
    itemGroupCdDic: Dict<number>;
    handyKeys: ShortcutKey[];
    mSkillHandDic: Dict<ShortcutKey>;
    handyCount: number;
    mSkillHandCount: number;
    mSkillHandKeyStartIndex: number;
    isfirstHandyKey: boolean;
    handItemKeys: number[];
    keysindex: number[];

    attributeChange(record: In<8001>): void;
    /** True while the pet's attraction lasts (petOverTime). */
    autoPet(): boolean;
    canUpOneByEquip(equipment: EquipGridData | BagEquipGridData | null, kind: number): boolean;
    /** 13005: its `equipChange`; 50017: the list itself. */
    changeEquip(equipChange: (EquipChange | null)[]): void;
    changeGodXuanEquip(record: In<13023>): void;
    changeRoleName(value: string): void;
    changeRoleSettingInfo(record: RoleSetting): void;
    changeSCState(value: number): void;
    changeSdState(value: number): void;
    changeShenQiEquip(record: In<13037>): void;
    changeShiShenEquip(record: In<187001>): void;
    changeVipInfo(record: In<28005>): void;
    changeWdState(value: number): void;
    /** Link: one of `customShortCutkeyUItypes`; a key code. */
    changeCustomShortCutkey(link: string, keyCode: number): void;
    changeZhuxianEquip(record: In<111002>): void;
    changeZZEquip(record: In<47009>): void;
    checkAllHintByDD(): boolean;
    checkAllHintByKing(): boolean;
    checkFulingPower(equipment: BagItem | BagEquipGridData): boolean;
    checkLingGenMinLv(level: number): boolean;
    checkPinkuUp(itemId?: number): boolean;
    checkShowDropName(itemId?: number): boolean;
    destroyMxs(value: Long): void;
    fulingMax(equipment: EquipGridData | BagEquipGridData | null, row: Row<'hundunDic'> | null): boolean;
    getAtk(): number;
    getCfgByEquip(equipment: EquipGridData | BagEquipGridData): Row<'hundunDic'> | null;
    getCurCuiLianInfo(subType: number): { subType: number; level: number; rate: number; result: number } | null;
    /** Link: ui type "#" tab; a key code. */
    getCustomShortCutkeyByUIType(link: string): number;
    getEquipByPos(position: number): EquipGridData | undefined;
    getExpBuff(value: boolean): void;
    getLingEquipLv(): [
        current: Row<'lingzhuangsuitDic'> | null,
        next: Row<'lingzhuangsuitDic'> | null,
        worn: number,
        above: number,
    ];
    getLinggenXiLianAllPInfen(type: number): number;
    getLinggenXiLianPinfen(position: number, type: number): number;
    getSetState(id: number): boolean | null;
    getShiQuFanWei(): number;
    getTejieTotalLv(): number;
    getZZEquip(record: In<47008>): void;
    initBaseInfo(record: In<1006>): void;
    initStrengthInfo(record: In<13051>): void;
    jingJieRed(): boolean;
    resoverFulingData(record: In<13083>): void;
    sendChose(equipment: EquipGridData | BagEquipGridData | null): void;
    setBaseInfo(record: RoleBaseData): void;
    /** 13001: its `equipList`; 50019: the list itself. */
    setEquipInfo(equipList: (WornEquip | null)[]): void;
    setExp(record: In<8003>): void;
    setExpLevelUID(record: In<8004>): void;
    setGodXuanEquipInfo(record: In<13024>): void;
    sethandyKeys(record: In<8033>): void;
    setKillPanelXY(record: In<8045>): void;
    setMhActState(value: number): void;
    setOtherPlayerEquip(equipItemBeanList: OtherPlayer['equipItemBeanList']): void;
    setOtherPlayerLingGen(lingGenInfoBean: OtherPlayer['lingGenInfoBean']): void;
    setRandomName(value: string): void;
    setRoleSettingInfo(record: In<8025>): void;
    setShenlong(record: In<8047>): void;
    setShenQiEquip(record: In<13038>): void;
    setShiShenEquip(record: In<187002>): void;
    setTotalPower(value: Long): void;
    setVipAwardArr(list: number[]): void;
    setZhuxianEquipInfo(record: In<111001>): void;
    teJieCuiLianRed(): boolean;
    updataJingJie(value: number): void;
    updateAllLingegen(record: In<223005>): void;
    updateCdTime(record: In<8068>): void;
    updateChangeCareerInfo(record: In<8054>): void;
    updateDDYB(record: In<8063>): void;
    updateEquipJingLianLv(record: In<13032>): void;
    updateFuHunInfo(record: In<13043>): void;
    updateHunDunFuHunInfo(record: In<13081>): void;
    updateIdentifyInfo(record: In<13046>): void;
    updateLinggen(record: LingGenXiLianBean): void;
    updateMxsHpMp(record: In<13030>): void;
    updateQiHunInfo(record: In<13056>): void;
    updateQStarNum(record: In<13026>): void;
    updateRechargeInfo(list: string[]): void;
    updateShenShiFuHunInfo(record: In<13073>): void;
    updateStrength(record: In<13050>): void;
    updateTeJieCuiLian(record: In<13076>): void;
    updateTeQuanCardInfo(list: string[]): void;
    updateTiyanTimeInfo(record: In<8070>): void;
    vipFreeAwardArr(list: number[]): void;
    wearEquip(kind: number, roleId: Long, position: number, lid: Long): void;
    getSettingValue(id: number): RoleSetting | undefined;
    sameCareer(career?: number): boolean;
    setPower(value: number): void;
    setBasicAttribute(record: { attributeType: number[]; attributeValue: Long[] }): void;
    changePropoty(type: number, value: number): number;
    getDDYBNum(): number;
    getRandomName(): string;
    checkWearByItemId(itemId: number): boolean;
    getEquipCfgInfo(position: number): Row<'item'>[];
    checkPickupLevel(before?: readonly number[]): void;
    useHandItem(n: number): void;
    usehandyKey(index: number): void;
    checkCustomShortCutKey(keyCode: number): boolean;
    getZuFuIsCanUp(position: number): boolean;
    getZuFuRed(): boolean;
    getposMin(type: number): number;
    getposMax(type: number): number;
    changeBindSJState(state: number): void;
    updateActivityAngler(flag?: boolean): void;
    setVipInfo(record: In<28006>): void;
}
