import { Capability } from '#core/Capability';

const SMALLEST_ON_TOUCH = 18;

/** Text that is made for a monitor is set larger on phones, where one unit is half a point. */
export const textSize = (size: number): number => (Capability.mobileUI ? Math.max(SMALLEST_ON_TOUCH, size + 4) : size);
