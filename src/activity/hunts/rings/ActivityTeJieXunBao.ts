/*
 * Fits the ring hunt to an activity that brings its own name, famous item and milestone. Counts
 * are kept for each activity, and both result and count come under news of their own.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { RingHuntPage } from './RingHuntPage';

const MILESTONE = 1000;
/** Of the name, which has the time on its left. */
const [ROOM, SIZE] = [340, 44];

/** The hunt for special rings. */
export class ActivityTeJieXunBao extends skinned(RingHuntPage, 'ActivityTeJieXunBaoSkin') {
    protected override readonly resultNews = Notif.huntResultShown;
    protected override readonly countNews = Notif.ringHuntCountsChanged;
    /**
     * A run is confirmed when it ends or is cut, but a result shown without one is not.
     */
    protected override readonly confirms = { runs: true, reveals: false };

    override refr(): void {
        super.refr();
        this.txt_name.text = this.actMsg.name;
        // The text must be set first, as fitting depends on it.
        this.txt_name.fit(ROOM, SIZE);
    }

    protected override get famous(): number {
        return Number(this.actMsg.param);
    }

    protected override get counted(): number {
        return (gd.xunbao.teJieXunBaoCountDic[this.actMsg.id] ?? 0) % MILESTONE;
    }

    protected override get milestone(): number {
        const { id } = this.actMsg;
        // The last row of this activity with a num other than zero decides: 1000 gives 999.
        // Without one, the usual milestone stays.
        return Object.values(cm.fortreasures).reduce(
            (last, { activityId, num }) => (activityId === id && num ? num - 1 : last),
            super.milestone,
        );
    }

    protected override showRules(): void {
        this.showHelp();
    }
}
