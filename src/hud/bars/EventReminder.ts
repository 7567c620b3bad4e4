import type { AlertDialog } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { readNumbers } from '#core/text/lists';
import { Button } from '#kit/Button';
import type { ReminderBar } from './ReminderBar';

const [OPEN_TO, HOURS] = [43090, 43091];
const SIZE = 46;

/** From when to when, in seconds after the server's midnight. */
type Span = readonly [start: number, end: number];

/** Bosses that come each day: while they are there, their activities have a red dot. */
const BOSSES = [
    ['checkJiaRiBossH', [64_800, 66_600]],
    ['checkHongBaoBossH', [70_200, 72_000]],
] as const satisfies readonly (readonly [flag: 'checkJiaRiBossH' | 'checkHongBaoBossH', span: Span])[];

/** Reminds of an event at its hours; a tap offers to lead the player there. */
export class EventReminder {
    private button: Button | null = null;
    /** Asks whether the player wants to go there. */
    private question: AlertDialog | null = null;
    private stops: (() => void)[] = [];

    constructor(private readonly bar: ReminderBar) {}

    /** Looks at the hours of today: when the bar is shown, and when a new day begins. */
    setActivityStartRemindTime(): void {
        this.followBosses();
        const isOpen = Logic.checkCondition(globalText(OPEN_TO));
        this.follow(isOpen ? hours() : [], isOn => this.updateActivityOpenBtn(isOn));
    }

    /** The same for the bosses alone. */
    followBosses(): void {
        for (const stop of this.stops.splice(0)) stop();
        for (const [flag, span] of BOSSES)
            this.follow([span], isOn => {
                gd.activity[flag] = isOn;
            });
    }

    clearActivityOpenBtnRemind(): void {
        this.button?.dispose();
        this.button = null;
        this.stops = [];
    }

    /** Tells whether it is time now, and each time that this changes until midnight. */
    private follow(spans: readonly Span[], tell: (isOn: boolean) => void): void {
        const now = DateUtil.secondsToday();
        const next = spans.find(([, end]) => now < end);
        const isOn = next !== undefined && now >= next[0];
        tell(isOn);
        if (!next) return;
        const change = isOn ? next[1] : next[0];
        this.stops.push(this.bar.later((change - now) * 1000, () => this.follow(spans, tell)));
    }

    private updateActivityOpenBtn(isShown: boolean): void {
        if (!isShown) this.question?.preDis();
        if (!isShown && !this.button) return;
        this.button ??= this.makeButton();
        this.bar.showRemind(this.button, isShown);
    }

    private makeButton(): Button {
        const button = this.bar.remindGro.addChild(new Button('actbtn_up_5'));
        Object.assign(button, { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5, y: SIZE / 2 });
        button.onTap(() => {
            this.question = gd.task.showXingGuanTip();
            this.bar.showRemind(button, false);
        });
        return button;
    }
}

/** Written in minutes: "600#660|1200#1260&...". */
function hours(): Span[] {
    const [spans = ''] = globalText(HOURS).split('&');
    return spans.split('|').map(span => {
        const [start = 0, end = 0] = readNumbers(span);
        return [start * 60, end * 60];
    });
}
