/*
 * Draws one demon task with its rewards and progress, and lets the player claim it. The state
 * decides caption, grey filter and hint as well as what a tap does; the new state comes back
 * through the list's data, not from the tap itself.
 */
import { BoxUtil } from '#core/BoxUtil';
import { FilterUtil } from '#core/FilterUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { TianmoModel } from '#net/messages/groups/TianmoModel';
import { ItemRendererBase } from '../ItemRendererBase';

/**
 * These numbers also index `CAPTIONS`, which is why that begins with an empty entry.
 */
export const TaskState = { open: 1, done: 2, taken: 3 } as const;
const CAPTIONS = ['', '未达成', '领 取', '已领取'];

export interface DemonTask {
    cfg: Row<'tianmoTask'>;
    /** "done/needed" */
    count: string;
    state: number;
}

/** A task of the heavenly demon, and what it brings. */
export class TianMoTaskRender extends skinned(ItemRendererBase<DemonTask>, 'TianMoTaskRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => {
            // An open task only explains itself and then returns at the next check; a taken one
            // returns without a word.
            if (this.data?.state === TaskState.open) ncm.err(Lang.get('尚未达成领取条件'));
            if (this.data?.state !== TaskState.done) return;
            // The claim goes out first, so that the request after it asks about the progress that
            // follows the claim.
            TianmoModel.ins().send3(this.data.cfg.id);
            TianmoModel.ins().send1(); // what comes next
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { cfg, count, state } = data;
        this.list.items = BoxUtil.getEach(cfg.award);
        this.txt_desc.runs = Html.toEle(cfg.desc);
        this.txt_count.text = count;
        this.btn_get.label = Lang.get(CAPTIONS[state] ?? '');
        // Grey is only a look: the button still takes taps, which is how an open task gets to show
        // its message.
        this.btn_get.filters = state !== TaskState.done ? [FilterUtil.FILTER_GRAY] : null;
        this.img_hint.visible = state === TaskState.done;
    }
}
