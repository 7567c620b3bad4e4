import { Long } from '#net/messages/Long';

let entity = 0;
let effect = 0;
let skill = 0;
let animation = 0;

/** Numbers for what the client makes itself; each kind counts from 1. */
export const IDProvider = {
    getEntityInsID: (): Long => Long.create(0, ++entity),
    getAnimationID: (): Long => Long.create(0, ++animation),
    getEffectInsID: (): number => ++effect,
    getSkillInsID: (): number => ++skill,
};
