import { PopCommon } from '#ui/PopCommon';
import { QianMingView } from './QianMingView';

/** Champions' signatures in a window of their own. */
export class QianMingPop extends PopCommon {
    protected override readonly tabs = [{ title: '签名', page: QianMingView }];
}
