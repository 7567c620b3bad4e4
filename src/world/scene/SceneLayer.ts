/** The scene's layers by id; from the bottom up they lie in the order of `DRAWING_ORDER`. */
export const SceneLayer = {
    /** Ground pictures. */
    tiles: 0,
    /** Small tiles and objects of maps that are drawn cell by cell. */
    smallTiles: 1,
    objects: 8,
    /** Marks on the ground: footprints, events. */
    groundEffects: 2,
    drops: 3,
    shadows: 4,
    effectsBelow: 5,
    /** Players, monsters, NPCs and their companions. */
    roles: 6,
    effectsAbove: 7,
    /** Name plates and what lies over figures. */
    info: 9,
    texts: 10,
    /** Numbers of blows. */
    hurts: 11,
} as const;

export const DRAWING_ORDER: readonly number[] = [0, 1, 8, 2, 3, 4, 5, 6, 7, 9, 10, 11];
