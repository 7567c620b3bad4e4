import { filters } from '#platform/filters';

/** Filters by what they say: assign them in a list, and `null` to take them off. */
export const FilterUtil = {
    /** What can't be used now. */
    FILTER_GRAY: filters.gray,
    FILTER_GREEN: filters.green,
    FILTER_RED: filters.red,
    FILTER_FROZEN: filters.frozen,
    FILTER_MABI: filters.numb,
    /** A chosen button. */
    GROW_YELLOW2: filters.yellowGlow,
};
