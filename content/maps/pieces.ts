import { keyOf, Layout } from './Layout';
import { Ground } from './paint/Ground';
import type { MapPlan } from './plan';
import type { Look } from './props/drawProp';

/** A thread paints many strips of one map, one after another. */
let last: { id: number; ground: Ground } | null = null;

/** A strip of a map's ground, from one line down the picture to another. */
export function paintGround(plan: MapPlan, from: number, to: number): ReturnType<Ground['paint']> {
    if (last?.id !== plan.id) last = { id: plan.id, ground: new Ground(plan) };
    return last.ground.paint(from, to);
}

/** All looks of things on a map. */
export const looksOn = (plan: MapPlan): Look[] => [
    ...new Map(new Layout(plan).placed.map(({ look }) => [keyOf(look), look])).values(),
];
