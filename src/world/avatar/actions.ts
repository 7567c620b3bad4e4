/** What figures do; `alone`: a weapon that nobody holds. */
export const Action = { stand: 1, move: 3, attack: 4, cast: 5, die: 10, alone: 98, preview: 99 } as const;

/** Play count without end. */
export const LOOP = -1;

/** On the map these end by themselves. */
export const isPlayedOnce = (action: number): boolean =>
    action === Action.attack || action === Action.cast || action === Action.die;

export const isSwing = (action: number): boolean => action === Action.attack || action === Action.cast;
