/** Records and objects that the contracts name and other folders make. */
import type { Dict } from '#core/Dict';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { Row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { AssistCall, AuctionProduct, In, Long } from './messages';

export type { CallBack3 } from '#core/CallBack3';
export type { Observer } from '#core/DataBase';
export type { BagEquipGridData } from '#core/grids/BagEquipGridData';
export type { EquipGridData } from '#core/grids/EquipGridData';
export type { GridData } from '#core/grids/GridData';
export type { ItemGridData } from '#core/grids/ItemGridData';
export type { UIData } from '#core/UIData';
export type { ArrayCollection } from '#kit/lists/ArrayCollection';
export type { Scroller } from '#kit/lists/Scroller';
export type { MapControllerContract as ARPGInstanceBase } from './MapControllerContract';

/** A window, page or HUD part. */
export interface UIBase extends Group {
    uiType: number;
    opd: UIData;
    hide(): void;
    refr(): void;
    changelayer(): void;
    updateHint(control: Control, show: boolean, x?: number, y?: number, name?: string): void;
}

/** A question on the screen; the holder may close it before it is answered. */
export interface AlertDialog extends Group {
    /** The shade behind it, which keeps touches from the game. */
    readonly bgRect: Control;
    /** In seconds of the server; it counts as refused. */
    closeAt(time: number): void;
    hide(): void;
    preDis(): void;
}

/** One buff on an entity. */
export interface ARpgBuffVO {
    buffId: number;
    id: Long;
    endTime: number;
    entityId: string;
    param: number;
    cdTime: number;
    effects: number[];
}

export interface SkillInfo {
    skillId: number;
    /** 0: not learned. */
    level: number;
    skillState: number;
    index: number;
    skilltp: number;
    skillSpecIds: number[];
    skillPoint: number;
}

/** The learned skills: in their order, and by skill id. */
export interface SkillObject {
    power: number;
    skilArr: SkillInfo[];
    skillDic: Dict<SkillInfo>;
}

/** One find of a treasure hunt, with the line that tells of it. */
export interface RecordMsg {
    id: Long;
    itemId: number;
    name: string;
    desc: string;
}

export interface TaskInfo {
    id: number;
    type: number;
    state: number;
    goalDataList: { goalId: number; curCount: number }[];
}

/** A chat line that the client writes itself. */
export interface CustomChatOb {
    content: string;
    type: number;
}

/** One of the player's own auctions; `type` 1 cannot be taken down from its cell. */
export interface myPutonProduct {
    type: number;
    info: AuctionProduct | null;
}

/** What the sponsors' points buy. */
export interface ZanZhuDuiHuanInfo {
    dianItemId: number;
    dianCount: number;
    dianName: string;
    itemId: number;
    itemCount: number;
    itemName: string;
    /** Yuan that are used up besides. */
    chongZhi?: number;
}

/** A slot of a magic weapon while the player tries out what to put in. */
export interface magicGridData {
    slotConfigId: number;
    itemConfigId: number;
    magicWeaponRate: number;
    magicWeaponBuffId: number;
    isTmp: boolean;
    /** 1: unlocked. */
    unlock: number;
    equip: BagEquipGridData | null;
}

export interface jixianRankData {
    rank: number;
    cfgId: number;
    type: number;
    stage: number;
}

/** One way to get an item: where a tap on it leads. */
export interface WayVo {
    txt: string;
    /** 1: marked as the one to take. */
    recommend: number;
    conditions: string;
    link: string;
    /** 1: its condition holds. */
    condOK: number;
}

export interface BossEntry {
    mapcfg: Row<'mapPlay'>;
    hp: number;
    hpTotal: number;
    dieState: number;
    ownerName: string;
    num: number;
    forgeryId: number;
}

export interface AssistEntry {
    dataType: number;
    data: AssistCall | In<146006> | In<262014> | number;
    endTime: number;
}

export interface DeathRecord {
    killerName: string;
    dieCount: number;
    autoReliveTime: number;
    leftFreeReliveCount: number;
}

/** What stands on the map, as data. */
export interface GameObject {
    id: Long;
    uid: string;
    /** 3 drop, 4 monster, 5 townsfolk, 6 player, 7 creature of a player. */
    type: number;
    /** 1 own side, 2 monsters and drops, 3 other players. */
    group: number;
    name: string;
    x: number;
    y: number;
    gridX: number;
    gridY: number;
    bornX: number;
    bornY: number;
}

export interface FighterObject extends GameObject {
    dir: number;
    truehp: number;
    maxHp: number;
    isDead: boolean;
    punishmentNum: number;
    career: number;
    sex: number;
    unionId: Long | null;
    unionName: string;
    titleId: number;
    arpgBuffList: Dict<ARpgBuffVO>;
}

export interface PlayerObject extends FighterObject {
    level: number;
    masterId: Long | null;
    invisible: boolean;
    zhenyingId: number;
}

export interface MonsterObject extends FighterObject {
    monsterid: number;
    config: Row<'monster'>;
}

export interface NpcObject extends GameObject {
    config: Row<'npc'>;
}

export interface DropObject extends GameObject {
    itemId: number;
    count: number;
    /** Who has left it; 0: nobody, or a player. */
    monsterId: number;
    isShowBeam: boolean;
    pickUping: boolean;
}

/** Anything that stands on the map. */
export interface Entity {
    uid: string;
    realUid: Long;
    entityType: number;
    x: number;
    y: number;
    gridX: number;
    gridY: number;
    dir: number;
    action: number;
    isMove: boolean;
    gameObject: GameObject;
    fighterObject: FighterObject;
}

export interface DropEntity extends Entity {
    gameObject: DropObject;
}

export interface Player extends Entity {
    fighterObject: PlayerObject;
    initShenli(): void;
}

/** The name plate and the bars over an entity. */
export interface EntityInfo {
    visible: boolean;
    setTexts(kind: number, text: string, show?: boolean, colour?: number, bold?: boolean): void;
    rolespeak(text: string, duration?: number): void;
}

/** A cell on the ring of king equipment. */
export interface KingEquipCell extends UIBase {
    equipPos: number;
    moduleType: number;
    pos: number;
    initIndex: number;
    level: number;
}
