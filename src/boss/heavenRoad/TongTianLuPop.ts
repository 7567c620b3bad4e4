import { PopCommon } from '#ui/PopCommon';
import { TongTianLuUI } from './TongTianLuUI';

/** Tabs of the road's own window. */
export const TongTianLuRadio = { tt: 0 } as const;

/** The road to heaven in a window of its own. */
export class TongTianLuPop extends PopCommon {
    protected override readonly tabs = [{ title: '通天之路', page: TongTianLuUI }];
}
