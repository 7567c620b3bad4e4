import { randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** Puts a file into place at once: who reads it meanwhile gets the old one or the new one, never a part. */
export function putFile(file: string, data: string | Uint8Array): void {
    const folder = path.dirname(file);
    mkdirSync(folder, { recursive: true });
    const beside = path.join(folder, `.${randomUUID()}`);
    writeFileSync(beside, data);
    renameSync(beside, file);
}

/** Leaves an equal file alone, so that nobody who watches it starts anew. */
export function writeChanged(file: string, text: string): void {
    if (readText(file) !== text) putFile(file, text);
}

/** `null`: there is no such file. */
export function readText(file: string): string | null {
    try {
        return readFileSync(file, 'utf8');
    } catch {
        return null;
    }
}

let count = 0;

/** A new folder of this program's own below `place`; those of programs that have ended are removed. */
export function ownFolder(place: string): string {
    mkdirSync(place, { recursive: true });
    for (const name of readdirSync(place))
        if (!isRunning(Number.parseInt(name, 10))) rmSync(path.join(place, name), { recursive: true, force: true });
    const folder = path.join(place, `${process.pid}-${++count}`);
    mkdirSync(folder);
    return folder;
}

/** Whether a program of this number still runs. */
export function isRunning(pid: number): boolean {
    try {
        return process.kill(pid, 0); // sends nothing
    } catch (error) {
        return (error as NodeJS.ErrnoException).code === 'EPERM';
    }
}
