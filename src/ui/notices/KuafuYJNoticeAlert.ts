import { Lang } from '#core/Lang';
import type { Group } from '#kit/Group';
import { NoticeItem } from './NoticeItem';

/** Stands on the screen while the ruins of other servers may be entered. */
export class KuafuYJNoticeAlert {
    private readonly line = new NoticeItem();

    constructor(private readonly layer: Group) {
        Object.assign(this.line, { anchorX: 0.5, touchChildren: false, size: 24 });
    }

    show(): void {
        this.line.write(Lang.get('跨服遗迹已经开启，请诸位侠士速速前往！'), 0xffe440);
        this.layer.addChild(this.line);
    }

    clear(): void {
        this.line.removeFromParent();
    }

    initPosition(width: number, _height: number): void {
        Object.assign(this.line, { x: width / 2, y: 170 });
    }
}
