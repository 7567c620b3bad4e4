import type { Codec, Sent, Value } from './codecs';

/**
 * The messages of one group. An id is the group's number times 1000 plus the message's own.
 * The comment beside each message says what it is for. "(assumed)" there: no server has confirmed the order and types of
 * its fields, so a server with another layout needs that line changed and nothing else; "(fields assumed)": the fields
 * themselves are this client's choice; "(id assumed)": so is the id, which may mean something else to a server or nothing;
 * "(value 2 assumed)": so is what this value means.
 */
export interface GroupDef {
    readonly group: number;
    /** What the server sends: id -> body. */
    readonly in: { readonly [id: number]: Codec<unknown> };
    /** What the client sends: id -> arguments. */
    readonly out: { readonly [id: number]: readonly Codec<unknown>[] };
}

export const group = <const D extends GroupDef>(def: D): D => def;

/** The arguments of a request as the server reads them. */
export type Args<T extends readonly Codec<unknown>[]> = { -readonly [I in keyof T]: Value<T[I]> };
type SentArgs<T extends readonly Codec<unknown>[]> = { -readonly [I in keyof T]: Sent<T[I]> };

type Strip<S extends string> = S extends `0${infer Rest}` ? Strip<Rest> : S;
type Sub<G extends number, Id extends number> = `${Id}` extends `${G}${infer S}` ? Strip<S> : never; // 16001 -> "1"

/** `send1` for the group's message 1, and so on. The last argument, a flag that some callers pass, changes nothing. */
export type Sends<D extends GroupDef> = {
    [Id in keyof D['out'] & number as `send${Sub<D['group'], Id>}`]: (
        ...args: [...SentArgs<D['out'][Id]>, flag?: boolean]
    ) => void;
};

/** What a group's observers get, the id and what the message carried: `update(...[id, data]: Incoming<typeof RankModel.def>)`. */
export type Incoming<D extends GroupDef> = {
    [Id in keyof D['in'] & number]: [id: Id, data: Value<D['in'][Id]>];
}[keyof D['in'] & number];
