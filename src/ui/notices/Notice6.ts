import { mousePiont } from '#core/mStage';
import type { Group } from '#kit/Group';
import { Easing, removeTweens, tween } from '#platform/tween';
import { NoticeItem } from './NoticeItem';

const [RISES, TIME] = [48, 1100];

/** A refusal at the pointer. */
export class Notice6 {
    private readonly line = new NoticeItem();

    constructor(private readonly layer: Group) {
        Object.assign(this.line, { anchorX: 0.5, touchChildren: false });
    }

    show(text: string, colour: number): void {
        const { line } = this;
        const { x, y } = mousePiont;
        removeTweens(line);
        line.write(text, colour);
        Object.assign(line, { x, y: y - 40, alpha: 1 });
        this.layer.addChild(line);
        tween(line)
            .to({ y: y - 40 - RISES }, TIME, Easing.Cubic.Out)
            .to({ alpha: 0 }, 300)
            .call(() => this.clear());
    }

    clear(): void {
        removeTweens(this.line);
        this.line.removeFromParent();
    }
}
