import { GlobelUtil } from '#core/GlobelUtil';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIBase } from '#ui/UIBase';

/** Where the bag's button stands on the touch layout, from the right and the lower edge of the stage. */
const BAG = { right: 64, bottom: 480 };

/** The root of the touch screen: opens its parts. */
export class MainUICtrlB extends UIBase {
    override refr(): void {
        super.refr();
        this.touchEnabled = false;
        uim.show(UIType.HomeUIVirtual);
    }

    override onResize(width: number, height: number): void {
        GlobelUtil.pointsDic.bag = { x: width - BAG.right, y: height - BAG.bottom };
    }
}
