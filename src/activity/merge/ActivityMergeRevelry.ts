/*
 * Shows the goals of an activity as cards whose colour and figure depend on the goal's place in
 * the table. The page filters and sorts the goals and pairs each with its activity; the card then
 * draws one pair, while the shared goal cell supplies the status. News of goals builds the list
 * again.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { checkCondition } from '#core/conditions/checkCondition';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { followLink } from '../goals/followLink';
import { GoalCell, type GoalEntry, type Offer } from '../goals/GoalCell';
import { beanOf, GOAL_NEWS, type GoalStatus, goalOrder } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

/** From the first goal to the last, what it stands for. */
const WORTHS = [
    ['green', 'art_lantern'],
    ['blue', 'art_drum'],
    ['purple', 'art_gift'],
    ['orange', 'art_chest'],
    ['red', 'art_crown'],
] as const;

/** A goal of the revelry, on a card. */
class RevelryCard extends skinned(GoalCell, 'ActivityMergeRevelrySkin.list_item') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const { data } = this;
        if (!data) return;
        const { config, msg } = data;
        // The place is taken from the unsorted goals, so a card keeps its colour when sorting
        // moves it. Places beyond the fifth share the last look: for the seventh, min(6, 4) gives
        // "red". A goal that is not found falls back to the first.
        const [colour, figure] = WORTHS[Math.min(goalsOf(msg.id).indexOf(config), WORTHS.length - 1)] ?? WORTHS[0];
        this.img_card.source = `card_${colour}`;
        this.img_figure.source = figure;
        this.txt_goal.runs = Html.toEle(config.goalShow);
        const bean = beanOf(config);
        // Progress is capped at the total: 12 of 10 reads "10/10". Without a record it is 0 of the
        // table's goal.
        this.txt_now.text = `${Math.min(bean?.now ?? 0, bean?.total ?? config.goal)}/${bean?.total ?? config.goal}`;
        this.txt_now.visible = this.status === 'open';
    }

    /**
     * Only an activity with a link offers the way there.
     */
    protected override offer({ msg }: GoalEntry): Offer {
        return msg.link ? 'go' : null;
    }

    /**
     * Answers true just for a taken goal, whose mark then stands in place of the button; the mark
     * is set on each call, so it also disappears again.
     */
    protected override showInstead(status: GoalStatus): boolean {
        this.img_ylq.visible = status === 'taken';
        return status === 'taken';
    }
}

/** All servers that were merged celebrate together: each goal that is reached brings a gift. */
export class ActivityMergeRevelry extends skinned(ActivityPage, 'ActivityMergeRevelrySkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = RevelryCard;
        this.addAutoEventListener(() => followLink(this.actMsg.link), this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.btn_go.visible = Boolean(this.actMsg.link);
        this.showTimeLeft(this.txt_time);
        this.showGoals();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.showGoals);
    }

    private showGoals(): void {
        // `filter` makes a new array, so the sorting below leaves the list from `goalsOf` as it
        // was.
        const goals = goalsOf(this.actMsg.id).filter(({ conditions }) => checkCondition(conditions));
        this.list_item.items = goals.sort(goalOrder).map((config): GoalEntry => ({ config, msg: this.actMsg }));
    }
}
