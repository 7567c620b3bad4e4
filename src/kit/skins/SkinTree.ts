/** What a skin file is compiled to. */
export interface SkinTree extends SkinNode {
    /** The states it knows, besides the one in which nothing is changed. */
    states?: string[];
}

/** One control: its class, what is set on it, and what lies in it. */
export interface SkinNode {
    /** Name of the control's class; the outermost node is the control that wears the skin. */
    tag: string;
    id?: string;
    set?: SkinValues;
    /** What is set while the skin is in a state; leaving it sets the old values again. */
    in?: Record<string, SkinValues>;
    children?: SkinNode[];
}

/** Name -> value; "caption.size" is the size of the caption that belongs to the control. */
export interface SkinValues {
    [name: string]: SkinValue;
}

export type SkinValue = string | number | boolean | number[] | SkinReference;

/** A value that markup can only describe. */
export type SkinReference =
    | { layout: string; options: LayoutValues }
    /** Another part of the skin. */
    | { part: string }
    /** The radio group of this name; it is a part, too. */
    | { group: string }
    | { filter: string }
    /** A class. */
    | { control: string };

export type LayoutValues = Record<string, number | string | number[][]>;
