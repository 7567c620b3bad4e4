import path from 'node:path';
import type { Plugin } from 'vite';
import { type CompiledSkin, SkinCompiler } from './SkinCompiler';

/** Where a source names a skin, which is then loaded with the module. */
const NAMED = /skinned\([^()']*'(\w+)|'(\w*S[kK]in\w*)(?:\.\w+)?'/g;

/**
 * Turns skin files into modules that register their skins, in builds, in the dev server and in tests.
 * A module that names a skin imports it by itself. `folders`: where markup lies, seen from `root`.
 */
export function skins(root = process.cwd(), folders?: readonly string[]): Plugin {
    let compiler: SkinCompiler | null = null;
    const current = (): SkinCompiler => {
        compiler ??= new SkinCompiler(root, folders);
        return compiler;
    };
    return {
        name: 'skins',
        enforce: 'pre',
        buildStart() {
            compiler = null;
        },
        watchChange(file) {
            if (/\.(?:ts|xml)$/.test(file)) compiler = null;
        },
        transform(code, id) {
            const [file = ''] = id.split('?');
            const name = path.basename(file, path.extname(file));
            if (file.endsWith('.xml')) {
                if (!current().files.find('Skin', name)) return null;
                const compiled = current().compile(name);
                for (const source of compiled.flatMap(skin => [...skin.files]))
                    this.addWatchFile(path.join(root, source));
                return { code: moduleOf(compiled), map: null, moduleType: 'js' };
            }
            if (!file.endsWith('.ts') || /\.test\.ts$|\/node_modules\//.test(file)) return null;
            const named = new Set([...code.matchAll(NAMED)].map(([, worn, skin = '']) => worn ?? skin));
            const imports = [...named].flatMap(skin => current().files.find('Skin', skin) ?? []);
            if (!imports.length) return null;
            const lines = imports.map(skin => `import ${JSON.stringify(path.join(root, skin))};`);
            return { code: `${code}\n${lines.join('\n')}\n`, map: null };
        },
    };
}

/** The source of the module that stands for a skin file. */
function moduleOf(skins: readonly CompiledSkin[]): string {
    const classes = new Map(skins.flatMap(skin => [...skin.classes]));
    const trees = Object.fromEntries(skins.map(({ name, tree }) => [name, tree]));
    const names = [...classes.keys()].map(name => `${name}: () => ${name}`);
    return [
        "import { addSkins } from '#kit/skins/skins';",
        ...[...classes].map(([name, { module }]) => `import { ${name} } from '${module}';`),
        `addSkins(${JSON.stringify(trees)}, { ${names.join(', ')} });`,
        '',
    ].join('\n');
}
