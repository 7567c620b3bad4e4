/** The picture of one of the first three places; '' for all others, which are written. */
export const medalOf = (rank: number): string => (rank >= 1 && rank <= 3 ? `acti_rank${rank}` : '');
