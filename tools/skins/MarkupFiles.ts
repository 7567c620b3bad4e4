import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { type Attribute, type Element, MarkupError, readXml } from './xml';

export interface Style {
    file: string;
    attributes: ReadonlyMap<string, Attribute>;
}

/**
 * The markup of a project, by name: "…Skin.xml" holds a skin, "…Styles.xml" named styles, any other a block that skins share.
 * Files are named as seen from the project's folder.
 */
export class MarkupFiles {
    private readonly files = new Map<string, string>();
    private readonly styles = new Map<string, Style>();

    constructor(
        private readonly root: string,
        folders: readonly string[],
    ) {
        for (const folder of folders) {
            if (!existsSync(path.join(root, folder))) continue;
            for (const found of readdirSync(path.join(root, folder), { recursive: true, encoding: 'utf8' }))
                if (found.endsWith('.xml')) this.add(path.posix.join(folder, found.split(path.sep).join('/')));
        }
        for (const [name, file] of this.files) if (name.endsWith('Styles')) this.readStyles(file);
    }

    get names(): string[] {
        return [...this.files.keys()];
    }

    get skins(): string[] {
        return this.names.filter(name => name.endsWith('Skin')).sort();
    }

    find(name: string): string | undefined {
        return this.files.get(name);
    }

    /** What this name stands for on a control of this class. */
    styleOf(className: string, name: string): Style | undefined {
        return this.styles.get(`${className} ${name}`);
    }

    /** Reads a file whose outermost element has to be `tag`. */
    read(file: string, tag: string): Element {
        const root = readXml(readFileSync(path.join(this.root, file), 'utf8'), file);
        if (root.tag !== tag) throw new MarkupError(file, root, `expected <${tag}>, found <${root.tag}>`);
        return root;
    }

    private add(file: string): void {
        const name = path.basename(file, '.xml');
        const other = this.files.get(name);
        if (other) throw new MarkupError(file, { line: 1, column: 1 }, `${other} has the same name`);
        this.files.set(name, file);
    }

    private readStyles(file: string): void {
        for (const { tag, attributes, ...place } of this.read(file, 'Styles').children) {
            const name = attributes.get('style')?.value;
            if (!name || /^\d/.test(name))
                throw new MarkupError(file, place, 'a style needs a name of letters: style="…"');
            if (this.styleOf(tag, name)) throw new MarkupError(file, place, `<${tag}> has a style "${name}" already`);
            attributes.delete('style');
            this.styles.set(`${tag} ${name}`, { file, attributes });
        }
    }
}
