/** Where camp equipment is worn. */
export const POSITIONS = Array.from({ length: 10 }, (_, at) => 71 + at);
