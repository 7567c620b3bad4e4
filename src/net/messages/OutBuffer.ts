/*
 * Writes values one after another into a byte array that grows as needed, and hands out a copy of
 * the part in use. One buffer serves many messages: `clear` first, then the writes in the order
 * the reader expects, then `getBuffer`. Numbers of fixed size go high byte first; a varint takes 7
 * bits a byte, lowest first, with its sign in the lowest bit.
 */
import { MOST_VARINT } from './InBuffer';
import { Long, type LongLike } from './Long';

/** Most elements of a list. */
const MOST_ELEMENTS = 0x7fff;

/** Collects the body of one message. */
export class OutBuffer {
    private bytes = new Uint8Array(64);
    private length = 0;

    /** The bytes written since the last `clear`, as a copy. */
    getBuffer(): Uint8Array {
        return this.bytes.slice(0, this.length);
    }

    clear(): void {
        this.length = 0;
    }

    /** What follows the point of a fraction is dropped. */
    writeVarInt(value: number): void {
        // The sign moves to the lowest bit: 0, -1, 1, -2 become 0, 1, 2, 3, so small negatives
        // stay short. 300 becomes 600 and is written as d8 04.
        let rest = (value << 1) ^ (value >> 31);
        // The line above holds for whole numbers from -(2 ** 30) to 2 ** 30 - 1. Fractions, NaN
        // and larger values need plain arithmetic until the rest is below 2 ** 28.
        if (value !== value >> 0 || rest < 0) {
            const whole = Math.trunc(value);
            if (!(Math.abs(whole) <= MOST_VARINT)) throw new RangeError(`${value} is no number for a message`);
            let large = whole < 0 ? -whole * 2 - 1 : whole * 2;
            for (; large >= 2 ** 28; large = Math.floor(large / 128)) this.writeByte((large % 128) | 0x80);
            rest = large;
        }
        for (; rest > 0x7f; rest >>>= 7) this.writeByte((rest & 0x7f) | 0x80);
        this.writeByte(rest);
    }

    writeByte(value: number): void {
        if (this.length === this.bytes.length) this.grow(1);
        this.bytes[this.length++] = value;
    }

    writeBoolean(value: boolean): void {
        this.writeByte(value ? 1 : 0);
    }

    writeShort(value: number): void {
        this.writeByte(value >> 8);
        this.writeByte(value);
    }

    writeInt(value: number): void {
        this.writeShort(value >> 16);
        this.writeShort(value);
    }

    writeLong(value: LongLike): void {
        const long = Long.from(value);
        this.writeInt(long.getHigh());
        this.writeInt(long.getLow());
    }

    writeString(text: string): void {
        let size = 0;
        // Half a surrogate pair counts 3 bytes, as does the 0xfffd that `writeChar` puts in its
        // place, so the size written first matches the bytes.
        for (const char of text) size += utf8Size(char.codePointAt(0) ?? 0);
        this.writeVarInt(size);
        this.grow(size);
        for (const char of text) this.writeChar(char.codePointAt(0) ?? 0);
    }

    /** The number of elements that follow. */
    writeCount(count: number): void {
        if (count > MOST_ELEMENTS) throw new RangeError(`A list of ${count} is too long for a message`);
        this.writeShort(count);
    }

    private writeChar(code: number): void {
        if ((code & 0x1ff800) === 0xd800) code = 0xfffd; // half a character
        const size = utf8Size(code);
        if (size === 1) {
            this.writeByte(code);
            return;
        }
        // The array keeps the low 8 bits only: for é (0xe9) 0x3c0 | 3 is stored as c3, and the
        // loop adds a9.
        this.writeByte((0xf00 >> size) | (code >> (6 * (size - 1)))); // the first byte tells how many follow
        for (let left = size - 2; left >= 0; left--) this.writeByte(0x80 | ((code >> (6 * left)) & 0x3f));
    }

    private grow(more: number): void {
        if (this.length + more <= this.bytes.length) return;
        const larger = new Uint8Array(Math.max(this.bytes.length * 2, this.length + more));
        larger.set(this.bytes);
        this.bytes = larger;
    }
}

const utf8Size = (code: number): number => (code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4);
