import { PopCommon } from '#ui/PopCommon';
import { ShiMenTaskPanel } from './ShiMenTaskPanel';

/** What the sect asks of its disciples today. */
export class ShiMenTaskPop extends PopCommon {
    protected override readonly tabs = [{ title: '师门任务', page: ShiMenTaskPanel }];
}
