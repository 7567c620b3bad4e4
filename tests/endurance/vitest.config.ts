import { defineConfig } from 'vitest/config';
import { bundled } from '../harness/bundled';

/** `npm run endure`: one long run by itself, in a process whose memory can be measured. */
export default defineConfig({
    root: process.cwd(),
    plugins: [bundled()],
    test: {
        include: ['tests/endurance/week.ts'],
        setupFiles: ['./tests/setup.ts'],
        pool: 'forks',
        execArgv: ['--expose-gc'],
        testTimeout: 1_800_000,
        hookTimeout: 60_000,
        reporters: ['dot'],
    },
});
