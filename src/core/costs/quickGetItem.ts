import { uim } from '../late';
import { UIData } from '../UIData';

const QUICK_GET = 798;

/** Opens the window with the ways to get an item, or closes it if it shows them already. */
export function quickGetItem(itemId: number): void {
    const open = uim.getUI(QUICK_GET);
    if (open && open.opd.args[0] !== itemId) uim.hide(QUICK_GET);
    uim.showOrHide(QUICK_GET, new UIData(undefined, itemId));
}
