import { AttrComponent } from './AttrComponent';

/** The same for hosts that set its width and spacing afterwards; the markers stand at its right end. */
export class AttrComponent2 extends AttrComponent {
    constructor() {
        super(undefined, 208);
    }

    protected override get markerX(): number {
        return this._maxWidth - 20;
    }
}
