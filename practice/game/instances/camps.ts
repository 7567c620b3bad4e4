/** Where both sides of a battle begin: far enough from the land's edges to be seen beside a phone's panels. */
export const [WEST, EAST] = [
    { x: 9, y: 20 },
    { x: 46, y: 20 },
] as const;
