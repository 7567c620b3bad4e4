import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { MainTaskUI } from './MainTaskUI';

/** The window of the long task line; its second tab are the bounties, as long as there are any. */
export class MainTaskPop extends PopCommon {
    protected override readonly tabs = [
        { title: '逐鹿天下', page: MainTaskUI, hint: () => gd.angler.txdyHint },
        ...(gd.xuanShang.finishXuanShang
            ? []
            : [{ title: '神兵白嫖', page: 'XuanShang', hint: () => gd.xuanShang.checkHint() }]),
    ];
}
