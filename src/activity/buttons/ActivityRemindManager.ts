import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { ActiveAlertUtil } from './ActiveAlertUtil';
import type { ActiveButton } from './ActiveButton';

type DayEvent = Row<'dailyActivityTime'>;

const [START, END] = [0, 1];

/** Chooses which event of the day the main screen announces: the one that runs, or else the next. */
export class ActivityRemindManager {
    static readonly instance = new ActivityRemindManager();
    /** The event that is announced. */
    curOpenaActivitydata: DayEvent | null = null;
    /** The event whose beginning was announced last. */
    private oldId = 0;
    private readonly _activeAlertUtil = new ActiveAlertUtil({
        over: () => this.checkNext(),
        begun: () => this.offerAdvance(),
    });

    /** Chooses anew. */
    settime(): void {
        const [next = null] = gd.serv.openDay ? eventsOfToday() : [];
        if (next === this.curOpenaActivitydata) return;
        this.curOpenaActivitydata = next;
        gd.activity.sendNotif(Notif.dailyActivityReminder); // the button comes or goes
        this.reShowBtn();
    }

    /** Nobody looks at the main screen any more. */
    stop(): void {
        this.curOpenaActivitydata = null;
        this._activeAlertUtil.stops();
    }

    /** The announced event is over. */
    checkNext(): void {
        this.oldId = 0; // tomorrow it is announced again
        this.settime();
    }

    /** Shows when the event begins, and the way there. */
    openAdvance(): void {
        if (this.curOpenaActivitydata) uim.show(UIType.ActivityAdvanceCtrl, new UIData(this.curOpenaActivitydata));
    }

    activeDatingBtn(button: ActiveButton): void {
        this._activeAlertUtil.btn(button);
    }

    reShowBtn(): void {
        if (this.curOpenaActivitydata) this._activeAlertUtil.init(this.curOpenaActivitydata);
        else this._activeAlertUtil.stops();
    }

    /** An event begins: says so until the player has closed the news of it, but calls nobody away from an instance. */
    private offerAdvance(): void {
        const { curOpenaActivitydata: event } = this;
        if (!event || gd.arpgInst.cfgId) return;
        if (event.id !== this.oldId) gd.union.closeActivityAvce = false;
        this.oldId = event.id;
        if (!gd.union.closeActivityAvce) uim.offer(UIType.ActivityAdvanceCtrl, new UIData(event));
    }
}

/** What is still to come today, or runs, in the order of beginning; those that are over never count again. */
function eventsOfToday(): DayEvent[] {
    const { openDay, hefuDay, curWeekDay } = gd.serv;
    return Object.values(cm.dailyActivityTime)
        .filter(event => {
            const row = cm.dailyActivityShow[event.id];
            if (!row || !event.icon || !checkCondition(row.showConditions)) return false;
            const day = hefuDay > 0 && event.mergeTime && event.mergeTime !== '0' ? hefuDay : openDay;
            if (!DateUtil.checkActivityOpen(event, day, curWeekDay || 7)) return false;
            return DateUtil.getActivityForeshow(event, END, true) > 0;
        })
        .sort((a, b) => DateUtil.getActivityForeshow(a, START, true) - DateUtil.getActivityForeshow(b, START, true));
}
