import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { Bonus, bonusRows } from './Bonus';
import { claimGift, rewardsOf } from './GiftPage';

const TAKEN = 1;

/** The gift for playing in the desktop program; elsewhere it leads there. */
export class BoxClientPop extends skinned(PopUpBase, 'BoxClientPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.press, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.operData);
        this.fill();
    }

    override update(): void {
        this.redraw(this.fill);
    }

    private fill(): void {
        const [gift] = bonusRows(Bonus.box);
        const isTaken = gd.player.wdState === TAKEN || (gift !== undefined && gd.operData.checkGiftReceived(gift.id));
        this.list_reward.items = gift ? rewardsOf(gift) : [];
        this.btn_get.visible = !isTaken;
        this.img_got.visible = isTaken;
        this.btn_get.label = Lang.get(gd.operData.checkIsHeZi() ? '领取奖励' : '前往下载');
    }

    private press(): void {
        const [gift] = bonusRows(Bonus.box);
        if (!gd.operData.checkIsHeZi()) uim.show(UIType.DownloadPop);
        else if (gift) claimGift(gift.id);
    }
}
