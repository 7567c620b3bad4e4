/*
 * Shows a titled agreement and, where the caller allows it, a button to withdraw consent.
 * Withdrawing takes a second confirmation; after that the native app is told or the page is
 * reloaded.
 */
import { CallBack3 } from '#core/CallBack3';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { js_gameVars } from '#core/settings';
import { skinned } from '#kit/skins/skinned';
import { host } from '#platform/host';
import { native } from '#platform/native';
import { AlertDialog } from '../alerts/AlertDialog';
import { PopUpBase } from '../PopUpBase';

/** An agreement; the player may take back consent to the one about privacy. */
export class UserTipsDialog extends skinned(PopUpBase, 'UserTipsDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.ask(), this.btn_cancel);
    }

    override refr(): void {
        super.refr();
        const { data, args } = this.opd;
        const [text = '', title = '', mayWithdraw] = args;
        this.txt_title.runs = Html.toEle(String(title));
        // With a nonzero id the first argument is handed to the text lookup; with 0 it is itself
        // the text.
        this.txt_desc.runs = Html.toEle(Number(data) ? Lang.getId(Number(data), text) : String(text));
        this.btn_cancel.visible = Boolean(mayWithdraw);
        this.scro.scrollTo({ y: 0 });
    }

    private ask(): void {
        const text = Lang.get('如您撤回隐私协议，将无法体验游戏的全部功能！');
        const buttons = [Lang.get('取 消'), Lang.get('确认撤回')];
        AlertDialog.showAlert(text, Lang.get('提示'), buttons, new CallBack3(this.answered, this));
    }

    private answered(answer: number): void {
        // Any answer that doesn't count as agreement leaves everything as it was.
        if (!AlertDialog.isAgreed(answer)) return;
        // The native request is tried only on Android. Elsewhere, or if it returns false, the game
        // reloads.
        if (!(js_gameVars.isAdroid && native.send('REQ_QUIT_AGREEMENT'))) host.reload(Lang.get('刷新游戏'));
    }
}
