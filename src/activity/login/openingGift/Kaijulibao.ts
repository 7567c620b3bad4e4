/*
 * Pops up a single gift that is claimed by a tap or by a countdown. The visibility of img_ylq also
 * serves as the memory of whether the gift is taken: showGoal sets it from the goal's status, and
 * the countdown and the news handler read it. A claim does not close the window itself; that
 * happens once news shows the gift as taken.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { claimGoal, GOAL_NEWS, GOAL_TEXTS, goalStatus } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

const ACTIVITY = 200278;
const SECONDS = 5;
/** Ms for which the stamp is seen. */
const STAMP = 1000;
const FESTIVE = 2;

/** A gift for whoever begins; it claims itself after a moment. */
export class Kaijulibao extends skinned(PopUpBase, 'KaiJuLiBaoSkin') {
    private goal: Row<'activitygoals'> | undefined;

    override myCreated(): void {
        super.myCreated();
        const picture = Number(js_gameVars.envtype) === FESTIVE ? 2 : 1;
        this.img_bg.source = `resource/assets/jpg/totalbg/start_bg_${picture}.png`;
        this.addAutoEventListener(this.claim, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.showGoal();
        // Needs showGoal to have set the stamp just before. A gift that was taken already gets
        // neither label nor countdown.
        this.txt_label.visible = !this.img_ylq.visible;
        if (!this.img_ylq.visible) this.claimSoon();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.showNews);
    }

    /** It closes once the player has seen that the gift is taken. */
    private showNews(): void {
        // Read before showGoal changes it. Just the step from not taken to taken starts the wait,
        // so further news does not start a second one.
        const wasTaken = this.img_ylq.visible;
        this.showGoal();
        if (this.img_ylq.visible && !wasTaken) this.later(STAMP, () => this.closeUI());
    }

    private claim(): void {
        if (this.goal) claimGoal(this.goal);
    }

    private claimSoon(): void {
        let left = SECONDS;
        const show = (): void => {
            this.txt_label.text = Lang.get('{0}秒后自动领取', left);
        };
        show();
        // The label shows 5 at once and 4 to 1 on the next four ticks. The fifth tick brings left
        // to 0, ends the timer and claims.
        const stop = this.every(1000, () => {
            left--;
            const isTaken = this.img_ylq.visible; // the player was faster
            if (left > 0 && !isTaken) return show();
            stop();
            this.txt_label.visible = false;
            // A gift that the player has claimed meanwhile is not claimed again.
            if (!isTaken) this.claim();
        });
    }

    private showGoal(): void {
        const activity = cm.activitys[ACTIVITY];
        this.goal = goalsOf(ACTIVITY)[0];
        this.list_item.items = BoxUtil.getItemOrBox(this.goal?.showReward ?? '');
        // Without a goal or an activity row the gift counts as open, which leaves a button that
        // can't be pressed.
        const status = this.goal && activity ? goalStatus(this.goal, activity) : 'open';
        this.img_ylq.visible = status === 'taken';
        this.btn_get.visible = status !== 'taken';
        this.btn_get.enabled = status === 'ready';
        this.btn_get.label = Lang.get(status === 'open' ? '暂未达成' : GOAL_TEXTS[status]);
        this.updateHint(this.btn_get, status === 'ready');
    }
}
