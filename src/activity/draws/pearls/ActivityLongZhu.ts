/*
 * Gives the shared pearl page its first look: the plain cell, a help button, a countdown with a
 * prefix and the common store opened at one tab. `PearlPage` calls `showTime` at the end of its
 * `refr` and `openStore` from its button.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityLongZhuCell } from './ActivityLongZhuCell';
import { PearlPage } from './PearlPage';

const [RULES, WISHES, STYLE] = [2657, 8, 46];

/** Pearls for hunts; what they bring is exchanged in the store of wishes. */
export class ActivityLongZhu extends skinned(PearlPage, 'ActivityLongZhuSkin') {
    protected override readonly cell = ActivityLongZhuCell;

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
    }

    protected override showTime(): void {
        // The label shows only while the activity is open with time remaining; otherwise no
        // countdown is started.
        const time = ActivityTimeUtil.checkActivityLastTime(this.actMsg);
        this.txt_time.visible = Boolean(time?.open && time.timedis > 0);
        if (!this.txt_time.visible) return;
        this.showTimeLeft(this.txt_time, {
            prefixStyle: STYLE,
            // Hides the label when time runs out while the page is open.
            end: () => {
                this.txt_time.visible = false;
            },
        });
    }

    protected override openStore(): void {
        uim.show(UIType.StorePop, new UIData(undefined, WISHES));
    }
}
