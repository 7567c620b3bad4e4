import { Group } from '#kit/Group';
import { Image } from '#kit/Image';

/** The badge of a platform's members, beside their names. */
export class BlueVipComponent extends Group {
    private readonly badge = this.addChild(new Image());

    constructor() {
        super();
        Object.assign(this, { width: 35, height: 32 });
        Object.assign(this.badge, { horizontalCenter: 0, verticalCenter: 0 });
    }

    setdata(_isMember: boolean, level: number, yearPay: boolean, luxury: boolean): void {
        this.showIcon(`icon_birxa_vip_0${Math.max(1, Math.min(9, level))}`);
        this.badge.tint = luxury ? 0xffd070 : yearPay ? 0xffffff : 0xb8d8ff;
    }

    /** `_isAlone`: nothing else is drawn beside it. */
    showIcon(picture: string, _isAlone = true): void {
        this.badge.source = picture;
    }
}
