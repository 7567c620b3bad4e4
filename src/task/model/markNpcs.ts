import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { registry } from '#world/ai/registry';
import { TaskState } from './taskTypes';

/** Marks the NPC who has the next word in the main task, and nobody else. */
export function markNpcs(task: TaskInfo | null): void {
    const row = cm.task[task?.id ?? 0];
    const sought =
        task?.state === TaskState.Finish ? row?.tnpc : task?.state === TaskState.NotAccepted ? row?.fnpc : undefined;
    for (const npc of Object.values(registry.npcs()))
        npc.inittask(Boolean(sought) && npc.npcObject.mapnpcid === sought);
}
