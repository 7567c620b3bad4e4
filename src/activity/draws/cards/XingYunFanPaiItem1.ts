/*
 * Draws one card of the flipping page and animates its turn. A tap sends a request and changes
 * nothing on screen; the turn starts when the activity subject reports the flip. While it runs,
 * isTurning keeps fresh data from redrawing the face, and the animation itself swaps the picture
 * at zero width.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { Easing, removeTweens } from '#platform/tween';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { FlipCard } from './XingYunFanpaiView';

const [BACK, FACE] = ['card_back', 'bg_xyfp_3'];
const GLOWS = 600;

/** A card: a tap asks for it, and it turns over once the server says what it hides. */
export class XingYunFanPaiItem1 extends skinned(ItemRendererBase<FlipCard>, 'XingYunFanPanSkin.list_item') {
    /**
     * Set from the server's answer until the card is back at full width. Without it, the page's
     * new data would reveal the prize before the card is edge-on.
     */
    private isTurning = false;

    protected override toInitUIInfo(): void {
        this.bindSubject(gd.activity);
        this.grp_card.onTap(() => {
            if (this.data && !this.data.fanPaiData) ActivityModel.ins().send168(this.data.actId, this.itemIndex);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.isTurning) this.showFace();
    }

    /**
     * The notification reaches the cards of the list alike, so the flip is looked up by identity
     * among those of this card's activity and then matched by place.
     */
    override update(id: number, data?: unknown): void {
        const flips = gd.activity.fanpaiInfo[this.data?.actId ?? 0] ?? [];
        const flip = flips.find(one => one !== null && one === data);
        if (id !== Notif.cardFlipped || !flip || flip.index !== this.itemIndex || this.isTurning) return;
        this.isTurning = true;
        // The card is edge-on after 250 + 100 = 350 ms, when the face is swapped, and wide again
        // 450 ms later.
        this.tween(this.grp_card)
            .to({ scaleX: 0.5 }, 250)
            .to({ scaleX: 0 }, 100)
            .call(() => this.showFace(flip)) // after a long frame the page has not yet told `data` of it
            .to({ scaleX: 0.5 }, 200)
            .to({ scaleX: 1 }, 250, Easing.Cubic.Out)
            .call(() => {
                this.isTurning = false;
            });
        // The light runs for 350 + 300 + 600 = 1250 ms and so outlasts the card's 800 ms. Older
        // tweens are dropped so that two never drive the same alpha.
        removeTweens(this.img_light);
        this.tween(this.img_light).to({ alpha: 0 }, 350).to({ alpha: 1 }, 300).to({ alpha: 0 }, GLOWS);
    }

    private showFace(flip = this.data?.fanPaiData): void {
        const { actId = 0 } = this.data ?? {};
        const prize = flip ? BoxUtil.getOne(cm.fuliwheel[actId]?.[flip.rewardIndex]?.item ?? '') : null;
        this.img_bg.source = flip ? FACE : BACK;
        this.item.visible = this.txt_name.visible = prize !== null;
        this.item.data = prize;
        this.txt_name.text = prize?.config?.[ITEM.name] ?? '';
        this.txt_name.color = Logic.getCol(prize?.config?.[ITEM.nameStyle] ?? 0);
    }
}
