/** Text styles that say something by their colour, by their numbers in the table `textstyle`. */
export const TextStyle = {
    /** Is there, is enough, goes on. */
    good: 4013,
    /** Lacks, is over, is not there yet. */
    bad: 4012,
    plain: 4007,
    heading: 4003,
};
