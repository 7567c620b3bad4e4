import type { Control } from '#kit/Control';

/** Where an item slot lies; it is part of what is dragged. */
export const Place = { bag: 1, warehouse: 2, worn: 7, artifacts: 41, artifactSettings: 42 } as const;

/** Places that hold what the player wears. */
export const OWN_WORN: readonly number[] = [Place.worn, Place.artifacts, Place.artifactSettings];

/** Whether something was let go over a window. */
export const isOver = (window: Control, { x, y }: { x: number; y: number }): boolean => {
    const at = window.fromStage(x, y);
    return at.x >= 0 && at.y >= 0 && at.x < window.width && at.y < window.height;
};
