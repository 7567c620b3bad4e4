/*
 * Lists the calls for help held in `gd.chat` as chat messages, or a note when there are none. The
 * list is rebuilt on opening and whenever `assistCallsChanged` arrives.
 */
import { gd } from '#core/gd';
import { Notif, type NotifArgs } from '#core/Notif';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { classNamed } from '../classes';
import { PopUpBase } from '../PopUpBase';

/** Chat messages of this type call for help. */
const CALL = 11;

/** Who has called for help in the last half minute. */
export class XiezhuDialog extends skinned(PopUpBase, 'XiezhuDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        // The chat renderer is looked up by name; if none is registered, the plain one stands in.
        this.list_call.itemRenderer = classNamed('H5ChatMsgRender', ItemRenderer) ?? ItemRenderer;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chat);
        this.updateInfo();
    }

    override update(...[id]: NotifArgs): void {
        if (id === Notif.assistCallsChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const calls = Object.values(gd.chat.xiezhuInfo);
        // Each call is wrapped with a type and content, the form in which the rows receive a chat
        // message.
        this.list_call.items = calls.map(({ chat }) => ({ type: CALL, content: chat }));
        this.txt_none.visible = calls.length === 0;
    }
}
