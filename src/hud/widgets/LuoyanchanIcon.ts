import { DateUtil } from '#core/DateUtil';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Holdings } from '#ui/life/Holdings';

/** An offer that ends soon, with its countdown. */
export class LuoyanchanIcon extends Group {
    private readonly icon = this.addChild(new Image('icon_limit_01'));
    private readonly txt_time = this.addChild(new Label());
    private readonly holdings = new Holdings();

    constructor() {
        super();
        this.icon.horizontalCenter = 0;
        Object.assign(this.txt_time, { size: 18, stroke: 2, wrap: false, horizontalCenter: 0, y: 44 });
        this.onDispose(() => this.holdings.release());
    }

    show(): void {
        this.visible = true;
    }

    showLuoyanchan(seconds: number): void {
        this.holdings.release();
        this.holdings.countDown(
            DateUtil.serverNow() / 1000 + seconds,
            left => {
                this.txt_time.text = DateUtil.getTimeStrHMS(left);
            },
            () => {
                this.visible = false;
            },
        );
    }
}
