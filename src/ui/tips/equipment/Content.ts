/** Texts that follow each other; empty ones take no room. */
export interface Entry {
    txt?: string;
    /** Attributes, one in a line. */
    attr?: string;
    /** Larger than `txt`. */
    txt2?: string;
}

/** An item with its small picture, and what it gives. */
export interface ItemLine {
    itemId: number;
    /** Text style of its name. */
    style: number;
    /** Room between picture and name. */
    gap?: number;
    txt?: string;
    attr?: string;
}

/** What the body of the tip is made of, from top to bottom. */
export type Content =
    /** A block begins with a line; `isBasic`: its attributes are compared with the worn piece. */
    | { block: readonly Entry[]; isBasic?: boolean }
    | { item: ItemLine }
    /** A stone in its hole; the first one begins with a line. */
    | { stone: { icon: string; txt: string; attr: string; isFirst: boolean } }
    /** A larger picture that lies beside the texts of the next block. */
    | { picture: number }
    /** An effect that does so. */
    | { glow: number }
    /** Ends what is no block. */
    | { line: true };

export const block = (...entries: Entry[]): Content => ({ block: entries });
