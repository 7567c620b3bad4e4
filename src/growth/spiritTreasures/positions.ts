/** Where magic treasures are worn. */
export const POSITIONS: readonly number[] = [221, 222, 223, 224, 225, 226, 227, 228, 229, 230, 231, 232];

/** What is worn there, in the same order. */
export const NAMES: readonly string[] = [
    ...['魑〓火狰神咒〓', '叱〓火犼神咒〓', '唳〓火凰神咒〓', '吟〓木蛟神咒〓', '憎〓木獬神咒〓', '魍〓木犴神咒〓'],
    ...['魅〓冰鸾神咒〓', '唁〓冰螭神咒〓', '魈〓冰貅神咒〓', '吒〓雷夔神咒〓', '魉〓雷狻神咒〓', '啼〓雷泽神咒〓'],
];

/** The first two have none. */
export const SHORT_NAMES: readonly string[] = ['', '', '鼓', '刃', '匣', '符', '剑', '扇', '珠', '兽', '链', '弓'];
