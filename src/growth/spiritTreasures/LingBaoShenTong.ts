/*
 * Offers the packs of POWERS for money and shows the rewards they name in a row of slots. Each
 * pack's parts in the skin are found by its place in POWERS plus one. Opening the page draws from
 * the data at hand and asks the server for the packs, and their notification draws it again.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { readCost } from '#core/text/lists';
import { Button } from '#kit/Button';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { LingbaogiftbagModel } from '#net/messages/groups/LingbaogiftbagModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { isPowerActive, POWERS, powerText } from './powers';

const REWARDS = 43254;
const SLOTS = 12;

/** Three packs for money; each has a divine power. */
export class LingBaoShenTong extends skinned(UIBase, 'LingBaoShenTongSkin') {
    /**
     * Filled on first use and kept, because showPacks runs again on redraws and must not add a
     * second set of renderers.
     */
    private readonly slots: BagEquipRender[] = [];

    override myCreated(): void {
        super.myCreated();
        for (const [at, product] of POWERS.entries())
            this.addAutoEventListener(() => Logic.toPay(product), this.part(Button, `btn_${at + 1}`));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.qianghualingbao);
        this.showPacks();
        LingbaogiftbagModel.ins().send1();
    }

    override update(id: number): void {
        if (id === Notif.treasureGiftPacksChanged) this.redraw(this.showPacks);
    }

    private showPacks(): void {
        for (const [at, product] of POWERS.entries()) {
            const button = this.part(Button, `btn_${at + 1}`);
            const isBought = isPowerActive(product);
            this.part(Label, `txt_gain${at + 1}`).runs = Html.toEle(powerText(at));
            button.label = Lang.get('{0}元', cm.recharge[product]?.rmb ?? 0);
            // The button and the picture take turns, so a pack that is active can't be paid for
            // here again.
            button.visible = !isBought;
            this.part(Image, `img_${at + 1}`).visible = isBought;
        }
        // The text holds groups divided by '|', each of which may list several rewards; they are
        // joined into one row.
        const rewards = globalText(REWARDS).split('|').flatMap(readCost);
        // Runs over all slots, not the rewards, so that slots left over are emptied.
        for (let at = 0; at < SLOTS; at++) {
            const reward = rewards[at];
            this.slotAt(at).data = reward ? GridFactory.createItemGridVo(reward.id, null, reward.count) : null;
        }
    }

    private slotAt(at: number): BagEquipRender {
        this.slots[at] ??= this.part(Group, `grp${at}`).addChild(new BagEquipRender());
        return this.slots[at];
    }
}
