// Bundles a TypeScript program for Node into the cache and runs it: node tools/run.mjs tools/start.ts [arguments]
import { spawn } from 'node:child_process';
import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { rolldown } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';

const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');

/** Bundles `entries` (name -> source file) for Node; returns the folder with `name.mjs` files. */
export async function bundle(entries, folder) {
    const dir = path.join(root, '.cache/node', folder);
    mkdirSync(dir, { recursive: true });
    const build = await rolldown({
        cwd: root,
        input: entries,
        platform: 'node',
        plugins: [viteImportGlobPlugin({ root })],
        external: id => !/^[.#/]/.test(id) && !path.isAbsolute(id),
        resolve: { conditionNames: ['node', 'import'] },
        logLevel: 'warn',
    });
    const { output } = await build.generate({
        format: 'esm',
        sourcemap: 'inline',
        entryFileNames: '[name].mjs',
        chunkFileNames: '[name]-[hash].mjs',
    });
    await build.close();
    for (const file of output) {
        const beside = path.join(dir, `${file.fileName}.${process.pid}`);
        writeFileSync(beside, file.type === 'chunk' ? file.code : file.source);
        renameSync(beside, path.join(dir, file.fileName)); // at once: another run may be reading it
    }
    return dir;
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
    const [file, ...args] = process.argv.slice(2);
    const name = path.basename(file).replace(/\.\w+$/, '');
    const dir = await bundle({ [name]: path.resolve(file) }, name);
    const child = spawn(process.execPath, ['--enable-source-maps', path.join(dir, `${name}.mjs`), ...args], {
        stdio: 'inherit',
    });
    for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
    child.on('exit', (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
}
