import { defineConfig } from 'vitest/config';
import { bundled } from './tests/harness/bundled';
import { writeWindowTests } from './tests/harness/windowTests';

/** All tests but the journeys in a browser. */
export default defineConfig({
    plugins: [bundled()],
    test: {
        include: ['{src,practice,content,tools,tests}/**/*.test.ts', ...writeWindowTests()],
        exclude: ['tests/browser/**'],
        setupFiles: ['./tests/fresh.ts', './tests/setup.ts'],
        pool: 'forks', // in threads the canvas library complains at their end
        silent: 'passed-only',
        testTimeout: 300_000, // days of the game pass in some tests, on machines that do much else
        hookTimeout: 300_000, // the first files of a run wait there until the whole client is ready for them
    },
});
