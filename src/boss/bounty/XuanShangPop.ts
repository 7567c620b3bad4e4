import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { XuanShang } from './XuanShang';

/** The bounties in a window of their own. */
export class XuanShangPop extends PopCommon {
    protected override readonly tabs = [{ title: '悬赏', page: XuanShang, hint: () => gd.xuanShang.checkHint() }];
}
