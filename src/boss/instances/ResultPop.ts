import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { FirechinesedragonModel } from '#net/messages/groups/FirechinesedragonModel';
import { PopUpBase } from '#ui/PopUpBase';

const PATIENCE = 5000;
/** It leaves the fight below it in view. */
const RAISED = 100;

/** What a floor's boss has left: it is taken, and the next floor asked for, by a tap or after five seconds. */
export class ResultPop extends skinned(PopUpBase, 'ResultPopSkin') {
    private floor = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.confirm, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        this.floor = gd.arpgInst.cfgId;
        const row = cm.duplicate[this.floor];
        this.txt_name.text = Lang.get('{0}奖励', row?.tips ?? '');
        this.reward_list.items = BoxUtil.getBoxList(Number(row?.showRewards ?? 0)) ?? [];
        this.later(PATIENCE, () => this.confirm());
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.y -= RAISED;
    }

    private confirm(): void {
        const dragon = FirechinesedragonModel.ins();
        dragon.send2(this.floor);
        if (gd.arpgInst.cfgId === this.floor) dragon.send1(); // the player may have left in the meantime
        this.closeUI();
    }
}
