import type { Dict } from '../Dict';
import { gd } from '../gd';

/** How often the server was merged -> the sell type of its VIP goods. */
const MERGED_SELL_TYPES: Dict<number> = { 0: 17, 1: 17, 2: 18, 3: 19, 4: 194 };
const MERGED_OFTEN = 195;

/** The sell type of the VIP goods that only merged servers have. */
export const mergedSellType = (): number => MERGED_SELL_TYPES[gd.serv.hefuCount] ?? MERGED_OFTEN;
