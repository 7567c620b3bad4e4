/*
 * Describes the allies of defences in two records that share the ids of DEFENDER: one holds how
 * each is shown, the other the numbers it fights with. Only the id joins them, so a new defender
 * needs a row in both.
 */
import { MODEL } from '../art/data/catalog';
import type { Breed } from './fighters';

/** Those who stand beside players in defences. */
export const DEFENDER = { beast: 1301, militia: 1302, captain: 1303, arrows: 1311, fire: 1312, thunder: 1313 } as const;

const { monster: look } = MODEL;
/** Nobody attacks them by himself. */
const FRIEND = 10;
const GREEN = 0x8affa0;

/**
 * Level 6 is repeated in body below, so change both together to keep the shown level equal to the
 * fighting one.
 */
const friend = (id: number, name: string, model: number, show = 100) => ({
    id,
    name,
    level: 6,
    showLevel: 6,
    model,
    type: FRIEND,
    head: String(model),
    show,
    minshow: show,
    shadow: '1',
    color: GREEN,
});

export const defenders = {
    [DEFENDER.beast]: friend(DEFENDER.beast, '镇宅灵兽', look.whiteTiger, 130),
    [DEFENDER.militia]: friend(DEFENDER.militia, '涿县乡勇', look.militia),
    [DEFENDER.captain]: friend(DEFENDER.captain, '涿县校尉', look.officer),
    [DEFENDER.arrows]: friend(DEFENDER.arrows, '弓弩手', look.militia),
    [DEFENDER.fire]: friend(DEFENDER.fire, '火油手', look.thrower),
    [DEFENDER.thunder]: friend(DEFENDER.thunder, '霹雳将', look.officer),
};

/**
 * Attack may be 0, as for the beast, which has 3000 hit points but no striking strength.
 */
const body = (hp: number, attack: number): Breed => ({
    hp,
    attack,
    defence: 8,
    level: 6,
    experience: 0,
    isFierce: true,
    isBoss: false,
});

export const defenderBreeds: Record<number, Breed> = {
    [DEFENDER.beast]: body(3000, 0),
    [DEFENDER.militia]: body(600, 45),
    [DEFENDER.captain]: body(1500, 110),
    [DEFENDER.arrows]: body(9999, 35),
    [DEFENDER.fire]: body(9999, 70),
    [DEFENDER.thunder]: body(9999, 130),
};
