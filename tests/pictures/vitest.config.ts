import { defineConfig } from 'vitest/config';
import { skins } from '../../tools/skins/vite-plugin';
import { packedDisplay } from '../harness/pack';

const root = process.cwd();

/** `npm run picture`: draws scenes of the gallery without a browser. */
export default defineConfig({
    root,
    plugins: [skins()],
    resolve: { alias: await packedDisplay(root) },
    test: {
        include: ['tests/pictures/draw.ts'],
        setupFiles: ['./tests/setup.ts'],
        testTimeout: 90_000,
        reporters: ['minimal'],
    },
});
