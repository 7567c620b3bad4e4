/*
 * Counts down from 5 in steps of a second and closes at 0, through the same closeUI that the
 * button calls. Both ways lead to closed, where a function given as data is called.
 */
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';

const NOTICE = 1503;

/** The notice at the start of play. What it was opened with runs once it closes, by its button or by itself. */
export class GameMemoryDialog extends skinned(PopUpBase, 'GameMemorySkin') {
    static readonly SHOW_SECONDS = 5;
    private seconds = 0;

    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        // Set on every refr, so a dialog that is opened again starts from the full time.
        this.seconds = GameMemoryDialog.SHOW_SECONDS;
        this.txt_desc.runs = Html.toEle(cm.lang[NOTICE]);
        this.showTime();
        this.every(1000, () => {
            this.seconds--;
            this.showTime();
            if (this.seconds <= 0) this.closeUI();
        });
    }

    override closed(): void {
        super.closed();
        const { data } = this.opd;
        // The data is dropped before the callback runs, so another closed can't call it twice, and
        // whatever the callback stores in opd is not overwritten.
        this.opd = new UIData();
        if (typeof data === 'function') data();
    }

    private showTime(): void {
        this.txt_time.text = this.seconds + Lang.get('秒');
    }
}
