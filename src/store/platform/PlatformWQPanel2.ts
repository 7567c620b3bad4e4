import { Html } from '#core/Html';
import { ResUrl } from '#core/ResUrl';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { Bonus } from './Bonus';
import { type BonusRow, rewardsOf } from './GiftPage';

/** Resources of the operator's pictures. */
const PICTURES = 67;
const picture = (name: string): string => (name ? ResUrl.url(name, PICTURES) : '');

/** Where the platform's friends meet, and what its code there brings; opened with its row. */
export class PlatformWQPanel2 extends skinned(UIBase, 'PlatformWQPanelSkin2') {
    override refr(): void {
        super.refr();
        const row = this.opd.data as BonusRow | undefined;
        if (!row) return;
        this.img_title.source = row.type === Bonus.qq ? 'word_qqlb_1' : 'word_wxlb_1';
        this.img_desc.source = picture(row.imgDesc);
        this.img_code.source = picture(row.kefuCode);
        this.txt_desc.runs = Html.toEle(row.txtDesc);
        this.list_reward.items = rewardsOf(row);
    }
}
