/** The picture of one of the first three places; '' for all others, which are written. */
export const placeSign = (rank: number): string => (rank >= 1 && rank <= 3 ? `hgfight_rank_icon${rank}` : '');
