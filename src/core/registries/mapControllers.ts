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
    { classes: [50], controller: 'APRGKuafuMap', autoType: false },
    { classes: [61], controller: 'ARPGQzjdMap', autoType: false },
    { classes: [17, 74], controller: 'APRGTiantiMap', autoType: false },
    { classes: [58], controller: 'ARPGKuafuWzzbMap', autoType: false },
    { classes: [36], controller: 'ARPGBiQiMap', autoType: false },
    { classes: [57], controller: 'ARPGHonourBattleMap', autoType: false },
    { classes: [11], controller: 'ARPGWjfmMap', autoType: true },
    { classes: [2], controller: 'SafeUnEffectMap', autoType: true },
    { classes: [82], controller: 'ARPGZombieHunterMap', autoType: false },
    { classes: [86], controller: 'ARPGFireMonkey', autoType: false },
    { classes: [88], controller: 'ARPGLingShouShan', autoType: false },
    { classes: [90], controller: 'ARPGDiYuZhiLu', autoType: false },
    { classes: [91], controller: 'ARPGJQPD', autoType: false },
    { classes: [92], controller: 'ARPGInstanceBase', autoType: true },
];
