/** A line of a buff list: one buff, or what stands for it. Times are server seconds. */
export interface ShownBuff {
    buffId?: number;
    endTime?: number;
    /** Until then the buff rests. */
    cdTime?: number;
    /** A number of the buff's text, or a text in its place. */
    param?: string | number;
    /** The buff that the operator gives. */
    operBuffId?: number;
}
