/*
 * Shows the days of a login week, the rewards of the chosen day and the title that the activity
 * names. The choice lives in gd.activity.sevendayLoginCurSelectInfo, which the day cells read too,
 * and isPicked tells whether the player made it. Taps and news change these two and then lead to
 * showDays, which fills an empty choice before it hands out the days. Claims start in the cells
 * and come back here as goal news.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif, type NotifArgs } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { ActivityPage } from '../../ActivityPage';
import type { GoalEntry } from '../../goals/GoalCell';
import { GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';
import { LoginDayCell } from './LoginDayCell';
import { DAY, firstChoice, LAST } from './loginDays';

/** On paper. */
const INK = 0x5a3418;
const PLACE = { x: 10, y: 70 };

class ActivitySevendayLoginItme extends skinned(LoginDayCell, 'ActivitySevendayLoginSkin.list_item') {}

/** Seven days of logins, and the title that whoever comes on all of them wears. */
export class ActivitySevendayLoginView extends skinned(ActivityPage, 'ActivitySevendayLoginSkin') {
    private figure: UIPlayerAnimation | null = null;
    private last: GoalEntry | undefined;
    /** The player looks at a day of his own choice. */
    private isPicked = false;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivitySevendayLoginItme;
        this.hold(this.list_item.onItemTap(day => this.choose((day as GoalEntry).config)));
        this.item7.touchEnabled = true;
        // The seventh day stands outside the list and needs a listener of its own. It reads
        // this.last at the tap, since showDays replaces it.
        this.addAutoEventListener(() => this.last && this.choose(this.last.config), this.item7);
        // The choice is shared and would outlive the page. As showDays fills it just when it is
        // empty, the next opening would start with the old day.
        this.hold(() => {
            this.figure?.dispose();
            gd.activity.sevendayLoginCurSelectInfo = null;
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.recharge, gd.serv);
        ActivityModel.ins().send3(this.actMsg.group);
        // At the end the days are drawn again because missed ones can no longer be bought and go
        // back to open.
        const left = this.showTimeLeft(this.txt_time, { end: () => this.redraw(this.showDays) }) ?? 0;
        // With 90,000 seconds left the timer waits 3,601, until 86,399 remain. The extra second
        // matters, as isLastDay asks for less than a full day.
        if (left >= DAY) this.later(1000 * (left - DAY + 1), () => this.redraw(this.showDays)); // missed days are for sale then
        this.showTitle();
        this.showDays();
    }

    override update(...[id, data]: NotifArgs): void {
        const isNewDay = id === Notif.serverDayChanged;
        if (!GOAL_NEWS.includes(id) && !isNewDay) return;
        // A new day or a change in this activity's goals ends the player's pick; news of other
        // activities leaves it.
        if (isNewDay || (id === Notif.goalChanged && data.activityId === this.actMsg.id)) this.isPicked = false;
        // An empty choice makes showDays ask firstChoice again, so this has to come before the
        // redraw.
        if (!this.isPicked) gd.activity.sevendayLoginCurSelectInfo = null;
        this.redraw(this.showDays);
    }

    private choose(goal: Row<'activitygoals'>): void {
        gd.activity.sevendayLoginCurSelectInfo = goal;
        this.isPicked = true;
        this.showDays();
    }

    private showDays(): void {
        const { actMsg: msg } = this;
        const days = goalsOf(msg.id)
            .filter(({ conditions }) => Logic.checkCondition(conditions))
            .map((config): GoalEntry => ({ config, msg }));
        const others = days.filter(({ config }) => config.type !== LAST);
        // Found by its type, not its place. If its conditions don't hold it is missing here, and
        // item7 gets null.
        this.last = days.find(({ config }) => config.type === LAST);
        // Has to be settled before the cells get their data, because each compares its type with
        // this choice to show its frame. A choice that is there already stays.
        gd.activity.sevendayLoginCurSelectInfo ??= firstChoice(others, this.last);
        this.item7.data = this.last ?? null;
        this.list_item.items = others;
        const chosen = gd.activity.sevendayLoginCurSelectInfo;
        this.curreward_list.items = BoxUtil.getItemOrBox(chosen?.showReward ?? '');
    }

    /** Whoever wears the title, and what it gives. */
    private showTitle(): void {
        // The activity's param is the key in both title tables; of the levels, the first one
        // counts.
        const title = cm.title[Number(this.actMsg.param)];
        this.img_none.visible = !title;
        this.txt_title.text = title?.name ?? '';
        const [level] = cm.titlelevel[Number(this.actMsg.param)] ?? [];
        this.attr.runs = Html.toEle(CommonUtils.getAttrByDisplay3(level?.attribute ?? '', true, INK, INK));
        if (!title) return;
        const [x = 0, y = 0] = readNumbers(title.position);
        // Built once and used again on later refreshes. Without a title it may never be made, so
        // the release above allows for null.
        this.figure ??= new UIPlayerAnimation(this.group_model);
        this.figure.showLook(gd.player.sex, title, title.zoom || 1);
        // The title's position is an offset: 5 and -10 put the figure at 15, 60. Missing numbers
        // count as 0.
        Object.assign(this.figure, { x: PLACE.x + x, y: PLACE.y + y });
    }
}
