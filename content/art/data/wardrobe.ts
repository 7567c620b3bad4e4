/*
 * Holds what players can wear and carry, with the faces and hair that go with it. Clothes,
 * headgear, weapons and wings are tables of `Wearable` entries that differ only in the type of
 * `look`. Hair depends on the head: `HAIR` is for a bare one, and `hairBelow` picks one of three
 * other sets by the headgear's `kind`. The tables are built on loading, from the top down, so the
 * colours and `HAIR` must stand above what uses them. `RIDERS` and `RELICS` are put together from
 * these same objects.
 */
import type { Face } from '../figures/face';
import type { Hair } from '../figures/hair';
import type { Headgear } from '../figures/headgear';
import type { Outfit } from '../figures/Outfit';
import type { Weapon } from '../figures/weapons';
import type { Wings } from '../figures/wings';

/**
 * `FACES` is a record over this type, so a new career does not compile until it has both faces.
 * The tables of wearables give no such warning: they would just hold nothing for it.
 */
export type Career = 'warrior' | 'mage' | 'taoist';
/**
 * Both halves are required, so a lookup by either key always finds a value.
 */
export interface BySex<T> {
    male: T;
    /**
     * The key alone does not mark a face as a woman's: the faces stored under it also set `female:
     * true`, and a new one needs that flag too.
     */
    female: T;
}

/** One thing that players wear: `id` is the man's model, the next number the woman's. */
export interface Wearable<T> {
    /**
     * Each entry takes up two numbers: 1111 for the man means 1112 for the woman, so the next
     * entry must not start there. `RELICS` is built from the man's number alone: 3111 gives the
     * key 33111, and there is no 33112.
     */
    id: number;
    name: string;
    /**
     * Exactly one: an item for two careers would need two entries, each with its own pair of ids.
     */
    career: Career;
    /** New players have it. */
    first?: boolean;
    /**
     * One look serves both sexes. Both `RIDERS` hold the very same `CLOTHES.warrior1.look` object,
     * so treat it as read-only.
     */
    look: T;
}

/**
 * Face and hair each carry a hair colour of their own; taking both from one constant keeps them
 * equal.
 */
const MALE_HAIR = '#33262b';
const FEMALE_HAIR = '#3a2432';

/** Hair below a hat is that of a bare head. */
export const HAIR: BySex<Hair> = {
    male: { colour: MALE_HAIR, knot: true, ribbon: 15, tie: '#c8372d' },
    female: {
        colour: FEMALE_HAIR,
        cut: 'parted',
        loops: true,
        loose: 28,
        locks: 17,
        flower: '#f2a0b8',
        tie: '#d98a3a',
    },
};

/**
 * Read by career, then by sex, as in `FACES.warrior.male`. Only the warriors name a skin colour
 * here; for the others it is left to whatever draws the face.
 */
export const FACES: Readonly<Record<Career, BySex<Face>>> = {
    warrior: {
        male: { hair: MALE_HAIR, skin: '#eab084', mood: 'fierce' },
        female: { female: true, hair: FEMALE_HAIR, skin: '#f2bd92', mood: 'stern' },
    },
    mage: {
        male: { hair: MALE_HAIR, blush: true, eyes: '#3a4a70' },
        female: { female: true, hair: FEMALE_HAIR, eyes: '#2f4a80' },
    },
    taoist: {
        male: { hair: MALE_HAIR, beard: { shape: 'goatee' }, mood: 'stern' },
        female: { female: true, hair: FEMALE_HAIR, eyes: '#2f6a60', mood: 'calm' },
    },
};

/** People without a career. */
export const PLAIN_FACES: BySex<Face> = {
    male: { hair: MALE_HAIR, skin: '#f0bc90' },
    female: { female: true, hair: FEMALE_HAIR },
};

/** What is worn below everything else. */
export const PLAIN: Outfit = {
    cloth: '#b9a27c',
    trim: '#7a5a3a',
    lining: '#f0e4cc',
    skirt: { length: 21, flare: 4 },
    belt: '#6a4630',
    boots: '#5a4030',
    trousers: '#6f6250',
};

/**
 * Within a career the ids rise by ten and the measures grow with them: the warriors' `flaps` go
 * 17, 19, 20 and the mages' `sleeves` 9.5, 10.5, 11.5. A robe that has `armour` also sets
 * `shouldersOnly`.
 */
export const CLOTHES = {
    warrior1: {
        id: 1111,
        name: '赤锋战甲',
        career: 'warrior',
        first: true,
        look: {
            cloth: '#b03a2e',
            armour: { plate: '#86543a', mirrors: 'steel', flaps: 17, shoulders: 7.2 },
            skirt: { length: 22 },
            bracers: '#8a5a3a',
            belt: '#5a2a22',
            boots: '#3d2a28',
            trousers: '#4a3b44',
            collar: '#e8d9bc',
        },
    },
    warrior2: {
        id: 1121,
        name: '玄铁虎贲甲',
        career: 'warrior',
        look: {
            cloth: '#2f5d8c',
            trim: '#e0b454',
            armour: { plate: '#8fa0b4', gloss: 1.1, shadow: '#1c2240', mirrors: 'gold', flaps: 19, shoulders: 8 },
            skirt: { length: 23 },
            bracers: '#93a4b6',
            belt: '#3a3350',
            boots: '#3a3a4a',
            trousers: '#34405a',
            collar: '#c23a30',
            cape: '#b8322a',
        },
    },
    warrior3: {
        id: 1131,
        name: '吞天金甲',
        career: 'warrior',
        look: {
            cloth: '#7a1f2a',
            trim: '#ffd36a',
            armour: {
                plate: '#d8962e',
                gloss: 1.3,
                shadow: '#5a1a20',
                mirrors: 'steel',
                flaps: 20,
                shoulders: 9,
                spikes: true,
            },
            skirt: { length: 24 },
            bracers: '#d9a441',
            belt: '#3a1a1e',
            boots: '#4a2420',
            trousers: '#3a1c26',
            collar: '#ffd36a',
            cape: '#3a1d4a',
            pelt: '#e8d8c0',
        },
    },
    mage1: {
        id: 1211,
        name: '青云法袍',
        career: 'mage',
        first: true,
        look: {
            cloth: '#3f5fae',
            trim: '#e2b85a',
            lining: '#f4ecdc',
            skirt: { length: 32, flare: 6, stripe: '#87b6e6' },
            sleeves: 9.5,
            belt: '#2d3c78',
            sash: '#d98a3a',
            brocade: true,
            boots: '#3a3450',
        },
    },
    mage2: {
        id: 1221,
        name: '朱雀炎袍',
        career: 'mage',
        look: {
            cloth: '#a8322c',
            trim: '#f0bc4c',
            lining: '#ffe9c8',
            skirt: { length: 33, flare: 7, stripe: '#e8743a' },
            sleeves: 10.5,
            belt: '#4a1a28',
            sash: '#f0bc4c',
            brocade: true,
            boots: '#3a2028',
            collar: '#f0bc4c',
            cape: '#5a1c34',
        },
    },
    mage3: {
        id: 1231,
        name: '紫微星袍',
        career: 'mage',
        look: {
            cloth: '#5b3a94',
            trim: '#ffd877',
            lining: '#d8f0ff',
            skirt: { length: 33, flare: 8, stripe: '#b48ae8' },
            sleeves: 11.5,
            armour: { plate: '#d9a441', gloss: 1.2, shadow: '#5a1a40', shoulders: 6.4, shouldersOnly: true },
            belt: '#2a1c50',
            sash: '#5fd0e0',
            brocade: true,
            jadeClasp: true,
            boots: '#2a2048',
        },
    },
    taoist1: {
        id: 1311,
        name: '素心道袍',
        career: 'taoist',
        first: true,
        look: {
            cloth: '#f2ede0',
            clothShadow: '#4a5488',
            trim: '#3f8f86',
            lining: '#ffffff',
            skirt: { length: 31, flare: 5, stripe: '#a9d3c8' },
            sleeves: 9,
            belt: '#2f6f6a',
            sash: '#3f8f86',
            jadeClasp: true,
            boots: '#2f3a44',
        },
    },
    taoist2: {
        id: 1321,
        name: '太极玄袍',
        career: 'taoist',
        look: {
            cloth: '#d8b23c',
            trim: '#2c3f56',
            lining: '#fdf6e4',
            skirt: { length: 32, flare: 6, stripe: '#fff0b8' },
            sleeves: 10,
            belt: '#2c3f56',
            sash: '#2c3f56',
            jadeClasp: true,
            boots: '#2c2f3c',
        },
    },
    taoist3: {
        id: 1331,
        name: '碧霄仙衣',
        career: 'taoist',
        look: {
            cloth: '#2f7f74',
            trim: '#e8e2c0',
            lining: '#e8fff6',
            skirt: { length: 33, flare: 7, stripe: '#8fe0c8' },
            sleeves: 11,
            armour: { plate: '#d8d2b0', shadow: '#2a4a5a', shoulders: 6, shouldersOnly: true },
            belt: '#17423f',
            sash: '#e8e2c0',
            brocade: true,
            jadeClasp: true,
            boots: '#1c3434',
            cape: '#1d4f58',
        },
    },
} satisfies Record<string, Wearable<Outfit>>;

/**
 * For `kind` 'helmet'. The woman's hair names its colour because a tail and locks are still listed
 * for it; the man's has neither and names none.
 */
const UNDER_HELMET: BySex<Hair> = {
    male: { covered: true },
    female: { covered: true, colour: FEMALE_HAIR, tail: 30, locks: 12 },
};
/**
 * What `hairBelow` falls back to for a `kind` that is neither 'helmet' nor 'lotus'. `flower` must
 * come after the spread: placed before it, the '#f2a0b8' of `HAIR.female` would win. The rest,
 * such as `loose` 28, follows any change to `HAIR.female`.
 */
const UNDER_CROWN: BySex<Hair> = {
    male: { colour: MALE_HAIR, knot: true, tie: '#d9a441', locks: 12 },
    female: { ...HAIR.female, flower: undefined },
};
/**
 * Written out in full rather than spread from `HAIR`, so apart from the shared colours, changes
 * there do not reach it.
 */
const UNDER_LOTUS: BySex<Hair> = {
    male: { colour: MALE_HAIR, locks: 15 },
    female: { colour: FEMALE_HAIR, cut: 'fringe', locks: 16, loose: 24 },
};

/** What is worn on the head. Its hair is the second entry. */
export const HEADGEAR = {
    ironHelmet: {
        id: 2111,
        name: '镔铁盔',
        career: 'warrior',
        look: { kind: 'helmet', colour: '#94a3b4', plume: '#c8281e' },
    },
    hornedHelmet: {
        id: 2121,
        name: '吞天盔',
        career: 'warrior',
        look: { kind: 'helmet', colour: '#d8962e', trim: '#fff0b0', plume: '#8a1c3a', horns: true },
    },
    pheasantHelmet: {
        id: 2131,
        name: '雉翎冠',
        career: 'warrior',
        look: { kind: 'helmet', colour: '#8a3a4a', trim: '#ffd36a', plume: '#e0662a', feathers: true },
    },
    sapphireCrown: { id: 2211, name: '蓝玉冠', career: 'mage', look: { kind: 'crown', colour: '#4a8ae8' } },
    rubyCrown: {
        id: 2221,
        name: '赤玉冠',
        career: 'mage',
        look: { kind: 'crown', colour: '#e0483a', trim: '#f0c45a' },
    },
    jadeLotus: { id: 2311, name: '碧莲冠', career: 'taoist', look: { kind: 'lotus', colour: '#8fd0b8' } },
    goldLotus: {
        id: 2321,
        name: '金莲冠',
        career: 'taoist',
        look: { kind: 'lotus', colour: '#f0c860', trim: '#fff0c0' },
    },
} satisfies Record<string, Wearable<Headgear>>;

/** The hair that goes with a headgear. */
export const hairBelow = ({ kind }: Headgear): BySex<Hair> =>
    kind === 'helmet' ? UNDER_HELMET : kind === 'lotus' ? UNDER_LOTUS : UNDER_CROWN;

/**
 * `RELICS` walks through all of these, so a new weapon gets its large picture entry by being
 * listed. Ids must differ: with two alike, the later would replace the earlier in that map. An
 * entry with only a `kind`, such as `fan`, leaves blade, trim and size to the drawing code.
 */
export const WEAPONS = {
    sabre: { id: 3111, name: '环首刀', career: 'warrior', first: true, look: { kind: 'sabre' } },
    glaive: {
        id: 3121,
        name: '偃月刀',
        career: 'warrior',
        look: { kind: 'glaive', blade: '#a8d4c8', bladeShadow: '#1c3c50' },
    },
    flameSabre: {
        id: 3131,
        name: '赤炎刀',
        career: 'warrior',
        look: {
            kind: 'sabre',
            size: 1.22,
            blade: '#e0a070',
            bladeShadow: '#5a1a20',
            gem: '#ffb030',
            runes: true,
            trim: '#ffd36a',
        },
    },
    fireStaff: { id: 3211, name: '赤焰杖', career: 'mage', first: true, look: { kind: 'staff' } },
    fan: { id: 3221, name: '白羽扇', career: 'mage', look: { kind: 'fan' } },
    iceStaff: {
        id: 3231,
        name: '玄冰杖',
        career: 'mage',
        look: {
            kind: 'staff',
            size: 1.15,
            gem: '#5ac8ff',
            gemShadow: '#1a3a9a',
            grip: '#3a4a6a',
            trim: '#cfe4f0',
            tassel: '#3b7fc4',
        },
    },
    sword: {
        id: 3311,
        name: '青锋剑',
        career: 'taoist',
        first: true,
        look: { kind: 'sword', trim: '#a9d3c8', tassel: '#3b7fc4' },
    },
    whisk: { id: 3321, name: '银丝拂尘', career: 'taoist', look: { kind: 'whisk' } },
    jadeSword: {
        id: 3331,
        name: '碧玉剑',
        career: 'taoist',
        look: {
            kind: 'sword',
            size: 1.12,
            blade: '#8fe0c0',
            bladeShadow: '#1a4a50',
            runes: true,
            gem: '#f0fff0',
            trim: '#e8d88a',
            tassel: '#3f8f86',
        },
    },
} satisfies Record<string, Wearable<Weapon>>;

/**
 * One pair for each career, with ids ten apart. They lie above the relics' numbers, which run from
 * 33111 to 33331, so the two ranges do not meet. `feathers` goes from dark to light, and `tip` is
 * lighter still.
 */
export const WINGS = {
    fireWings: {
        id: 50011,
        name: '凤炎之翼',
        career: 'warrior',
        look: { feathers: ['#8a2408', '#9c3c0c', '#b05c18'], tip: '#ffb860' },
    },
    frostWings: {
        id: 50021,
        name: '霜晶之翼',
        career: 'mage',
        look: { feathers: ['#12348a', '#1c4c98', '#2c70a8'], tip: '#9cdcff' },
    },
    jadeWings: {
        id: 50031,
        name: '碧霄之翼',
        career: 'taoist',
        look: { feathers: ['#0c5a40', '#147054', '#2a8a6a'], tip: '#a0ffd0' },
    },
} satisfies Record<string, Wearable<Wings>>;
