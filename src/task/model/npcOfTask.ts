import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import type { Row } from '#core/tables/Row';
import { TaskState } from './taskTypes';

/** Who has the next word in a task: its giver, later the one who takes it back. */
export function npcOfTask({ id, state }: TaskInfo): Row<'npc'> | undefined {
    const row = cm.task[id];
    const place = cm.mapnpc[(state === TaskState.NotAccepted ? row?.fnpc : row?.tnpc) ?? 0];
    return cm.npc[place?.npcid ?? 0];
}
