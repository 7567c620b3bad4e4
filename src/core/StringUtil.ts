/** Enough digits for a rate, few enough to drop what binary fractions add. */
const exact = (value: number): number => Number(value.toPrecision(12));

/** Small operations on texts, and arithmetic that shows 0.3 for 0.1 + 0.2. */
export class StringUtil {
    static isEmpty(value: string | number | null | undefined): value is null | undefined | '' {
        return value === undefined || value === null || value === '';
    }

    static floatAdd(first: number, second: number): number {
        return exact(first + second);
    }

    static floatSub(first: number, second: number): number {
        return exact(first - second);
    }

    static floatMul(first: number, second: number): number {
        return exact(first * second);
    }

    static floatDiv(first: number, second: number): number {
        return exact(first / second);
    }

    /** "6#100" -> [6, 100]; an empty text has no numbers. */
    static splitNum(text: string | number | null | undefined, separator = '#'): number[] {
        if (StringUtil.isEmpty(text)) return [];
        return String(text).split(separator).map(Number);
    }
}
