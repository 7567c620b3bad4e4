/*
 * Fills the reward list with what `onesOf` makes of the row's `param`, in place of the boxes that
 * the base page would open.
 */
import { skinned } from '#kit/skins/skinned';
import { onesOf } from '../onesOf';
import { BossEventPage } from './BossEventPage';

/** A boss comes at noon. */
export class ActivityBossComing extends skinned(BossEventPage, 'ActivityBossComingSkin') {
    override updateList(): void {
        this.list_reward.items = onesOf(String(this.actMsg.param));
    }
}
