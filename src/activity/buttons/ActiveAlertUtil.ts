/*
 * Turns one row of daily event times into a sign, a text and two reports. A button handed to btn
 * is only remembered; init draws on it and works out the phase: before the start, running, or
 * over. The countdown to the start leads back into the same check, which then looks at the end.
 * stops ends the countdown and forgets the row.
 */
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { Holdings } from '#ui/life/Holdings';
import type { ActiveButton } from './ActiveButton';

const [START, END] = [0, 1];
const AN_HOUR = 3600;

interface News {
    /** The event has begun. */
    begun(): void;
    over(): void;
}

/** Follows an event of the day, and draws it on the reminder's button while there is one: its sign, and when it begins. */
export class ActiveAlertUtil {
    private _btn: ActiveButton | null = null;
    private cfg: Row<'dailyActivityTime'> | null = null;
    private readonly time = new Holdings();

    constructor(private readonly news: News) {}

    btn(button: ActiveButton): void {
        this._btn = button;
        // A newer button may have taken over by the time an old one is disposed, so only the
        // current one is forgotten.
        button.onDispose(() => {
            if (this._btn === button) this._btn = null;
        });
    }

    init(cfg: Row<'dailyActivityTime'>): void {
        this.cfg = cfg;
        this.showInfo();
    }

    stops(): void {
        this.time.release();
        this.cfg = null;
    }

    private showInfo(): void {
        const { cfg, _btn: button } = this;
        this.time.release();
        if (!cfg) return;
        if (button) button.source = ResUrl.url(cfg.icon, ResKind.dailyActivity);
        const now = DateUtil.serverNow() / 1000;
        const [opens, ends] = [START, END].map(kind => DateUtil.getActivityForeshow(cfg, kind, true));
        if (opens && opens > 0) {
            // With more than an hour left the label holds the start, so startTime 1205 reads
            // 20:05; from 3600 seconds down it counts.
            this.time.countDown(
                now + opens,
                left => this.write(left > AN_HOUR ? clockTime(cfg.startTime) : DateUtil.getTimeLeft(left)),
                () => this.showInfo(),
            );
        } else if (ends && ends > 0) {
            this.write(Lang.get('进行中'));
            this.time.countDown(
                now + ends,
                () => {},
                () => this.news.over(),
            );
            // Comes after the countdown is set, so that a stops() called from here releases it
            // too.
            this.news.begun();
        } else this.news.over();
    }

    private write(text: string): void {
        if (this._btn) this._btn.label = text;
    }
}

/** Minutes of the day as "20:05". */
const clockTime = (minutes: number): string => `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
