import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { PopCommon } from '#ui/PopCommon';
import type { TabPage } from '#ui/tabs/TabPage';
import { TASK_SETS, UnionBaoTuPanel, UnionTaskPanel, XingGuanTaskPanel } from './taskPanels';

const TABS: readonly TabPage[] = [
    { title: '行会任务', page: UnionTaskPanel, hint: () => gd.task.getUnionTaskRed() },
    { title: '宝图任务', page: UnionBaoTuPanel, hint: () => gd.task.getUnintBaotuRed() },
    { title: '星官任务', page: XingGuanTaskPanel, hint: () => gd.task.getXingGuanTaskRed() },
];
const SETS = [TASK_SETS.guild, TASK_SETS.treasure, TASK_SETS.stars];

/** What members of a guild are asked to do every day. */
export class UnionTaskPop extends PopCommon {
    /** Without tasks a tab has nothing to show. */
    protected override readonly tabs = TABS.map((tab, at) => (globalText(SETS[at]?.ids ?? 0) ? tab : null));
}
