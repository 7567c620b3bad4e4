import path from 'node:path';
import type { Write } from '../interface/cache';
import { oneByOne } from '../oneByOne';
import { LISTS, type ListName } from './lists';
import { Made } from './Made';
import { NEED, type Order, Workshop } from './Workshop';

/** What is made at one go: a picture, a sheet, a figure with all of its sheets. */
export interface Piece {
    /** Below the built folder its files have this name, with an ending of their own, or lie in a folder of this name. */
    file: string;
    /** Further files and folders that come with it. */
    also?: readonly string[];
    /** One of `NEED`. */
    need: number;
    /** Changes with what it is made from. */
    mark: string;
}

/** What a thread makes alone. */
export interface Thing extends Piece {
    make(write: Write, out: string): Promise<void> | void;
}

/** Pieces that are being made. */
export interface Work {
    /** How many were missing, or made from something else. */
    count: number;
    /** Ends when those are there that are needed first. */
    first: Promise<unknown>;
    all: Promise<unknown>;
}

interface Due extends Order {
    end: Promise<void>;
}

/** Has the mark of a whole list. */
const ALL = '';

/** What is being made or waits for that, by the names of its files. */
const due = new Map<string, Due>();
export const workshop = new Workshop();

/** Ends when the file below the built folder is there if somebody makes it, and has it made next. */
export async function whenMade(file: string): Promise<void> {
    for (let name = file; name !== path.posix.dirname(name); name = path.posix.dirname(name)) {
        const one = due.get(name) ?? due.get(name.replace(/\.\w+$/, ''));
        if (!one) continue;
        workshop.hurry(one);
        await one.end;
    }
}

/**
 * Begins to make those pieces that are missing or were made from something else, and answers when all that is due is
 * known. `mark` changes with all of them: as long as it doesn't, they aren't even listed. Of programs that start together,
 * one makes them.
 */
export function startPieces<T extends Piece>(
    name: string,
    mark: string,
    list: () => Promise<readonly T[]>,
    out: string,
    make: (piece: T, order: Order) => Promise<void>,
): Promise<Work> {
    return new Promise((started, failed) => {
        const run = async (): Promise<void> => {
            const made = new Made(out, name);
            const isDue = (piece: Pick<Piece, 'file' | 'mark'>): boolean => !made.has(piece.file, piece.mark);
            const begin = (piece: T): Due => {
                const order: Order = { need: piece.need, isWanted: false };
                const names = [piece.file, ...(piece.also ?? [])];
                const end = make(piece, order).then(() => {
                    made.add(piece.file, piece.mark);
                    for (const one of names) due.delete(one);
                });
                const entry = Object.assign(order, { end });
                for (const one of names) due.set(one, entry);
                return entry;
            };
            const missing = isDue({ file: ALL, mark }) ? (await list()).filter(isDue) : [];
            if (missing.length) made.forget([ALL, ...missing.map(({ file }) => file)]);
            const begun = missing.map(begin);
            const ends = (some: readonly Due[]): Promise<unknown> => Promise.all(some.map(({ end }) => end));
            const all = ends(begun).then(() => made.add(ALL, mark));
            started({ count: begun.length, first: ends(begun.filter(({ need }) => need <= NEED.first)), all });
            await Promise.allSettled([all]); // whoever asked for the work hears of its failure
        };
        oneByOne(name, run).catch(failed);
    });
}

/** The same for one of the lists. */
export function startThings(name: ListName, out: string): Promise<Work> {
    const mark = LISTS[name].mark();
    const list = (): Promise<Piece[]> => workshop.run({ need: NEED.first, isWanted: true }, 'list', name, mark);
    return startPieces(name, mark, list, out, ({ file }, order) => workshop.run(order, 'thing', name, file, out));
}
