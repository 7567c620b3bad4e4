import type { MailBean } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [UNREAD, DONE] = [0, 2];
const [FRESH, OLD] = [1, 0.55];

/** A mail in the list. */
export class EmailRender extends skinned(ItemRendererBase<MailBean>, 'EmailRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_title.text = data.title;
        this.txt_time.text = DateUtil.getTimeStrMDHM(data.time * 1000);
        this.img_gift.visible = data.items !== '' && data.state !== DONE;
        this.img_new.visible = data.state === UNREAD;
        this.txt_title.alpha = data.state === DONE ? OLD : FRESH;
    }
}
