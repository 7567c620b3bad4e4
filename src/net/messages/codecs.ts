import type { InBuffer } from './InBuffer';
import { Long, type LongLike } from './Long';
import type { OutBuffer } from './OutBuffer';

/** What a codec is made of. */
export type Shape =
    | 'vint'
    | 'byte'
    | 'bool'
    | 'long'
    | 'string'
    | 'nothing'
    | { readonly list: Codec<unknown> }
    | { readonly opt: Codec<unknown> }
    | { readonly rec: Fields };

/** Reads a `T`, and writes an `S`: a looser form of it. */
export interface Codec<T, S = T> {
    readonly shape: Shape;
    /** The fewest bytes that a value takes. */
    readonly least: number;
    read(input: InBuffer): T;
    write(output: OutBuffer, value: S): void;
}

export type Fields = { readonly [name: string]: Codec<unknown> };
/** What is read. */
export type Value<C> = C extends { read(input: InBuffer): infer T } ? T : never;
/** What may be written. */
export type Sent<C> = C extends { write(output: OutBuffer, value: infer S): void } ? S : never;

/** A whole number. */
export const vint: Codec<number> = {
    shape: 'vint',
    least: 1,
    read: input => input.readVarInt(),
    write: (output, value) => output.writeVarInt(value),
};

/** 0 to 255. */
export const byte: Codec<number> = {
    shape: 'byte',
    least: 1,
    read: input => input.readByte(),
    write: (output, value) => output.writeByte(value),
};

export const bool: Codec<boolean> = {
    shape: 'bool',
    least: 1,
    read: input => input.readBoolean(),
    write: (output, value) => output.writeBoolean(value),
};

/** A 64-bit id, amount or time in milliseconds. */
export const long: Codec<Long, LongLike> = {
    shape: 'long',
    least: 8,
    read: input => input.readLong(),
    write: (output, value) => output.writeLong(value),
};

export const string: Codec<string> = {
    shape: 'string',
    least: 1,
    read: input => input.readString(),
    write: (output, value) => output.writeString(value),
};

/** For messages that say all by arriving. */
export const nothing: Codec<undefined> = { shape: 'nothing', least: 0, read: () => undefined, write: () => undefined };

/** For messages whose bytes are of no use to anybody. */
export const skipped: Codec<undefined> = {
    ...nothing,
    read: input => {
        input.position = input.length;
    },
};

/** A list; one that is left out is written as an empty one. */
export function list<T, S>(element: Codec<T, S>): Codec<T[], readonly S[] | null | undefined> {
    return {
        shape: { list: element as Codec<unknown> },
        least: 2,
        read(input) {
            const count = input.readCount(element.least);
            const values: T[] = [];
            for (let at = 0; at < count; at++) values.push(element.read(input));
            return values;
        },
        write(output, values) {
            output.writeCount(values?.length ?? 0);
            for (const value of values ?? []) element.write(output, value);
        },
    };
}

/** A value that may be left out: `null`. */
export function opt<T, S>(value: Codec<T, S>): Codec<T | null, S | null | undefined> {
    return {
        shape: { opt: value as Codec<unknown> },
        least: 1,
        read: input => (input.readByte() === 0 ? null : value.read(input)),
        write(output, given) {
            output.writeBoolean(given !== null && given !== undefined);
            if (given !== null && given !== undefined) value.write(output, given);
        },
    };
}

/** A record; its fields follow each other in the order in which they stand here. */
export function rec<F extends Fields>(
    fields: F,
): Codec<{ [Name in keyof F]: Value<F[Name]> }, { readonly [Name in keyof F]: Sent<F[Name]> }> {
    const entries = Object.entries(fields);
    return {
        shape: { rec: fields },
        least: entries.reduce((sum, [, codec]) => sum + codec.least, 0),
        read(input) {
            const record: Record<string, unknown> = {};
            for (const [name, codec] of entries) record[name] = codec.read(input);
            return record as { [Name in keyof F]: Value<F[Name]> };
        },
        write(output, record) {
            for (const [name, codec] of entries) codec.write(output, record[name]);
        },
    };
}

const BLANK = { vint: 0, byte: 0, bool: false, long: Long.Zero, string: '', nothing: undefined };

/** The value that says nothing: 0, an empty text or list, no record. */
export function blank({ shape }: Codec<unknown>): unknown {
    if (typeof shape === 'string') return BLANK[shape];
    if ('list' in shape) return [];
    if ('opt' in shape) return null;
    return Object.fromEntries(Object.entries(shape.rec).map(([name, field]) => [name, blank(field)]));
}
