/** For each direction the layers from the bottom up. */
export type SortTable = readonly (readonly number[])[];

const UP = [3, 2, 8, 1, 5, 6];
const RIGHT_UP = [1, 5, 2, 3, 8, 6];
const LEFT_UP = [2, 1, 5, 3, 8, 6];
const LEFT_DOWN = [3, 1, 2, 6, 8, 5];

const FIGHTING: SortTable = [
    UP,
    RIGHT_UP,
    [1, 5, 6, 2, 3, 8],
    [3, 1, 2, 6, 8, 5],
    [3, 2, 1, 6, 8, 5],
    LEFT_DOWN,
    [1, 5, 6, 3, 2, 8],
    LEFT_UP,
];

/** Which layer of an avatar lies over which, by direction (0 up, then clockwise) and action. */
export class SkinSorts {
    static readonly dir_type_sort: SortTable = [
        UP,
        RIGHT_UP,
        [6, 1, 5, 2, 3, 8],
        [1, 2, 6, 3, 8, 5],
        [3, 1, 2, 6, 8, 5],
        LEFT_DOWN,
        [3, 6, 1, 5, 2, 8],
        LEFT_UP,
    ];
    static readonly run_dir_type_sort: SortTable = [
        UP,
        RIGHT_UP,
        [1, 5, 6, 2, 3, 8],
        [1, 2, 6, 3, 8, 5],
        [3, 2, 1, 6, 8, 5],
        LEFT_DOWN,
        [3, 1, 5, 6, 2, 8],
        LEFT_UP,
    ];
    static readonly attack_dir_type_sort = FIGHTING;
    static readonly attack2_dir_type_sort = FIGHTING;
    /** Standing without a direction. */
    static readonly dir_type_sort2: SortTable = SkinSorts.dir_type_sort.map((row, direction) =>
        direction === 4 ? [3, 2, 1, 6, 8, 5] : row,
    );
}
