import { MapClass } from './MapClass';

interface MapControllerEntry {
    /** One map by its id. */
    map?: number;
    /** Maps by their class. */
    classes?: readonly number[];
    controller: string;
    /** The map's own automatic mode is handed over before `init`. */
    autoType: boolean;
}

/** Which class controls a map: the first entry that fits, else `ARPGInstanceBase` with the map's automatic mode. */
export const MAP_CONTROLLERS: readonly MapControllerEntry[] = [
    { map: 160088, controller: 'ARPGZhenYingLuanDouMap', autoType: false },
    { classes: [MapClass.shared], controller: 'APRGKuafuMap', autoType: false },
    { classes: [MapClass.canyon], controller: 'ARPGQzjdMap', autoType: false },
    { classes: [17, MapClass.duel], controller: 'APRGTiantiMap', autoType: false },
    { classes: [MapClass.kingContest], controller: 'ARPGKuafuWzzbMap', autoType: false },
    { classes: [MapClass.borderBattle], controller: 'ARPGBiQiMap', autoType: false },
    { classes: [MapClass.honourBattle], controller: 'ARPGHonourBattleMap', autoType: false },
    { classes: [MapClass.trial], controller: 'ARPGWjfmMap', autoType: true },
    { classes: [2], controller: 'SafeUnEffectMap', autoType: true },
    { classes: [MapClass.corpseKing], controller: 'ARPGZombieHunterMap', autoType: false },
    { classes: [MapClass.maze], controller: 'ARPGFireMonkey', autoType: false },
    { classes: [MapClass.beastMountain], controller: 'ARPGLingShouShan', autoType: false },
    { classes: [MapClass.hellRoad], controller: 'ARPGDiYuZhiLu', autoType: false },
    { classes: [MapClass.inn], controller: 'ARPGJQPD', autoType: false },
    { classes: [MapClass.campGround], controller: 'ARPGInstanceBase', autoType: true },
];
