import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIData } from '#core/UIData';
import { TabCommon } from '#ui/TabCommon';
import { DailyActivityList } from './DailyActivityList';
import { weekdayNow } from './eventsOf';

const DAYS = ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日'];

/** What takes place on each day of the week. */
export class DailyActivity extends TabCommon {
    protected override readonly tabs = DAYS.map((title, at) => ({
        title,
        page: DailyActivityList,
        data: () => new UIData(at + 1),
    }));

    override refr(): void {
        this.currSelectRadioIndex = weekdayNow() - 1;
        super.refr();
        this.bindSubject(gd.serv);
    }

    override update(id: number): void {
        super.update(id);
        if (id === Notif.serverDayChanged) this.onRadioSelected(this.currSelectRadioIndex);
    }
}
