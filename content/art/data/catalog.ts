import { ACTIONS, type ActionName } from '../figures/actions';
import type { Face } from '../figures/face';
import type { Hair } from '../figures/hair';
import type { Headgear } from '../figures/headgear';
import type { Outfit } from '../figures/Outfit';
import type { Person } from '../figures/person';
import type { Weapon } from '../figures/weapons';
import type { Wings } from '../figures/wings';
import { EFFECTS, type Effect } from './effects';
import { MONSTERS, type Monster } from './monsters';
import { MOUNTS } from './mounts';
import { TOWNSFOLK, type Townsman } from './townsfolk';
import {
    type BySex,
    type Career,
    CLOTHES,
    FACES,
    HAIR,
    HEADGEAR,
    hairBelow,
    PLAIN,
    PLAIN_FACES,
    WEAPONS,
    type Wearable,
    WINGS,
} from './wardrobe';

type ModelKind = 'body' | 'hair' | 'clothes' | 'headgear' | 'weapon' | 'wings' | 'monster' | 'npc' | 'effect';

/** Who wears a layer that is drawn by itself: what stands before the layer is left out of it. */
export interface Wearer {
    face: Face;
    outfit: Outfit;
    hair?: Hair;
}

/** What is drawn. */
export type Drawing =
    | { body: Wearer }
    | { hair: Hair; on: Wearer }
    | { headgear: Headgear; on: Wearer }
    | { weapon: Weapon; on: Wearer }
    | { wings: Wings; on: Wearer }
    | { person: Person }
    | { monster: Monster }
    | { thing: 'tombstone' | 'chest' }
    | { effect: Effect };

/** A model that tables can name. */
export interface CatalogEntry {
    id: number;
    kind: ModelKind;
    name: string;
    sex?: 'male' | 'female';
    career?: Career;
    actions: readonly ActionName[];
    /** 5: it is drawn from all sides; 1: one picture serves all. */
    directions: 1 | 5;
    /** The first map and new players need it. */
    first: boolean;
    drawing: Drawing;
}

const PLAYER_ACTIONS: readonly ActionName[] = ['stand', 'move', 'attack', 'cast', 'die', 'preview'];
const MONSTER_ACTIONS: readonly ActionName[] = ['stand', 'move', 'attack', 'die'];
const NPC_ACTIONS: readonly ActionName[] = ['stand', 'preview'];
const SEXES = ['male', 'female'] as const;
/** They only stand there; the client knows the tombstone by its number. */
const THINGS = { tombstone: { id: 9901, name: '墓碑' }, chest: { id: 9902, name: '宝箱' } };

/** Whether a model is soft light, and its pictures WebP. */
export const isSoft = ({ drawing }: CatalogEntry): boolean => 'effect' in drawing && !drawing.effect.solid;

type Named = Omit<CatalogEntry, 'actions' | 'directions' | 'first'> & { first?: boolean };

const layer = (entry: Named): CatalogEntry => ({
    ...entry,
    first: entry.first ?? false,
    actions: 'weapon' in entry.drawing ? [...PLAYER_ACTIONS, 'alone'] : PLAYER_ACTIONS,
    directions: 5,
});

/** Both models of each thing: the man's and the woman's. */
function worn<T>(
    kind: ModelKind,
    things: Readonly<Record<string, Wearable<T>>>,
    draw: (look: T, sex: keyof BySex<unknown>, on: Wearer) => Drawing,
): CatalogEntry[] {
    return Object.values(things).flatMap(({ id, name, career, first, look }) =>
        SEXES.map((sex, i) => {
            const outfits = Object.values<Wearable<Outfit>>(CLOTHES).filter(one => one.career === career);
            // wings go with the best clothes, all else with the first
            const outfit = outfits[kind === 'wings' ? outfits.length - 1 : 0]?.look ?? PLAIN;
            const on = { face: FACES[career][sex], outfit, hair: HAIR[sex] };
            return layer({ id: id + i, kind, name, sex, career, first, drawing: draw(look, sex, on) });
        }),
    );
}

const plainBody = (sex: keyof BySex<unknown>): Wearer => ({ face: PLAIN_FACES[sex], outfit: PLAIN });
const GREY: Outfit = { ...PLAIN, cloth: '#8a94a0', trim: '#5a6470', belt: '#4a505c', trousers: '#5a5f68' };

/** The best clothes, which windows show on somebody who wears nothing else. */
const MANNEQUINS = [CLOTHES.warrior3, CLOTHES.mage3, CLOTHES.taoist3];
/** The model of such a figure, by that of its clothes, which alone would be bald. */
export const mannequinIn = (clothes: number | string): number => 40_000 + Number.parseInt(String(clothes), 10);

/** Every model of the sample world, the soonest needed first. */
export const CATALOG: readonly CatalogEntry[] = [
    layer({ id: 9003, kind: 'body', name: '布衣男子', sex: 'male', first: true, drawing: { body: plainBody('male') } }),
    layer({
        id: 9004,
        kind: 'body',
        name: '布衣女子',
        sex: 'female',
        first: true,
        drawing: { body: plainBody('female') },
    }),
    layer({
        id: 9009,
        kind: 'body',
        name: '其他玩家',
        first: true,
        drawing: { body: { face: PLAIN_FACES.male, outfit: GREY } },
    }),
    ...SEXES.map((sex, i) =>
        layer({
            id: 9103 + i,
            kind: 'hair',
            name: sex === 'male' ? '束发' : '双鬟',
            sex,
            first: true,
            drawing: { hair: HAIR[sex], on: plainBody(sex) },
        }),
    ),
    ...Object.values<Monster>(MONSTERS).map(
        (monster): CatalogEntry => ({
            id: monster.id,
            kind: 'monster',
            name: monster.name,
            actions: MONSTER_ACTIONS,
            directions: 5,
            first: false,
            drawing: { monster },
        }),
    ),
    ...Object.values<Townsman>(TOWNSFOLK).map(
        ({ id, name, person }): CatalogEntry => ({
            id,
            kind: 'npc',
            name,
            actions: NPC_ACTIONS,
            directions: 5,
            first: true,
            drawing: { person },
        }),
    ),
    ...(['tombstone', 'chest'] as const).map(
        (thing): CatalogEntry => ({
            ...THINGS[thing],
            kind: 'npc',
            actions: ['stand'],
            directions: 1,
            first: false,
            drawing: { thing },
        }),
    ),
    ...Object.values<Effect>(EFFECTS).map(
        (effect): CatalogEntry => ({
            id: effect.id,
            kind: 'effect',
            name: effect.name,
            actions: ['stand'],
            directions: effect.turns ? 5 : 1,
            first: effect.first ?? false,
            drawing: { effect },
        }),
    ),
    ...MANNEQUINS.map(
        ({ id, name, career, look }): CatalogEntry => ({
            id: mannequinIn(id),
            kind: 'npc',
            name,
            actions: ['preview'],
            directions: 5,
            first: false,
            drawing: { person: { face: FACES[career].male, outfit: look, hair: HAIR.male } },
        }),
    ),
    ...worn<Outfit>('clothes', CLOTHES, (outfit, _sex, { face }) => ({ body: { face, outfit } })),
    ...worn<Headgear>('headgear', HEADGEAR, (headgear, sex, on) => ({
        headgear: { ...headgear, hair: hairBelow(headgear)[sex] },
        on,
    })),
    ...worn<Weapon>('weapon', WEAPONS, (weapon, _sex, on) => ({ weapon, on })),
    ...worn<Wings>('wings', WINGS, (wings, _sex, on) => ({ wings, on })),
];

const ids = <T extends Record<string, { id: number }>>(entries: T): { readonly [K in keyof T]: number } =>
    Object.fromEntries(Object.entries(entries).map(([key, { id }]) => [key, id])) as { [K in keyof T]: number };
/** "male#female", as items and titles name their models. */
const texts = <T extends Record<string, { id: number }>>(entries: T): { readonly [K in keyof T]: string } =>
    Object.fromEntries(Object.entries(entries).map(([key, { id }]) => [key, `${id}#${id + 1}`])) as {
        [K in keyof T]: string;
    };

/** Model ids by name, for tables: `MODEL.monster.wolf`, `MODEL.clothes.warrior1` ("1111#1112"). */
export const MODEL = {
    clothes: texts(CLOTHES),
    headgear: texts(HEADGEAR),
    weapon: texts(WEAPONS),
    wings: texts(WINGS),
    monster: ids(MONSTERS),
    npc: ids(TOWNSFOLK),
    effect: ids(EFFECTS),
    mount: ids(MOUNTS),
    thing: ids(THINGS),
};

/** What the client asks for: the numbers of a model's actions. */
export const actionIds = ({ actions }: CatalogEntry): number[] => actions.map(name => ACTIONS[name].id);
