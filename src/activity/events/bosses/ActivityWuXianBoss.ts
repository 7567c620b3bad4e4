/*
 * Shows the bonus for the land that the player has reached, and below it the goals with their
 * counts. The two halves are drawn separately: goal news redraws the list, and a change of level
 * redraws the land. The page has to bind to the player's subject for the latter to arrive.
 */
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { GoalCell, type GoalEntry } from '../../goals/GoalCell';
import { beanOf, GOAL_NEWS, type GoalStatus } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

const COLOURS = [0xffffff, 0x14bd15, 0xb9c126, 0xb910b9, 0xa61018];
const WHITE = 0xffffff;
const PERCENT = 100;

interface Step extends GoalEntry {
    color: number;
}

/** How many bosses bring what. */
export class ActivityWuXianBossRender extends skinned(GoalCell, 'ActivityWuXianBossRenderSkin') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        if (!this.data) return;
        const { config, color } = this.data as Step;
        // Without a bean the cell shows no progress against the goal's own number.
        const { now = 0, total = config.goal } = beanOf(config) ?? {};
        this.txt_goal.runs = Html.toEle(config.goalShow);
        this.txt_goal.color = color;
        // The count stops at the total: 12 of 10 is shown as 10/10.
        this.txt_now.text = `${Math.min(now, total)}/${total}`;
    }

    protected override showInstead(status: GoalStatus): boolean {
        this.img_ylq.visible = status === 'taken';
        return status === 'taken';
    }
}

/** Bosses without end: the further the land that the player has reached, the more ingots they leave. */
export class ActivityWuXianBoss extends skinned(ActivityPage, 'ActivityWuXianBossSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityWuXianBossRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.txt_time.runs = Html.toEle(this.actMsg.timeText);
        this.showLand();
        this.showGoals();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.showGoals);
        else if (id === Notif.levelChanged) this.redraw(this.showLand);
    }

    private showLand(): void {
        const lands = cm.wuxianboss[this.actMsg.id] ?? [];
        // The highest land whose conditions hold decides, even if a lower one fails: true, false,
        // true gives level 3. If none holds, `lastIndexOf` gives -1 and the level is 0.
        const level = lands.map(({ conditions }) => checkCondition(conditions)).lastIndexOf(true) + 1;
        // Level 0 looks up index -1, finds nothing and so gives 0%. A rate of 1500 in the table is
        // shown as 15%.
        const rate = (lands[level - 1]?.rate ?? 0) / PERCENT;
        this.txt_level.text = Lang.get('当前大陆等级：{0}级，你享受元宝加成：{1}%', level, rate);
    }

    private showGoals(): void {
        const { actMsg: msg } = this;
        // Goals without a bean are dropped before colours are given out, so the colours follow the
        // places in the visible list. From the sixth row on the text is white.
        this.list_item.items = goalsOf(msg.id)
            .filter(beanOf)
            .map((config, at): Step => ({ config, msg, color: COLOURS[at] ?? WHITE }));
    }
}
