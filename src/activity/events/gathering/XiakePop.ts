/*
 * Shows the gathering in a window with XiakeView as its single tab.
 */
import { PopCommon } from '#ui/PopCommon';
import { XiakeView } from './XiakeView';

/** The gathering of heroes. */
export class XiakePop extends PopCommon {
    protected override readonly tabs = [{ title: '群英会', page: XiakeView }];
}
