import { Setting } from '#core/registries/Setting';
import { getJiPinMap } from '../attributes/maps';
import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import type { BagItem, Long } from '../contracts/messages';
import { gd } from '../gd';
import { checkNbvalue, isItemShowArrow, judge7 } from '../logic/power';
import { SuitUtil } from '../SuitUtil';
import { ITEM } from '../tables/item';
import type { Row } from '../tables/Row';

/** Something that may be recycled, wherever it lies. */
export type RecyclePiece = Pick<BagItem, 'itemId'> &
    Partial<Pick<BagItem, 'jiPinBean' | 'gemId' | 'tiTanGemId' | 'hunDunGemId'>> &
    Partial<Pick<BagItem, 'longHunMix' | 'itemStarBean' | 'identifyBean' | 'jingLianLevel' | 'refineSoulLevel'>> &
    Partial<Pick<BagItem, 'chaoticPowerLevel' | 'birthChartLevel'>> & { lid: Long | null };

/** Settings of the player: what may be recycled. */
export const RecycleSetting = {
    excellent: Setting.keepExcellent,
    ownCareer: Setting.keepOwnCareer,
    withGems: Setting.keepWithGems,
};

const RECYCLABLE = 1;
const DESTINY = 44;
/** A destiny item that lies in the bag and can still be unlocked. */
const UNLOCKABLE = 1;

/** Whether something is ever recycled. */
export const ifCanRecycle = (itemId: number): boolean => cm.huishou[itemId]?.type === RECYCLABLE;

/** Whether a thing may be recycled yet; a tick on its group is no leave to do so. */
export const isOpen = (rule: Row<'huishou'> | undefined): boolean =>
    !rule?.condition || checkCondition(rule.condition) === true;

/** The rules that count for the player now, in the order of their table. */
export const openRules = (): [key: string, rule: Row<'huishou'>][] =>
    Object.entries(cm.huishou).filter(([, rule]) => isOpen(rule));

/** Whether the player has ticked a kind that may be recycled by now. */
export function isTicked(itemId: number): boolean {
    const rule = cm.huishou[itemId];
    // unticked kinds leave a 0 behind
    return rule?.type === RECYCLABLE && Boolean(gd.bag.recycleLog[itemId]) && isOpen(rule);
}

/** Whether anything of a group is ticked. */
export const isGroupTicked = (group: string | number): boolean =>
    Object.keys(gd.bag.recycleCfg[group] ?? {}).some(id => isTicked(Number(id)));

/** Whether a piece is insured, or lies on the table of a trade: then nothing uses it up. */
export const isKept = ({ lid }: { lid: Long | null }): boolean =>
    Boolean(gd.insure.insureEquip[String(lid)] || gd.bag.myTradeItemByLid[String(lid)]);

/** Whether the player has made something of a piece; whether gems protect it is up to a setting of his. */
export function isRaised(piece: RecyclePiece): boolean {
    const { longHunMix, itemStarBean, identifyBean } = piece;
    const { jingLianLevel, refineSoulLevel, chaoticPowerLevel, birthChartLevel } = piece;
    const hasMore = longHunMix?.length || itemStarBean?.level || identifyBean?.length;
    return Boolean(hasMore || jingLianLevel || refineSoulLevel || chaoticPowerLevel || birthChartLevel);
}

/** Whether a piece is kept, or the player's settings protect it. */
export function isProtected(piece: RecyclePiece): boolean {
    const { itemId, jiPinBean, gemId, tiTanGemId, hunDunGemId } = piece;
    const { bag, player } = gd;
    if (isKept(piece)) return true;
    if ((gemId || tiTanGemId || hunDunGemId) && !bag.fuHunRecycleBoo) return true;
    if (getJiPinMap(jiPinBean) && !bag.jiPinRecycleBoo) return true;
    return cm.item[itemId]?.[ITEM.career] === player.career && !bag.benZhiYeRecycleBoo;
}

/** A piece that beats the worn one, joins a suit, or unlocks a destiny. */
export function isUseful(piece: RecyclePiece): boolean {
    const row = cm.item[piece.itemId];
    if (!row) return false;
    const fits = [gd.player.sex, 0].includes(row[ITEM.sex] || 0); // `judge7` looks at careers
    if (fits && row[ITEM.slot] && judge7(piece)[0]) return true;
    if (SuitUtil.ifSuit2(piece.itemId)) return true;
    return row[ITEM.category] === DESTINY && gd.linggentianmingData.getCanlockByBagId(piece.itemId) === UNLOCKABLE;
}

/** Whether a piece is better than what the player's career wears; such a piece never goes by itself, even if it fits only the other sex. */
export function isStronger(piece: RecyclePiece): boolean {
    const row = cm.item[piece.itemId];
    if (isItemShowArrow(piece)) return true;
    return (
        row?.[ITEM.career] === gd.player.career && row[ITEM.slot] > 0 && row[ITEM.power] > checkNbvalue(row[ITEM.slot])
    );
}
