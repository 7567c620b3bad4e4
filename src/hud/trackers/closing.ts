import { gd } from '#core/gd';

/**
 * When the instance closes, in seconds, if that is before `latest`; an early end brings it nearer. Outside, its last word
 * holds.
 */
export function closing(latest = 0): () => number {
    let { endTime } = gd.arpgInst;
    return () => {
        endTime = gd.arpgInst.endTime || endTime;
        return latest && endTime ? Math.min(latest, endTime) : latest || endTime;
    };
}
