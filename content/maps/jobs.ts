import { Ground } from './paint/Ground';
import type { Land } from './plan';
import { drawProp, type Look } from './props/drawProp';

/** A thread paints many strips of one map, one after another. */
let last: { land: string; ground: Ground } | null = null;

function groundOf(land: Land): Ground {
    const text = JSON.stringify(land);
    if (last?.land !== text) last = { land: text, ground: new Ground(land) };
    return last.ground;
}

/** What is done side by side for one map. */
export const jobs = {
    ground: (land: Land, from: number, to: number) => groundOf(land).paint(from, to),
    prop: (look: Look) => drawProp(look),
};

export type JobName = keyof typeof jobs;
export type JobInput<N extends JobName> = Parameters<(typeof jobs)[N]>;
export type JobResult<N extends JobName> = ReturnType<(typeof jobs)[N]>;
