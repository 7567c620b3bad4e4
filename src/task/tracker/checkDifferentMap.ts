import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';
import { TaskState } from '../model/taskTypes';

/** Whether a task goes on on another map. */
export function checkDifferentMap({ id, state, goalDataList }: TaskInfo): boolean {
    const row = cm.task[id];
    const here = gd.map.curMapId;
    const isElsewhere = (npc: number): boolean => (cm.mapnpc[npc]?.mapid ?? here) !== here;
    if (!row) return false;
    if (state === TaskState.NotAccepted) return isElsewhere(row.fnpc);
    const goals = goalDataList.map(({ goalId, curCount }) => ({ goal: cm.goals[goalId], curCount }));
    const next = goals.find(({ goal, curCount }) => goal && (goal.link || curCount < goal.count))?.goal;
    if (state === TaskState.Finish || !next) return isElsewhere(row.tnpc);
    return Boolean(next.mapId) && !next.link && !readNumbers(next.mapId).includes(here);
}
