import { uim } from '../late';
import { UIData } from '../UIData';

const QUICK_GET = 798;

/** Opens, or closes, the window with the ways to get an item. */
export const quickGetItem = (itemId: number): void => uim.showOrHide(QUICK_GET, new UIData(undefined, itemId));
