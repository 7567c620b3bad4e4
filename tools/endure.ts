import { spawnSync } from 'node:child_process';
import { prepare } from './prepare';

/** Plays eight hours in a few minutes and compares the last with the first; HOURS sets another number. */
await prepare();
const args = ['run', '--config', 'tests/endurance/vitest.config.ts'];
process.exit(spawnSync('node_modules/.bin/vitest', args, { stdio: 'inherit' }).status ?? 1);
