import { ActivityOnlineGifts2 } from './ActivityOnlineGifts2';

/** The same for activities that end. */
export class ActivityOnlineGifts2_2 extends ActivityOnlineGifts2 {
    protected override isShowCountDown(): boolean {
        return true;
    }
}
