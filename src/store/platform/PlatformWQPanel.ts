import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import type { BonusRow } from './GiftPage';

/** The platform that has a picture of its own. */
const SPECIAL = 404;

/** One way to reach the operator; opened with its row. */
export class PlatformWQPanel extends skinned(UIBase, 'PlatformWQPanelSkin') {
    override refr(): void {
        super.refr();
        const row = this.opd.data as BonusRow | undefined;
        if (!row) return;
        this.img_bg.source = `resource/assets/jpg/oper/${row.platform === SPECIAL ? 'bg_contact_1_3' : 'bg_contact_2_2'}.jpg`;
        this.img_code.source = row.kefuCode;
        this.img_title.source = row.imgDesc;
        this.txt_desc.runs = Html.toEle(row.txtDesc);
    }
}
