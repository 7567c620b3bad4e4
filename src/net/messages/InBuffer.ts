import { Long } from './Long';

/** Largest whole number of a var-int. */
export const MOST_VARINT = 2 ** 52;

/** Reads the body of one message. Whoever reads past its end gets a `RangeError`. */
export class InBuffer {
    /** `position`: where the next value begins; `length`: where the body ends. */
    constructor(
        private readonly bytes: Uint8Array,
        public position = 0,
        readonly length = bytes.length,
    ) {}

    /** Base 128, lowest bits first; the lowest bit of all is the sign. */
    readVarInt(): number {
        let byte = this.readByte();
        if (byte < 0x80) return (byte >>> 1) ^ -(byte & 1);
        let value = byte & 0x7f;
        for (let shift = 7; byte > 0x7f && shift < 28; shift += 7) {
            byte = this.readByte();
            value |= (byte & 0x7f) << shift;
        }
        if (byte <= 0x7f) return (value >>> 1) ^ -(value & 1);
        for (let scale = 2 ** 28; byte > 0x7f; scale *= 128) {
            byte = this.readByte();
            value += (byte & 0x7f) * scale;
            if (value > 2 * MOST_VARINT) throw new RangeError('The number is too large');
        }
        return value % 2 ? -(value + 1) / 2 : value / 2;
    }

    readByte(): number {
        if (this.position >= this.length) throw new RangeError('The message ends too soon');
        return this.bytes[this.position++] as number;
    }

    readBoolean(): boolean {
        return this.readByte() !== 0;
    }

    readShort(): number {
        const high = this.readByte();
        return (((high << 8) | this.readByte()) << 16) >> 16;
    }

    readLong(): Long {
        const { bytes, position } = this;
        if (position + 8 > this.length) throw new RangeError('The message ends too soon');
        this.position += 8;
        return Long.create(intAt(bytes, position), intAt(bytes, position + 4));
    }

    readString(): string {
        const length = this.readVarInt();
        const end = this.position + length;
        if (length < 0 || end > this.length) throw new RangeError('A text claims more than the message holds');
        const text = readUtf8(this.bytes, this.position, end);
        this.position = end;
        return text;
    }

    /** How many elements a list has; refused when so many, of at least `least` bytes each, can't follow. */
    readCount(least: number): number {
        const count = this.readShort();
        if (count < 0 || count * least > this.length - this.position) {
            throw new RangeError('A list claims more than the message holds');
        }
        return count;
    }
}

const intAt = (bytes: Uint8Array, at: number): number =>
    ((bytes[at] as number) << 24) |
    ((bytes[at + 1] as number) << 16) |
    ((bytes[at + 2] as number) << 8) |
    (bytes[at + 3] as number);

/** By hand, since some hosts have no `TextDecoder`, and names are short. What is no text becomes U+FFFD. */
function readUtf8(bytes: Uint8Array, start: number, end: number): string {
    let text = '';
    for (let at = start; at < end; ) {
        const first = bytes[at++] ?? 0;
        if (first < 0x80) {
            text += String.fromCharCode(first);
            continue;
        }
        const more = first < 0xc2 || first > 0xf4 ? 0 : first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
        let code = first & (0x3f >> more);
        let left = more;
        while (left > 0 && at < end && ((bytes[at] ?? 0) & 0xc0) === 0x80) {
            code = (code << 6) | ((bytes[at++] ?? 0) & 0x3f);
            left--;
        }
        const least = more === 3 ? 0x10000 : more === 2 ? 0x800 : 0x80;
        const isText = more > 0 && left === 0 && code >= least && code <= 0x10ffff && (code & 0x1ff800) !== 0xd800;
        text += String.fromCodePoint(isText ? code : 0xfffd);
    }
    return text;
}
