/*
 * Holds the looks of creatures, fighters and one banner as plain data, each entry pairing an id
 * and a name with one body description. Which key holds that description, such as `beast` or
 * `person`, decides what kind of body it is. The table is built once, when the module loads, and
 * three entries take their `person` straight from `TOWNSFOLK`, so that table must be ready first.
 * Other data builds on this one: the tiger in `MOUNTS` spreads the white tiger's `beast` and
 * overrides its size.
 */
import type { Bat } from '../figures/bat';
import type { Beast } from '../figures/beast';
import type { Bones } from '../figures/bones';
import type { Headgear } from '../figures/headgear';
import type { Person } from '../figures/person';
import type { Snake } from '../figures/snake';
import type { Weapon } from '../figures/weapons';
import { TOWNSFOLK } from './townsfolk';

/**
 * The part shared by all looks. It is kept apart from the body so that `Monster` can add it to
 * each branch of the union at once instead of repeating both fields in every branch.
 */
interface Named {
    /**
     * Differs for each entry in `MONSTERS`, and the mounts keep to other numbers, from 5501 up.
     * The type is a bare number, so a repeated id would still compile. The order of the entries
     * says nothing about it: `whiteTiger` has 5007 but stands before `bat` with 5005, so a new
     * entry needs a look through the whole table for a free number.
     */
    id: number;
    /**
     * Not a key to search by, since names can repeat across tables: '白虎' is both monster 5007 and
     * mount 5502. The id or the property name tells such entries apart.
     */
    name: string;
}

/**
 * There is no `kind` field, so code holding any of these tells them apart by the key that is
 * present, for example with `'beast' in look`. Mind where the details sit. A person's scale stands
 * beside `person`, as with 1.45 for `rebelGeneral`, while beasts, snakes and bats carry `size`
 * inside their own object, as with 1.3 for `wolf`. Likewise a skeleton's headgear and weapon stand
 * beside `bones`, but a person's are inside `person`. A scale put at the wrong level is not the
 * one that belongs to that body.
 */
type MonsterLook =
    | { beast: Beast }
    | { snake: Snake }
    | { bat: Bat }
    | { bones: Bones; headgear?: Headgear; weapon?: Weapon }
    /** `size` 1 is a player's height; giants have smaller heads. */
    | { person: Person; size?: number }
    /** No living thing: what is fought for. */
    | { banner: true };

/**
 * The intersection spreads over the union, so a value is an id and a name together with at least
 * one of the looks; an entry with no body at all does not compile. From a variable of this type
 * `beast` can be read only after a check that it is there.
 */
export type Monster = Named & MonsterLook;

/**
 * `satisfies` checks each entry yet keeps its exact shape, which lets `MOUNTS` read
 * `MONSTERS.whiteTiger.beast` without a check; a `Record<string, Monster>` annotation would lose
 * that. Reshaping the white tiger also reshapes the mount, except for its size, 1.3 here and 1.7
 * there. `tiger` and `whiteTiger` are separate literals with equal measures, so a change to one
 * does not reach the other. `militia`, `thrower` and `officer` refer to the townsfolk's own
 * `person` objects: an edit there shows here too, and writing to one at run time would alter both.
 * Only `officer` adds a scale, 1.15.
 */
export const MONSTERS = {
    wolf: {
        id: 5001,
        name: '苍狼',
        beast: {
            size: 1.3,
            length: 17,
            height: 19,
            girth: 8.2,
            head: 7.6,
            carriage: 8,
            snout: 6.5,
            snoutWidth: 3.3,
            leg: 2.7,
            ears: 1.1,
            tail: { length: 17, width: 3.2, rise: 0.25, bushy: true },
            fur: '#7c8592',
            limbs: '#6a7280',
            belly: '#d5d2cc',
            ruff: 8,
            ruffColour: '#5d6876',
            eyes: '#ffcf3a',
        },
    },
    boar: {
        id: 5002,
        name: '野猪',
        beast: {
            size: 1.25,
            length: 17,
            height: 17,
            girth: 11,
            head: 8.6,
            carriage: 2,
            droop: 14,
            snout: 7,
            snoutWidth: 4.2,
            leg: 3,
            ears: 0.55,
            tail: { length: 7, width: 1.2, rise: 0.5 },
            hooves: true,
            tusks: true,
            hump: 3,
            mane: 6,
            maneColour: '#3a2622',
            fur: '#8a5c3e',
            limbs: '#6b4632',
            belly: '#a87a54',
            muzzle: '#b98a70',
            eyes: '#ff7a3a',
        },
    },
    snake: {
        id: 5003,
        name: '青蛇',
        snake: {
            size: 1.25,
            skin: '#3f8a5a',
            belly: '#e8dc9a',
            marks: '#1f4a48',
            hood: 9,
            hoodColour: '#2f6f52',
            eyes: '#ffb03a',
        },
    },
    tiger: {
        id: 5004,
        name: '猛虎',
        beast: {
            size: 1.3,
            length: 21,
            height: 21,
            girth: 10,
            head: 9.6,
            carriage: 8,
            snout: 4.4,
            snoutWidth: 4.4,
            leg: 3.9,
            ears: 0.35,
            tail: { length: 22, width: 2.2, rise: 0.15 },
            stripes: { colour: '#33211e', every: 5.2 },
            fur: '#e0903a',
            limbs: '#d88836',
            belly: '#f6ead2',
            eyes: '#a8f05a',
        },
    },
    whiteTiger: {
        id: 5007,
        name: '白虎',
        beast: {
            size: 1.3,
            length: 21,
            height: 21,
            girth: 10,
            head: 9.6,
            carriage: 8,
            snout: 4.4,
            snoutWidth: 4.4,
            leg: 3.9,
            ears: 0.35,
            tail: { length: 22, width: 2.2, rise: 0.15 },
            stripes: { colour: '#39404e', every: 5.2 },
            fur: '#e9ecf2',
            limbs: '#dfe4ec',
            belly: '#ffffff',
            eyes: '#6ad0ff',
        },
    },
    bat: {
        id: 5005,
        name: '血蝠',
        bat: { size: 1.2, fur: '#6a4a78', belly: '#b08aa8', wings: '#8a3f5a' },
    },
    bear: {
        id: 5006,
        name: '黑熊',
        beast: {
            size: 1.45,
            length: 17,
            height: 19,
            girth: 13,
            head: 9.4,
            carriage: 5,
            snout: 4.6,
            snoutWidth: 3.8,
            leg: 5,
            ears: 0.1,
            tail: { length: 4, width: 2.4, rise: 0.2 },
            hump: 2,
            fur: '#4a3a38',
            limbs: '#3e302f',
            belly: '#5c4842',
            muzzle: '#b08a66',
            eyes: '#ffb83a',
        },
    },
    bandit: {
        id: 5101,
        name: '山贼',
        person: {
            face: { skin: '#d99a6c', hair: '#2a1d1c', mood: 'fierce', beard: { shape: 'full' }, scar: true },
            hair: { colour: '#2a1d1c', covered: true },
            headgear: { kind: 'turban', colour: '#8a2f28' },
            weapon: { kind: 'sabre', tassel: '#6a2a22' },
            outfit: {
                cloth: '#5c6b4a',
                trim: '#8a6a3a',
                lining: '#d8b48a',
                skirt: { length: 17, flare: 3 },
                belt: '#7a3a24',
                boots: '#4a3426',
                trousers: '#5a4a3a',
                bracers: '#6a4a30',
                pelt: '#a0785a',
            },
        },
    },
    rebel: {
        id: 5102,
        name: '黄巾贼兵',
        person: {
            face: { skin: '#e4ac7e', hair: '#2a2022', mood: 'stern', beard: { shape: 'stubble' } },
            hair: { colour: '#2a2022', covered: true },
            headgear: { kind: 'turban', colour: '#f0c232' },
            weapon: { kind: 'spear' },
            outfit: {
                cloth: '#c79a3a',
                trim: '#7a4a22',
                lining: '#f0e0b8',
                skirt: { length: 20, flare: 4 },
                belt: '#6a3a22',
                boots: '#5a4030',
                trousers: '#7a6040',
            },
        },
    },
    skeleton: {
        id: 5103,
        name: '骷髅兵',
        bones: { rag: '#6a3a4a', plate: '#7a6a5a', eyes: '#6affd0' },
        headgear: { kind: 'helmet', colour: '#8a7a68', trim: '#a8885a' },
        weapon: { kind: 'sabre', blade: '#a89a88', bladeShadow: '#3a2a3a', tassel: '#5a2a3a' },
    },
    corpse: {
        id: 5104,
        name: '行尸',
        person: {
            face: { skin: '#9ec2a4', hair: '#1e2430', mood: 'fierce', eyes: '#b02020' },
            headgear: { kind: 'corpse', colour: '#232a44' },
            outfit: {
                cloth: '#2c3f6a',
                trim: '#d8a83e',
                lining: '#8aa0b0',
                skirt: { length: 31, flare: 4, stripe: '#8a2f3a' },
                sleeves: 8,
                belt: '#1c2440',
                brocade: true,
                boots: '#1c1c28',
                collar: '#d8a83e',
            },
        },
    },
    // those who fight beside players look like the town's own people, not like whom they fight
    militia: { id: 5105, name: '乡勇', person: TOWNSFOLK.guard.person },
    thrower: { id: 5106, name: '火油手', person: TOWNSFOLK.smith.person },
    officer: { id: 5107, name: '校尉', size: 1.15, person: TOWNSFOLK.general.person },
    banner: { id: 5108, name: '军旗', banner: true },
    rebelGeneral: {
        id: 5201,
        name: '黄巾渠帅',
        size: 1.45,
        person: {
            face: { skin: '#d08a5e', hair: '#2a1a1a', mood: 'fierce', beard: { shape: 'full' } },
            hair: { colour: '#2a1a1a', covered: true, tail: 26 },
            headgear: { kind: 'turban', colour: '#f0c232' },
            weapon: { kind: 'glaive', size: 1.08, blade: '#d8c070', bladeShadow: '#5a2a1a', tassel: '#f0c232' },
            outfit: {
                cloth: '#c8922a',
                trim: '#f0d070',
                armour: { plate: '#6a4a36', gloss: 0.9, shadow: '#1e1018', mirrors: 'gold', flaps: 20, shoulders: 9.4 },
                skirt: { length: 24 },
                bracers: '#8a5a30',
                belt: '#5a1c1a',
                boots: '#3a2420',
                trousers: '#5a3a24',
                collar: '#f0d070',
                cape: '#a8281e',
                pelt: '#c89a6a',
            },
        },
    },
    demonGeneral: {
        id: 5202,
        name: '赤发魔将',
        size: 1.62,
        person: {
            face: {
                skin: '#c8503c',
                hair: '#3a1414',
                mood: 'fierce',
                beard: { shape: 'full', colour: '#3a1418' },
                eyes: '#ffd83a',
            },
            headgear: { kind: 'demon', colour: '#e8602a' },
            weapon: { kind: 'axe', twoSided: true, blade: '#a8b4cc', trim: '#f0b840' },
            outfit: {
                cloth: '#3a2440',
                trim: '#f0b840',
                armour: {
                    plate: '#4a4660',
                    gloss: 1.1,
                    shadow: '#140c2a',
                    mirrors: 'gold',
                    flaps: 20,
                    shoulders: 9.6,
                    spikes: true,
                },
                skirt: { length: 23 },
                bracers: '#c8902e',
                belt: '#6a1c22',
                boots: '#2a2030',
                trousers: '#3a1c2a',
                collar: '#f0b840',
                cape: '#8a1c24',
                pelt: '#d8b890',
            },
        },
    },
} satisfies Record<string, Monster>;
