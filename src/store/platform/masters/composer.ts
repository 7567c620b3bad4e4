/*
 * Turns a line of typed fields into the bytes of a message body. The text is split at | and #,
 * each kind is looked up in WRITERS, and its writer appends to one buffer, so the bytes keep the
 * order of the fields. Trouble comes back as a text and not as an exception; callers tell the two
 * results apart by type.
 */
import { Long } from '#net/messages/Long';
import { OutBuffer } from '#net/messages/OutBuffer';

/** The words of the composer's buttons: kinds of fields, then what parts fields and numbers. */
export const WORDS = [
    ...['byte', 'int', 'long', 'string', 'ascii', 'float', 'float2', 'short', 'boolean', 'char', 'double'],
    ...['ints', 'floats', 'shorts', 'chars', 'doubles', '|', '_'],
];
/**
 * The two separators must stay last in WORDS: labelOf goes by position and gives them no #.
 */
const KINDS = WORDS.length - 2;

export const labelOf = (word: string, at: number): string => (at < KINDS ? `${word}#` : word);

/** Big-endian, as everything on the line. */
function writeReal(buffer: OutBuffer, value: number, size: 4 | 8): void {
    const view = new DataView(new ArrayBuffer(size));
    // DataView writes big-endian unless told otherwise, so copying from offset 0 upwards keeps
    // that order.
    if (size === 4) view.setFloat32(0, value);
    else view.setFloat64(0, value);
    for (let at = 0; at < size; at++) buffer.writeByte(view.getUint8(at));
}

type Write = (buffer: OutBuffer, value: string, more: string) => void;
/**
 * Text without a leading number gives 0, and 12abc gives 12.
 */
const whole = (value: string): number => Number.parseInt(value, 10) || 0;

const list: Write = (buffer, value) => {
    const numbers = value.split('_').map(Number);
    // 1_2.5 gives a count of 2, then two reals of 8 bytes each.
    buffer.writeCount(numbers.length);
    for (const number of numbers) writeReal(buffer, number, 8);
};

const WRITERS: Readonly<Record<string, Write>> = {
    byte: (buffer, value) => buffer.writeByte(whole(value)),
    int: (buffer, value) => buffer.writeVarInt(whole(value)),
    long: (buffer, value) => buffer.writeLong(Long.createFromStr(value)),
    string: (buffer, value) => buffer.writeString(value),
    ascii(buffer, value) {
        // Only the bytes go out, with no length before them, and of each character just the low
        // seven bits.
        for (const char of value) buffer.writeByte(char.charCodeAt(0) & 0x7f);
    },
    float: (buffer, value) => writeReal(buffer, Number(value), 4),
    // float2#314#2 gives 314 / 10 ** 2, so 3.14; without the third part the divisor is 1.
    float2: (buffer, value, more) => writeReal(buffer, whole(value) / 10 ** whole(more), 4),
    short: (buffer, value) => buffer.writeShort(whole(value)),
    boolean: (buffer, value) => buffer.writeBoolean(value === 'true'),
    char: (buffer, value) => buffer.writeShort(whole(value)),
    double: (buffer, value) => writeReal(buffer, Number(value), 8),
    ints: list,
    floats: list,
    shorts: list,
    chars: list,
    doubles: list,
};

/** "int#5|string#abc" as the body of a message; a text: what is wrong with it. */
export function compose(fields: string): Uint8Array | string {
    const buffer = new OutBuffer();
    const parts = fields ? fields.split('|').map(field => field.split('#')) : [];
    const [[only = ''] = []] = parts;
    // A single text without # gets its kind here: 12 becomes an int, but 0 is falsy and goes out
    // as a string, like any word.
    if (parts.length === 1 && parts[0]?.length === 1) parts[0] = [whole(only) ? 'int' : 'string', only];
    if (parts.some(field => field.length < 2)) return '数据格式错误';
    for (const [kind = '', value = '', more = ''] of parts) {
        // int# has two parts and so passes the check above; its empty value is left out, not
        // written as 0.
        if (!kind || !value) continue;
        const write = WRITERS[kind];
        if (!write) return `输入错误数据类型 ${kind}`;
        try {
            write(buffer, value, more);
        } catch {
            return '数据格式错误'; // a number that no message can hold
        }
    }
    return buffer.getBuffer();
}
