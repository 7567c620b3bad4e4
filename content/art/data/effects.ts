/** How an effect of light looks; each kind is one small program with colours and numbers. */
export type EffectKind =
    | 'cell'
    | 'arrival'
    | 'levelUp'
    | 'ring'
    | 'mark'
    | 'beam'
    | 'slash'
    | 'fire'
    | 'lightning'
    | 'ice'
    | 'heal'
    | 'poison'
    | 'shield'
    | 'bolt'
    | 'hit'
    | 'dash'
    | 'glow'
    | 'flag'
    | 'stars'
    | 'title'
    | 'formation'
    | 'artifact'
    | 'footprint';

/**
 * What the drawing needs to know, apart from the numbers of the model. One kind serves many
 * effects through other colours, so a new effect often needs just a new look: `glow` alone is
 * behind the spells, the outfits and several more.
 */
export interface EffectLook {
    /**
     * Independent of the effect's key: `fireball`, `iceBolt` and `talisman` are all of the kind
     * `bolt`, and `seal` is a `levelUp` in violet. Do not derive one from the other.
     */
    kind: EffectKind;
    /** From the brightest to the darkest. */
    colours: readonly [string, string, string];
    /**
     * Given where an effect departs from the usual size of its kind: 1.4 for `demonForge` and 1.2
     * for `flameSlash`. Elsewhere it is undefined, and the drawing must bring its own default.
     */
    size?: number;
    /** A character on a mark, the words of a title, or the sign of an artifact. */
    text?: string;
}

/**
 * The catalog turns each of these into a model with the single action `stand`. There `turns`
 * becomes 5 directions or 1, and a missing `solid` makes the model soft, which gives its pictures
 * the ending `.webp` instead of `.png`. Changing either flag therefore changes which files are
 * looked for, and the sheets must be drawn again.
 */
export interface Effect {
    /**
     * Names the model's folder and files and is its key in the client's list. It must be unique
     * among all models, not just effects: in that list a later duplicate replaces the earlier one,
     * while a search of the catalog finds the first.
     */
    id: number;
    /**
     * A label for the catalog, separate from `look.text`. The titles carry their words in both
     * places, here behind a prefix, so a new wording has to be entered twice.
     */
    name: string;
    look: EffectLook;
    /**
     * The contact sheet asks for frames 1, 3 and 5 and wraps around. For `hit`, with five frames,
     * the last of these is 5 % 5 = 0, the first picture again.
     */
    frames: number;
    /**
     * Belongs to the effect and not to its kind: `levelUp` and `seal` share a kind and 12 frames,
     * but run at 12 and 18. The list of models that the client gets does not carry it.
     */
    rate: number;
    /** Drawn once for each direction, else one picture serves all. */
    turns?: boolean;
    /** Drawn as solid colour; all others are added to what lies below them. */
    solid?: boolean;
    /**
     * Left out, it counts as false in the catalog. Set it for what the first map or a new player
     * shows, such as the safe zone, the selection ring or the task marks.
     */
    first?: boolean;
    /** In percent: its size whatever the client asks for. */
    show?: number;
}

/**
 * `as const` keeps this a tuple of exactly three, as `colours` demands; a plain array would widen
 * to any number of strings and be refused. Entries share the palette itself, so a change here
 * recolours every effect that names it, from the safe zone to the titles, and their sheets must be
 * drawn again.
 */
const GOLD = ['#fff4c0', '#ffc850', '#ff9a18'] as const;
/**
 * Used for flames and for the red variants of dashes, rings and footprints. `RED` below is a
 * palette of its own, worn by the selection ring and the flag.
 */
const FIRE = ['#fff8d8', '#ff9a30', '#d8341a'] as const;
/**
 * Has the same values as `BLUE` among the window films, but the two are not linked: a change to
 * one leaves the other as it was.
 */
const ICE = ['#ffffff', '#8adcff', '#2a6ae0'] as const;
/**
 * Leans towards blue. The violet beam does not use it but brings its own, pinker colours, so a
 * change here does not reach that beam.
 */
const VIOLET = ['#ffffff', '#a89aff', '#5a3af0'] as const;
const GREEN = ['#f0ffd8', '#5af09a', '#18a858'] as const;
/**
 * Its brightest tone is a warm cream, not white, so even the lightest parts keep some colour.
 */
const RED = ['#ffe0b0', '#ff7a40', '#ff3a20'] as const;

/**
 * `satisfies` checks every entry against `Effect` but keeps the exact keys, so
 * `MODEL.effect.levelUp` is known to the compiler and a misspelt name is an error. A type
 * annotation with string keys would lose that. The price is that an optional field exists just on
 * the entries that set it, which is why the catalog reads the values as `Effect`. The order here
 * is the order in the catalog and on the contact sheet. As an example, `slash` turns and is not
 * solid: five directions, WebP. `flag` is the opposite: one picture, PNG, always shown at 100
 * percent.
 */
export const EFFECTS = {
    safeCell: { id: 261, name: '安全区', look: { kind: 'cell', colours: GOLD }, frames: 8, rate: 5, first: true },
    selection: { id: 450, name: '选中光圈', look: { kind: 'ring', colours: RED }, frames: 8, rate: 10, first: true },
    arrival: { id: 451, name: '传送抵达', look: { kind: 'arrival', colours: ICE }, frames: 12, rate: 14, first: true },
    taskMark: {
        id: 499,
        name: '任务标记',
        look: { kind: 'mark', colours: GOLD, text: '!' },
        frames: 8,
        rate: 10,
        solid: true,
        first: true,
    },
    collectMark: {
        id: 500,
        name: '采集标记',
        look: { kind: 'mark', colours: GREEN, text: '?' },
        frames: 8,
        rate: 10,
        solid: true,
        first: true,
    },
    gemGlow: { id: 1004, name: '混沌宝光', look: { kind: 'glow', colours: VIOLET }, frames: 10, rate: 10 },
    flag: {
        id: 92237,
        name: '战旗',
        look: { kind: 'flag', colours: RED },
        frames: 8,
        rate: 10,
        solid: true,
        show: 100,
    },
    levelUp: { id: 95518, name: '升级', look: { kind: 'levelUp', colours: GOLD }, frames: 12, rate: 12, first: true },
    glory: { id: 95519, name: '荣耀水晶', look: { kind: 'glow', colours: ICE }, frames: 10, rate: 10 },
    awakening: { id: 92992, name: '技能觉醒', look: { kind: 'glow', colours: GOLD }, frames: 10, rate: 10 },
    demonForge: {
        id: 92993,
        name: '神魔锻体',
        look: { kind: 'glow', colours: VIOLET, size: 1.4 },
        frames: 10,
        rate: 10,
    },
    woodSpell: { id: 94382, name: '木咒', look: { kind: 'glow', colours: GREEN }, frames: 10, rate: 10 },
    fireSpell: { id: 94383, name: '火咒', look: { kind: 'glow', colours: FIRE }, frames: 10, rate: 10 },
    thunderSpell: { id: 94384, name: '雷咒', look: { kind: 'glow', colours: VIOLET }, frames: 10, rate: 10 },
    iceSpell: { id: 94385, name: '冰咒', look: { kind: 'glow', colours: ICE }, frames: 10, rate: 10 },
    dragonOutfit: { id: 92457, name: '龙装', look: { kind: 'glow', colours: FIRE }, frames: 10, rate: 10 },
    zodiacOutfit: { id: 95193, name: '侠装', look: { kind: 'glow', colours: GREEN }, frames: 10, rate: 10 },
    dash1: { id: 96126, name: '冲锋·赤', look: { kind: 'dash', colours: FIRE }, frames: 6, rate: 14, turns: true },
    dash2: { id: 96127, name: '冲锋·青', look: { kind: 'dash', colours: ICE }, frames: 6, rate: 14, turns: true },
    dash3: { id: 96128, name: '冲锋·碧', look: { kind: 'dash', colours: GREEN }, frames: 6, rate: 14, turns: true },
    dash4: { id: 96129, name: '冲锋·金', look: { kind: 'dash', colours: GOLD }, frames: 6, rate: 14, turns: true },
    dash5: { id: 96131, name: '冲锋·紫', look: { kind: 'dash', colours: VIOLET }, frames: 6, rate: 14, turns: true },

    whiteBeam: {
        id: 7001,
        name: '白色掉落光柱',
        look: { kind: 'beam', colours: ['#ffffff', '#d8e0e8', '#8a98a8'] },
        frames: 8,
        rate: 8,
    },
    blueBeam: { id: 7002, name: '蓝色掉落光柱', look: { kind: 'beam', colours: ICE }, frames: 8, rate: 8 },
    violetBeam: {
        id: 7003,
        name: '紫色掉落光柱',
        look: { kind: 'beam', colours: ['#ffe8ff', '#d070ff', '#8a20d8'] },
        frames: 8,
        rate: 8,
    },
    orangeBeam: {
        id: 7004,
        name: '橙色掉落光柱',
        look: { kind: 'beam', colours: GOLD },
        frames: 8,
        rate: 8,
    },

    slash: {
        id: 7101,
        name: '刀光',
        look: { kind: 'slash', colours: ['#ffffff', '#a8dcff', '#3a78ff'] },
        frames: 6,
        rate: 16,
        turns: true,
    },
    flameSlash: {
        id: 7102,
        name: '烈焰刀光',
        look: { kind: 'slash', colours: FIRE, size: 1.2 },
        frames: 6,
        rate: 16,
        turns: true,
    },
    hit: { id: 7103, name: '命中', look: { kind: 'hit', colours: GOLD }, frames: 5, rate: 16 },
    fire: { id: 7201, name: '烈火', look: { kind: 'fire', colours: FIRE }, frames: 10, rate: 14 },
    fireball: { id: 7202, name: '火球', look: { kind: 'bolt', colours: FIRE }, frames: 6, rate: 14 },
    lightning: {
        id: 7203,
        name: '雷电',
        look: { kind: 'lightning', colours: VIOLET },
        frames: 8,
        rate: 16,
    },
    ice: { id: 7204, name: '冰锥', look: { kind: 'ice', colours: ICE }, frames: 10, rate: 14 },
    iceBolt: { id: 7205, name: '冰弹', look: { kind: 'bolt', colours: ICE }, frames: 6, rate: 14 },
    heal: { id: 7301, name: '治愈', look: { kind: 'heal', colours: GREEN }, frames: 10, rate: 12 },
    poison: {
        id: 7302,
        name: '毒雾',
        look: { kind: 'poison', colours: ['#e8ff9a', '#8ad82a', '#3a7a10'] },
        frames: 10,
        rate: 12,
    },
    talisman: { id: 7303, name: '灵符', look: { kind: 'bolt', colours: GOLD }, frames: 6, rate: 14 },
    seal: { id: 7307, name: '三才阵', look: { kind: 'levelUp', colours: VIOLET }, frames: 12, rate: 18 },
    shield: { id: 7304, name: '护盾', look: { kind: 'shield', colours: ICE }, frames: 10, rate: 10 },
    goldShield: { id: 7305, name: '金钟护体', look: { kind: 'shield', colours: GOLD }, frames: 10, rate: 10 },
    newcomer: {
        id: 7401,
        name: '称号·初出茅庐',
        look: { kind: 'title', colours: GREEN, text: '初出茅庐' },
        frames: 16,
        rate: 10,
        solid: true,
    },
    loyal: {
        id: 7402,
        name: '称号·义薄云天',
        look: { kind: 'title', colours: ICE, text: '义薄云天' },
        frames: 16,
        rate: 10,
        solid: true,
    },
    invincible: {
        id: 7403,
        name: '称号·万夫莫敌',
        look: { kind: 'title', colours: FIRE, text: '万夫莫敌' },
        frames: 16,
        rate: 10,
        solid: true,
    },
    firstDestiny: {
        id: 7404,
        name: '称号·初识天命',
        look: { kind: 'title', colours: ICE, text: '初识天命' },
        frames: 16,
        rate: 10,
        solid: true,
    },
    allDestinies: {
        id: 7405,
        name: '称号·天命所归',
        look: { kind: 'title', colours: GOLD, text: '天命所归' },
        frames: 16,
        rate: 10,
        solid: true,
    },
    diceKing: {
        id: 7406,
        name: '称号·骰王',
        look: { kind: 'title', colours: GOLD, text: '骰王' },
        frames: 16,
        rate: 10,
        solid: true,
    },
    jadeRing: { id: 7501, name: '魂环·青', look: { kind: 'formation', colours: GREEN }, frames: 12, rate: 10 },
    iceRing: { id: 7502, name: '魂环·蓝', look: { kind: 'formation', colours: ICE }, frames: 12, rate: 10 },
    fireRing: { id: 7503, name: '魂环·赤', look: { kind: 'formation', colours: FIRE }, frames: 12, rate: 10 },
    jadeSteps: { id: 7511, name: '足迹·青', look: { kind: 'footprint', colours: GREEN }, frames: 12, rate: 12 },
    iceSteps: { id: 7512, name: '足迹·蓝', look: { kind: 'footprint', colours: ICE }, frames: 12, rate: 12 },
    fireSteps: { id: 7513, name: '足迹·赤', look: { kind: 'footprint', colours: FIRE }, frames: 12, rate: 12 },
    reaper: {
        id: 7601,
        name: '神器·灵魂收割',
        look: { kind: 'artifact', colours: ICE, text: 'scythe' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    lamp: {
        id: 7602,
        name: '神器·长明神灯',
        look: { kind: 'artifact', colours: GOLD, text: 'magic-lamp' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    bell: {
        id: 7603,
        name: '神器·东皇钟',
        look: { kind: 'artifact', colours: GOLD, text: 'ringing-bell' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    trident: {
        id: 7604,
        name: '神器·定海神叉',
        look: { kind: 'artifact', colours: ICE, text: 'trident' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    orb: {
        id: 7605,
        name: '神器·乾坤宝珠',
        look: { kind: 'artifact', colours: VIOLET, text: 'crystal-ball' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    hammer: {
        id: 7606,
        name: '神器·雷神锤',
        look: { kind: 'artifact', colours: VIOLET, text: 'thor-hammer' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    spear: {
        id: 7607,
        name: '神器·烈日神枪',
        look: { kind: 'artifact', colours: FIRE, text: 'sun-spear' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    blade: {
        id: 7608,
        name: '神器·轩辕剑',
        look: { kind: 'artifact', colours: GOLD, text: 'winged-sword' },
        frames: 12,
        rate: 8,
        solid: true,
    },
    stars: { id: 7306, name: '眩晕', look: { kind: 'stars', colours: GOLD }, frames: 8, rate: 10 },
} satisfies Record<string, Effect>;
