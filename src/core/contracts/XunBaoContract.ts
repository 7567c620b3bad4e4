import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { HuntItemBean, In, Long, SpecialCountBean } from './messages';
import type { DropEntity, ItemGridData, RecordMsg } from './types';

interface RunePlace {
    index: number;
    level: number;
    luck: number;
}

/** What other code asks of `gd.xunbao`. */
export interface XunBaoContract extends DataBase {
    records: RecordMsg[];
    myRecords: RecordMsg[];
    equipRecord: number[];
    SzBoxArr: number[];
    dayCount: number;
    activitydayCount: number;
    xunbaoCounts: number;
    xunbaoTime: number;
    zhongYuanXunBaoCount: number;
    jiaRiXunBaoCount: number;
    activityFreeTime: number;
    xunbaoQuality: number;
    actDayCountById: Dict<number>;
    teJieXunBaoCountDic: Dict<number>;
    mibaoNewCount: Dict<number>;
    longzhuData: Dict<number>;
    Xunbao8888List: Dict<number>;
    xunbaoRecycleFlag: boolean;
    xunbaoTips: boolean;
    isJumpXunbao: boolean;
    XunBaoShowEff: boolean;
    shenjianInitCreateItem: boolean;
    isXunbao: boolean;
    xunbaomsg: { item: (HuntItemBean | null)[] } | null;
    dropEntitys: DropEntity[];
    warehouses: Dict<ItemGridData>;
    lixianWarehouses: Dict<ItemGridData>;
    Xunbao8888Info: In<11026> | null;
    xunbaoWaAct: Row<'activitys'> | null;
    /** 1 own, 2 server-wide. */
    shenjiaData: Dict<{
        specialList: (SpecialCountBean | null)[];
        personCount?: number;
        summaryCount?: number;
        roleId?: Long;
    }>;
    extraProbabilityArr: In<31021>;

    checkAllLingbaoRed(): boolean;
    checkRedByPage(id: number): boolean;
    clearXunbaoEntity(force?: boolean): void;
    /** Finds the hunt of a map, unless the player has chosen one. */
    joinHunt(map: number): void;
    compoundExtraProbability(record: In<31021>): void;
    setActivityRecordsInfo(record: In<11014>): void;
    setChangeRecord(record: In<4141>): void;
    setEquipRecord(list: number[]): void;
    setLingbaoResult(record: In<31023>): void;
    setRecordsInfo(record: In<11007>): void;
    setSZBoxInfo(list: number[]): void;
    setWareHouseInfo(record: In<11005>): void;
    setXunbao8888Info(record: In<11026>): void;
    setXunbaoMap(record: In<11034>): void;
    showActivityHuntResult(record: In<11012>): void;
    showHuntResult(record: In<11003>): void;
    /** Key 1. */
    udpateShenjiaXunbaoPerson(progress: { specialList: SpecialCountBean[]; personCount: number }, key: number): void;
    /** Key 2. */
    udpateShenjiaXunbaoQuanfu(record: In<11031>, key?: number): void;
    updateChoujiangNew(record: In<11032>): void;
    updateCompound2ExtraProbabilityInfo(value: number): void;
    updateLixianWarehouseInfo(record: In<11005>): void;
    updateLongZhuData(record: In<11032>): void;
    updateTeJieXunBaoCount(record: In<11032>): void;
    updateXunbao8888Info(record: In<11025>): void;
    updateXunbao8888Log(record: In<11027>): void;
    xunbaoEnd(record: In<4142>): void;
    /** 31002: its `configId`. */
    runeCompound(configId: number): void;
    checkXunbaoRecycleHint(): boolean;
    isItemShowArrow(cell: ItemGridData): boolean;
    getCountByStr(text: string): boolean;
    addEffDrop(result: { item: (HuntItemBean | null)[] } | null): void;
    checkXunBaoCreate(changed: readonly SpecialCountBean[]): void;
    autoRecycle(): void;
    setRunesInfo(list: { index: number; itemId: number }[]): void;
    changeRunesInfo(list: { index: number; itemId: number }[]): void;
    runesImprove(msg: { fightPower: number; runesPositionBean: RunePlace }): void;
    runesPosition(msg: { fightPower: number; runePositionList: (RunePlace | null)[] }): void;
}
