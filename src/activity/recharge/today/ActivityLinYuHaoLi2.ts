import { skinned } from '#kit/skins/skinned';
import { TodaySumPage } from './TodaySumPage';

/** The same for a larger sum; its button calls when the gift is due. */
export class ActivityLinYuHaoLi2 extends skinned(TodaySumPage, 'ActivityLinFuHaoLiSkin2') {
    protected override updateInfo(): void {
        super.updateInfo();
        this.updateHint(this.btn_get, this.rewardState === 1);
    }
}
