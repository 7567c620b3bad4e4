import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { LevelAlthleticsRender } from '../../competition/LevelAlthleticsRender';
import { leaveActivities } from '../../framework/leaveActivities';
import type { GoalEntry, Offer } from '../../goals/GoalCell';

/** Kind of activity whose goals lead to where they are reached. */
const LEADING = 19828;

/** One goal of a competition in which something grows. */
export class zhenfaJingJiRender extends LevelAlthleticsRender {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        if (this.data) this.txt_goal.runs = Html.toEle(this.data.config.goalShow);
    }

    protected override offer({ msg }: GoalEntry): Offer {
        return msg.activityType === LEADING ? 'go' : null;
    }

    /** Closes the window once the player is on the way. */
    protected override lead(activity: Row<'activitys'>): void {
        super.lead(activity);
        leaveActivities();
    }
}
