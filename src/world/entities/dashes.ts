import { cm } from '#core/cm';
import { LOOP } from '../avatar/actions';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { SceneLayer } from '../scene/SceneLayer';
import type { AnimalEntity } from './AnimalEntity';

/** Runs through the enemies, with afterimages. */
export const THROUGH = 11051;
const ENDING = 13211;
const END_EFFECT = 96131;
/** What is seen in place of the body while a skill carries somebody away. */
const IN_PLACE_OF_BODY: Readonly<Record<number, number>> = { 12211: 96128, [ENDING]: 96129, 11116: 96127 };
const ONCE = 1;
const OWN_SIDE = 1;
const FEMALE = 2;
/** The same cry of a man and of a woman. */
const [MALE_CRY, FEMALE_CRY] = [6, 7];

export const hidesBody = (skillId: number): boolean => skillId in IN_PLACE_OF_BODY;

/** Starts the effect that takes the place of the body. */
export function addMoveEff(entity: AnimalEntity): void {
    const effectId = IN_PLACE_OF_BODY[entity.displacementType];
    if (!effectId) return;
    entity.eff = SceneEffectManager.Instance.addEntityEffect(entity, effectId, 0, 0, LOOP, 1, 0, entity.dir);
}

/** What is seen where a dash ends. */
export function addEndEff(entity: AnimalEntity): void {
    const { displacementType, x, y, dir, gameObject, fighterObject } = entity;
    if (displacementType !== ENDING) return;
    const isOwnSide = gameObject.group === OWN_SIDE;
    for (const entry of cm.skillEffects[displacementType] ?? []) {
        if (entry.type !== 0 || entry.effect !== END_EFFECT) continue;
        const sound = entry.sound === MALE_CRY && fighterObject.sex === FEMALE ? FEMALE_CRY : entry.sound;
        SceneEffectManager.Instance.addEffect(
            entry.effect,
            null,
            x,
            y,
            SceneLayer.info,
            ONCE,
            entry.delaytime,
            dir,
            isOwnSide ? sound : 0,
            null,
            entry.scale,
            entry.x,
            entry.y,
            0,
            isOwnSide,
        );
    }
}
