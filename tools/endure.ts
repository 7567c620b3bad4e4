import { spawnSync } from 'node:child_process';
import { prepare } from './prepare';

/** Plays a week in a few minutes and compares its end with the second day; DAYS sets another number. */
await prepare();
const args = ['run', '--config', 'tests/endurance/vitest.config.ts'];
process.exit(spawnSync('node_modules/.bin/vitest', args, { stdio: 'inherit' }).status ?? 1);
