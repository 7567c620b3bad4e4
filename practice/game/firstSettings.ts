import type { Setting } from './Role';

/** Settings that are on from the start: the welcome, names, numbers, bars and effects; potions; what auto-fight may cast; what may be recycled; the offer of a service of one's own. */
const ON = [
    1202, 1131, 1149, 1151, 1159, 1160, 1171, 1192, 1195, 1222, 1230, 1231, 1232, 3028, 1204, 1205, 1207, 1216, 1220,
    1233, 1235, 1241, 1242, 1245, 1248, 3033,
];
/** Loudness, how far the player sees, the shares of life and mana at which potions are drunk, and the spells that auto-fight prefers. */
const VALUES: Readonly<Record<number, number>> = {
    1162: 70,
    1163: 70,
    1164: 100,
    1187: 50,
    1188: 50,
    1213: 12041,
    1214: 12011,
    1215: 12071,
    1221: 13011,
};
/** The client expects to hear of each, also when it is off. */
const OFF = [
    1121, 1140, 1153, 1154, 1155, 1156, 1158, 1170, 1172, 1173, 1174, 1178, 1179, 1180, 1193, 1194, 1196, 1197, 1198,
    1208, 1210, 1211, 1228, 1234, 1239, 1244, 1246, 1247, 1249, 1250, 1251, 2006, 3019, 3020, 3021, 3022, 3023, 3025,
    3026, 3027, 3029, 3030, 3031, 3032, 3034,
];

const setting = (state: boolean, state1 = false, value = 0): Setting => ({ state, state1, value, value2: 0 });

/** The settings of a newcomer. `pickUp`: those of what is picked up and named. */
export const firstSettings = (pickUp: readonly number[]): Record<number, Setting> => ({
    ...Object.fromEntries(OFF.map(id => [id, setting(false)])),
    ...Object.fromEntries(ON.map(id => [id, setting(true)])),
    ...Object.fromEntries(Object.entries(VALUES).map(([id, value]) => [id, setting(true, false, value)])),
    ...Object.fromEntries(pickUp.map(id => [id, setting(true, true)])),
});
