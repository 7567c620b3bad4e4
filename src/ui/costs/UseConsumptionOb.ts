/** A cost and how it is shown. */
export class UseConsumptionOb {
    constructor(
        /** "1#5&2#10": ids of items and how many. */
        readonly cost: string,
        /** Before the counts; without one "消耗：". */
        readonly costStr = '',
        /** The number of a text style. */
        readonly fontStyle: number | string | null = null,
        /** Whether a button leads to ways of getting more. */
        readonly addbol = false,
        /** Shows held / needed instead of the needed count. */
        readonly needShowAll = false,
        /** Side by side, in `rowWidth` if that is given; else one below the other. */
        readonly row = true,
        readonly rowWidth = 0,
        /** Shortens large counts. */
        readonly showWan = false,
        /** Counts the bound twins, too. */
        readonly isAll = true,
    ) {}
}
