/** Where the keys 21 to 28 stand in their ring: closed around the attack, or in one long arc that can be turned. */
export const KEY_PLACES: Record<'closed' | 'long', readonly (readonly [x: number, y: number])[]> = {
    closed: [
        [50, 190],
        [70, 120],
        [116, 60],
        [192, 35],
        [0, 129],
        [30, 45],
        [100, -20],
        [180, -42],
    ],
    long: [
        [50, 190],
        [70, 120],
        [116, 60],
        [192, 35],
        [278, 30],
        [357, 50],
        [416, 116],
        [457, 192],
    ],
};
