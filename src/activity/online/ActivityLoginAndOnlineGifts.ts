/*
 * Lists the time rewards of the activity whose id is in showGroup, with this activity's own first
 * goal among them.
 */
import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { goalsOf } from '../model/ActivityGoals';
import { OnlinePage } from './OnlinePage';

/** A reward for coming, among those of another activity for staying. */
export class ActivityLoginAndOnlineGifts extends skinned(OnlinePage, 'ActivityLoginAndOnlineGiftsSkin') {
    /**
     * Without such an activity this is 0, and refr then sends no request.
     */
    protected override get onlineId(): number {
        return cm.activitys[this.actMsg.showGroup]?.id ?? 0;
    }

    protected override get goal(): Row<'activitygoals'> | undefined {
        return goalsOf(this.actMsg.id)[0];
    }
}
