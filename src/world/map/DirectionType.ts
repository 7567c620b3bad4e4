/** The eight ways a figure faces: 0 up, then clockwise. */
export class DirectionType {
    static readonly UP = 0;
    static readonly RIGHT_UP = 1;
    static readonly RIGHT = 2;
    static readonly RIGHT_DOWN = 3;
    static readonly DOWN = 4;
    static readonly LEFT_DOWN = 5;
    static readonly LEFT = 6;
    static readonly LEFT_UP = 7;
    /** No direction given: a figure keeps its own, a preview looks at the viewer. */
    static readonly NONE = -1;

    /** For figures drawn in the four slanting directions only: the nearest one that looks left, or right. */
    static readonly EIGHT_FROM_FOUR_DIRS_LEFT: readonly number[] = [7, 7, 5, 5, 5, 5, 5, 7];
    static readonly EIGHT_FROM_FOUR_DIRS_RIGHT: readonly number[] = [1, 1, 3, 3, 3, 3, 3, 1];
}
