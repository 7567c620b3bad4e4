import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { goalText } from '../model/goalText';
import { STORY_NEWS, storyTask } from './chapters';

const [DONE, TEXT] = [28, 31];
/** Place of the boss challenge in a link. */
const CHALLENGE = 4;

/** A goal of the chosen task, with the button that leads to it. */
export class TaskGoalRender extends skinned(
    ItemRendererBase<{ taskId: number; goal: Row<'goals'> }>,
    'TaskGoalRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.bindSubject(gd.task);
        this.btn_go.onTap(() => this.go());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const count = this.countDone(data.taskId, data.goal);
        const [caption, text] = goalText(data.goal, count);
        const isDone = count >= data.goal.count;
        this.txt_goal.runs = [
            { text: caption, color: getCol(TEXT) },
            { text, color: getCol(isDone ? DONE : TEXT), underline: true },
        ];
        this.img_done.visible = isDone;
        this.btn_go.visible = !isDone;
    }

    override update(id: number): void {
        if (STORY_NEWS.includes(id)) this.redraw(this.toInitDataBase);
    }

    private countDone(taskId: number, goal: Row<'goals'>): number {
        const held = storyTask();
        if (!held || taskId > held.id) return 0;
        if (taskId < held.id) return goal.count;
        return held.goalDataList.find(({ goalId }) => goalId === goal.id)?.curCount ?? 0;
    }

    private go(): void {
        const { goal } = this.data ?? {};
        const place = cm.mapnpc[goal?.mapNpcId ?? 0];
        if (!goal) return;
        if (place?.mapid === gd.map.curMapId) {
            gd.arpgInst.headFor(goal.mapNpcId);
            gd.map.gotoStagePoint(place.x, place.y, place.mapid);
        } else if (goal.link) {
            const challenge = cm.bossTiaoZhan[Number(goal.link.split('#')[CHALLENGE])];
            if (challenge && !Logic.checkCondition(challenge.condition))
                return ncm.err(Logic.getDiscontentCondition(challenge.condition));
            Logic.checkLinkOpen2(goal.link);
        } else gd.task.transForTask(storyTask() ?? { id: 0, type: 0, state: 0, goalDataList: [] }, true);
        uim.hide(UIType.MainTaskPop);
    }
}
