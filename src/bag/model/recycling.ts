import { getJiPinMap } from '#core/attributes/maps';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { SuitUtil } from '#core/SuitUtil';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import type { BagData } from './BagData';
import { ItemKind } from './kinds';

/** Settings of the player: what may be recycled. */
export const RecycleSetting = { excellent: 1241, ownCareer: 1242, withGems: 1244 } as const;

type Flags = Pick<BagData, 'fuHunRecycleBoo' | 'jiPinRecycleBoo' | 'benZhiYeRecycleBoo'>;

/** Whether automatic recycling may take something; what the player protects, or could use, stays. */
export function isForRecycling(bag: BagData, item: BagItem): boolean {
    const row = cm.item[item.itemId];
    // unticked groups leave a 0 behind
    if (!row || !bag.recycleLog[item.itemId] || !isOpen(cm.huishou[item.itemId]) || isProtected(bag, item))
        return false;
    const position = row[ITEM.slot];
    if (row[ITEM.kind] === ItemKind.equipment && row[ITEM.career] === gd.player.career && position)
        if (row[ITEM.power] > Logic.checkNbvalue(position)) return false;
    return !Logic.isItemShowArrow(item) && !SuitUtil.ifSuit2(item.itemId);
}

/** Whether a thing may be recycled yet; a tick on its group is no leave to do so. */
export const isOpen = (rule: Row<'huishou'> | undefined): boolean =>
    !rule?.condition || Logic.checkCondition(rule.condition) === true;

/** Whether something is ever recycled. */
export const ifCanRecycle = ({ itemId }: BagItem): boolean =>
    Object.values(gd.bag.recycleCfg).some(group => group[itemId] !== undefined);

/** Whether the player's settings, or an insurance, keep a piece. */
export function isProtected(bag: Flags, item: BagItem): boolean {
    if (gd.insure.insureEquip[item.lid.toString()]) return true;
    const hasGems = item.gemId || item.tiTanGemId || item.hunDunGemId;
    if (hasGems && !bag.fuHunRecycleBoo) return true;
    if (getJiPinMap(item.jiPinBean) && !bag.jiPinRecycleBoo) return true;
    return cm.item[item.itemId]?.[ITEM.career] === gd.player.career && !bag.benZhiYeRecycleBoo;
}
