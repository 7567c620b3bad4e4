import type { Group } from '#kit/Group';
import { clock } from '#platform/clock';
import { page } from '#platform/page';
import { removeTweens, tween } from '#platform/tween';
import { NoticeItem } from './NoticeItem';

const [APPEARS, FADES] = [160, 400];
/** More than this, or after so many ms, would tell of things long past. */
const [MOST, PATIENCE] = [10, 10_000];

/** Texts that stand on the screen one after the other. */
export class QueuedNotice extends NoticeItem {
    /** Runs when a text has come or gone. */
    changed = (): void => {};
    private readonly waiting: { text: string; colour: number; since: number }[] = [];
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
        this.waiting.push({ text, colour, since: clock.now });
        if (!this.isShowing) this.next();
    }

    /** A window has opened or closed: nothing is shown on one. */
    makeRoom(): void {
        if (!this.isShowing || this.isCovered()) this.next();
    }

    clear(): void {
        this.waiting.length = 0;
        this.next();
    }

    protected isCovered(): boolean {
        return false;
    }

    private next(): void {
        while (this.waiting[0] && clock.now - this.waiting[0].since > PATIENCE) this.waiting.shift();
        const next = this.isCovered() ? undefined : this.waiting.shift();
        this.isShowing = next !== undefined;
        removeTweens(this);
        if (next) this.put(next);
        else this.removeFromParent();
        this.changed();
    }

    private put({ text, colour }: { text: string; colour: number }): void {
        this.write(text, colour);
        this.alpha = 0;
        this.layer.addChild(this);
        tween<QueuedNotice>(this)
            .to({ alpha: 1 }, APPEARS)
            .wait(this.stays)
            .to({ alpha: 0 }, FADES)
            .call(() => this.next());
    }
}
