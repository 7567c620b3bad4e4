import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import type { BossRow } from '../model/bossRows';

/** A way to a boss, and the map that it leads to. */
export interface Destination {
    deliverId: number;
    mapId: number;
}

/** The ways to a boss: those that the player may take, and those that are still closed to him. */
export function destinationsOf({ deliver, mapid }: BossRow): { open: Destination[]; closed: Destination[] } {
    const maps = readNumbers(mapid);
    const shown = readNumbers(deliver).flatMap((deliverId, at) => {
        const way = cm.deliver[deliverId];
        return way && Logic.checkCondition(way.showCondition) ? { deliverId, mapId: maps[at] ?? 0 } : [];
    });
    const isOpen = ({ deliverId }: Destination): boolean => Logic.checkCondition(cm.deliver[deliverId]?.condition);
    return { open: shown.filter(isOpen), closed: shown.filter(way => !isOpen(way)) };
}

/** Windows with lists of bosses. */
const WINDOWS = [
    UIType.BossChallengePop,
    UIType.BossChallengePop2,
    UIType.BossChallengePop3,
    UIType.BossWuXingPop,
    UIType.BossShouLingPop,
    UIType.BossZhizunPop,
    UIType.LingBaoMapPop,
];

/** Leads there, or tells what the way costs, and out of the lists. */
export function goTo({ deliverId }: Destination): void {
    Logic.deliverToFindNpc(deliverId, true);
    closeBossWindows();
}

export const closeBossWindows = (): void => {
    for (const uiType of WINDOWS) uim.hide(uiType);
};
