import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { ZhuanShengUI } from './ZhuanShengUI';

/** Rebirth in a window of its own. */
export class ZhuanShengPop extends PopCommon {
    protected override readonly tabs = [{ title: '转生', page: ZhuanShengUI, hint: () => gd.angler.zs_levelup }];
}
