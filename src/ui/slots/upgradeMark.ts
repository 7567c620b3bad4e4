import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Logic } from '#core/Logic';
import { judge7 } from '#core/logic/power';
import { secondSlot } from '#core/logic/slots';
import { Notif } from '#core/Notif';
import { SuitUtil } from '#core/SuitUtil';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';

/** What the corner of a bag cell says of an item. */
export const Mark = {
    none: '',
    better: 'c_bg17',
    /** Better, but its condition is not met. */
    notYet: 'btn_szjm_01_2',
    /** Goes with a suit that is worn in part. */
    suit: 'btn_szjm_01_7',
} as const;

/** News of the player after which things may have another mark. */
export const MARK_NEWS: readonly number[] = [Notif.levelChanged, Notif.equipChanged];

const Kind = { equipment: 2, thing: 3, fate: 12 } as const;
const DESTINY = 44;
const GLORY_POSITIONS: readonly number[] = [701, 702];
const UNWEARABLE = 612;
const SOUL_GEM = 2;
/** In the bag, but not unlocked; and not owned at all. */
const [NOT_OWNED, LOCKED, UNLOCKED] = [0, 1, 2];

/** The picture that tells whether an item would make the player stronger; '' for none. */
export function upgradeMark(cell: BagEquipGridData, row: Row<'item'>): string {
    const isUsable = Logic.itemConditon(row) === true;
    const kind = row[ITEM.kind];
    const position = row[ITEM.slot];
    if (row[ITEM.category] === DESTINY) {
        const state = gd.linggentianmingData.getCanlockByBagId(cell.itemId);
        if (state === NOT_OWNED) return Mark.notYet;
        return state === LOCKED ? (isUsable ? Mark.better : Mark.notYet) : Mark.none;
    }
    const gain = judge7(cell)[0] ?? 0;
    if (kind === Kind.equipment && GLORY_POSITIONS.includes(position))
        return gd.player.checkFulingPower(cell) || gain > 0 ? Mark.better : Mark.none;
    if (kind === Kind.fate) {
        const isBetter = row[ITEM.useType] !== UNWEARABLE && gd.mingge.findEquipByUseType(row);
        return isBetter ? Mark.better : Mark.none;
    }
    const { career, sex } = gd.player;
    if (kind === Kind.thing || (row[ITEM.career] && row[ITEM.career] !== career)) return Mark.none;
    if (row[ITEM.sex] && row[ITEM.sex] !== sex) return Mark.none;
    if (row[ITEM.equipClass] === SOUL_GEM) return isBetterGem(row) ? Mark.better : Mark.none;
    if (gain > 0 && isUsable) return Mark.better;
    const joinsSuit =
        isUsable && kind === Kind.equipment && Logic.isZhanZhuang2(position) && SuitUtil.ifSuit2(cell.itemId);
    if (joinsSuit) return Mark.suit;
    return gain > 0 ? Mark.notYet : Mark.none;
}

/** The same of something that the player could get: a suit that it joins doesn't count. */
export function offerMark(cell: BagEquipGridData, row: Row<'item'>): string {
    if (row[ITEM.category] !== DESTINY) {
        const mark = upgradeMark(cell, row);
        return mark === Mark.suit ? Mark.none : mark;
    }
    if (gd.linggentianmingData.getCanlockByBagId(cell.itemId) === UNLOCKED) return Mark.none;
    return Logic.checkCondition(row[ITEM.condition]) ? Mark.better : Mark.notYet;
}

/** Whether a worn piece has no gem yet, or a lower one. */
function isBetterGem(row: Row<'item'>): boolean {
    const beats = (position: number): boolean => {
        const worn = gd.player.equipInfo[position]?.gemId;
        return !worn || row[ITEM.rank] > (cm.item[worn]?.[ITEM.rank] ?? 0);
    };
    const second = secondSlot(row[ITEM.slot]);
    return beats(row[ITEM.slot]) || (second !== undefined && beats(second));
}
