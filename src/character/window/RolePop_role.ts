/*
 * Shows the player's power and a list of attribute lines, each with a tip where it has one. The
 * page binds to gd.player and gd.arpgInst, and each notification in NEWS has power and list
 * written anew from current values.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { type AttributeLine, attributeLines } from './attributeLines';

const BESIDE_POINT = 3;
/**
 * A notification that is not listed here leaves the page as it is, even if it comes from a bound
 * subject.
 */
const NEWS: readonly number[] = [
    Notif.powerChanged,
    Notif.ownHpChanged,
    Notif.ownInnerForceChanged,
    Notif.statePageStale,
];

class AttributeRow extends skinned(ItemRendererBase<AttributeLine>, 'NewheroPop_roleSkin.list_attr') {
    protected override toInitUIInfo(): void {
        // The tip is read from the data at the moment of the event, so a row that has been given
        // another line shows that line's tip.
        const stop = tipOn(this, ({ x, y }) => {
            const tip = this.data?.tip;
            if (tip) TipsManager.Instance.showTips(TipKind.text, tip, BESIDE_POINT, x, y);
        });
        this.onDispose(stop);
    }

    protected override toInitDataBase(): void {
        // A row without data is blanked, so no text of an earlier line remains.
        const { caption = '', value = '', more = '' } = this.data ?? {};
        this.txt_name.text = caption;
        this.txt_value.text = value;
        this.txt_more.text = more;
    }
}

/** Every attribute of the player with its value, and what it does. */
export class RolePop_role extends skinned(UIBase, 'NewheroPop_roleSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_attr.itemRenderer = AttributeRow;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.arpgInst);
        this.showDetailAttr();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showDetailAttr);
    }

    showDetailAttr(): void {
        this.txt_power.text = gd.player.power;
        this.list_attr.items = attributeLines();
    }
}
