/** What may stand for a 64-bit whole number when one is written or compared. */
export type LongLike = number | { toNumber(): number; toString(): string };

const HALF = 4294967296;
/** Beyond this upper half a number is no longer exact. */
const EXACT = 0x200000;

/**
 * A 64-bit signed whole number in two halves: ids of roles, items, guilds, and large amounts.
 * Equal values give equal texts, so `toString()` is the key of a dictionary.
 */
export class Long {
    static readonly Zero = new Long(0, 0);

    private constructor(
        private readonly high: number,
        private readonly low: number,
    ) {}

    /** The upper half is signed, the lower one may be given either way. */
    static create(high: number, low: number): Long {
        return new Long(high | 0, low | 0);
    }

    static createLongFromNumber(value: number): Long {
        const high = Math.floor(value / HALF);
        return Long.create(high, value - high * HALF);
    }

    /** From decimal text; anything else gives 0. */
    static createFromStr(text: string): Long {
        const value = Number(text);
        if (Number.isSafeInteger(value)) return Long.createLongFromNumber(value);
        if (!/^-?\d+$/.test(text)) return Long.Zero;
        const whole = BigInt.asIntN(64, BigInt(text));
        return Long.create(Number(whole >> 32n), Number(BigInt.asIntN(32, whole)));
    }

    static from(value: LongLike): Long {
        if (value instanceof Long) return value;
        return typeof value === 'number' ? Long.createLongFromNumber(value) : Long.createFromStr(value.toString());
    }

    getHigh(): number {
        return this.high;
    }

    getLow(): number {
        return this.low;
    }

    toNumber(): number {
        return this.high * HALF + (this.low >>> 0);
    }

    toNumber2(): number {
        return this.toNumber();
    }

    toString(): string {
        if (this.high >= -EXACT && this.high < EXACT) return String(this.toNumber());
        return String((BigInt(this.high) << 32n) | BigInt(this.low >>> 0));
    }

    toLongString(): string {
        return this.toString();
    }

    isZero(): boolean {
        return this.high === 0 && this.low === 0;
    }

    equals(other: LongLike | null | undefined): boolean {
        if (other === null || other === undefined) return false;
        const { high, low } = Long.from(other);
        return this.high === high && this.low === low;
    }

    /** Below 0 when this is the smaller one, as sorting wants it. */
    compare(other: LongLike): number {
        const { high, low } = Long.from(other);
        return this.high - high || (this.low >>> 0) - (low >>> 0);
    }
}
