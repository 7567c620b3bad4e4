/*
 * Lets a game master write a message by hand and send it, once or several times. The buttons add
 * ready-made words to the field text, which compose turns into the message body on submitting. The
 * message number and the count come from inputs of their own.
 */
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Button } from '#kit/Button';
import { skinned } from '#kit/skins/skinned';
import { wire } from '#net/messages/wire';
import { compose, labelOf, WORDS } from './composer';
import { MasterTool } from './MasterTool';

/** Sends any message, field by field. */
export class GmNetPop extends skinned(MasterTool, 'GmNetSkin') {
    override myCreated(): void {
        super.myCreated();
        this.xieyiinput.text = '0';
        this.countinput.text = '1';
        for (const [at, word] of WORDS.entries()) {
            const button = this.part(Button, `btn${at}`);
            button.label = labelOf(word, at);
            this.addAutoEventListener(() => this.append(labelOf(word, at)), button);
        }
        this.addAutoEventListener(this.submit, this.btn_submit);
        this.addAutoEventListener(() => this.closeUI(), this.btn_close0);
    }

    private append(label: string): void {
        const { paraminput: fields } = this;
        // A label ending in # begins a new field, so it is parted by | from any text before it:
        // a#1 followed by b# becomes a#1|b#.
        const begins = label.endsWith('#') && fields.text !== '';
        fields.text = `${fields.text}${begins ? '|' : ''}${label}`;
        fields.open();
    }

    private submit(): void {
        const body = compose(this.paraminput.text);
        // compose gives a text instead of a body when it can't read the fields; it is shown as the
        // error and nothing is sent.
        if (typeof body === 'string') return ncm.err(Lang.get(body));
        // An empty count means once, but one that can't be read becomes 0 and sends nothing.
        const count = this.countinput.text ? Number.parseInt(this.countinput.text, 10) || 0 : 1;
        for (let i = 0; i < count; i++) wire.send(Number.parseInt(this.xieyiinput.text, 10) || 0, body);
    }
}
