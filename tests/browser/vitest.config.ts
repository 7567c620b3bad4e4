import { defineConfig } from 'vitest/config';
import { bundled } from '../harness/bundled';

/** Journeys of players through the real pages. */
export default defineConfig({
    root: process.cwd(),
    plugins: [bundled()],
    test: {
        include: ['tests/browser/**/*.test.ts'],
        globalSetup: ['./tests/browser/server.ts'],
        silent: 'passed-only',
        testTimeout: 120_000,
        hookTimeout: 300_000,
    },
});
