import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { Npc } from '#world/entities/Npc';
import { TaskState } from '../model/taskTypes';

const [NPC, SMITH] = [3, 105];

const open =
    (taskId: number, state: number, goalDataList: { goalId: number; curCount: number }[] = []) =>
    () => {
        receive(102001, { taskId, state, goalDataList });
        gd.task.isAutoGoTask = false;
        uim.show(UIType.TaskPanelCtrl);
    };

export default windowScene('TaskPanelCtrl', {
    offer: open(4, TaskState.NotAccepted, [{ goalId: 401, curCount: 0 }]),
    reward: open(7, TaskState.Finish, [{ goalId: 701, curCount: 5 }]),
    'under way': open(15, TaskState.Accepted, [{ goalId: 1501, curCount: 0 }]),
    refused: () => {
        open(13, TaskState.NotAccepted)();
        const panel = uim.getUI(UIType.TaskPanelCtrl);
        const button = panel?.getChildByName('btn_do');
        if (button) Object.assign(button, { enabled: false });
        receive(7002, '达到12级后才能接取该任务');
    },
    'of a smith': () => {
        receive(102001, { taskId: 3, state: TaskState.NotAccepted, goalDataList: [] });
        gd.task.isAutoGoTask = false;
        gd.arpgInst.mDialogNPC = Object.assign(new Npc(null, NPC), { gameObject: { config: { id: SMITH } } });
        uim.show(UIType.TaskPanelCtrl);
    },
    'counts down': () => {
        open(1, TaskState.NotAccepted)();
        gd.task.isAutoGoTask = true;
        uim.show(UIType.TaskPanelCtrl);
    },
});
