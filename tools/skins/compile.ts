import path from 'node:path';
import { writeChanged } from '../files';
import { type CompiledSkin, SkinCompiler } from './SkinCompiler';
import { MarkupError } from './xml';

interface CompileOptions {
    /** The project's folder. */
    root: string;
    /** Folders in it with the skins. */
    folders?: readonly string[];
    /** Where the types of the parts go, seen from `root`; false: only checks. */
    write?: string | boolean;
}

const TYPES = '.cache/types/skins.d.ts';

/** Compiles all skins of a project and writes the types of their parts; throws one error that names all faults. */
export function compileSkins({ root, folders, write = true }: CompileOptions): CompiledSkin[] {
    const compiler = new SkinCompiler(root, folders);
    const faults: string[] = [];
    const skins = compiler.files.names('Skin').flatMap(name => {
        try {
            return compiler.compile(name);
        } catch (error) {
            if (!(error instanceof MarkupError)) throw error;
            faults.push(error.message);
            return [];
        }
    });
    if (faults.length) throw new Error(faults.join('\n'));
    if (write) writeChanged(path.join(root, write === true ? TYPES : write), typesOf(skins));
    return skins;
}

/** `SkinParts`: skin -> its parts and their classes. */
function typesOf(skins: readonly CompiledSkin[]): string {
    const classes = new Map(skins.flatMap(({ parts }) => [...parts.values()].map(info => [info.name, info.module])));
    const imports = [...classes].sort().map(([name, module]) => `import type { ${name} } from '${module}';`);
    const entries = skins.map(({ name, parts }) => {
        const list = [...parts].map(([id, info]) => `${id}: ${info.name}`).join('; ');
        return `        '${name}': { ${list} };`;
    });
    return [
        '// Written by the skin compiler.',
        ...imports,
        'export {};',
        "declare module '#kit/skins/skinned' {",
        '    interface SkinParts {',
        ...entries,
        '    }',
        '}',
        '',
    ].join('\n');
}
