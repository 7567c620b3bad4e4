import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { BossEventPage } from './BossEventPage';

/** The boss that leaves red packets. */
export class ActivityHongBaoBoss extends skinned(BossEventPage, 'ActivityHongBaoBossSkin') {
    override refr(): void {
        super.refr();
        gd.activity.checkHongBaoBossH = false; // seen
    }
}
