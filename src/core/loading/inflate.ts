const MOST_BITS = 15;
const END_OF_BLOCK = 256;
/** The order in which a block writes the lengths of the codes for its code lengths. */
const ORDER = [16, 17, 18, 0, 8, 7, 9, 6, 10, 5, 11, 4, 12, 3, 13, 2, 14, 1, 15];

/** Codes that stand for a range: its first value, and how many further bits say which value of it. */
function ranges(first: number, bits: readonly number[]): { base: Uint16Array; bits: Uint8Array } {
    const base = new Uint16Array(bits.length);
    let value = first;
    for (const [code, more] of bits.entries()) {
        base[code] = value;
        value += 1 << more;
    }
    return { base, bits: Uint8Array.from(bits) };
}

const steps = (plain: number, repeat: number, groups: number): number[] => [
    ...Array<number>(plain).fill(0),
    ...Array.from({ length: groups * repeat }, (_, index) => 1 + Math.floor(index / repeat)),
];

const LENGTHS = ranges(3, steps(8, 4, 5));
const DISTANCES = ranges(1, steps(4, 2, 13));
const LONGEST = 285; // the one length code beyond the ranges: 258

/** Codes of up to 15 bits in one table: code (lowest bit first) -> symbol * 16 + length. */
function tableOf(lengths: Uint8Array): Uint16Array {
    const table = new Uint16Array(1 << MOST_BITS);
    let code = 0;
    for (let length = 1; length <= MOST_BITS; length++, code <<= 1) {
        for (let symbol = 0; symbol < lengths.length; symbol++) {
            if (lengths[symbol] !== length) continue;
            let reversed = 0;
            for (let bit = 0; bit < length; bit++) reversed |= ((code >> bit) & 1) << (length - 1 - bit);
            for (let at = reversed; at < table.length; at += 1 << length) table[at] = (symbol << 4) | length;
            code++;
        }
    }
    return table;
}

const fixed = (): [Uint16Array, Uint16Array] => {
    const lengths = Uint8Array.from({ length: 288 }, (_, symbol) =>
        symbol < 144 ? 8 : symbol < 256 ? 9 : symbol < 280 ? 7 : 8,
    );
    return [tableOf(lengths), tableOf(new Uint8Array(30).fill(5))];
};

class Reader {
    private held = 0;
    private count = 0;

    constructor(
        private readonly bytes: Uint8Array,
        private at: number,
    ) {}

    bits(count: number): number {
        this.fill(count);
        const value = this.held & ((1 << count) - 1);
        this.held >>>= count;
        this.count -= count;
        return value;
    }

    symbol(table: Uint16Array): number {
        this.fill(MOST_BITS);
        const entry = table[this.held & 0x7fff] ?? 0;
        if (entry === 0) throw new RangeError('The packed data is damaged');
        this.held >>>= entry & 15;
        this.count -= entry & 15;
        return entry >> 4;
    }

    /** Stored bytes begin at the next whole one. */
    stored(): Uint8Array {
        this.at -= this.count >> 3;
        this.held = 0;
        this.count = 0;
        const length = (this.bytes[this.at] ?? 0) | ((this.bytes[this.at + 1] ?? 0) << 8);
        this.at += 4 + length;
        if (this.at > this.bytes.length) throw new RangeError('The packed data ends too soon');
        return this.bytes.subarray(this.at - length, this.at);
    }

    private fill(count: number): void {
        while (this.count < count) {
            if (this.at > this.bytes.length + 2) throw new RangeError('The packed data ends too soon');
            this.held |= (this.bytes[this.at++] ?? 0) << this.count;
            this.count += 8;
        }
    }
}

/** Unpacks a zlib stream. Damaged data gives a `RangeError`. */
export function inflate(bytes: Uint8Array): Uint8Array {
    if (((bytes[0] ?? 0) & 15) !== 8 || (((bytes[0] ?? 0) << 8) | (bytes[1] ?? 0)) % 31 !== 0)
        throw new RangeError('This is no packed data');
    const input = new Reader(bytes, 2);
    let output = new Uint8Array(bytes.length * 4);
    let length = 0;
    const room = (more: number): void => {
        if (length + more <= output.length) return;
        const larger = new Uint8Array(Math.max(output.length * 2, length + more));
        larger.set(output);
        output = larger;
    };
    for (let isLast = false; !isLast; ) {
        isLast = input.bits(1) === 1;
        const kind = input.bits(2);
        if (kind === 0) {
            const stored = input.stored();
            room(stored.length);
            output.set(stored, length);
            length += stored.length;
            continue;
        }
        if (kind === 3) throw new RangeError('The packed data is damaged');
        const [literals, distances] = kind === 1 ? fixed() : ownCodes(input);
        for (let symbol = input.symbol(literals); symbol !== END_OF_BLOCK; symbol = input.symbol(literals)) {
            if (symbol < END_OF_BLOCK) {
                room(1);
                output[length++] = symbol;
                continue;
            }
            const size = symbol === LONGEST ? 258 : ranged(input, LENGTHS, symbol - 257);
            const from = length - ranged(input, DISTANCES, input.symbol(distances));
            if (from < 0) throw new RangeError('The packed data is damaged');
            room(size);
            for (let index = 0; index < size; index++) output[length++] = output[from + index] ?? 0;
        }
    }
    return output.subarray(0, length);
}

const ranged = (input: Reader, { base, bits }: typeof LENGTHS, code: number): number =>
    (base[code] ?? 0) + input.bits(bits[code] ?? 0);

/** The codes that a block brings along. */
function ownCodes(input: Reader): [Uint16Array, Uint16Array] {
    const [literals, distances, own] = [input.bits(5) + 257, input.bits(5) + 1, input.bits(4) + 4];
    const ownLengths = new Uint8Array(19);
    for (const symbol of ORDER.slice(0, own)) ownLengths[symbol] = input.bits(3);
    const table = tableOf(ownLengths);
    const lengths = new Uint8Array(literals + distances);
    for (let at = 0; at < lengths.length; ) {
        const symbol = input.symbol(table);
        if (symbol < 16) lengths[at++] = symbol;
        else {
            const before = symbol === 16 ? (lengths[at - 1] ?? 0) : 0;
            const times = symbol === 16 ? 3 + input.bits(2) : symbol === 17 ? 3 + input.bits(3) : 11 + input.bits(7);
            lengths.fill(before, at, at + times);
            at += times;
        }
    }
    return [tableOf(lengths.subarray(0, literals)), tableOf(lengths.subarray(literals))];
}
