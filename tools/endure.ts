import { spawnSync } from 'node:child_process';
import { prepare } from './prepare';
import { program } from './programs';

/** Plays a week in a few minutes and compares its end with the second day; DAYS sets another number. */
await prepare();
const week = program('vitest', 'run', '--config', 'tests/endurance/vitest.config.ts');
process.exit(spawnSync(...week, { stdio: 'inherit' }).status ?? 1);
