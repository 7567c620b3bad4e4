/*
 * Declares a window with a single tab, whose page is MenPaiSkillPanel.
 */
import { PopCommon } from '#ui/PopCommon';
import { MenPaiSkillPanel } from './MenPaiSkillPanel';

/** What the sect teaches. */
export class MenPaiSkillPop extends PopCommon {
    protected override readonly tabs = [{ title: '门派技能', page: MenPaiSkillPanel }];
}
