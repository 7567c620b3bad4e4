import { ofFeatures } from '../features';
import { NEVER } from './conditions';
import { EFFECT } from './effects';
import { NPC } from './npcIds';
import { npcPoints } from './npcs';
import { FIELD, GATES, HOMES, LAIR, TOWN } from './places';
import { rides } from './post';
import { table } from './table';
import { waysToTraining } from './training';

const SIZE = { width: 64 * 48, height: 64 * 32 };
const COMMON = { ...SIZE, automatic: 3, deathDrop: '0#0', random: 1, serverType: 1, landid: 1 };

export const maps = table('map', {
    [TOWN]: {
        ...COMMON,
        id: TOWN,
        name: '涿县',
        img: String(TOWN),
        homeXY: '32#37',
        safe: 1,
        safeShow: 1,
        banFlyingShoes: 1,
    },
    [FIELD]: {
        ...COMMON,
        id: FIELD,
        name: '涿水原野',
        img: String(FIELD),
        deliver: 131,
        homeXY: '32#15',
        canBuyRelive: 1,
        hereReliveCost: '10#5#30',
        alert: 1,
    },
});

/** Kinds of points on a map's panel. */
const POINT = { boss: 1, teleport: 2 };

export const mapPoints = table('minimap', {
    [TOWN]: [{ type: POINT.teleport, x: 32, y: 63, name: '涿水原野', mapid: TOWN }, ...npcPoints(TOWN)],
    [FIELD]: [
        { type: POINT.teleport, x: 32, y: 10, name: '涿县', mapid: FIELD },
        { type: POINT.boss, x: HOMES.boss[0][0], y: HOMES.boss[0][1], name: '渠帅程远志', miniicon: 2, mapid: FIELD },
        ...npcPoints(FIELD),
    ],
});

/** A shining column stands on each gate. */
export const events = table(
    'event',
    Object.fromEntries(GATES.map(({ event }) => [event, { id: event, effectid: EFFECT.blueBeam }])),
);

export const mapEvents = table('sysevents', Object.fromEntries(GATES.map(({ event }) => [event, { eventids: event }])));

/** Teleports of features without content lead to the town and are closed. */
const closed = (id: number) => ({ id, toMapId: TOWN, showName: '返回涿县', condition: NEVER });

/** A hunting ground that is shown from a level on, by the condition that tells it. */
const ground = (id: number, x: number, y: number, showName: string, showCondition = '') => ({
    [id]: { id, toMapId: FIELD, x, y, showName, showCondition },
});

export const teleports = table('deliver', {
    ...ground(131, 42, 20, '苍狼 · 城东大道（一级）'),
    ...ground(132, 8, 22, '野猪 · 城西田野（二级）', '2'),
    ...ground(133, 30, 30, '山贼 · 南下官道（四级）', '4'),
    ...ground(134, 44, 56, '黑熊 · 对岸密林（六级）', '6'),
    ...ground(135, 40, 56, '行尸 · 荒冢（七级）', '7'),
    ...ground(137, 18, 30, '青蛇 · 河畔'),
    ...ground(138, 52, 50, '猛虎 · 东南密林'),
    ...ground(139, 47, 33, '渠帅程远志 · 河东高岗'),
    ...ground(136, 24, 52, '黄巾贼兵 · 营寨（九级）', '9'),
    1: { id: 1, toMapId: FIELD, toNpcId: NPC.scout, showName: '前往涿水原野', showText: '一至十级的历练之地' },
    2: { id: 2, toMapId: TOWN, toNpcId: NPC.colonel, showName: '返回涿县', showText: '安全的城镇' },
    ...Object.fromEntries(waysToTraining.map(way => [way.id, way])),
    ...rides,
    10801: { id: 10801, toMapId: TOWN, toNpcId: NPC.recycler, showName: '收货商' },
    10802: { id: 10802, toMapId: TOWN, toNpcId: NPC.storekeeper, showName: '仓吏' },
    10803: { id: 10803, toMapId: TOWN, toNpcId: NPC.smith, showName: '铁匠' },
    123140: { id: 123140, toMapId: TOWN, showName: '离开' },
    ...Object.fromEntries([20002, 20043, 20044, 123318, 126084].map(id => [id, closed(id)])),
});

const MUSIC = 3;
const LOOPS = 2;
/** What sounds when a piece is put on, by its position. */
const WORN = { kind: 1, weapon: { file: '201' }, armour: { file: '212' } };

/** Music by map. */
export const sounds = table('soundnormal', {
    [WORN.kind]: { 1: WORN.weapon, 5: WORN.armour, 401: WORN.armour },
    [MUSIC]: Object.fromEntries(
        [TOWN, FIELD, ...Object.values(LAIR), ...ofFeatures('maps').map(([id]) => Number(id))].map(id => [
            id,
            { file: 'music', mode: LOOPS, type: MUSIC, index: id },
        ]),
    ),
});
