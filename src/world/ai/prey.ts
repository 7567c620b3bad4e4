import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { clock } from '#platform/clock';
import type { Monster } from '../entities/Monster';
import { cellsBetween, isClose } from './ranges';
import { registry } from './registry';

const KILL = 335;
const ACCEPTED = 2;
const BOSS = 4;
/** Whoever is so near can strike, or bar the way. */
const AT_HAND = 2;
/** Ms for which somebody who has struck the player counts as his foe. */
const RECENT = 4000;
/** Levels above the player's up to which he hunts what the task does not ask for. */
const FAIR = 2;

/** What the followed task still wants on a map. Whoever has gone to another one hunts there for himself. */
function openGoals(map = gd.map.curMapId): Row<'goals'>[] {
    const { ingTaskid } = gd.task;
    if (ingTaskid?.state !== ACCEPTED) return [];
    const isHere = ({ mapId }: Row<'goals'>): boolean => !mapId || readNumbers(mapId).includes(map);
    return ingTaskid.goalDataList.flatMap(({ goalId, curCount }) => {
        const goal = cm.goals[goalId];
        return goal && curCount < goal.count && isHere(goal) ? [goal] : [];
    });
}

/** What it still wants killed. */
const openHunts = (): Row<'goals'>[] => openGoals().filter(({ type }) => type === KILL);

/** Whether the followed task leads to a map. */
export const isWantedOn = (map: number): boolean => openGoals(map).some(({ mapId }) => mapId !== '');

const wantedMonsters = (): readonly number[] => openHunts().flatMap(({ param }) => readNumbers(param));

/** Whether the followed task still wants such a monster killed here. */
export const isWanted = (monsterId: number): boolean => wantedMonsters().includes(monsterId);

/** Whether the followed task has a boss there. He stays away for long after his fall, but he does return. */
export function isBossGround({ x, y }: { x: number; y: number }): boolean {
    return openHunts().some(goal => {
        const isForBoss = readNumbers(goal.param).some(id => cm.monster[id]?.type === BOSS);
        const isHere = Number(goal.mapId) === gd.map.curMapId;
        return isForBoss && isHere && isClose(x, y, Number(goal.x), Number(goal.y), AT_HAND);
    });
}

/** Things to collect drop from those who live around the goal's place: whoever is nearest to that comes first. */
function nearestToGoal(monsters: readonly Monster[]): Monster | undefined {
    const goal = openGoals().find(({ x }) => x);
    if (!goal) return monsters[0];
    const place = { gridX: Number(goal.x), gridY: Number(goal.y) };
    return [...monsters].sort((a, b) => cellsBetween(a, place) - cellsBetween(b, place))[0];
}

/**
 * Which of the monsters around to fight next; the nearest comes first in the list. Whoever hunts for a task passes others by
 * unless they strike him, and begins no fight with a boss that the task does not ask for. Where the task has its prey he
 * rather waits for that than to go for what is far stronger. Who `dares` takes on whatever is at hand.
 */
export function choosePrey(monsters: readonly Monster[], dares = false): Monster | null {
    const [nearest] = monsters;
    const wanted = wantedMonsters();
    const { own } = registry;
    if (!own) return nearest ?? null;
    const isAtHand = ({ gridX, gridY }: Monster): boolean => isClose(own.gridX, own.gridY, gridX, gridY, AT_HAND);
    if (!wanted.length) return monsters.find(isAtHand) ?? nearestToGoal(monsters) ?? null;
    const isFoe = (one: Monster): boolean => isAtHand(one) && (dares || clock.now - one.struckAt < RECENT);
    const isPrey = ({ monsterObject }: Monster): boolean => wanted.includes(monsterObject.monsterid);
    const others = monsters.filter(one => isPrey(one) || one.monsterObject.config.type !== BOSS);
    const waits = !dares && openHunts().some(({ mapId }) => mapId !== '');
    const most = waits ? gd.player.level + FAIR : Number.POSITIVE_INFINITY;
    const isFair = ({ monsterObject }: Monster): boolean => monsterObject.config.showLevel <= most;
    return others.find(isFoe) ?? others.find(isPrey) ?? others.find(isAtHand) ?? others.find(isFair) ?? null;
}
