/*
 * Describes how skills, monster blows and buffs look, sound and are timed, and turns this into
 * client tables. Small helpers make effect records, SKILLS groups them by skill, and the skill
 * tables are all derived from it through byId. The moment of the blow comes from blowOf, which
 * feeds both hurtDelay and the effects on the target, so damage and picture stay together. Monster
 * effects, buffs and floating numbers are built separately.
 */
import { MODEL } from '../art/data/catalog';
import { EFFECT } from './effects';
import { table } from './table';

/**
 * These ids key SKILLS here as well as the texts and awakenings elsewhere. A new skill also needs
 * an entry in SKILLS, since its rows are made from there and the Record type does not demand one.
 */
export const SKILL = {
    attack: 10101,
    pierce: 11031,
    sweep: 11041,
    flameBlade: 11061,
    sunBlade: 11081,
    fireball: 12011,
    lightning: 12041,
    frost: 12071,
    meteor: 12181,
    talisman: 13011,
    poison: 13031,
    beast: 13131,
    trinity: 13181,
    dragon: 13171,
} as const;

/** Numbers of sounds. */
const SOUND = {
    sword: 201,
    heavyBlade: 202,
    hit: 211,
    armour: 212,
    fire: 221,
    ice: 222,
    lightning: 223,
    charm: 225,
    poison: 226,
    whirl: 227,
};
/** Voices of monsters that strike. */
const VOICE = { wolf: 401, boar: 402, tiger: 403, snake: 404, man: 405, ghost: 406, boss: 407 };

/** Ms from the start of a cast until the blade strikes or the bullet leaves the hand, and from its landing to the blow. */
const [STRIKES, LANDS] = [300, 30];
/** The light of a blade begins before it strikes. */
const SWINGS = 190;

/** Where an effect of a cast plays. */
const AT = { caster: 0, target: 1, bullet: 2 };
/**
 * The base of the other helpers: what is passed in more replaces the defaults, so scale is 100
 * unless given.
 */
const cast = (effect: number, more: { sound?: number; scale?: number; delaytime?: number } = {}) => ({
    effect,
    type: AT.caster,
    pos: 1,
    scale: 100,
    ...more,
});
const swung = (effect: number, more: { sound?: number; scale?: number } = {}) =>
    cast(effect, { delaytime: SWINGS, ...more });
/**
 * A delaytime given here counts from the blow, because skillEffects adds the time of the blow to
 * it later.
 */
const struck = (effect: number, more: { sound?: number; scale?: number; delaytime?: number } = {}) => ({
    ...cast(effect, more),
    type: AT.target,
});
/**
 * The bullet starts when the hand lets go, 300 ms into the cast; having one also changes what
 * blowOf answers for the whole skill.
 */
const flying = (effect: number, more: { sound?: number; scale?: number } = {}) => ({
    ...cast(effect, { delaytime: STRIKES, ...more }),
    type: AT.bullet,
});

interface Skill {
    name: string;
    /**
     * Several pictures are joined with '#', as the plain attack does with three.
     */
    icon: string;
    mana: number;
    /** Spells are cast with both hands. */
    isSpell?: boolean;
    /**
     * Takes in the results of all the helpers, because AT is not declared as const and type is
     * therefore a plain number. With literal types, only effects on the caster would fit.
     */
    effects: ReturnType<typeof cast>[];
}

/**
 * The order of effects within a skill has no bearing on timing; fireball lists its blow before its
 * bullet, and blowOf finds the bullet anyway.
 */
const SKILLS: Record<number, Skill> = {
    [SKILL.attack]: {
        name: '普通攻击',
        icon: 'attack_1#attack_2#attack_3',
        mana: 0,
        effects: [struck(EFFECT.hit, { sound: SOUND.hit })],
    },
    [SKILL.pierce]: {
        name: '破阵刺',
        icon: 'sword_clash',
        mana: 4,
        effects: [swung(EFFECT.slash, { sound: SOUND.sword }), struck(EFFECT.hit, { sound: SOUND.armour })],
    },
    [SKILL.sweep]: {
        name: '横扫千军',
        icon: 'sword_sweep',
        mana: 8,
        effects: [
            swung(EFFECT.slash, { sound: SOUND.heavyBlade, scale: 140 }),
            struck(EFFECT.hit, { sound: SOUND.hit }),
        ],
    },
    [SKILL.flameBlade]: {
        name: '烈火刀',
        icon: 'fire_blade',
        mana: 12,
        effects: [
            swung(EFFECT.flameSlash, { sound: SOUND.fire }),
            struck(EFFECT.fire, { sound: SOUND.armour, scale: 70 }),
        ],
    },
    [SKILL.sunBlade]: {
        name: '逐日斩',
        icon: 'earth_split',
        mana: 16,
        effects: [
            swung(EFFECT.flameSlash, { sound: SOUND.heavyBlade, scale: 130 }),
            struck(EFFECT.hit, { sound: SOUND.armour }),
        ],
    },
    [SKILL.fireball]: {
        name: '火球术',
        icon: 'fireball',
        mana: 5,
        isSpell: true,
        effects: [
            struck(EFFECT.fire, { sound: SOUND.fire, scale: 70 }),
            flying(EFFECT.fireball, { sound: SOUND.whirl }),
        ],
    },
    [SKILL.lightning]: {
        name: '落雷术',
        icon: 'lightning',
        mana: 9,
        isSpell: true,
        effects: [struck(EFFECT.lightning, { sound: SOUND.lightning })],
    },
    [SKILL.frost]: {
        name: '冰天雪地',
        icon: 'frost_nova',
        mana: 14,
        isSpell: true,
        effects: [struck(EFFECT.ice, { sound: SOUND.ice, scale: 150 })],
    },
    [SKILL.meteor]: {
        name: '流星火雨',
        icon: 'meteor',
        mana: 20,
        isSpell: true,
        effects: [
            struck(EFFECT.fire, { sound: SOUND.fire, scale: 170 }),
            struck(EFFECT.fire, { delaytime: 160, scale: 120 }),
        ],
    },
    [SKILL.talisman]: {
        name: '灵火符',
        icon: 'talisman',
        mana: 5,
        isSpell: true,
        effects: [struck(EFFECT.hit, { sound: SOUND.hit }), flying(EFFECT.talisman, { sound: SOUND.charm })],
    },
    [SKILL.poison]: {
        name: '施毒术',
        icon: 'poison',
        mana: 7,
        isSpell: true,
        effects: [struck(EFFECT.poison, { sound: SOUND.poison })],
    },
    [SKILL.beast]: {
        name: '召唤灵狼',
        icon: 'spirit_beast',
        mana: 10,
        isSpell: true,
        effects: [cast(EFFECT.seal, { sound: SOUND.charm })],
    },
    [SKILL.trinity]: {
        name: '三才符',
        icon: 'yin_yang',
        mana: 13,
        isSpell: true,
        effects: [
            struck(EFFECT.seal, { sound: SOUND.hit }),
            flying(EFFECT.talisman, { sound: SOUND.charm, scale: 140 }),
        ],
    },
    [SKILL.dragon]: {
        name: '天罡剑气',
        icon: 'dragon',
        mana: 18,
        isSpell: true,
        effects: [
            struck(EFFECT.lightning, { sound: SOUND.lightning, scale: 130 }),
            flying(EFFECT.iceBolt, { sound: SOUND.whirl, scale: 140 }),
        ],
    },
};

/**
 * Integer-like keys are enumerated in ascending order, whatever the order above. So dragon (13171)
 * gets index 12 and trinity (13181) index 13, though trinity is written first.
 */
const all = Object.entries(SKILLS).map(([key, skill], index) => ({ id: Number(key), index, ...skill }));
/**
 * Makes one row per skill under its id, so tables that use it cover the same skills.
 */
const byId = <T>(of: (skill: (typeof all)[number]) => T): Record<number, T> =>
    Object.fromEntries(all.map(skill => [skill.id, of(skill)]));

/** From the release, or from the landing of the last bullet, until the blow. */
const blowOf = (effects: Skill['effects']): number =>
    effects.some(({ type }) => type === AT.bullet) ? LANDS : STRIKES;

/**
 * A skill with a bullet gets a hurtDelay of 30, any other 300. The mana cost is not here but in
 * skillLevels.
 */
export const skills = table(
    'skill',
    byId(({ id, index, name, icon, isSpell, effects }) => ({
        id,
        index,
        name,
        icon,
        action: isSpell ? 1 : 0,
        hurtDelay: blowOf(effects),
        commonCd: 1,
    })),
);

/**
 * Only level 1 has a row, and it points back to the skill by its own id.
 */
export const skillLevels = table(
    'skills_condition',
    byId(({ id, mana }) => ({ 1: { effLevelID: id, mpCost: mana } })),
);

/**
 * Pierce shows its slash at 190 and its hit at 0 + 300. Fireball's bullet leaves at 300 and its
 * fire waits 30, while meteor's second fire comes at 160 + 300 = 460. Effects on the caster and
 * bullets keep their own delay.
 */
export const skillEffects = table(
    'skillEffects',
    byId(({ effects }) =>
        effects.map(({ delaytime = 0, ...effect }) => ({
            ...effect,
            delaytime: delaytime + (effect.type === AT.target ? blowOf(effects) : 0), // shows together with the blow
        })),
    ),
);

/**
 * Models are the keys of the table made from these, so each may be listed once; a second entry
 * would replace the first.
 */
const { monster } = MODEL;

/** What a monster's blow looks and sounds like, by its model. */
const VOICES: readonly (readonly [model: number, sound: number])[] = [
    [monster.wolf, VOICE.wolf],
    [monster.boar, VOICE.boar],
    [monster.snake, VOICE.snake],
    [monster.tiger, VOICE.tiger],
    [monster.whiteTiger, VOICE.tiger],
    [monster.bear, VOICE.tiger],
    [monster.bat, VOICE.ghost],
    [monster.bandit, VOICE.man],
    [monster.militia, VOICE.man],
    [monster.thrower, VOICE.man],
    [monster.officer, VOICE.man],
    [monster.rebel, VOICE.man],
    [monster.skeleton, VOICE.ghost],
    [monster.corpse, VOICE.ghost],
    [monster.rebelGeneral, VOICE.boss],
    [monster.demonGeneral, VOICE.boss],
];

/**
 * The delay of 300 is given outright, since these rows do not pass through skillEffects, which
 * would add it.
 */
export const monsterSkillEffects = table(
    'monsterSkillEffects',
    Object.fromEntries(VOICES.map(([model, sound]) => [model, [struck(EFFECT.hit, { sound, delaytime: STRIKES })]])),
);

/**
 * One number serves as the buff's key, as its buffeffect and as the key in buffEffects; they must
 * agree for the poison cloud to be found.
 */
const POISONED = 1;
/** The kind of floating text that names a buff. */
const BUFF_WORD = 2;

export const buffs = table('buff', {
    [POISONED]: {
        name: '中毒',
        buffName: '中毒',
        txt: '持续损失生命',
        icon: 'buff_poison',
        isshow: 1,
        buffeffect: POISONED,
        piaozi: BUFF_WORD,
    },
});

export const buffEffects = table('bufferEffects', { [POISONED]: [{ effect: EFFECT.poison, pos: 1, scale: 60 }] });

/**
 * Kinds 0 to 39 form an unbroken run.
 */
const KINDS = 40;
/**
 * Both lie beyond that run and are added singly, which makes 42 rows in all.
 */
const [INGOTS, ABSORBED] = [135, 138];

/** Floating numbers: each kind looks the same on the player's own side. */
export const damage = table(
    'damage',
    Object.fromEntries(
        [...Array.from({ length: KINDS }, (_, kind) => kind), INGOTS, ABSORBED].map(kind => [kind, { side: kind }]),
    ),
);
