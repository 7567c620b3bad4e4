import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { type Attribute, type Element, MarkupError, readXml } from './xml';

/** What a file of markup holds, by its outermost element: a skin, a piece that skins share, or named styles. */
export type Kind = 'Skin' | 'Block' | 'Styles';

export interface Style {
    file: string;
    attributes: ReadonlyMap<string, Attribute>;
}

const OUTERMOST = /^(?:\s|<!--[\s\S]*?-->|<\?[\s\S]*?\?>)*<(\w+)/;

/**
 * The markup of a project by the names of its files, which are given as seen from the project's folder.
 * A file takes the place of those of the same name in later folders.
 */
export class MarkupFiles {
    private readonly files: Record<Kind, Map<string, string>> = {
        Skin: new Map(),
        Block: new Map(),
        Styles: new Map(),
    };
    private readonly styles = new Map<string, Style>();

    constructor(
        private readonly root: string,
        folders: readonly string[],
    ) {
        for (const folder of folders) {
            if (!existsSync(path.join(root, folder))) continue;
            for (const found of readdirSync(path.join(root, folder), { recursive: true, encoding: 'utf8' }))
                if (found.endsWith('.xml')) this.add(path.posix.join(folder, found.split(path.sep).join('/')), folder);
        }
        for (const file of this.files.Styles.values()) this.readStyles(file);
    }

    names(kind: Kind): string[] {
        return [...this.files[kind].keys()].sort();
    }

    find(kind: Kind, name: string): string | undefined {
        return this.files[kind].get(name);
    }

    /** What this name stands for on a control of this class. */
    styleOf(className: string, name: string): Style | undefined {
        return this.styles.get(`${className} ${name}`);
    }

    read(file: string): Element {
        return readXml(readFileSync(path.join(this.root, file), 'utf8'), file);
    }

    private add(file: string, folder: string): void {
        const name = path.basename(file, '.xml');
        const [, tag = ''] = OUTERMOST.exec(readFileSync(path.join(this.root, file), 'utf8')) ?? [];
        const start = { line: 1, column: 1 };
        if (!isKind(tag))
            throw new MarkupError(file, start, `markup starts with <Skin>, <Block> or <Styles>, not <${tag}>`);
        const other = this.files[tag].get(name);
        if (other?.startsWith(`${folder}/`)) throw new MarkupError(file, start, `${other} has the same name`);
        if (!other) this.files[tag].set(name, file);
    }

    private readStyles(file: string): void {
        for (const { tag, attributes, ...place } of this.read(file).children) {
            const name = attributes.get('style')?.value;
            if (!name || /^\d/.test(name))
                throw new MarkupError(file, place, 'a style needs a name of letters: style="…"');
            if (this.styleOf(tag, name)) throw new MarkupError(file, place, `<${tag}> has a style "${name}" already`);
            attributes.delete('style');
            this.styles.set(`${tag} ${name}`, { file, attributes });
        }
    }
}

const isKind = (tag: string): tag is Kind => tag === 'Skin' || tag === 'Block' || tag === 'Styles';
