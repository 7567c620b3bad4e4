import { spawnSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { buildWindows } from './art';
import { prepare } from './prepare';
import { program } from './programs';

/**
 * Draws scenes of the gallery without a browser: `npm run -s picture -- JingJiePop/usual StorePop 1600x720`.
 * Without a state all of a scene's are drawn. Prints where each picture lies, and the names that stand for no picture.
 */
const FOLDER = '.cache/pictures';
const words = process.argv.slice(2);
const size = words.find(word => /^\d+x\d+$/.test(word)) ?? '1280x720';
const scenes = words.filter(word => word !== size);
if (!scenes.length) {
    console.error('npm run -s picture -- SCENE[/STATE] … [1280x720]');
    process.exit(2);
}
mkdirSync(FOLDER, { recursive: true });
await prepare();
await buildWindows();
const { status } = spawnSync(...program('vitest', 'run', '--config', 'tests/pictures/vitest.config.ts'), {
    stdio: 'inherit',
    env: { ...process.env, PICTURES: scenes.join(), PICTURE_SIZE: size, PICTURE_FOLDER: FOLDER },
});
process.exit(status ?? 1);
