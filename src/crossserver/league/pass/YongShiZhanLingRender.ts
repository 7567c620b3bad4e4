/*
 * Draws one task of the pass and handles its button, which either takes the reward or leads to the
 * place where the task is done. Both drawing and tapping derive the state from the task's info
 * through gd.peak, and the link comes from the goals table.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PeakModel } from '#net/messages/groups/PeakModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { followFrom } from '#ui/travelFrom';

export const TASK = { running: 1, ready: 2, taken: 3 } as const;

export interface PassTask {
    row: Row<'dfzhanling'>;
    info: NonNullable<In<284005>['taskInfoList'][number]>;
}

/** A task of the pass. */
export class YongShiZhanLingRender extends skinned(ItemRendererBase<PassTask>, 'YongShiZhanLingSkin.list_task') {
    protected override toInitUIInfo(): void {
        this.btn_go.onTap(() => this.act());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { row, info } = data;
        const state = gd.peak.getBeanState(info);
        this.txt_desc.runs = Html.toEle(`${row.desc}(${info.progress}/${info.target})`);
        this.txt_exp.text = `+${row.exp}`;
        // A taken task swaps the button for the mark. Otherwise the button works if there is a
        // reward to take or a link to follow; a running task without a link stays disabled and
        // reads 未完成.
        this.btn_go.visible = state !== TASK.taken;
        this.img_taken.visible = state === TASK.taken;
        this.btn_go.enabled = state === TASK.ready || this.link !== '';
        this.btn_go.label = Lang.get(state === TASK.ready ? '领取' : this.link ? '前往' : '未完成');
        this.updateHint(this.btn_go, state === TASK.ready);
    }

    private get link(): string {
        // A missing goal or link gives an empty string, which the callers treat as having nowhere
        // to go.
        return cm.goals[this.data?.row.glos ?? 0]?.link ?? '';
    }

    private act(): void {
        const { data, link } = this;
        if (!data) return;
        // The state is read again at the tap, since progress may have changed after the cell was
        // drawn.
        const state = gd.peak.getBeanState(data.info);
        if (state === TASK.ready) PeakModel.ins().send2(data.row.id);
        else if (state === TASK.running) followFrom(this, link);
    }
}
