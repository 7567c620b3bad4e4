import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';

/** The client knows the event's map by this number. */
export const INN = 160029;
export const TABLES = [
    { id: 1, number: 2, pointX: 16, pointY: 22, color: 4013 },
    { id: 2, number: 3, pointX: 22, pointY: 20, color: 4011 },
    { id: 3, number: 5, pointX: 28, pointY: 22, color: 4012 },
];
const INN_MAPS = MapClass.inn;

/** Whoever sits at a wine table gains experience; each has room for one. */
export default content(() => ({
    tables: {
        paodianCfg: Object.fromEntries(TABLES.map(table => [table.id, { ...table, mapid: INN }])),
        mapPlay: { [INN]: { id: INN, condition: '4', sort: 9 } },
        lang: {
            2792: '在醉仙居中小憩，每隔五秒可得经验。<br>入座酒桌，经验翻倍，最多五倍；每桌只坐一人，先到先得。',
        },
    },
    maps: { [INN]: { on: 'camp', name: '醉仙居', more: { cls: INN_MAPS, safe: 1, canBuyRelive: 0 } } },
    battles: { [INN]: true },
}));
