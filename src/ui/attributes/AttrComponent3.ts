import { AttrComponent } from './AttrComponent';

/** The same with its markers further to the right. */
export class AttrComponent3 extends AttrComponent {
    constructor(size?: number, maxWidth?: number, color?: number) {
        super(size, maxWidth, color);
    }

    protected override get markerX(): number {
        return 220;
    }
}
