import { unzipSync } from 'fflate';
import { storage } from './storage';

/** A host's folder for the game's own files; paths are joined by "/". Failures throw. */
export interface HostFiles {
    /** The folder that belongs to the game. */
    readonly root: string;
    exists(path: string): boolean;
    readText(path: string): string;
    write(path: string, content: string | Uint8Array): void;
    makeFolder(path: string): void;
    /** Removes a file, or a folder with everything in it. */
    remove(path: string): void;
    unzip(archive: string, folder: string): Promise<void>;
}

/** Files of a plain page: texts outlive it, as far as the browser keeps them; bytes don't. */
export class PageFiles implements HostFiles {
    readonly root = 'files';
    private readonly bytes = new Map<string, Uint8Array>();
    private readonly names = new Set<string>(JSON.parse(storage.get('files') ?? '[]') as string[]);

    exists(path: string): boolean {
        const inside = `${path}/`;
        return [...this.bytes.keys(), ...this.names].some(name => name === path || name.startsWith(inside));
    }

    readText(path: string): string {
        const bytes = this.bytes.get(path);
        const text = bytes ? new TextDecoder().decode(bytes) : this.names.has(path) && storage.get(path);
        if (typeof text !== 'string') throw new Error(`No file ${path}`);
        return text;
    }

    write(path: string, content: string | Uint8Array): void {
        if (typeof content !== 'string') {
            this.bytes.set(path, content);
            return;
        }
        storage.set(path, content);
        this.names.add(path);
        this.keepNames();
    }

    makeFolder(): void {}

    remove(path: string): void {
        const isIn = (name: string): boolean => name === path || name.startsWith(`${path}/`);
        for (const name of this.bytes.keys()) if (isIn(name)) this.bytes.delete(name);
        for (const name of this.names) {
            if (!isIn(name)) continue;
            storage.remove(name);
            this.names.delete(name);
        }
        this.keepNames();
    }

    async unzip(archive: string, folder: string): Promise<void> {
        const bytes = this.bytes.get(archive);
        if (!bytes) throw new Error(`No file ${archive}`);
        for (const [name, content] of Object.entries(unzipSync(bytes)))
            if (!name.endsWith('/')) this.bytes.set(`${folder}/${name}`, content);
    }

    private keepNames(): void {
        storage.set('files', JSON.stringify([...this.names]));
    }
}
