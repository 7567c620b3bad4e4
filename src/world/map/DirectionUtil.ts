import { DirectionType } from './DirectionType';
import { GameDefine } from './GameDefine';

/** One step in each direction, in cells. */
export const STEP_X: readonly number[] = [0, 1, 1, 1, 0, -1, -1, -1];
export const STEP_Y: readonly number[] = [-1, -1, 0, 1, 1, 1, 0, -1];

/** Directions between cells and from angles. */
export class DirectionUtil {
    /** The direction from the first cell to the second, `NONE` for the same cell. */
    static getForwardByGridXY(fromX: number, fromY: number, toX: number, toY: number): number {
        if (toX === fromX && toY === fromY) return DirectionType.NONE;
        const x = (toX - fromX) * GameDefine.MAP_GRID_WIDTH; // as it looks: cells are wider than high
        const y = (toY - fromY) * GameDefine.MAP_GRID_HEIGHT;
        return DirectionUtil.getDirByAngle((Math.atan2(-y, x) * 180) / Math.PI);
    }

    /** `angle`: degrees counter-clockwise from the right, as a thumb steers. */
    static getDirByAngle(angle: number): number {
        const eighths = Math.round((90 - angle) / 45);
        return ((eighths % 8) + 8) % 8;
    }

    /** The neighbouring cell in a direction. */
    static addNode(x: number, y: number, direction: number): [x: number, y: number] {
        return [x + (STEP_X[direction] ?? 0), y + (STEP_Y[direction] ?? 0)];
    }
}
