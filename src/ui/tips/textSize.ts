import { Capability } from '#core/Capability';

const SMALLEST = { mouse: 14, touch: 18 };

/** Text that is made for a monitor is set larger on phones, where one unit is half a point. */
export const textSize = (size: number): number =>
    Capability.mobileUI ? Math.max(SMALLEST.touch, size + 4) : Math.max(SMALLEST.mouse, size);
