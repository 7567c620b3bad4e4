/*
 * Draws a pack that is bought once and sends the purchase, while a subclass says through the pack
 * getter which pack that is. The server's record in gd.activity.aDiscountInfo, found by the pack's
 * activity, decides the state of the button, and discountPackChanged redraws the page. The getter
 * is read at each draw and again at the tap, so a subclass must keep it in step with what is
 * shown.
 */
import type { In } from '#core/contracts/messages';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../../ActivityPage';

interface Parts {
    list_item: List;
    btn_get: Button;
    btn_help: Button;
    grp_cost: Group;
    /** What was recharged, and what is needed. */
    txt_count: Label;
}

/** A pack that can be bought once, after so much was recharged. */
export interface UnlockedPack {
    activity: number;
    things: ItemGridData[];
    cost: string;
    /** Cents. */
    recharge: number;
}

/**
 * Any other state, such as the 0 used when there is no record, leaves the button grey and
 * disabled.
 */
const [READY, TAKEN] = [1, 2];

/** One such pack: what it holds, what it takes, and the button that buys it. */
export abstract class UnlockedPackPage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly help: number;
    protected abstract readonly doneText: string;
    /** Stands before what was recharged. */
    protected readonly countText: string = '';

    /**
     * Null when there is nothing to sell: the list is then empty, and a tap sends nothing.
     */
    protected abstract get pack(): UnlockedPack | null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.buy, this.btn_get);
        this.addHelp(this.btn_help, () => this.help);
    }

    override update(id: number): void {
        if (id === Notif.discountPackChanged) this.redraw(this.updateInfo);
    }

    /**
     * A subclass that overrides this has to call it, as it draws the button, the cost and the
     * count.
     */
    updateInfo(): void {
        const { pack } = this;
        this.list_item.items = pack?.things ?? [];
        const { state, totalRechargeCount: paid } = this.recordOf(pack);
        const isTaken = state === TAKEN;
        this.addCost(this.grp_cost, isTaken ? null : pack?.cost);
        this.btn_get.label = Lang.get(isTaken ? this.doneText : '购 买');
        this.btn_get.enabled = state === READY;
        this.btn_get.filters = state === READY ? null : [FilterUtil.FILTER_GRAY];
        this.updateHint(this.btn_get, state === READY);
        const needed = pack?.recharge ?? 0;
        // 100 cents paid of 600 show as 1/6 in the bad style. The colour compares the two sums,
        // while the button goes by the server's state alone.
        this.txt_count.text = `${Lang.get(this.countText)}${paid / 100}/${needed / 100}`;
        this.txt_count.style = paid < needed ? TextStyle.bad : TextStyle.good;
    }

    private recordOf(pack: UnlockedPack | null): Pick<In<4095>, 'state' | 'totalRechargeCount'> {
        return gd.activity.aDiscountInfo[pack?.activity ?? 0] ?? { state: 0, totalRechargeCount: 0 };
    }

    private buy(): void {
        if (this.pack) ActivityModel.ins().send105(this.pack.activity);
    }
}
