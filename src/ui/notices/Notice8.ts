import { Group } from '#kit/Group';
import { removeTweens, tween } from '#platform/tween';
import { Notice8Item } from './Notice8Item';

/** Tells that a set of equipment has become stronger or weaker, one change after the other. */
export class Notice8 {
    private readonly dataArr: boolean[] = [];
    private isShowing = false;
    private readonly mainGrp = new Group();
    private readonly notice8Item = new Notice8Item();

    constructor(layer: Group) {
        this.mainGrp.touchChildren = false;
        this.notice8Item.anchorX = 0.5;
        layer.addChild(this.mainGrp);
    }

    /** `up`: it has become stronger. */
    show(up: boolean): void {
        this.dataArr.push(up);
        if (!this.isShowing) this.next();
    }

    initPosition(width: number, height: number): void {
        this.mainGrp.y = height / 2;
        this.notice8Item.x = width / 2;
    }

    clear(): void {
        this.dataArr.length = 0;
        this.next();
    }

    private next(): void {
        const { notice8Item: banner } = this;
        const up = this.dataArr.shift();
        removeTweens(banner);
        this.isShowing = up !== undefined;
        if (up === undefined) return banner.removeFromParent();
        this.mainGrp.addChild(banner);
        banner.data = up;
        banner.alpha = 1;
        tween<Notice8Item>(banner)
            .to({ scaleX: 0.95, scaleY: 0.95 }, 100)
            .to({ scaleX: 1, scaleY: 1 }, 80)
            .wait(2000)
            .to({ alpha: 0 }, 500)
            .call(() => this.next());
    }
}
