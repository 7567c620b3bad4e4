import { gd } from '#core/gd';
import { emIns } from '#core/late';
import type { Entity } from '../entities/Entity';
import type { Player } from '../entities/Player';
import { DirectionUtil } from '../map/DirectionUtil';
import { isEnemy, nearerRival, nearest } from './enemies';
import { choosePrey } from './prey';
import { isClose } from './ranges';
import { registry } from './registry';

/** So many cells away an enemy is aimed at without having been chosen. */
const SIGHT = 9;

type Accepts = (entity: Entity) => boolean;

/** The next monster after the one that is selected, from near to far and round again. */
export const nextMonster = (): Entity | undefined => nextOf(nearest(Object.values(registry.monsters()), isEnemy));

export const nextPlayer = (): Entity | undefined => nextOf(nearest(Object.values(registry.players()), isEnemy));

/** A monster in sight, those of the followed task first, else a player. */
export const findInSight = (): Entity | undefined => preyWhere(isInSight) ?? nextPlayer();

/**
 * Whom a pressed skill is meant for: the target, else the nearest enemy within sight. Who `passes` by strikes whom he
 * `reaches`, whatever he had in mind before.
 */
export function aim(own: Player, reaches: Accepts, passes: boolean): Entity | null {
    const target = registry.find(own._entityTargetId);
    const isFoe = target !== undefined && isEnemy(target);
    const passed = passes && !(isFoe && reaches(target)) ? findInReach(reaches) : undefined;
    if (isFoe && !passed) return target;
    const found = passed ?? findInSight();
    if (!found || !isInSight(found)) return null;
    emIns.selectEntity(found.uid);
    return found;
}

/** Whether the stick points at the target right before the player. */
export function isFoeAhead({ gridX, gridY, _entityTargetId }: Player): boolean {
    const target = registry.find(_entityTargetId);
    const [x, y] = DirectionUtil.addNode(gridX, gridY, gd.map.autoMoveDir);
    return target?.gridX === x && target.gridY === y;
}

function findInReach(reaches: Accepts): Entity | undefined {
    const players = Object.values(registry.players());
    return preyWhere(reaches) ?? nearest(players, one => isEnemy(one) && reaches(one))[0];
}

function preyWhere(isThere: Accepts): Entity | null {
    const accepts = (entity: Entity): boolean => isEnemy(entity) && isThere(entity);
    return nearerRival(choosePrey(nearest(Object.values(registry.monsters()), accepts), true), accepts);
}

function isInSight({ gridX, gridY }: Entity): boolean {
    const { own } = registry;
    return own !== undefined && isClose(own.gridX, own.gridY, gridX, gridY, SIGHT);
}

/** The one after the selected one; the first when none of them is selected. */
function nextOf(entities: Entity[]): Entity | undefined {
    const at = entities.findIndex(({ uid }) => uid === emIns.lastSelect);
    return entities[at + 1] ?? entities[0];
}
