import { Notif, type NotifArgs } from '#core/Notif';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../ActivityPage';
import { holdersOf, type Ranked } from './rankRows';

/** A page with the ranking of its activity. */
export abstract class RankingPage extends ActivityPage {
    /** News that change what the player has reached. */
    protected readonly ownNews: readonly number[] = [Notif.ownActivityRankChanged];

    override refr(): void {
        super.refr();
        ActivityModel.ins().send27(this.actMsg.id); // answered by `activityRanksChanged`
        this.updateInfo();
    }

    override update(...[id, data]: NotifArgs): void {
        const isOwnGroup = (data as { groupId?: number } | undefined)?.groupId === this.actMsg.group;
        if (id === Notif.activityRanksChanged ? isOwnGroup : this.ownNews.includes(id)) this.redraw(this.updateInfo);
    }

    abstract updateInfo(): void;

    protected get holders(): Ranked[] {
        return holdersOf(this.actMsg);
    }
}
