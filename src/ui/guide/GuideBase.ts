import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import { clock, type Timer } from '#platform/clock';
import { GuideView } from './GuideView';

type Step = Row<'guideStepCfg'>;

/** Steps that follow a recommendation: the first only opens its link, the other folds the buttons of the main screen, too. */
const [OPENS, OPENS_AND_FOLDS] = [39, 40];
const RECOMMENDATION = 4;
/** A window may still have to open: the control is looked for this often, so many ms apart. */
const [MOST_TRIES, APART] = [20, 250];
/** Within so many ms a second tap on an item still counts. */
const DOUBLE = 900;

/** One guide: its steps point at one control after the other. */
export class GuideBase {
    /** How often it may start; -1: any number of times. */
    canActiveTimes = -1;
    curActivedTimes = 0;
    _isDoing = false;
    _curStep = 0;
    private findUiControlTimes = 0;
    private timer: Timer | null = null;
    private stopListening = (): void => {};
    private readonly view = new GuideView(
        () => this.tiaoguoGuide(),
        () => this.tiaoguoGuide(),
    );

    constructor(private readonly _steps: readonly Step[]) {}

    /** Starts from the first step. */
    active(): void {
        if (this.canActiveTimes >= 0 && this.curActivedTimes >= this.canActiveTimes) return;
        this.tiaoguoGuide();
        this.curActivedTimes++;
        this._isDoing = true;
        this.enter(0);
    }

    /** Ends it wherever it is. */
    tiaoguoGuide(): void {
        this._isDoing = false;
        this.leave();
    }

    skinOpenPopGuide(stepId: number): void {
        if (stepId !== OPENS && stepId !== OPENS_AND_FOLDS) return;
        this.tiaoguoGuide();
        Logic.checkLinkOpen2(cm.taskRecommend[RECOMMENDATION]?.event);
        if (stepId === OPENS_AND_FOLDS) gd.player.sendNotif(Notif.systemButtonsFold, false);
    }

    private enter(at: number): void {
        const step = this._steps[at];
        this._curStep = at;
        this.findUiControlTimes = 0;
        if (!step) return this.tiaoguoGuide();
        this.timer = clock.after(step.delay, () => this.find(step));
    }

    private find(step: Step): void {
        this.timer = null;
        if (step.id === OPENS || step.id === OPENS_AND_FOLDS) return this.skinOpenPopGuide(step.id);
        const window = uim.getUI(step.uiType);
        const target = window?.getChildByName(step.target);
        if (target?.visible) {
            window?.changelayer(); // the player may have opened another one over it meanwhile
            this.point(target, step);
        } else if (++this.findUiControlTimes >= MOST_TRIES) this.tiaoguoGuide();
        else this.timer = clock.after(APART, () => this.find(step));
    }

    private point(target: Control, step: Step): void {
        this.view.point(target, step.text);
        const goOn = (): void => {
            this.leave();
            this.enter(this._curStep + 1);
        };
        this.stopListening = step.doubleTap ? target.onDoubleTap(goOn, DOUBLE) : target.onTap(goOn);
    }

    private leave(): void {
        clock.cancel(this.timer);
        this.timer = null;
        this.stopListening();
        this.stopListening = () => {};
        if (this.view.inView) this.view.hide();
        this.view.removeFromParent();
    }
}
