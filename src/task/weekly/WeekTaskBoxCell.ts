import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type WeekLineEntry, WeekState } from './WeekTaskData';

/** The place of the reward for the whole board. */
const ALL = 29;
const PICTURES = {
    all: ['zc_wt_bg_reward_01003', 'zc_wt_bg_reward_1004'],
    line: ['zc_wt_bg_reward_02005', 'zc_wt_bg_reward_2006'],
} as const;

/** The box at the end of a line of weekly tasks. */
export class WeekTaskBoxCell extends skinned(ItemRendererBase<WeekLineEntry>, 'WeekTaskBoxCellSkin') {
    protected override toInitDataBase(): void {
        const { config, choose = false } = this.data ?? {};
        this.visible = config !== undefined;
        if (!config) return;
        const state = gd.weektask.checkLineTask(config.id);
        const isAll = config.position === ALL;
        [this.img_bg.source, this.img_plate.source] = PICTURES[isAll ? 'all' : 'line'];
        this.txt_name.text = isAll ? config.description : '';
        this.img_choose.visible = choose;
        const done = `${gd.weektask.getLingNum(config.id)}/${readNumbers(config.goals).length}`;
        this.txt_count.text = state === WeekState.claimed ? Lang.get('已领取') : done;
        this.updateHint(this, state === WeekState.claimable, this.width - 20, 4);
    }
}
