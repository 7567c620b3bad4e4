import { PopCommon } from '#ui/PopCommon';
import { ShenMoPanel } from './ShenMoPanel';

/** Bodies forged by gods and demons. */
export class ShenMoPop extends PopCommon {
    protected override readonly tabs = [{ title: '神魔锻体', page: ShenMoPanel }];
}
