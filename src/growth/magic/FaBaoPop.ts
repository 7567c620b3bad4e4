import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { FaBaoCompound } from './FaBaoCompound';
import { FaBaoFenJieCompound } from './FaBaoFenJieCompound';

/** Magic weapons. Its arguments after the tab lead to a recipe: group and place, counted from 1. */
export class FaBaoPop extends PopCommon {
    protected override readonly tabs = [
        {
            title: '打造',
            page: FaBaoCompound,
            hint: () => gd.bag.checkFaBaoAllRed(),
            data: () => new UIData(undefined, ...this.opd.args.slice(1, 3)),
        },
        { title: '镶嵌', page: FaBaoFenJieCompound, hint: () => gd.magicweapon.checkAllRed() },
    ];
}
