import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { readNumbers } from '#core/text/lists';
import { openWindows } from '#ui/manager/openWindows';

/**
 * Tells of each goal of the task line that has counted on, unless the player looks at a window. `before`: what was held of
 * the line's task.
 */
export function checkKillNotice(task: TaskInfo, before: TaskInfo | null | undefined): void {
    const isSame = before?.id === task.id;
    if (isSame && !before.goalDataList.length) return;
    if (openWindows().length) return;
    for (const { goalId, curCount } of task.goalDataList) {
        const row = cm.goals[goalId];
        const known = isSame ? before.goalDataList.find(goal => goal.goalId === goalId) : undefined;
        if (!row?.speicalpiaozi || curCount <= (known?.curCount ?? 0)) continue;
        const [first = '', second = ''] = readNumbers(row.param).map(id => cm.getMonsterConfig(id)?.name ?? '');
        ncm.count(Lang.get(row.speicalpiaozi, curCount, first, second, row.count));
    }
}
