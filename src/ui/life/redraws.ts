import { frame } from '#platform/frame';
import { log } from '#platform/log';

/** Whoever wants to be drawn anew -> what has to run. */
const marked = new Map<object, Set<() => void>>();

/** Runs `draw` on its owner before the next picture: once, however often it is asked for. */
export function redraw(owner: object, draw: () => void): void {
    const draws = marked.get(owner);
    if (draws) draws.add(draw);
    else marked.set(owner, new Set([draw]));
}

/** The owner is gone or hidden. */
export const forgetRedraws = (owner: object): void => void marked.delete(owner);

frame.add('redraw', () => {
    for (const [owner, draws] of marked) {
        marked.delete(owner);
        for (const draw of draws) {
            try {
                draw.call(owner);
            } catch (error) {
                log.error(error);
            }
        }
    }
});
