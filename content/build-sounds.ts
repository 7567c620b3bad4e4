import { type BuildTarget, buildPart, fingerprint } from './interface/cache';
import { effects } from './sounds/effects';
import { loud } from './sounds/synth';
import { tune } from './sounds/tune';
import { wav } from './sounds/wav';

const SOURCES = ['content/sounds', 'content/build-sounds.ts'];
const FOLDER = 'assets/sound';
/** Music by file name; the table of sounds gives it to maps. */
const MUSIC = ['town', 'field'];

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

/** Writes the effects and the music below `out`. */
export async function buildSounds({ out, progress }: BuildTarget): Promise<void> {
    await buildPart('sounds', fingerprint(SOURCES), out, write => {
        const keys = Object.entries(effects);
        keys.forEach(([key, make], i) => {
            write(`${FOLDER}/${key}.wav`, wav(loud(make(), loudness(Number(key)))));
            progress?.(i + 1, keys.length + 1);
        });
        const music = wav(loud(tune(), 0.7), true);
        for (const name of MUSIC) write(`${FOLDER}/${name}.wav`, music);
        write('audio/1003.wav', music); // while a role is made
        progress?.(keys.length + 1, keys.length + 1);
    });
}
