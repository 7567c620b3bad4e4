import { js_gameVars } from '#core/settings';
import { PopCommon } from '#ui/PopCommon';
import { FreeVip } from './FreeVip';

/** Pages whose players are called by this name. */
const OWN_NAME = 2;

/** Levels that players reach without money. */
export class FreeVipPop extends PopCommon {
    protected override readonly tabs = [
        { title: Number(js_gameVars.envtype) === OWN_NAME ? 'vip特权' : 'GM特权', page: FreeVip },
    ];
}
