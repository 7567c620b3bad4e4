import { defineConfig } from 'vitest/config';
import { bundled } from '../harness/bundled';

/** `npm run picture`: draws scenes of the gallery without a browser. */
export default defineConfig({
    root: process.cwd(),
    plugins: [bundled()],
    test: {
        include: ['tests/pictures/draw.ts'],
        setupFiles: ['./tests/setup.ts'],
        testTimeout: 90_000,
        reporters: ['minimal'],
    },
});
