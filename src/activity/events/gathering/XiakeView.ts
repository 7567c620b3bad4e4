/*
 * Shows the player's level and points in the gathering, a menu of task groups, the tasks of the
 * chosen group and the time left. refr asks for news of the activity, picks the first group and
 * draws all parts; later notifications redraw just the parts they touch. The chosen group is the
 * state that the menu and the task list share.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif, TASK_NEWS } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIBase } from '#ui/UIBase';
import { type TaskGroup, XiaKeMenuRender } from './XiaKeMenuRender';
import { XiakeTaskRender } from './XiakeTaskRender';

const RULES = 2718;
const DAY = 86_400;
const CLOSED = TextStyle.bad;

/** Tasks of the day bring points, points bring levels, and each level brings a reward. */
export class XiakeView extends skinned(UIBase, 'XiakeSkin') {
    /**
     * Set to the first group by refr and changed by a tap on the menu; showTasks reads it for both
     * the selection and the tasks. It is 0 when there are no groups.
     */
    private group = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_menu.itemRenderer = XiaKeMenuRender;
        this.list_task.itemRenderer = XiakeTaskRender;
        this.hold(
            this.list_menu.onItemTap(item => {
                this.group = (item as TaskGroup).group;
                this.showTasks();
            }),
        );
        // The activity's id travels as `opd.data`; without an activity it is undefined and
        // XiakeReward uses its default.
        this.addAutoEventListener(
            () => uim.show(UIType.XiakeReward, new UIData(gd.xiakeData.getActivityData()?.id)),
            this.btn_go,
        );
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.xiakeData, gd.task);
        const activity = gd.xiakeData.getActivityData();
        if (activity) ActivityModel.ins().send3(activity.group);
        // Has to come before showTasks, which lists the tasks of this group. Each refr thus drops
        // the player's earlier choice.
        this.group = gd.xiakeData.getxiakeTaskCfgs()[0]?.group ?? 0;
        this.refresView();
        this.showTasks();
        this.refreshTime();
    }

    override update(id: number): void {
        // heroLadderChanged redraws both the level and the tasks, while news of tasks leaves the
        // level part alone.
        if (id === Notif.heroLadderChanged) this.redraw(this.refresView);
        if (id === Notif.heroLadderChanged || TASK_NEWS.includes(id)) this.redraw(this.showTasks);
    }

    private refresView(): void {
        const { xiakeData } = gd;
        const next = xiakeData.getNextXiake();
        const points = xiakeData.getProgress();
        this.txt_lv.text = Lang.get('{0}级', xiakeData.getNowLv());
        this.txt_pro.text = next ? `${points}/${next.need}` : Lang.get('已满级');
        // With 30 points of 80 the bar stands at 37.5. Points beyond the need are capped at 100, a
        // need of 0 is divided as 1, and the top level, which has no next, fills the bar.
        this.img_bar.value = next ? Math.min(100, (100 * points) / Math.max(1, next.need)) : 100;
        this.list_reward.items = readCost(next?.reward ?? '').map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
        this.img_red.visible = xiakeData.checkRewardRed();
    }

    private showTasks(): void {
        const groups = gd.xiakeData.getxiakeTaskCfgs();
        this.list_menu.items = groups;
        // Looks the group up again because the selection is a position, not a group number; a
        // group that isn't listed gives -1.
        this.list_menu.selectedIndex = groups.findIndex(({ group }) => group === this.group);
        const tasks = gd.xiakeData.getTaskByType(this.group);
        this.list_task.items = tasks;
        this.txt_over.visible = tasks.length === 0;
    }

    private refreshTime(): void {
        const activity = gd.xiakeData.getActivityData();
        const time = activity && ActivityTimeUtil.checkActivityLastTime(activity);
        this.txt_time.style = time ? '4013' : CLOSED;
        if (!time) {
            this.txt_time.text = Lang.get('不在活动时间内');
            return;
        }
        // The callback gets the seconds left. 90000 is over a day and uses getLeftTimeStr2,
        // exactly 86400 already uses getLeftTimeStr3, and 0 or less shows that the event has
        // ended.
        this.countDown(time.endtime, left => {
            const shown = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left);
            this.txt_time.text = left > 0 ? shown : Lang.get('活动已结束');
        });
    }
}
