import type { Group } from '#kit/Group';
import { page } from '#platform/page';
import { removeTweens, tween } from '#platform/tween';
import { NoticeItem } from './NoticeItem';

const [APPEARS, FADES] = [160, 400];
/** More than this would tell of things long past. */
const MOST = 10;

/** Texts that stand on the screen one after the other. */
export class QueuedNotice extends NoticeItem {
    private readonly waiting: { text: string; colour: number }[] = [];
    private isShowing = false;

    constructor(
        private readonly layer: Group,
        size: number,
        private readonly stays: number,
    ) {
        super();
        Object.assign(this, { anchorX: 0.5, touchChildren: false, size });
    }

    show(text: string, colour = 0xffe440): void {
        if (!page.shown || this.waiting.length >= MOST) return;
        this.waiting.push({ text, colour });
        if (!this.isShowing) this.next();
    }

    clear(): void {
        this.waiting.length = 0;
        this.next();
    }

    private next(): void {
        const next = this.waiting.shift();
        this.isShowing = next !== undefined;
        removeTweens(this);
        if (!next) return this.removeFromParent();
        this.write(next.text, next.colour);
        this.alpha = 0;
        this.layer.addChild(this);
        tween<QueuedNotice>(this)
            .to({ alpha: 1 }, APPEARS)
            .wait(this.stays)
            .to({ alpha: 0 }, FADES)
            .call(() => this.next());
    }
}
