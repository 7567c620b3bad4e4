/*
 * Shows the player's invitation code and copies it to the clipboard. Each refresh displays the
 * stored code at once and also requests it, and `update` writes the answer into the label. Copying
 * reads that label, so it works with whichever code is on display.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UserModel } from '#net/messages/groups/UserModel';
import { host } from '#platform/host';
import { PopUpBase } from '../PopUpBase';

/** The code by which the player invites others. */
export class InviteCodeAlert extends skinned(PopUpBase, 'InviteCodeAlertSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => void this.onCopy(), this.btn_copy);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.fuli);
        this.txt_code.text = gd.fuli.inviteCode;
        UserModel.ins().send24(); // answered by Notif.inviteCodeArrived
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.inviteCodeArrived) this.txt_code.text = data;
    }

    private async onCopy(): Promise<void> {
        const code = this.txt_code.text;
        // An empty label means the code has not come yet; the window stays open for another try.
        if (!code) return ncm.err(Lang.get('邀请码尚未生成'));
        if (!(await host.copy(code))) return ncm.err(Lang.get('复制失败'));
        // Success uses the same message call as the failures, told apart by its colour.
        ncm.err(Lang.get('复制成功!'), getCol(TextStyle.good));
        this.closeUI();
    }
}
