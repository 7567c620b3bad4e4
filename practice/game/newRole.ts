import type { GameServer } from './GameServer';
import type { Role, Setting } from './Role';

const ON = [1131, 1149, 1151, 1159, 1160, 1171, 1192, 1195, 1222, 1230, 1231, 1232, 3028];
const VALUES: Record<number, number> = { 1162: 70, 1163: 70, 1187: 50, 1188: 50 };
const ALL = [
    1121, 1131, 1140, 1149, 1151, 1153, 1154, 1155, 1156, 1158, 1159, 1160, 1162, 1163, 1170, 1171, 1172, 1173, 1174,
    1178, 1179, 1180, 1187, 1188, 1192, 1193, 1194, 1195, 1196, 1197, 1198, 1202, 1204, 1205, 1207, 1208, 1210, 1211,
    1213, 1214, 1215, 1216, 1220, 1221, 1222, 1228, 1230, 1231, 1232, 1233, 1234, 1235, 1239, 1241, 1242, 1244, 1245,
    1246, 1247, 1248, 1249, 1250, 1251, 2006, 3019, 3020, 3021, 3022, 3023, 3025, 3026, 3027, 3028, 3029, 3030, 3031,
    3032, 3033, 3034,
];

const firstSettings = (): Record<number, Setting> =>
    Object.fromEntries(
        ALL.map(id => [
            id,
            { state: ON.includes(id) || id in VALUES, state1: false, value: VALUES[id] ?? 0, value2: 0 },
        ]),
    );

/** A newcomer, as it steps out of the role screen. */
export function newRole({ data, saves, date }: GameServer, name: string, sex: number, career: number): Role {
    const { hp, mp } = data.growth(career, 1);
    return {
        uid: saves.newId(),
        name,
        sex,
        career,
        createdAt: Math.floor(date / 1000),
        level: 1,
        exp: 0,
        hp,
        mp,
        ...data.home,
        coins: {},
        bag: [],
        bagSize: 60,
        warehouse: [],
        worn: {},
        skills: Object.fromEntries(data.skillsAt(career, 1).map(id => [id, 1])),
        settings: firstSettings(),
        keys: {},
        task: { id: 0, isAccepted: false, counts: {} },
        bought: {},
    };
}
