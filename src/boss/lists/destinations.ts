import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { readNumbers } from '#core/text/lists';
import { leaveWindow } from '#ui/travelFrom';
import type { BossRow } from '../model/bossRows';
import { firstNumber } from '../model/monsters';

/** A way to a boss, and the map that it leads to. */
export interface Destination {
    deliverId: number;
    mapId: number;
    monsterId: number;
}

/** The ways to a boss: those that the player may take, and those that are still closed to him. */
export function destinationsOf({ deliver, mapid, showid }: BossRow): { open: Destination[]; closed: Destination[] } {
    const maps = readNumbers(mapid);
    const monsterId = firstNumber(showid);
    const shown = readNumbers(deliver).flatMap((deliverId, at) => {
        const way = cm.deliver[deliverId];
        return way && Logic.checkCondition(way.showCondition) ? { deliverId, mapId: maps[at] ?? 0, monsterId } : [];
    });
    const isOpen = ({ deliverId }: Destination): boolean => Logic.checkCondition(cm.deliver[deliverId]?.condition);
    return { open: shown.filter(isOpen), closed: shown.filter(way => !isOpen(way)) };
}

/** Leads there, or tells what the way costs, and out of the lists. */
export function goTo({ deliverId, monsterId }: Destination): void {
    Logic.deliverToFindNpc(deliverId, true, { prey: monsterId });
    leaveWindow();
}
