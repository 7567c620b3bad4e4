/** What figures do. The numbers are those that the client asks for. */
export type ActionName = 'stand' | 'move' | 'attack' | 'cast' | 'die' | 'preview' | 'alone';

export interface Action {
    id: number;
    /** The same for all layers of a figure. */
    frames: number;
    /** Frames a second. */
    rate: number;
}

export const ACTIONS: Readonly<Record<ActionName, Action>> = {
    stand: { id: 1, frames: 6, rate: 5 },
    move: { id: 3, frames: 8, rate: 16 },
    attack: { id: 4, frames: 7, rate: 14 },
    cast: { id: 5, frames: 6, rate: 12 },
    die: { id: 10, frames: 6, rate: 10 },
    preview: { id: 99, frames: 6, rate: 5 },
    /** A weapon that nobody holds. */
    alone: { id: 98, frames: 1, rate: 1 },
};

/** Up, upper right, right, lower right and down; the client mirrors these for the other three. */
export const DIRECTIONS = [0, 1, 2, 3, 4] as const;
export type Direction = (typeof DIRECTIONS)[number];
export const DOWN = 4;
