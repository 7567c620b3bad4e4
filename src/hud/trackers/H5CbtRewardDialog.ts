import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import type { DugReward } from './H5DugSkillRender';

/** Beside the keys of touch screens. */
const CORNER = { right: 188, bottom: 64 };

/** Everything that the chests of a treasure book hold, and what has been found. */
export class H5CbtRewardDialog extends skinned(UIBase, 'H5CbtRewardDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.closeUI(), this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.cangbaotu);
        this.updateInfor();
    }

    override update(id: number): void {
        if (id === Notif.treasureBookChanged) this.redraw(this.updateInfor);
    }

    override onResize(width: number, height: number): void {
        this.x = Capability.mobileUI ? width - CORNER.right - this.width : (width - this.width) / 2;
        this.y = Capability.mobileUI ? height - CORNER.bottom - this.height : (height - this.height) / 2;
    }

    updateInfor(): void {
        const { bookReward, bookDugIndexs } = gd.cangbaotu;
        this.list_item.items = bookReward.map(({ itemId, count }, at): DugReward => {
            const [own = 0, some = 0] = [itemId[0], count[0]];
            const [inBox = own, many = some] = (cm.box[own]?.items ?? '').split('-').filter(Boolean).map(Number);
            return { itemid: inBox, count: many, state: bookDugIndexs.includes(at) };
        });
    }
}
