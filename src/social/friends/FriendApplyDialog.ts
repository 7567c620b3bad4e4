import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { FriendApplyRender } from './FriendApplyRender';

/** Those who want to be the player's friends. */
export class FriendApplyDialog extends skinned(PopUpBase, 'FriendApplyDialogSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_apply.itemRenderer = FriendApplyRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.friend);
        this.showApplicants();
    }

    override update(): void {
        this.redraw(this.showApplicants);
    }

    private showApplicants(): void {
        this.list_apply.items = [...gd.friend.applyList];
        this.txt_none.visible = !gd.friend.applyList.length;
    }
}
