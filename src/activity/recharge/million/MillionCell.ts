import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { Status, statusOf, type TaskEntry } from './tasks';

interface Parts {
    list: List;
    txt_day: Label;
    txt_desc: Label;
    btn_get: Button;
    img_finish: Image;
}

/** A day's sum and what it brings. */
export abstract class MillionCell extends needs<Parts>()(ItemRendererBase<TaskEntry>) {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => {
            if (this.data) ActivityModel.ins().send240(this.data.task.id, this.data.activityId);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { day, money, rate } = this.data.task;
        const status = statusOf(this.data);
        this.list.items = BoxUtil.getItemOrBox(rate);
        this.txt_day.text = Lang.get('{0}天', day);
        this.txt_desc.text = Lang.get('累充{0}元', money);
        this.btn_get.visible = status !== Status.taken;
        this.btn_get.enabled = status === Status.ready;
        this.btn_get.label = Lang.get(status === Status.ready ? '立即领取' : '未达成');
        this.updateHint(this.btn_get, status === Status.ready);
        this.img_finish.visible = status === Status.taken;
    }
}
