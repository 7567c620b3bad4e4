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
        if (!isRunning(name)) rmSync(path.join(place, name), { recursive: true, force: true });
    const folder = path.join(place, `${programName()}-${++count}`);
    mkdirSync(folder);
    return folder;
}

/** A running program's number, and when it began: in a container the next one mostly gets the same number. */
export function programName(pid = process.pid): string {
    const state = readText(`/proc/${pid}/stat`) ?? ''; // other systems than Linux have none
    return `${pid}-${state.slice(state.lastIndexOf(')')).split(' ')[20] ?? 0}`;
}

/** Whether the program still runs whose name this is, or begins with. */
export function isRunning(name: string): boolean {
    const pid = Number.parseInt(name, 10);
    try {
        process.kill(pid, 0); // sends nothing
    } catch (error) {
        if ((error as NodeJS.ErrnoException).code !== 'EPERM') return false;
    }
    return `${name}-`.startsWith(`${programName(pid)}-`);
}
