/**
 * Lists inside table texts. Each text is read once and its reading is kept, so never change what these answer.
 */

/** An item, or an attribute, and how many. */
export interface Amount {
    readonly id: number;
    readonly count: number;
}

/**
 * Numbers in one text of a table, "10#20#30". To the compiler it may be no text at all: so it refuses whoever shows it as it
 * stands, and `readNumbers` reads it.
 */
export type Numbers = string | (symbol & { joined: '#' });

/** Texts that tables hold come back all the time; texts made on the way (few, but endless) must not fill the memory. */
const MOST_KEPT = 20_000;

/** Keeps what `read` made of a text. */
export function onceByText<T>(read: (text: string) => T): (text: string) => T {
    const kept = new Map<string, T>();
    return text => {
        let made = kept.get(text);
        if (made === undefined) {
            made = read(text);
            if (kept.size >= MOST_KEPT) kept.clear();
            kept.set(text, made);
        }
        return made;
    };
}

const amounts = (text: string, separator: string): readonly Amount[] =>
    text
        .split(separator)
        .filter(Boolean)
        .map(entry => {
            const [id = 0, count = 0] = entry.split('#').map(Number);
            return { id, count };
        });

/** "1#5&2#10" */
export const readCost = onceByText(text => amounts(text, '&'));
/** "1#5|2#10" */
export const readAmounts = onceByText(text => amounts(text, '|'));
/** "1#5#7"; an empty text has no numbers. */
export const readNumbers = onceByText(text => (text ? text.split('#').map(Number) : [])) as (
    text: Numbers,
) => readonly number[];
