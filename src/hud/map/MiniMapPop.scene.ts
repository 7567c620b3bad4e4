/*
 * Builds gallery scenes of the large map window on one of two maps. They share one opener: it
 * fills the place, gives the first player a path, shows the window and hands its page to an
 * optional callback. Changes to the map table go before that call, while list and team data follow
 * through the callback.
 */
import { cm } from '#core/cm';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { fill } from '../main/Hud.scene';
import { MapPanel } from './MapPanel';
import { MiniMapPop } from './MiniMapPop';

const [TOWN, FIELD] = [10010, 103];

const open =
    (map: number, more: (panel: MapPanel) => void = () => {}) =>
    (place: Group): void => {
        fill(place, map);
        // Steps 0 to 17 lead from [50, 40] to [33, 32], with y falling on every second step.
        Object.assign(emIns.firstPlayer ?? {}, {
            pathArr: Array.from({ length: 18 }, (_, step) => [50 - step, 40 - Math.floor(step / 2)]),
        });
        const window = uim.show(UIType.MiniMapPop);
        if (window instanceof MiniMapPop && window.page instanceof MapPanel) more(window.page);
    };

export default windowScene('MiniMapPop', {
    town: open(TOWN),
    field: open(FIELD),
    places: open(TOWN, panel => panel.showList(true)),
    'no flying, nothing allowed': place => {
        const before = cm.map[TOWN];
        if (!before) return;
        // A changed copy takes the row's place, so the old row stays whole and can be put back on
        // dispose. With random at 0, TravelItems greys out item 404.
        cm.map[TOWN] = { ...before, banFlyingShoes: 1, random: 0, homeXY: '', deathDrop: '' };
        place.onDispose(() => {
            cm.map[TOWN] = before;
        });
        open(TOWN)(place);
    },
    'team mates': open(FIELD, () => {
        const mate = (id: number, x: number, y: number) => ({
            rid: Long.createLongFromNumber(id),
            name: '',
            mapId: FIELD,
            x,
            y,
        });
        receive(101026, [mate(21, 900, 800), mate(22, 1900, 1300), null]);
    }),
});
