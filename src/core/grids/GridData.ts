import type { BagItem, Long } from '#core/contracts/messages';
import type { Row } from '#core/tables/Row';

/** What an item slot draws: which item, how many, and how the slot looks. */
export class GridData {
    /** Draw the quality effect. */
    showeff = true;
    /** Multiplier that some reward slots print. */
    double: number | false = false;
    /** Stands for a position that the window leaves out. */
    hideGrid = false;
    /** The bag cell this stands for; not a number elsewhere. */
    gridIndex = Number.NaN;
    /** Material slots show held/needed; false: the needed count alone. */
    showHasCount = true;
    /** Material slots of equipment count worn pieces too. */
    isEquipCount = true;
    isShowZuoShangJiaoIcon = false;

    itemId = 0;
    config: Row<'item'> | undefined;
    /** The bag entry's id; zero or none where the item is only shown. */
    lid: Long | null = null;
    count = 0;
    /** Ways to get a piece are shown up to here; set for the contents of boxes. */
    waylimit?: number;
    /** Where the slot is shown; the equipment tip takes its form from it. */
    from = 0;
    /** The worn position of an equipment slot. */
    index = 0;

    bind?: number;
    time?: number;
    business?: number;
    fromBean?: BagItem['fromBean'];
    bestAttBean?: BagItem['jiPinBean'];
    jiPinBean?: BagItem['jiPinBean'];
    isRecovy?: boolean;
    extraType?: number[] | null;
    extraValue?: number[] | null;
    goals?: unknown;
    itemStarBean?: BagItem['itemStarBean'];
    healStoneBean?: BagItem['healStoneBean'];
    jingLianLevel?: number;
    refineSoulLevel?: number;
    fengyin?: number;
    identifyBean?: BagItem['identifyBean'];
    gemId?: number;
    tiTanGemId?: number;
    hunDunGemId?: number;
    magicWeaponAttributeRate?: number;
    magicWeaponBuffId?: number;
    /** Further marks of equipment, from its extra properties. */
    mohun?: number;
    shenbingBox?: number;
    shenbingPercent?: number;

    isNull?: boolean;
    selected?: boolean;
    /** A blinking dot while the item can be used. */
    showRed?: boolean;
    hidebg?: boolean;
    hideGridEff?: boolean;
    /** A locked cell of the warehouse. */
    storageSuo?: boolean;
    /** A cell of the bag that the player has not opened yet. */
    bagSuo?: boolean;
    /** The frame of an empty slot. */
    showgird?: boolean;
    showRect?: boolean;
    iconBg?: string;
    jueban?: unknown;
    discount?: number;
    gailv?: number | string;
    times?: number;
    probability?: number | string;
    /** Grey: not owned. */
    noHave = false;
    param?: unknown;
    selectedHover?: boolean;
    /** How many the player has, where the place that shows the slot knows better than the bag. */
    hasCount?: number;
    /** Level of a mount's equipment. */
    __zuoQiZhuangBeiLv?: number;
    touchBeginCallback?: () => void;
    clickCallback?: () => void;
}
