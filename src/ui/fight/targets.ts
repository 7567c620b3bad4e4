/*
 * Collects who can be fought from emIns: living monsters, or living players other than the own
 * one. The lists are sorted and cut to six, while the count takes in both kinds uncut.
 */
import type { Entity, FighterObject, MonsterObject } from '#core/contracts/types';
import { emIns } from '#core/late';

/** More would not fit, and the nearest matter. */
const MOST = 6;

export const isMonster = (one: FighterObject): one is MonsterObject => 'monsterid' in one;

const living = (entities: readonly Entity[]): FighterObject[] =>
    entities.map(entity => entity.fighterObject).filter(one => one && !one.isDead);

/**
 * Players all count as level 0, so among them distance alone decides.
 */
const levelOf = (one: FighterObject): number => (isMonster(one) ? one.config.level : 0);

/** The strongest first, of equal ones the nearest. */
function sorted(all: readonly FighterObject[]): FighterObject[] {
    const own = emIns.firstPlayer;
    // Without an own player there is no distance to measure, so the order stays as it came.
    if (!own) return [...all];
    // The squared distance gives the same order as the true one, without a root.
    const distance = ({ gridX, gridY }: FighterObject): number => (gridX - own.gridX) ** 2 + (gridY - own.gridY) ** 2;
    return [...all].sort((a, b) => levelOf(b) - levelOf(a) || distance(a) - distance(b));
}

const allMonsters = (): FighterObject[] => living(Object.values(emIns.getAllMonster()));
const allPlayers = (): FighterObject[] =>
    living(Object.values(emIns.getAllPlayer()).filter(player => player !== emIns.firstPlayer));

export const nearMonsters = (): FighterObject[] => sorted(allMonsters()).slice(0, MOST);
export const nearPlayers = (): FighterObject[] => sorted(allPlayers()).slice(0, MOST);
export const countTargets = (): number => allMonsters().length + allPlayers().length;
