/*
 * Takes a server name from the player, proposes it to the operator's web service and, if that
 * accepts it, tells the game server. The right to name is checked on submitting, and a local
 * refusal of the text keeps the window open for another try.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PopUpBase } from '#ui/PopUpBase';
import { contestOf, proposeTitle, TOLD_FROM } from './contest';

const PROMPT = '请输入区服名称';

/** The winner of the contest writes the server's new name. */
export class ActivityQufuConfirm extends skinned(PopUpBase, 'ActivityQufuConfirmSkin') {
    override myCreated(): void {
        super.myCreated();
        this.text_name.prompt = Lang.get(PROMPT);
        this.addAutoEventListener(this.submit, this.btn_tj);
    }

    override createBlackRect(): void {
        this.addShade();
    }

    private submit(): void {
        if (!gd.activity.qufuNameInfo?.hasGuanMingPower) {
            ncm.err(Lang.get('您没有冠名权'));
            return this.closeUI();
        }
        const name = this.text_name.text.trim();
        if (!name) return ncm.err(Lang.get('名字为空'));
        if (name === Lang.get(PROMPT)) return ncm.err(Lang.get(PROMPT));
        proposeTitle(name, isTaken => {
            if (isTaken) {
                // Sent only after the web service has agreed. The notification after it makes the
                // naming page ask for the title again.
                ActivityModel.ins().send290(contestOf(TOLD_FROM)?.id ?? 0, name);
                gd.activity.sendNotif(Notif.serverNameAccepted);
            } else ncm.err(Lang.get('该名称未被采纳'));
            // The reply comes later, and the player may have closed the window by then. A refused
            // name closes it as well.
            if (this.inView) this.closeUI();
        });
    }
}
