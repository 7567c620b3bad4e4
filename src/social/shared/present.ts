/** A list without the records that the server has left out. */
export const present = <T>(list: readonly (T | null)[]): T[] => list.filter((entry): entry is T => entry !== null);
