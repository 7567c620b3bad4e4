import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';

/** Kinds of warehouses: of hunts, and of what came while a role only hosted. */
export const [HUNTED, OFFLINE] = [1, 3];

export const storeOf = (kind: number): Dict<ItemGridData> =>
    kind === OFFLINE ? gd.xunbao.lixianWarehouses : gd.xunbao.warehouses;

/** What a window was opened with. */
export const kindOf = (data: unknown): number => (Number(data) === OFFLINE ? OFFLINE : HUNTED);
