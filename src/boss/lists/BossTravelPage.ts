/*
 * Shows two lists of ways under the chosen boss, those open to the player and those still closed.
 * `updateInfo` first lets the base class show the boss, then splits its ways with
 * `destinationsOf`. New map counts refresh just these two lists, while other notices take the
 * inherited path. Subclasses still have to supply the category.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { CheckBox } from '#kit/CheckBox';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import type { BossRow } from '../model/bossRows';
import { BossDeliverRender } from './BossDeliverRender';
import { BossListPage } from './BossListPage';
import { destinationsOf } from './destinations';
import { REWARD_ROW, SLIDES, scrollByArrows } from './rewards';

interface Parts {
    radio_gro: Group;
    ztop_check: CheckBox;
    txt_time: Label;
    txt_name2: Label;
    scro_reward: Scroller;
    btn_up: Button;
    btn_down: Button;
    deliver_gro: Scroller;
    /** The ways that the player may take, and the others. */
    can_gro: Group;
    deliver_list: List;
    canot_gro: Group;
    deliver_list1: List;
}

/** A list of bosses with all ways that lead to the chosen one. */
export abstract class BossTravelPage extends needs<Parts>()(BossListPage) {
    override myCreated(): void {
        super.myCreated();
        this.deliver_list.itemRenderer = this.deliver_list1.itemRenderer = BossDeliverRender;
        scrollByArrows(this, this.scro_reward, this.btn_up, this.btn_down, REWARD_ROW, SLIDES);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bossMapCountsChanged) this.redraw(this.updateDeliverList);
        else super.update(id, data);
    }

    /**
     * The base method returns early when no boss is chosen, but the ways are refreshed even then,
     * which empties both lists.
     */
    override updateInfo(): void {
        super.updateInfo();
        this.updateDeliverList();
    }

    /** The ways always lead to the boss that is chosen now; their counts follow when the server has answered. */
    updateDeliverList(): void {
        const { open, closed } = this.cfg ? destinationsOf(this.cfg) : { open: [], closed: [] };
        this.deliver_list.items = open;
        this.deliver_list1.items = closed;
        // An empty group is hidden and also left out of the layout, together with whatever else it
        // holds.
        this.can_gro.visible = this.can_gro.includeInLayout = open.length > 0;
        this.canot_gro.visible = this.canot_gro.includeInLayout = closed.length > 0;
    }

    protected override get gradeTabs(): Group {
        return this.radio_gro;
    }

    /**
     * The base `myCreated` reads this to listen for changes, and `updateInfo` to show whether the
     * chosen boss is pinned.
     */
    protected override get pinBox(): CheckBox {
        return this.ztop_check;
    }

    protected describe(_row: BossRow, { reliveDelay, name2 }: Row<'monster'>): void {
        // This is the fixed delay from the monster's row, not a countdown, so it needs no timer to
        // be stopped.
        this.txt_time.text = Lang.get('复活时间：{0}分钟', gd.xuanShang.getRelTime(reliveDelay));
        this.txt_name2.runs = Html.toEle(name2);
    }
}
