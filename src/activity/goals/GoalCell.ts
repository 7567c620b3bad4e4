import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { bagFlight } from '#world/entities/bagFlight';
import { followLink } from './followLink';
import { beanOf, claimGoal, GOAL_TEXTS, type GoalStatus, goalStatus } from './goalStatus';

/** A goal and the activity that it belongs to. */
export interface GoalEntry {
    config: Row<'activitygoals'>;
    msg: Row<'activitys'>;
}

interface Parts {
    item_list: List;
    btn_get: Button;
}

/** What the button of a goal that was not reached does: leads to where it can be, or to the store for recharges. */
export type Offer = 'go' | 'recharge' | null;

/** Kind of activity whose goals lead elsewhere. */
export const LEADS_ELSEWHERE = 202;

/** A goal with its rewards, and the button that claims them. */
export abstract class GoalCell extends needs<Parts>()(ItemRendererBase<GoalEntry>) {
    /** What the button says when the reward can be claimed. */
    protected readonly claims: string = GOAL_TEXTS.ready;
    /** Whether rewards can't be claimed any more once the activity is over, though it may still be listed. */
    protected readonly endsWithActivity: boolean = true;
    protected status: GoalStatus = 'open';
    private offered: Offer = null;

    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.onClickHandler());
    }

    protected override toInitDataBase(): void {
        const { data, btn_get: button } = this;
        if (!data) return;
        const { config, msg } = data;
        this.item_list.items = BoxUtil.getItemOrBox(config.showReward);
        this.status = goalStatus(config, this.endsWithActivity ? msg : null);
        const isReady = this.status === 'ready';
        this.offered = this.status === 'open' && beanOf(config) ? this.offer(data) : null;
        const texts = { ...GOAL_TEXTS, ready: this.claims, go: '前 往', recharge: '前往充值' };
        button.label = Lang.get(texts[this.offered ?? this.status]);
        button.enabled = isReady || this.offered !== null;
        button.visible = !this.showInstead(this.status, this.offered !== null);
        this.updateHint(button, isReady);
    }

    /** What can be done for a goal that is not reached. */
    protected offer({ msg }: GoalEntry): Offer {
        return msg.activityType === LEADS_ELSEWHERE ? 'go' : null;
    }

    /** Leads to where the goal can be reached. */
    protected lead({ link }: Row<'activitys'>): void {
        followLink(link);
    }

    /** Lets the rewards fly into the bag. */
    setEff(flies: boolean): void {
        if (!flies) return;
        for (const cell of this.item_list.cells) {
            const icon = (cell.data as { config?: Record<number, string | number> }).config?.[ITEM.icon];
            if (icon !== undefined) bagFlight.add({ ...cell.toStage(0, 0), icon });
        }
    }

    /** Draws what stands in place of the button, and answers whether anything does. */
    protected abstract showInstead(status: GoalStatus, isOffered: boolean): boolean;

    private onClickHandler(): void {
        const { data, offered } = this;
        if (!data) return;
        if (offered === 'go') this.lead(data.msg);
        else if (offered === 'recharge') Logic.openPay();
        else claimGoal(data.config);
    }
}
