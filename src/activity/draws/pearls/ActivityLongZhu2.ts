/*
 * Gives the shared pearl page its second look, with named pearls, a plain countdown and a separate
 * exchange window. The order of work stays with `PearlPage`, which calls the two overrides below.
 */
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { ActivityLongZhuCell2 } from './ActivityLongZhuCell2';
import { PearlPage } from './PearlPage';

/** Pearls with names; what they bring is exchanged in a store of their own. */
export class ActivityLongZhu2 extends skinned(PearlPage, 'ActivityLongZhuSkin2') {
    protected override readonly cell = ActivityLongZhuCell2;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.showHelp, this.btn_help);
    }

    override refr(): void {
        super.refr();
        // The button shows only if `hasWindow` knows the exchange window, so that it does not lead
        // nowhere.
        this.btn_store.visible = hasWindow(UIType.LongZhuStoreDialog);
    }

    protected override showTime(): void {
        this.showTimeLeft(this.txt_time, { style: TextStyle.good });
    }

    protected override openStore(): void {
        uim.show(UIType.LongZhuStoreDialog);
    }
}
