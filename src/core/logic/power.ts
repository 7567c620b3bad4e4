import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import type { BagItem, JiPinBean, Long } from '../contracts/messages';
import type { PlayerContract } from '../contracts/PlayerContract';
import { gd } from '../gd';
import { globalText } from '../globalValue';
import type { EquipGridData } from '../grids/EquipGridData';
import { ITEM } from '../tables/item';
import type { Row } from '../tables/Row';
import { judge2, slotGroups, twinSlot } from './slots';

const EQUIPMENT = 2;
const THING = 3;
const LINKED_ITEM = 44;

type Piece = Pick<BagItem, 'itemId'> & { bestAttBean?: JiPinBean | null; jiPinBean?: JiPinBean | null };

/** The power of an item with what its own attributes add. */
export const getAllPower = (
    row: Row<'item'> | undefined,
    bestAttBean?: JiPinBean | null,
    jiPinBean?: JiPinBean | null,
): number => (row?.[ITEM.power] ?? 0) + Number(bestAttBean?.power ?? 0) + Number(jiPinBean?.power ?? 0);

const wornPower = (slot: number): number => {
    const worn = gd.player.equipInfo[slot];
    return worn ? getAllPower(cm.item[worn.itemId], worn.bestAttBean, worn.jiPinBean) : 0;
};

/** The slot in which a piece for `slot` is worn: of two, the empty one, else that with the weaker piece. */
export function checkSubType(slot: number): number {
    const twin = twinSlot(slot);
    return twin !== undefined && wornPower(twin) < wornPower(slot) ? twin : slot;
}

/** The power of what a new piece for `slot` would take the place of. */
export const checkNbvalue = (slot: number): number => wornPower(checkSubType(slot));

const suits = (careers: string, career: number): boolean => !careers || careers.split('&').includes(String(career));

/** How much stronger a piece is than the worn one (`null`: not, or not for this career), and whose it would be. */
export function judge7(record: Piece): [gain: number | null, wearer: Long | null] {
    const { uid, career } = gd.player;
    const row = cm.item[record.itemId];
    if (row?.[ITEM.kind] !== EQUIPMENT) return [null, uid];
    const gain = getAllPower(row, record.bestAttBean, record.jiPinBean) - checkNbvalue(row[ITEM.slot]);
    return [gain > 0 && suits(row[ITEM.careers], career) ? gain : null, uid];
}

const asksNoLevel = (row: Row<'item'>): boolean => !row[ITEM.level] && !row[ITEM.rebirth];

/** Whether a piece that anybody may wear is stronger than a worn one of its slot. */
export function judge(candidate: Piece, worn: EquipGridData, player: PlayerContract | null): boolean {
    const row = cm.item[candidate.itemId];
    if (!row || !worn.config || !player || row[ITEM.kind] !== EQUIPMENT) return false;
    return (
        judge2(row[ITEM.slot], worn.config[ITEM.slot]) &&
        asksNoLevel(row) &&
        getAllPower(row, candidate.bestAttBean, candidate.jiPinBean) >
            getAllPower(worn.config, worn.bestAttBean, worn.jiPinBean)
    );
}

const TREASURE_CONDITION = 143;

/** Whether a piece can go into a slot now. */
export function judge1(row: Row<'item'>, slot: number, player: PlayerContract | null): boolean {
    if (row[ITEM.kind] !== EQUIPMENT || !player || !asksNoLevel(row) || !judge2(row[ITEM.slot], slot)) return false;
    return !slotGroups.isLingBao(slot) || checkCondition(globalText(TREASURE_CONDITION));
}

/** The slot in which an item is worn. */
export const judge8 = (itemId: number): number => cm.item[itemId]?.[ITEM.slot] ?? 0;

/** Whether an item's cell shows the arrow for "better than what you wear". */
export function isItemShowArrow(record: Piece): boolean {
    const row = cm.item[record.itemId];
    if (!row) return false;
    if (row[ITEM.category] === LINKED_ITEM && gd.linggentianmingData.getCanlockByBagId(record.itemId) === 1)
        return true;
    if (row[ITEM.kind] === THING) return false;
    const { career, sex } = gd.player;
    if (row[ITEM.career] && row[ITEM.career] !== career) return false;
    if (row[ITEM.sex] && row[ITEM.sex] !== sex) return false;
    return judge7(record)[0] !== null;
}

/** Whether an item's own condition allows its use. */
export const itemConditon = (row: Row<'item'> | null | undefined): boolean | undefined =>
    row ? checkCondition(row[ITEM.condition]) : undefined;

/** The level or the rebirth that an item asks for; where it names both, either will do. */
export function meetsLevel(row: Row<'item'>): boolean {
    const level = row[ITEM.level];
    const rebirth = row[ITEM.rebirth];
    const isGrown = gd.player.level >= level;
    const isReborn = gd.zhuansheng.lv >= rebirth;
    return level && rebirth ? isGrown || isReborn : isGrown && isReborn;
}

/** Whether the player can use an item now: level, rebirth, career, sex, condition, and uses left today. */
export function check_item_can_be_use(row: Row<'item'> | null | undefined, _lid?: Long | null): boolean {
    if (!row?.[ITEM.useType] || !itemConditon(row) || !meetsLevel(row)) return false;
    const { career, sex } = gd.player;
    if ((row[ITEM.career] && row[ITEM.career] !== career) || (row[ITEM.sex] && row[ITEM.sex] !== sex)) return false;
    const used = gd.bag.itemUseCount[row[ITEM.id]];
    return !row[ITEM.dailyLimit] || !used || used.usedCount < used.totalCount;
}
