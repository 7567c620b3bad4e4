import { PopCommon } from '#ui/PopCommon';
import { MapPanel } from './MapPanel';

/** The large map of where the player is. */
export class MiniMapPop extends PopCommon {
    protected override readonly tabs = [{ title: '小地图', page: MapPanel }];
}
