/** Of several measurements: busy moments of the machine don't count. */
export const median = (values: readonly number[]): number =>
    [...values].sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;
