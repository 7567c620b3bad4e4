import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { GoalCell, type GoalEntry, type Offer } from '../../goals/GoalCell';
import { GOAL_NEWS, type GoalStatus, goalOrder } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

const CENTS = 100;

/** A sum of one day, and what it brings. */
export class MRTLeiChongCell extends skinned(GoalCell, 'MRTLeiChongCellSkin') {
    protected override readonly claims = '领 取';

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        this.txt_goal.text = Lang.get('{0}元', (this.data?.config.goal ?? 0) / CENTS);
    }

    protected override offer(entry: GoalEntry): Offer {
        return super.offer(entry) ?? 'recharge';
    }

    protected override showInstead(status: GoalStatus): boolean {
        this.img_ylq.visible = status === 'taken';
        return status === 'taken';
    }
}

/** Rewards for what is recharged on one day. */
export class MingrenTangLeiChongUI extends skinned(UIBase, 'MingRenTangLeiChongSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = MRTLeiChongCell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.showGoals();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.goalChanged)
            for (const cell of this.list_item.cells)
                if (cell instanceof MRTLeiChongCell)
                    cell.setEff(data.activityId === cell.data?.msg.id && data.goal === cell.data.config.goal);
        if (GOAL_NEWS.includes(id)) this.redraw(this.showGoals);
    }

    private showGoals(): void {
        const msg = this.opd.data as Row<'activitys'> | undefined;
        if (!msg) return;
        const goals = goalsOf(msg.id).filter(({ conditions }) => checkCondition(conditions));
        this.list_item.items = [...goals].sort(goalOrder).map(config => ({ config, msg }));
    }
}
