import type { FederatedWheelEvent } from '#platform/display';

const LINE = 40;

/** How far a turn of the wheel scrolls, and whether sideways. */
export function readWheel({ deltaX, deltaY, deltaMode, shiftKey }: FederatedWheelEvent): {
    way: number;
    isAside: boolean;
} {
    const isAside = Math.abs(deltaX) > Math.abs(deltaY);
    return { way: (isAside ? deltaX : deltaY) * (deltaMode ? LINE : 1), isAside: isAside || shiftKey };
}
