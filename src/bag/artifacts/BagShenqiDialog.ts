import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { EquipModel } from '#net/messages/groups/EquipModel';
import type { DragEventData } from '#ui/drag/DragEventData';
import { ArtifactWindow } from './ArtifactWindow';

const [DIVINE_GEAR, ARTIFACTS] = [2, 301];

/** The player's artifacts, beside the bag. */
export class BagShenqiDialog extends skinned(ArtifactWindow, 'BagShenqiDialogSkin') {
    protected readonly source = 41;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => uim.show(UIType.BagShenqiSet), this.btn_set);
        this.addAutoEventListener(() => {
            uim.showOrHide(UIType.HechengPop, new UIData(undefined, DIVINE_GEAR, ARTIFACTS));
            this.closeUI();
        }, this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.btn_up.visible = Logic.checkShowPageBtn(UIType.HechengPop, DIVINE_GEAR);
    }

    protected override take(drop: DragEventData): void {
        if (!uim.getUI(UIType.BagShenqiSet)) super.take(drop); // which lies over it, and takes the same things
    }

    protected handlerItem({ index }: GridData): void {
        EquipModel.ins().send3(1, gd.player.uid, index);
    }
}
