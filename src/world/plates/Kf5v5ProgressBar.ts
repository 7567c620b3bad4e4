import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Rect } from '#kit/Rect';

const FULL = 182;

/** How far a stronghold is taken; its middle stands over whoever guards it. */
export class Kf5v5ProgressBar extends Group {
    private readonly taken = new Rect();

    constructor() {
        super();
        this.touchEnabled = this.touchChildren = false;
        const back = Object.assign(new Image('bg_shenlonghy_04'), { x: -93, width: 186 });
        const bar = Object.assign(new Image('bg_shenlonghy_05'), { x: -91, y: 1, width: FULL });
        const text = Object.assign(new Label('占领中...'), { x: -75, y: 15, width: 150, align: 'center' as const });
        text.style = '4013';
        Object.assign(this.taken, { x: -91, y: 1, width: 0, height: 10 });
        for (const part of [back, bar, this.taken, text]) this.addChild(part);
        bar.mask = this.taken;
    }

    /** Without a target it stays as it is. */
    setProgress(progress: number, target: number): void {
        if (target) this.taken.width = FULL * Math.min(1, Math.max(0, progress / target));
    }
}
