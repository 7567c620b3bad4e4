import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { WeekState, type WeekTaskEntry } from './WeekTaskData';

/** Styles of the count while the task goes on, and once it is done. */
const [GOES_ON, DONE] = [TextStyle.plain, TextStyle.good];

/** A field of the board: a task and how far it has come. */
export class WeekTaskCell extends skinned(ItemRendererBase<WeekTaskEntry>, 'WeekTaskCellSkin') {
    protected override toInitDataBase(): void {
        const { config, choose = false } = this.data ?? {};
        const goal = cm.goals[config?.goals ?? 0];
        if (!config || !goal) return;
        const state = gd.weektask.checkOneTaskState(config);
        const { progress = 0 } = gd.weektask.getTaskInfo(config.id) ?? {};
        this.txt_name.text = goal.goInfo;
        this.img_choose.visible = choose;
        this.txt_count.style = state === WeekState.open ? GOES_ON : DONE;
        this.txt_count.text =
            state === WeekState.claimed
                ? Lang.get('已领取')
                : `${Html.numToWan3(progress)}/${Html.numToWan3(goal.count)}`;
        this.updateHint(this, state === WeekState.claimable, this.width - 20, 4);
    }
}
