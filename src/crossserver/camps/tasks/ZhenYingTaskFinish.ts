/*
 * Shows the thing a camp task has given with the rewards for it, and hands it in when the player
 * confirms. refr settles the task and keeps it in a field, which the button handler reads later;
 * with no task the window still opens, but says that there is nothing to hand in.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { PopUpBase } from '#ui/PopUpBase';
import { deliveryOf } from './kinds';

const NOTHING = '还没有可以交付的物品';

/** Hands in what a camp task has given. */
export class ZhenYingTaskFinish extends skinned(PopUpBase, 'ZhenYingTaskFinishSkin') {
    private task: Row<'task'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.handIn, this.btn_confirm);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task, gd.zhenying);
        const kind = Number(this.opd.args[0]);
        // A kind given as argument wins over a row given as data; a missing argument becomes NaN
        // and so falls through to the data.
        this.task = kind ? deliveryOf(kind) : ((this.opd.data as Row<'task'> | null | undefined) ?? undefined);
        this.txt_desc.text = Lang.get(this.task ? '将此物交给主事，可得以下奖励' : NOTHING);
        this.grop.items = BoxUtil.getItemOrBox(this.task?.item ?? '').slice(0, 1);
        this.list_reward.items = BoxUtil.getItemOrBox(this.task?.rewards ?? '');
    }

    override update(id: number): void {
        if (id === Notif.taskListChanged) gd.zhenying.checkBagItemByType(0);
    }

    private handIn(): void {
        if (!this.task) return void ncm.err(Lang.get(NOTHING));
        TaskModel.ins().send2(this.task.id, 1);
        this.closeUI();
    }
}
