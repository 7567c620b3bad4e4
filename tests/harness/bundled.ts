import { readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { build } from 'vite';
import type { Vitest } from 'vitest/node';
import { ownFolder } from '../../tools/files';
import { skins } from '../../tools/skins/vite-plugin';

process.env.TZ = 'UTC'; // the game's days begin where its tests say, wherever the machine stands

/** Bundles in a folder of this name are loaded by Node, once; all others by vitest, which takes longer but can do so anew. */
const ONCE = 'once';

/** One process takes many files (`tests/fresh.ts`), or a file has several clients. */
const needAnew = (files: readonly string[]): boolean =>
    process.argv.includes('--isolate=false') ||
    files.some(file => readFileSync(file, 'utf8').includes('playTogether('));

/**
 * Bundles the tests that are to run, with all that they import, and lets the bundles run in their place: a file that
 * needs the whole client has it in half a second, where 2,000 modules one by one take ten.
 */
export function bundled() {
    const folder = path.resolve(ownFolder('.cache/tests'));
    process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
    let vitest: Vitest;
    let bundles: Promise<Map<string, string>> | null = null;
    return {
        name: 'bundled-tests',
        enforce: 'pre' as const,
        config: () => ({
            test: {
                server: { deps: { external: [new RegExp(`/\\.cache/tests/[^/]+/${ONCE}/`)] } },
                execArgv: ['--enable-source-maps', '--expose-gc'],
            },
        }),
        configureVitest(context: { vitest: Vitest }) {
            vitest = context.vitest;
        },
        async load(id: string) {
            const files = vitest.state.getPaths();
            const place = path.join(folder, needAnew(files) ? 'anew' : ONCE);
            bundles ??= bundle([...vitest.config.setupFiles, ...files], place);
            const file = (await bundles).get(id);
            return file && `import ${JSON.stringify(file)};`;
        },
    };
}

/** Answers where the bundle of each file lies. */
async function bundle(files: readonly string[], folder: string): Promise<Map<string, string>> {
    const names = new Map(files.map(file => [file, path.relative('', file)]));
    await build({
        configFile: false,
        mode: 'test',
        logLevel: 'warn',
        plugins: [skins()],
        ssr: { noExternal: ['pixi.js', 'howler', '@tweenjs/tween.js'] }, // many modules, or such as remember
        build: {
            ssr: true,
            outDir: folder,
            target: 'node20',
            minify: false,
            sourcemap: true,
            reportCompressedSize: false,
            rolldownOptions: {
                input: Object.fromEntries([...names].map(([file, name]) => [name, file])),
                output: { entryFileNames: '[name].mjs', chunkFileNames: 'shared/[name]-[hash].mjs' },
            },
        },
    });
    return new Map([...names].map(([file, name]) => [file, path.join(folder, `${name}.mjs`)]));
}
