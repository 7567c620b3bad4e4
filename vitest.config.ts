import { defineConfig } from 'vitest/config';
import { packedDisplay } from './tests/harness/pack';
import { skins } from './tools/skins/vite-plugin';

export default defineConfig({
    plugins: [skins()],
    resolve: { alias: await packedDisplay(process.cwd()) },
    test: {
        silent: 'passed-only',
        projects: [
            {
                extends: true,
                test: {
                    environment: 'node',
                    setupFiles: ['./tests/setup.ts'],
                    pool: 'threads',
                    name: 'node',
                    testTimeout: 90_000, // days of the game pass in some tests, on machines that do much else
                    hookTimeout: 60_000,
                    include: ['{src,practice,content,tools,tests}/**/*.test.ts'],
                    exclude: ['tests/browser/**'],
                },
            },
            {
                extends: true,
                test: {
                    name: 'browser',
                    include: ['tests/browser/**/*.test.ts'],
                    globalSetup: ['./tests/browser/server.ts'],
                    testTimeout: 120_000,
                    hookTimeout: 300_000,
                    fileParallelism: false,
                },
            },
        ],
    },
});
