import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import { HomeRightActiveType, type Kind, NO_EVENT } from './HomeRightActiveType';

/** Instances of these types have no event. */
const QUIET: readonly number[] = [2, 22, 70];

const escorts = (): boolean => !gd.yabiao.lid.isZero();
const isBesieged = (): boolean => gd.kuafusbk.kfSbkInfo?.state === 1;

/** Maps that are an event by themselves, some only while something holds. */
const MAPS: readonly { kind: Kind; maps: readonly number[]; holds?: () => boolean }[] = [
    { kind: 'ysValley', maps: [5279] },
    { kind: 'tianguan', maps: [61001] },
    { kind: 'HLMJ', maps: [121314, 160017, 160006, 160007, 160168] },
    { kind: 'sbk', maps: [1025] },
    { kind: 'yabiao', maps: [121003], holds: escorts },
    { kind: 'kuafuduoqi', maps: [121316] },
    { kind: 'shenbingcheng', maps: [121379, 121389], holds: isBesieged },
    { kind: 'huashanlunjian', maps: [121293] },
    { kind: 'tianmolaixi', maps: [180001] },
    { kind: 'diyuzhilu', maps: [180002] },
    { kind: 'JiQingPaoDian', maps: [160029, 160186] },
    { kind: 'sealmap', maps: [201] },
    { kind: 'unionYaBiao', maps: [260141] },
];

/** Column `mapType` of `mapPlay` -> kind. */
const MAP_TYPES: Readonly<Record<number, Kind>> = {
    25: 'MapType_25',
    26: 'MapType_26',
    30: 'FireMonkey',
    42: 'wudichengjindi',
    45: 'zhenyingluandou',
};

/** Settings that list maps; a later one counts more. */
const MAP_LISTS: readonly (readonly [setting: number, kind: Kind])[] = [
    [41731, 'mizang'],
    [43053, 'jiutian'],
    [43487, 'yuHuaShiLian'],
];

/** Which event or instance the player is in; -1: none. */
export function getInstanceType(mapId: number): number {
    const listed = MAP_LISTS.filter(([setting]) => readNumbers(globalText(setting)).includes(mapId)).pop()?.[1];
    const kind = listed ?? MAP_TYPES[cm.mapPlay[gd.map.curMapId]?.mapType ?? 0];
    if (kind) return HomeRightActiveType[kind];
    const instance = cm.duplicate[gd.arpgInst.cfgId];
    if (instance && instance.mapId === gd.map.curMapId)
        return QUIET.includes(instance.duplicateType) ? NO_EVENT : instance.duplicateType;
    const event = MAPS.find(({ maps, holds }) => maps.includes(mapId) && (!holds || holds()));
    return event ? HomeRightActiveType[event.kind] : NO_EVENT;
}
