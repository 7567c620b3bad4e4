import { type BuildTarget, buildPart, fingerprint } from './interface/cache';
import { runJobs } from './interface/threads';

/** Writes the effects and the music below `out`. */
export async function buildSounds({ out, progress }: BuildTarget): Promise<void> {
    await buildPart('sounds', fingerprint(['content/sounds']), out, write =>
        runJobs('content/sounds/worker.ts', null, write, progress),
    );
}
