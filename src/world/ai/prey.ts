import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';
import type { Monster } from '../entities/Monster';
import { isClose } from './ranges';
import { registry } from './registry';

const KILL = 335;
const ACCEPTED = 2;
const BOSS = 4;
/** What is so near comes first, whatever the task asks for. */
const AT_HAND = 2;

/** The monsters that the followed task still asks for. */
function wantedMonsters(): readonly number[] {
    const { ingTaskid } = gd.task;
    if (ingTaskid?.state !== ACCEPTED) return [];
    return ingTaskid.goalDataList.flatMap(({ goalId, curCount }) => {
        const goal = cm.goals[goalId];
        return goal?.type === KILL && curCount < goal.count ? readNumbers(goal.param) : [];
    });
}

/**
 * Which of the monsters around to fight next; the nearest comes first in the list. Whoever hunts for a task passes others by,
 * and begins no fight with a boss that the task does not ask for.
 */
export function choosePrey(monsters: readonly Monster[]): Monster | null {
    const [nearest] = monsters;
    const wanted = wantedMonsters();
    const { own } = registry;
    if (!wanted.length || !own) return nearest ?? null;
    const isPrey = ({ monsterObject }: Monster): boolean => wanted.includes(monsterObject.monsterid);
    const others = monsters.filter(one => isPrey(one) || one.monsterObject.config.type !== BOSS);
    const atHand = others.find(({ gridX, gridY }) => isClose(own.gridX, own.gridY, gridX, gridY, AT_HAND));
    return atHand ?? others.find(isPrey) ?? others[0] ?? null;
}
