import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';

/** The boss that a teleport leads to, and that teleport. */
const [EMPEROR, DELIVER] = ['人皇BOSS', 126084];
/** Height of the text with and without the button below it. */
const [WITH_BUTTON, ALONE] = [128, 184];

/** An announced boss, and the way to it. */
export class KuaFuBossTipsDialog extends skinned(PopUpBase, 'KuaFuBossTipsDialogSkin') {
    private deliver = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.go(), this.btn_deliver);
    }

    override refr(): void {
        super.refr();
        const text = String(this.opd.data ?? '');
        this.deliver = text.includes(EMPEROR) ? DELIVER : 0;
        this.txt_desc.runs = Html.toEle(text);
        this.btn_deliver.visible = this.deliver > 0;
        this.scro.height = this.deliver ? WITH_BUTTON : ALONE;
    }

    private go(): void {
        this.closeUI();
        if (this.deliver) Logic.deliverToFindNpc(this.deliver, true);
    }
}
