import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { Container } from '#platform/display';
import type { BagItem, JiPinBean, Long, ShortcutKey } from './contracts/messages';
import { missingPart } from './contracts/standIn';
import type { BagEquipGridData, EquipGridData, ItemGridData, UIData, WayVo } from './contracts/types';

export interface LogicContract {
    isshowAlert: boolean;
    checkCondition(condition: string | number, showErr?: boolean): boolean;
    checkACondition(row: Row<'conditions'>, showErr?: boolean, fields?: string[]): boolean;
    getConditionShow(id: number | string): string;
    getDiscontentCondition(condition: string): string;
    splitCondition(condition: string | number): string[][] | null;
    getConditionListShow(condition: string): string;
    zhanZhenSuitRankIsTure(rank: number, flag: boolean): boolean;
    checkOpenLevel(id: number, sub?: number, unused?: number, showErr?: boolean): boolean;
    checkOpenLevelByUIBtn(id: number, sub?: number, unused?: number, showErr?: boolean): boolean;
    checkShowBtn(id: number, sub?: number, unused?: number, showErr?: boolean): boolean;
    checkShowPageBtn(id: number, sub?: number): boolean;
    getOpenLevelConfig(id: number, tab?: number, subTab?: number): Row<'open_level'> | null;
    /** Kind#fields. */
    checkLinkOpen2(link: string): void;
    /** Ui type#tab#sub-tab. */
    checkLinkOpen(link: string): void;
    checkCostItems(cost: string, twin?: boolean, showErr?: boolean, quickGet?: boolean): boolean;
    checkCostSome(cost: string, twin?: boolean, showErr?: boolean): boolean;
    checkCostItems1(cost: string, twin?: boolean, showErr?: boolean): boolean;
    checkCostItems3(cost: string, twin?: boolean, showErr?: boolean): boolean;
    checkXiaLvShouShiCompound(row: Row<'compound'>): boolean;
    toPay(rechargeId: number): void;
    openPay(): void;
    hideAllPopup(): void;
    enterCheckNewPlayer(): void;
    hideReliveDialog(): void;
    showSuitEff(): void;
    init(): void;
    getLongZhuangDic(): void;
    /** Callers pass false. */
    checkOpenRecharge(flag: boolean): void;
    isZhanZhuang(slot: number): boolean;
    isZhanZhuang2(slot: number): boolean;
    isSpecialZhanZhuang(slot: number): boolean;
    isLongzhuangEquip(slot: number): boolean;
    isLingBao(slot: number): boolean;
    isTejieEquip(slot: number): boolean;
    isLingGen(slot: number): boolean;
    isLingEquip(slot: number): boolean;
    isShenBing(slot: number): boolean;
    isWuXingEquip(slot: number): boolean;
    isZhuanShuShenqi(slot: number): boolean;
    isJuexue(slot: number): boolean;
    isRuneEquip(slot: number): boolean;
    isXiaEquip(slot: number): boolean;
    isPetEquip(slot: number): boolean;
    isZhuJiEquip(slot: number): boolean;
    isLingNengEquip(slot: number): boolean;
    isShenZhouEquip(slot: number): boolean;
    isAutoEquip(slot: number): boolean;
    isZuoQiEquip(slot: number): boolean;
    isFaBao(slot: number): boolean;
    isShenbing(slot: number): boolean;
    isShenbingEquip(slot: number): boolean;
    isKing(slot: number): boolean;
    isZhenFaEquip(slot: number): boolean;
    isDD(slot: number): boolean;
    isZhenyanEquip(slot: number): boolean;
    isXunYunBao(slot: number): boolean;
    changeSubType(slot: number): number;
    checkSubType(slot: number): number;
    checkSubType2(slot: number, flag: boolean): number;
    conditionShenEquip(slot: number, flag?: boolean): string | null;
    getEquipCopy(record: EquipGridData | BagEquipGridData | BagItem, x?: number, y?: number): BagEquipGridData;
    disEquipCopy(lid: Long): void;
    itemConditon(row: Row<'item'>): boolean;
    isItemShowArrow(record: BagItem | BagEquipGridData): boolean;
    check_item_can_be_use(row: Row<'item'>, lid: Long): boolean;
    getAllPower(row: Row<'item'>, bestAttBean?: JiPinBean | null, jiPinBean?: JiPinBean | null): number;
    checkNbvalue(slot: number): number;
    deliverToFindNpc(deliverId: number, showErr?: boolean): boolean;
    getEquipId(
        sex: number,
        itemId: number,
        part?: number,
        titleId?: number,
        career?: number,
        clothItemId?: number,
    ): number;
    getEquipEffectId(sex: number, itemId: number, titleId: number): number;
    getModleBySex(sex: number, model: string): number;
    showHead(titleId: number): boolean;
    showWeapon(titleId: number): boolean;
    showDun(titleId: number): boolean;
    showhair(itemId: number): boolean;
    displaybaremold(itemId: number): boolean;
    showHead2(itemId: number): boolean;
    isQuDaoGameMap(mapId: number): boolean;
    showReliveDialog(data: UIData): void;
    checkRoundPos(gridX: number, gridY: number): { state: number; npcId: number };
    getColorByPunishmentNum(value: number, flag: boolean): number;
    getColorByUnionId(unionId: Long, punishmentNum: number, criminal: boolean): number;
    calculateAttIntval(attackSpeed: number, career: number): number;
    getOperLv(): number;
    getCurSevenDailyAId(): number;
    getType(channel: number): string;
    getNumberToRomon(value: number): string;
    SectionToChinese(value: number): string;
    isInteger(value: number): boolean;
    getHostName(serverId: number): string;
    /** Given back as it came unless it is a text. */
    wxReplaceDangerStr(value: unknown): unknown;
    checkMinggan1(text: string): boolean;
    getShortcutName(row: ShortcutKey | null, value?: number, prefix?: string | number): string | undefined;
    getExtraValue(type: number, types: number[], values: number[]): number;
    a(row: Row<'item'> | undefined, column: number): number;
    b(row: Row<'item'> | undefined, column: number): string;
    removeNew(objects: (Container | null)[] | Dict<Container | null> | null): void;
    removeRes(keys: string[]): void;
    specialUI(uiType: number): boolean;
    getMiniGameSafeAreaTop(): number;
    sortWayVo(first: WayVo, second: WayVo): number;
    sortWayVo2(first: WayVo, second: WayVo): number;
    getWayVos(row: Row<'wayGeter'>): WayVo[];
    /** A colour. */
    getCol(style: number | string): number;
    getCareerName(career: number): string;
    isMiniGame(): boolean;
    /** 0: now. */
    checkOpenCondition(openConditions: string, seconds: number): boolean;
    isRemotePath(address: string): boolean;
    /** The last three; one caller passes none, 1, 0.5. */
    showFontEffect(path: string, x: number, y: number, value1?: unknown, value2?: number, value3?: number): void;
    getStrDate(seconds: number): string;
    getStrDate2(seconds: number): string;
    getQStarLevelColor(level: number): number;
    getBiqiRewardByRank(rank: number): ItemGridData[];
}

export const Logic = missingPart('Logic') as LogicContract;
