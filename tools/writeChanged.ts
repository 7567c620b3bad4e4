import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** Leaves an equal file alone, so that nobody who watches it starts anew; another one is replaced at once, not bit by bit. */
export function writeChanged(file: string, text: string): void {
    try {
        if (readFileSync(file, 'utf8') === text) return;
    } catch {
        mkdirSync(path.dirname(file), { recursive: true });
    }
    const beside = `${file}.${process.pid}`;
    writeFileSync(beside, text);
    renameSync(beside, file);
}
