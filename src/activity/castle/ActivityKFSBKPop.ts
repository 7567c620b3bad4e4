import { Lang } from '#core/Lang';
import { PopCommon } from '#ui/PopCommon';
import { ActivityKFSBK } from './ActivityKFSBK';

/** The window of the castle between servers. */
export class ActivityKFSBKPop extends PopCommon {
    protected override readonly tabs = [{ title: Lang.get('跨服皇城'), page: ActivityKFSBK }];
}
