/** How a blow is timed; both in ms, 0: as the sheet says. */
interface Swing {
    /** From the start of the swing until it strikes. */
    strikeDelay: number;
    /** From one blow to the next. */
    interval: number;
}

/** The frame that strikes stands in the middle of every swing. */
const strikeFrame = (frames: number): number => (frames + 1) >> 1;

/** How long a swing is: the way to the striking frame, then the rest, which may not delay the next blow. */
function split(frames: number, rate: number, { strikeDelay, interval }: Swing): [before: number, after: number] {
    const strike = strikeFrame(frames);
    const [before, after] = [(strike * 1000) / rate, ((frames - strike) * 1000) / rate];
    const shrink = interval ? Math.min(1, interval / (before + after)) : 1;
    if (!strikeDelay) return [before * shrink, after * shrink];
    return [strikeDelay, interval ? Math.min(after, Math.max(interval - strikeDelay, after / 4)) : after];
}

/** Frames passed since the start, with fractions; beyond the clip's length it is in its next turns. */
export function frameAt(passed: number, frames: number, rate: number, swing: Swing | null): number {
    if (!swing) return (passed * rate) / 1000;
    const strike = strikeFrame(frames);
    const [before, after] = split(frames, rate, swing);
    return passed < before ? (passed / before) * strike : strike + ((passed - before) / after) * (frames - strike);
}

/** When a frame begins, in ms since the start. */
export function startOf(frame: number, frames: number, rate: number, swing: Swing | null): number {
    if (!swing) return (frame * 1000) / rate;
    const strike = strikeFrame(frames);
    const [before, after] = split(frames, rate, swing);
    return frame <= strike ? (frame / strike) * before : before + ((frame - strike) / (frames - strike)) * after;
}
