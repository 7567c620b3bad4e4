import { Capability } from '#core/Capability';
import { ZizhiItemRender } from './ZizhiItemRender';

/** The same where the window takes the taps of touch screens. */
export class ZizhiItemRender1 extends ZizhiItemRender {
    protected override dataChanged(): void {
        super.dataChanged();
        if (Capability.mobileUI) this.touchGroup.touchEnabled = false;
    }
}
