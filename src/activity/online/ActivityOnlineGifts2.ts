import { skinned } from '#kit/skins/skinned';
import { OnlinePage } from './OnlinePage';

/** Rewards for time in the game. */
export class ActivityOnlineGifts2 extends skinned(OnlinePage, 'ActivityOnlineGiftsSkin2') {
    override refr(): void {
        super.refr();
        if (this.isShowCountDown()) this.showTimeLeft(this.txt_time);
        else this.txt_time.text = '';
    }

    /** Whether the page tells how long the activity lasts. */
    protected isShowCountDown(): boolean {
        return false;
    }
}
