import { GameDefine } from '#world/map/GameDefine';
import { workshop } from '../workshop/things';
import type { Order } from '../workshop/Workshop';
import type { MapPieces } from './paintMap';
import type { MapPlan } from './plan';

/** So many threads paint a map's ground side by side; each must get to know the land first. */
const STRIPS = 4;

/** Has all that a map is made of painted side by side. */
export async function paintPieces(plan: MapPlan, order: Order): Promise<MapPieces> {
    const strip = (plan.columns * GameDefine.MAP_GRID_WIDTH) / STRIPS;
    const places = Array.from({ length: STRIPS }, (_, i) => i * strip);
    const [ground, props] = await Promise.all([
        Promise.all(places.map(from => workshop.run(order, 'ground', plan, from, from + strip))),
        workshop
            .run(order, 'looks', plan)
            .then(looks =>
                Promise.all(looks.map(async look => ({ look, drawn: await workshop.run(order, 'prop', look) }))),
            ),
    ]);
    return { ground, props };
}
