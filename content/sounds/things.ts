import type { Thing } from '../workshop/things';
import { NEED } from '../workshop/Workshop';
import { effects } from './effects';
import { loud } from './synth';
import { tune } from './tune';
import { wav } from './wav';

const FOLDER = 'assets/sound';
/** How loud effects are beside each other: the first limit above a key counts. */
const LOUDNESS: readonly (readonly [below: number, peak: number])[] = [
    [10, 0.45], // voices
    [100, 0.5],
    [200, 0.3], // the click, heard all the time
    [220, 0.5], // blows
    [300, 0.65], // magic
    [400, 0.4], // things
    [1000, 0.5], // creatures
    [Number.POSITIVE_INFINITY, 0.7], // success
];
const loudness = (key: number): number => LOUDNESS.find(([below]) => key < below)?.[1] ?? 0.5;

/** The music, which is heard while a role is made and on all maps, and the effects. */
export function soundThings(mark: string): Thing[] {
    const sound = (name: string, play: () => Buffer): Thing => ({
        file: `${FOLDER}/${name}`,
        need: NEED.soon,
        mark,
        make: write => write(`${FOLDER}/${name}.wav`, play()),
    });
    return [
        sound('music', () => wav(loud(tune(), 0.7), true)),
        ...Object.entries(effects).map(([key, make]) => sound(key, () => wav(loud(make(), loudness(Number(key)))))),
    ];
}
