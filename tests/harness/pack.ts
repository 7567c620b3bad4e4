import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { rolldown } from 'rolldown';

const PARTS = [
    'events',
    'filters',
    'graphics',
    'sprite-nine-slice',
    'sprite-tiling',
    'text',
    'text-bitmap',
    'unsafe-eval',
];

/**
 * Packs the display library into one file beside the packages, since loading its 900 modules takes longer than most tests.
 * Gives the aliases that lead there.
 */
export async function packedDisplay(root: string): Promise<{ find: RegExp; replacement: string }[]> {
    const { version } = JSON.parse(readFileSync(path.join(root, 'node_modules/pixi.js/package.json'), 'utf8')) as {
        version: string;
    };
    const folder = path.join(root, 'node_modules/.cache/display');
    const replacement = path.join(folder, `${version}.mjs`);
    if (!existsSync(replacement)) {
        mkdirSync(folder, { recursive: true });
        const input = path.join(folder, 'all.mjs');
        writeFileSync(
            input,
            ["export * from 'pixi.js';", ...PARTS.map(part => `import 'pixi.js/${part}';`)].join('\n'),
        );
        const build = await rolldown({ input, platform: 'browser', logLevel: 'silent' });
        const half = path.join(folder, `${process.pid}.mjs`); // another run may look for it at this moment
        await build.write({ file: half, format: 'esm', codeSplitting: false });
        await build.close();
        renameSync(half, replacement);
    }
    return [{ find: /^pixi\.js(\/.*)?$/, replacement }];
}
