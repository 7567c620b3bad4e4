/*
 * Shows timed and paid packs in a skin of their own, with a button that opens the activity's
 * description as its rules.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { TimedPackCell } from './TimedPackCell';
import { TimedPackPage } from './TimedPackPage';

class ContentLiBaoCell extends skinned(TimedPackCell, 'ContentLiBaoRenderSkin') {
    /**
     * This skin has no separate label for the countdown of a free pack, so `TimedPackCell` writes
     * it into `txt_limit`.
     */
    protected override get waiting() {
        return this.txt_limit;
    }
}

/** Packs for money, and free ones at their time. */
export class ContentLiBao extends skinned(TimedPackPage, 'ContentLiBaoSkin') {
    protected override readonly cell = ContentLiBaoCell;

    override myCreated(): void {
        super.myCreated();
        const showRules = () => uim.show(UIType.HelpDescPop, new UIData(0, this.actMsg.description));
        this.addAutoEventListener(showRules, this.btn_tips);
    }
}
