import { log } from '#platform/log';

/** What JSON is made of, as bytes. */
const [QUOTE, BACKSLASH, COMMA, COLON] = [0x22, 0x5c, 0x2c, 0x3a] as const;
const [OBJECT, END_OF_OBJECT, LIST, END_OF_LIST] = [0x7b, 0x7d, 0x5b, 0x5d] as const;
const LAST_PLAIN = 0x7f;

/** Byte -> what it does in a value, 0 for most: looked up at once, which is quicker than comparisons. */
const SIGNS = new Uint8Array(256);
const [TEXT, OPENS, CLOSES] = [1, 2, 3] as const;
SIGNS[QUOTE] = TEXT;
SIGNS[OBJECT] = SIGNS[LIST] = OPENS;
SIGNS[END_OF_OBJECT] = SIGNS[END_OF_LIST] = CLOSES;

const decoder = new TextDecoder();

/** What a part of a file holds; `null`, and a line in the log with its `name`, if that is no JSON. */
export function readJson(bytes: Uint8Array, name: string): unknown {
    try {
        return JSON.parse(decoder.decode(bytes));
    } catch (error) {
        log.error(`${name}: ${error}`);
        return null;
    }
}

/** The same of a whole table; if there is a slip in it, the entries that have none. */
export function readEntries(bytes: Uint8Array, name: string): unknown {
    const value = readJson(bytes, name);
    if (value !== null || beginOfObject(bytes) < 0) return value;
    const entries = [...entriesOf(bytes, name)].map(([key, from, to]): [string, unknown] => [
        key,
        readJson(bytes.subarray(from, to), `${name}, ${key}`),
    ]);
    return Object.fromEntries(entries.filter(([, entry]) => entry !== null));
}

/** An entry of an object: its key, and where its value begins and ends. */
export type Entry = [key: string, from: number, to: number];

/** Where the object begins that JSON holds; -1: it holds something else, as a list. */
export function beginOfObject(bytes: Uint8Array): number {
    const begin = bytes.indexOf(OBJECT);
    return decoder.decode(bytes.subarray(0, Math.max(0, begin))).trim() ? -1 : begin;
}

/**
 * Finds the entries of the JSON object that `bytes` hold, without reading them. Throws when this is no object, or only the
 * beginning of one. A comma that is missing between two of them is a line in the log with the object's `name`.
 */
export function* entriesOf(bytes: Uint8Array, name: string): Generator<Entry, void> {
    const begin = beginOfObject(bytes);
    if (begin < 0) throw new Error('no JSON object');
    let key = '';
    let from = 0; // of the value; 0: its key comes first
    let [text, endOfLast] = [0, 0]; // the last text, a key if a colon follows
    for (let at = begin + 1; at < bytes.length; at++) {
        const byte = bytes[at];
        if (byte === QUOTE) {
            text = at;
            at = endOfLast = endOfText(bytes, at);
        } else if (byte === OBJECT || byte === LIST) at = endOfValue(bytes, at);
        else if (byte === COLON && text > from) {
            const next = readKey(bytes, text, endOfLast);
            if (from) {
                log.error(`${name}: there is no comma before ${next}`);
                yield [key, from, text];
            }
            key = next;
            from = at + 1;
        } else if (byte === COMMA || byte === END_OF_OBJECT) {
            if (from) yield [key, from, at];
            from = 0;
            if (byte === END_OF_OBJECT) return;
        }
    }
    throw new Error('a part of the JSON is missing');
}

/** Where the text that begins at `at` has its last quote. */
function endOfText(bytes: Uint8Array, at: number): number {
    for (let end = at + 1; end < bytes.length; end++) {
        const byte = bytes[end];
        if (byte === QUOTE) return end;
        if (byte === BACKSLASH) end++;
    }
    return bytes.length;
}

/** Where the object or list that begins at `at` has its last bracket. Nearly all of a file passes through here. */
function endOfValue(bytes: Uint8Array, at: number): number {
    const { length } = bytes;
    let depth = 0;
    for (let end = at; end < length; end++) {
        const sign = SIGNS[bytes[end] ?? 0];
        if (!sign) continue;
        if (sign === TEXT) end = endOfText(bytes, end);
        else if (sign === OPENS) depth++;
        else if (--depth === 0) return end;
    }
    return length;
}

/** The text between two quotes. Nearly all keys are a few digits: a decoder would take longer to begin than to read them. */
function readKey(bytes: Uint8Array, from: number, to: number): string {
    let key = '';
    for (let at = from + 1; at < to; at++) {
        const byte = bytes[at] ?? 0;
        if (byte === BACKSLASH || byte > LAST_PLAIN) return String(readJson(bytes.subarray(from, to + 1), 'A key'));
        key += String.fromCharCode(byte);
    }
    return key;
}
