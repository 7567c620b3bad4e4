import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { TeamApplyRender } from './TeamApplyRender';

/** Those who want to join the player's team. */
export class TeamApplyDialog extends skinned(PopUpBase, 'TeamApplyDialogSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_apply.itemRenderer = TeamApplyRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.group);
        this.showApplicants();
        gd.group.sendNotif(Notif.teamApplicationsHint, false);
    }

    override update(id: number): void {
        if (id === Notif.teamApplicationsCleared) this.redraw(this.showApplicants);
    }

    private showApplicants(): void {
        this.list_apply.items = (gd.group.applyInfor ?? []).filter(entry => entry !== null);
        this.txt_none.visible = !gd.group.applyInfor?.length;
    }
}
