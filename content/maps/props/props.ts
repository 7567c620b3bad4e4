/*
 * Lists the things that can stand on a map, each as a recipe: a function that draws it on a Site,
 * with the numbers and flags that go with it. Five small helpers fill in those flags, so that an
 * entry states only what differs from its kind. Nothing is drawn while the module loads: colours
 * and sizes are bound in closures, and the work starts when a caller runs `build` with a Site of
 * its own. The names come from the keys of the table, so a new entry extends their type by itself.
 */
import * as buildings from './buildings';
import * as camp from './camp';
import * as country from './country';
import * as plants from './plants';
import type { Site } from './Site';
import * as street from './street';
import { SURFACE } from './surfaces';

/** What a thing does to those who walk: it stands in their way with all it covers, with its foot only, or not at all. */
export type Body = 'solid' | 'slender' | 'flat';

/**
 * Only `build` and `scale` are required, so code that reads a Prop must cope with the other fields
 * being undefined.
 */
export interface Prop {
    /**
     * Returns nothing; the result lies in what it adds to the site it is given.
     */
    build: (site: Site) => void;
    /** Pixels a unit, so that it fits to the people. */
    scale: number;
    /**
     * The helpers for leaves, buildings and things leave this out; entries here get 'slender' or
     * 'flat' written, never 'solid'.
     */
    body?: Body;
    /** Leaves: thin outlines, soft shade. */
    leafy?: boolean;
    /** Turned by degrees. */
    yaw?: number;
}

/**
 * Sets no body, so the reeds have to spread the result and write `body` after it; written before
 * the spread it would also hold, but only as long as this helper sets none.
 */
const leafy = (build: (site: Site) => void, scale = 1.83): Prop => ({ build, scale, leafy: true });
const building = (build: (site: Site) => void, scale = 2.1): Prop => ({ build, scale });
const thing = (build: (site: Site) => void, scale = 1.8): Prop => ({ build, scale });
const slender = (build: (site: Site) => void, scale = 1.8): Prop => ({ build, scale, body: 'slender' });
/**
 * The scale must be given here, and a yaw left out is written as 0, so flat entries carry a number
 * where the other kinds have undefined.
 */
const flat = (build: (site: Site) => void, scale: number, yaw = 0): Prop => ({ build, scale, yaw, body: 'flat' });

/**
 * Taken out once because houses, shops and the inn pass them as arguments; one house builder gives
 * three entries that differ in their tiles alone.
 */
const { redTiles, blueTiles, greenTiles } = SURFACE;

/** Everything that can stand on a map. */
export const PROPS = {
    tree: leafy(site => plants.tree(site, plants.FOLIAGE.green)),
    darkTree: leafy(site => plants.tree(site, plants.FOLIAGE.dark), 1.95),
    peachTree: leafy(site => plants.tree(site, plants.FOLIAGE.pink)),
    autumnTree: leafy(site => plants.tree(site, plants.FOLIAGE.autumn)),
    willow: leafy(plants.willow, 1.9),
    pine: leafy(plants.pine),
    bamboo: leafy(plants.bamboo),
    bush: leafy(site => plants.bush(site, plants.FOLIAGE.green), 1.6),
    peachBush: leafy(site => plants.bush(site, plants.FOLIAGE.pink), 1.5),
    autumnBush: leafy(site => plants.bush(site, plants.FOLIAGE.autumn), 1.5),
    deadTree: thing(plants.deadTree),
    stump: thing(plants.stump, 1.5),
    reeds: { ...leafy(plants.reeds, 1.5), body: 'flat' },
    lotus: flat(plants.lotus, 1.7),

    house: building(site => buildings.house(site, redTiles)),
    blueHouse: building(site => buildings.house(site, blueTiles)),
    greenHouse: building(site => buildings.house(site, greenTiles)),
    cottage: building(buildings.cottage),
    teaShop: building(site => buildings.shop(site, greenTiles, '#3f7a5a')),
    clothShop: building(site => buildings.shop(site, blueTiles, '#3f6a9a')),
    grocer: building(site => buildings.shop(site, redTiles, '#c8503c')),
    inn: building(site => buildings.inn(site, redTiles)),
    hall: building(buildings.hall, 2.05),
    pavilion: building(buildings.pavilion, 2),
    pagoda: building(buildings.pagoda, 1.9),
    archway: building(buildings.archway, 2),
    gate: building(buildings.gate, 2.05),
    gateTower: building(buildings.gateTower, 2),
    watchtower: building(buildings.watchtower, 1.8),
    battlement: { ...flat(site => buildings.battlement(site, 140), 1.8) },
    battlementSouthwards: { ...flat(site => buildings.battlement(site, 140, true), 1.8) },

    stall: thing(site => street.stall(site, '#c8503c'), 1.9),
    blueStall: thing(site => street.stall(site, '#3f7a8a'), 1.9),
    greenStall: thing(site => street.stall(site, '#5a8a4a'), 1.9),
    crates: thing(street.crates),
    jars: thing(street.jars, 1.6),
    well: thing(street.well, 1.9),
    lamp: thing(street.lamp, 1.9),
    lanternPost: slender(street.lanternPost, 1.9),
    banner: slender(site => street.banner(site, '#a8322c')),
    yellowBanner: slender(site => street.banner(site, '#c8962a')),
    blueBanner: slender(site => street.banner(site, '#2c5f8a')),
    fence: thing(site => country.fence(site, 100), 1.5),
    palisade: thing(site => camp.palisade(site, 110), 1.6),
    tent: thing(site => camp.tent(site, '#c8b48c', '#a8382c'), 1.9),
    yellowTent: thing(site => camp.tent(site, '#c8a860', '#8a4a22'), 1.9),
    blueTent: thing(site => camp.tent(site, '#8a96b4', '#2c3f6a'), 1.9),
    commandTent: thing(camp.commandTent, 1.9),
    rocks: thing(site => country.rocks(site, 3), 1.7),
    rock: thing(site => country.rocks(site, 2), 1.6),
    bridge: flat(site => country.bridge(site, 132, 26), 2.2, 90),
    weaponRack: thing(camp.weaponRack, 1.7),
    forge: thing(camp.forge, 1.8),
    cart: thing(country.cart, 1.7),
    campfire: thing(camp.campfire, 1.7),
    incense: thing(street.incense, 1.9),
    lionWest: thing(site => street.lion(site, -1), 1.9),
    lionEast: thing(site => street.lion(site, 1), 1.9),
    noticeBoard: thing(street.noticeBoard, 1.8),
    drum: thing(camp.drum, 1.8),
    dummy: thing(camp.dummy, 1.7),
    haystack: thing(country.haystack),
    scarecrow: slender(country.scarecrow, 1.7),
    grave: thing(country.grave, 1.7),
    totem: thing(camp.totem, 1.8),
    ruin: thing(country.ruin, 1.8),
    boat: flat(country.boat, 1.8),
    table: thing(street.table, 1.7),
    medallion: flat(street.medallion, 1.9),
    planter: thing(street.planter, 1.8),
    bench: thing(street.bench, 1.7),
    laundry: thing(country.laundry, 1.7),
} satisfies Record<string, Prop>;

/**
 * A union of literal names, which works because the table uses `satisfies`: that checks each entry
 * yet keeps its keys. Annotated as Record<string, Prop>, the table would make this plain string,
 * and a misspelt name would pass.
 */
export type PropName = keyof typeof PROPS;
