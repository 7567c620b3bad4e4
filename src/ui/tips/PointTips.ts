import { TipBase } from '../TipBase';

const GAP = 8;
/** Where there is no room above the point, the tip stays clear of the finger. */
const FINGER = 44;

/** A tip at a point of the stage: above it, so that neither finger nor control is covered. */
export class PointTips extends TipBase {
    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        const above = this._showY - this.height - GAP;
        this.placeNear(this._showX, above > 0 ? above : this._showY + FINGER, width, height);
    }
}
