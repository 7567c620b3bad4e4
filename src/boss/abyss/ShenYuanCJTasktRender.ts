import { gd } from '#core/gd';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { Shown } from '#ui/life/Shown';
import { STEP } from '../model/ShenYuanData';
import { stepState } from './ShenYuanCJRender';

/** A step of an achievement in the abyss. */
export class ShenYuanCJTasktRender extends skinned(ItemRendererBase<Row<'shenyuantask'>>, 'ShenYuanCJTaskRenderSkin') {
    private readonly read = new Shown<number>();

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { task, done, needed, rewards } = stepState(data);
        this.txt_desc.runs = Html.toEle(data.txt);
        if (this.read.isNew(data.id)) this.scr_desc.scrollTo({ y: 0 });
        this.list_reward.items = rewards;
        this.txt_count.text = data.taskId ? `(${done}/${needed})` : '';
        this.txt_got.visible = task?.state === STEP.committed;
        const isNow = gd.shenYuanData.getShenYuanCurrTask(data.group)?.id === data.id;
        this.img_flag.visible = this.img_select.visible = isNow;
    }
}
