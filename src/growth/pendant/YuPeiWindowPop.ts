import { PopCommon } from '#ui/PopCommon';
import { YuPeiPop } from './YuPeiPop';

/** The jade pendant in a window of its own. */
export class YuPeiWindowPop extends PopCommon {
    protected override readonly tabs = [{ title: '玉佩', page: YuPeiPop }];
}
