import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import type { Monster } from '../entities/Monster';
import { cellsBetween } from './ranges';
import { registry } from './registry';

/** The kind of monsters that are no creatures, but things to gather. */
const GATHERED = 7;
/** From so many cells away they can be gathered. */
export const IN_REACH = 3;
/** Answer of `checkCanPick`. */
const MAY_TAKE = 1;

export const isGathered = ({ monsterObject }: Monster): boolean => monsterObject.config.type === GATHERED;

/** The nearest thing or corpse that the player can gather from where he stands. */
export function gatherInReach(): Monster | null {
    const { own } = registry;
    if (!own || own.fighterObject.isDead) return null;
    let [found, least]: [Monster | null, number] = [null, IN_REACH];
    for (const monster of Object.values(registry.monsters())) {
        const distance = cellsBetween(own, monster);
        if (distance > least || !(isGathered(monster) || isSearched(monster))) continue;
        [found, least] = [monster, distance - 1];
    }
    return found;
}

const isSearched = (monster: Monster): boolean =>
    CommonUtils.checkIsCJ(monster) && gd.cangbaotu.checkCanPick(monster.monsterObject.config, monster) === MAY_TAKE;
