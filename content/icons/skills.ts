/*
 * Ties each skill and buff name to a sign and an element, from which its icon is drawn elsewhere.
 * The names are also file names, since `iconThings` writes each entry to `icon/skill/` plus its
 * key; renaming a key therefore moves the picture, and whoever asks for the old name no longer
 * finds it. The names of signs can be shared freely, as only the keys must differ.
 */
import type { Element, SkillSign } from './icons';

/**
 * `more` comes last and can replace even the sign or element. The entries below do without it, so
 * they hold just these two fields.
 */
const skill = (sign: string, element: Element, more: Partial<SkillSign> = {}): SkillSign => ({
    sign,
    element,
    ...more,
});

/** Skill and buff icons by the name that tables give them. */
export const skillIcons: Record<string, SkillSign> = {
    // each career's plain blow
    attack_1: skill('saber-slash', 'steel'),
    attack_2: skill('fire-dash', 'fire'),
    attack_3: skill('magic-palm', 'holy'),

    // warrior
    sword_sweep: skill('sword-spin', 'steel'),
    sword_clash: skill('sword-clash', 'blood'),
    rage: skill('strong', 'blood'),
    charge: skill('charging-bull', 'blood'),
    war_cry: skill('shouting', 'holy'),
    fire_blade: skill('flaming-claw', 'fire'),
    iron_body: skill('armor-upgrade', 'steel'),
    earth_split: skill('earth-spit', 'holy'),

    // mage
    fireball: skill('fireball', 'fire'),
    meteor: skill('burning-meteor', 'fire'),
    ice_bolt: skill('ice-bolt', 'ice'),
    frost_nova: skill('snowflake-2', 'ice'),
    lightning: skill('lightning-storm', 'lightning'),
    magic_shield: skill('magic-shield', 'lightning'),
    teleport: skill('teleport', 'lightning'),

    // Taoist
    talisman: skill('scroll-unfurled', 'holy'),
    heal: skill('healing', 'heal'),
    poison: skill('poison-cloud', 'poison'),
    yin_yang: skill('yin-yang', 'holy'),
    spirit_beast: skill('wolf-howl', 'shade'),
    skeleton: skill('raise-skeleton', 'shade'),
    hide: skill('invisible', 'shade'),
    blessing: skill('angel-outfit', 'heal'),
    dragon: skill('dragon-head', 'holy'),

    // lasting effects
    buff_strong: skill('muscle-up', 'blood'),
    buff_guard: skill('healing-shield', 'heal'),
    buff_poison: skill('poison', 'poison'),
    buff_regeneration: skill('health-increase', 'heal'),
    buff201: skill('domino-mask', 'shade'), // masked players
};
