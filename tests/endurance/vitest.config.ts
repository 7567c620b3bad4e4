import { defineConfig } from 'vitest/config';
import { skins } from '../../tools/skins/vite-plugin';
import { packedDisplay } from '../harness/pack';

const root = process.cwd();

/** `npm run endure`: one long run by itself, in a process whose memory can be measured. */
export default defineConfig({
    root,
    plugins: [skins()],
    resolve: { alias: await packedDisplay(root) },
    test: {
        include: ['tests/endurance/hours.ts'],
        setupFiles: ['./tests/setup.ts'],
        pool: 'forks',
        execArgv: ['--expose-gc'],
        testTimeout: 900_000,
        hookTimeout: 60_000,
        reporters: ['dot'],
    },
});
