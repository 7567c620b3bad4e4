/*
 * Wraps the pavilion's panel in a common popup as its single tab.
 */
import { PopCommon } from '#ui/PopCommon';
import { CangJinGePanel } from './CangJinGePanel';

/** The gold pavilion. */
export class CangJinGePop extends PopCommon {
    protected override readonly tabs = [{ title: '藏金阁', page: CangJinGePanel }];
}
