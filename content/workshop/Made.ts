import { mkdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { putFile } from '../../tools/files';

/** Remembers in a built folder what each piece of a list was made from, even when a build is cut off. */
export class Made {
    private readonly file: string;
    private readonly marks: Record<string, string>;

    constructor(folder: string, list: string) {
        mkdirSync(folder, { recursive: true });
        this.file = path.join(folder, `.${list}.json`);
        this.marks = this.read();
    }

    has(name: string, mark: string): boolean {
        return this.marks[name] === mark;
    }

    add(name: string, mark: string): void {
        this.marks[name] = mark;
        this.write();
    }

    /** Before these are made anew: whatever a build that is cut off has left of them is made again. */
    forget(names: readonly string[]): void {
        for (const name of names) delete this.marks[name];
        this.write();
    }

    private write(): void {
        putFile(this.file, JSON.stringify(this.marks));
    }

    private read(): Record<string, string> {
        try {
            return JSON.parse(readFileSync(this.file, 'utf8')) as Record<string, string>;
        } catch {
            return {}; // nothing was made yet
        }
    }
}
