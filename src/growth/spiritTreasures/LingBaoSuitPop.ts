import { PopCommon } from '#ui/PopCommon';
import { LingBaoSuitPanel } from './LingBaoSuitPanel';

/** What magic treasures of an element bring together. */
export class LingBaoSuitPop extends PopCommon {
    protected override readonly tabs = [{ title: '神咒套装', page: LingBaoSuitPanel }];
}
