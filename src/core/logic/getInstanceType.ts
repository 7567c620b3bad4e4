import { cm } from '../cm';
import { gd } from '../gd';
import { globalText } from '../globalValue';
import { type Kind, MAP_EVENTS, type MapEvent } from '../registries/mapEvents';
import { readNumbers } from '../text/lists';

/** No event. */
export const NO_EVENT = -1;
/** Instances of these types have no event. */
const QUIET: readonly number[] = [2, 22, 70];

const EVENTS = Object.values(MAP_EVENTS);

export const eventOf = (type: number): MapEvent | undefined => EVENTS.find(event => event.type === type);

/** Which event or instance the player is in; -1: none. */
export function getInstanceType(mapId: number): number {
    const { curMapId } = gd.map;
    const mapType = cm.mapPlay[curMapId]?.mapType ?? 0;
    const isListed = ({ mapList }: MapEvent): boolean =>
        mapList !== undefined && readNumbers(globalText(mapList)).includes(mapId);
    const event = EVENTS.filter(isListed).pop() ?? EVENTS.find(event => event.mapType === mapType);
    if (event) return event.type;
    const instance = cm.duplicate[gd.arpgInst.cfgId];
    if (instance && instance.mapId === curMapId)
        return QUIET.includes(instance.duplicateType) ? NO_EVENT : instance.duplicateType;
    return EVENTS.find(({ maps, holds }) => maps?.includes(mapId) && (!holds || holds()))?.type ?? NO_EVENT;
}

/** Whether the player is in one of these events. */
export function isInEvent(...kinds: readonly Kind[]): boolean {
    const type = getInstanceType(gd.map.curMapId);
    return kinds.some(kind => MAP_EVENTS[kind].type === type);
}
