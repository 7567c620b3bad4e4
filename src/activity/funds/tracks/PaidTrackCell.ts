/*
 * Draws one goal with two rewards, each with its own button, hint and state, and sends the claim
 * for whichever button is tapped. The goal pairs a table row with the server's bean, and a missing
 * bean is drawn as not reached with no progress. Claiming changes nothing here; new states come in
 * with new data.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { ActivityGoalBean } from '#core/contracts/messages';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { claimGoal } from '../../goals/goalStatus';

/** A goal of a pass. */
export interface TrackGoal {
    cfg: Row<'activitygoals'>;
    /**
     * `null` when the server's list has no entry for this goal.
     */
    bean: ActivityGoalBean | null;
}

interface Parts {
    /** The free rewards, and those of the pass. */
    list_item1: List;
    list_item2: List;
    btn_get1: Button;
    btn_get2: Button;
    img_hint1: Control;
    img_hint2: Control;
    txt_desc: Label;
}

/**
 * Indexed by reward state: 0 not reached, 1 claimable, 2 claimed.
 */
const TEXTS = ['未达成', '领取', '已领取'];

/** A goal with a reward for everybody, and one for those who have bought the pass. */
export abstract class PaidTrackCell extends needs<Parts>()(ItemRendererBase<TrackGoal>) {
    /**
     * The handlers look up `data` at the moment of the tap, so they go on working when the cell is
     * given another goal.
     */
    protected override toInitUIInfo(): void {
        this.btn_get1.onTap(() => this.data && claimGoal(this.data.cfg));
        this.btn_get2.onTap(() => {
            if (!this.data) return;
            const { id, type, goal } = this.data.cfg;
            // The paid reward has a message of its own; the free one goes through `claimGoal`.
            ActivityModel.ins().send232(id, type, goal, 1);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, bean } = this.data;
        this.list_item1.items = BoxUtil.getItemOrBox(cfg.showReward);
        this.list_item2.items = BoxUtil.getItemOrBox(cfg.extraReward);
        this.showState(this.btn_get1, this.img_hint1, bean?.rewardState ?? 0);
        this.showState(this.btn_get2, this.img_hint2, bean?.rewardState2 ?? 0);
        // The target comes from the goal table, then from the bean, and last from the goal's own
        // number. A count of 10 with 4 done reads " (4/10)"; the colour changes once 10 is
        // reached.
        const [now, most] = [bean?.now ?? 0, cm.goals[cfg.goal]?.count ?? bean?.total ?? cfg.goal];
        const progress = Html.str(` (${now}/${most})`, now < most ? Html.New106 : Html.New101);
        // Joined before parsing, so that markup in the row's text and in the coloured progress
        // become runs of one label.
        this.txt_desc.runs = Html.toEle(cfg.goalShow + progress);
    }

    /**
     * State 1 alone enables the button and shows the hint; a state beyond the texts reads as
     * claimed.
     */
    private showState(button: Button, hint: Control, state: number): void {
        button.label = Lang.get(TEXTS[state] ?? '已领取');
        button.enabled = hint.visible = state === 1;
    }
}
