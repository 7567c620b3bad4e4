import { getJiPinMap } from '#core/attributes/maps';
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { judge7 } from '#core/logic/power';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';

/** Kinds of warehouses: of hunts, and of what came while a role only hosted. */
export const [HUNTED, OFFLINE] = [1, 3];
const RECYCLABLE = 1;

export const storeOf = (kind: number): Dict<ItemGridData> =>
    kind === OFFLINE ? gd.xunbao.lixianWarehouses : gd.xunbao.warehouses;

/** What a window was opened with. */
export const kindOf = (data: unknown): number => (Number(data) === OFFLINE ? OFFLINE : HUNTED);

/** Whether something is ever recycled. */
export const canRecycle = (itemId: number): boolean =>
    Object.values(cm.huishou).some(({ type, type1 }) => type === RECYCLABLE && gd.bag.recycleCfg[type1]?.[itemId]);

/** Whether the player could wear it, and would be stronger with it. */
export function isBetter(cell: ItemGridData): boolean {
    const row = cell.config;
    const fits = row && [gd.player.sex, 0].includes(row[ITEM.sex] || 0); // `judge7` looks at careers
    return Boolean(fits && row[ITEM.slot]) && (judge7(cell)[0] ?? 0) > 0;
}

/** What the player's settings keep. */
const isKept = ({ config, jiPinBean }: ItemGridData): boolean =>
    (getJiPinMap(jiPinBean) !== undefined && !gd.bag.jiPinRecycleBoo) ||
    (config?.[ITEM.career] === gd.player.career && !gd.bag.benZhiYeRecycleBoo);

/** Marks what lies there for recycling, as the player has ticked it; what would be worn stays as it is. */
export function markTicked(kind: number, isAsked: (rule: Row<'huishou'>) => boolean): void {
    const { recycleLog, xunbaoRecycleLids } = gd.bag;
    for (const [key, cell] of Object.entries(storeOf(kind))) {
        const rule = cm.huishou[cell.itemId];
        if (!rule || !cell.lid || !canRecycle(cell.itemId) || !isAsked(rule) || isBetter(cell)) continue;
        if (recycleLog[cell.itemId] && !isKept(cell)) xunbaoRecycleLids[key] = cell.lid;
        else delete xunbaoRecycleLids[key];
    }
}

/** What is marked and still lies there. */
export const marked = (kind: number): ItemGridData[] =>
    Object.keys(gd.bag.xunbaoRecycleLids).flatMap(key => storeOf(kind)[key] ?? []);
