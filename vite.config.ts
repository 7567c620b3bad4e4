import { existsSync } from 'node:fs';
import { defineConfig } from 'vite';
import { skins } from './tools/skins/vite-plugin';

const entries = { index: 'index.html', client: 'src/main/client.ts', gallery: 'gallery.html' };

export default defineConfig(({ mode }) => ({
    base: './',
    plugins: [skins()],
    publicDir: false,
    build: {
        target: ['chrome87', 'safari15'],
        emptyOutDir: true,
        reportCompressedSize: false,
        chunkSizeWarningLimit: 8000,
        sourcemap: mode !== 'production',
        modulePreload: { polyfill: false },
        rolldownOptions: {
            // for old Safaris fields are written into constructors; as definitions they would cost many times as much
            transform: { assumptions: { setPublicClassFields: true } },
            input: Object.fromEntries(
                Object.entries(entries).filter(
                    ([, file]) => existsSync(file) && !(mode === 'production' && file === 'gallery.html'),
                ),
            ),
            preserveEntrySignatures: 'strict',
            output: {
                entryFileNames: 'js/[name]-[hash].js',
                chunkFileNames: 'js/[name]-[hash].js',
                assetFileNames: 'js/[name]-[hash][extname]',
                keepNames: mode !== 'production', // for the debug panel
            },
        },
    },
}));
