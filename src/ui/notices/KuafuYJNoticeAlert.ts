import { Lang } from '#core/Lang';
import type { Group } from '#kit/Group';
import { removeTweens, tween } from '#platform/tween';
import { belowRefusals } from './ErrorNotice';
import { NoticeItem } from './NoticeItem';

const [STAYS, FADES] = [10_000, 400];

/** Calls the player to the ruins of other servers, which may be entered now. */
export class KuafuYJNoticeAlert {
    private readonly line = new NoticeItem();

    constructor(private readonly layer: Group) {
        Object.assign(this.line, { anchorX: 0.5, touchChildren: false, size: 24 });
    }

    show(): void {
        this.line.write(Lang.get('跨服遗迹已经开启，请诸位侠士速速前往！'), 0xffe440);
        this.layer.addChild(this.line);
        removeTweens(this.line);
        this.line.alpha = 1;
        tween(this.line)
            .wait(STAYS)
            .to({ alpha: 0 }, FADES)
            .call(() => this.clear());
    }

    clear(): void {
        removeTweens(this.line);
        this.line.removeFromParent();
    }

    initPosition(width: number, height: number): void {
        Object.assign(this.line, { x: width / 2, y: belowRefusals(height) });
    }
}
