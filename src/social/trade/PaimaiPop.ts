/*
 * Gives the common window frame a single tab that opens Paimai.
 */
import { PopCommon } from '#ui/PopCommon';
import { Paimai } from './Paimai';

/** The auction house. */
export class PaimaiPop extends PopCommon {
    protected override readonly tabs = [{ title: '拍卖行', page: Paimai }];
}
