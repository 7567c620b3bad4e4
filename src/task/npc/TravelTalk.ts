import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { NpcDlvAndWgItem1 } from './NpcDlvAndWgItem1';
import { teleportsOf, type WayGet } from './teleports';

interface Parts {
    txt_name: Label;
    txt_desc: Label;
    grp_figure: Group;
    list_wayget: List;
    list_deliver: List;
}

/** Heights: of a way to an item, below each offer, and of the room that offers have at least and at most. */
const [LINE, GAP, LEAST, MOST] = [44, 6, 144, 300];

/** Base of talks with somebody who offers teleports and ways to items. */
export abstract class TravelTalk extends needs<Parts>()(NpcDialogBase) {
    /** Heights without offers, and of a teleport. */
    protected abstract readonly heights: { bare: number; teleport: number };
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });
    private offers: readonly WayGet[] = [];

    protected override myCreated(): void {
        this.list_wayget.itemRenderer = NpcDlvAndWgItem1;
        this.list_wayget.onItemTap((_, { index }) => this.onTouchChange(this.offers[index]));
    }

    /** Shows who speaks, his words, and what he offers. */
    protected present(npc: Row<'npc'>, words: string, offers: readonly WayGet[]): void {
        this.txt_name.text = npc.title;
        this.say(this.txt_desc, words);
        this.figure.init(this.grp_figure, npc.model, 1.2);
        this.offers = offers;
        this.list_wayget.items = offers;
        this.list_deliver.items = teleportsOf(npc);
        this.fit(offers.length);
    }

    /** As high as the teleports need below so many offers. */
    protected fit(offers: number): void {
        const { bare, teleport } = this.heights;
        const needed = (LINE + GAP) * offers + (teleport + GAP) * this.list_deliver.items.length;
        this.height = bare + (needed && Math.min(MOST, Math.max(LEAST, needed)));
    }

    override clear(): void {
        super.clear();
        this.figure.dispose();
        if (!this.isCreated) return;
        this.list_wayget.items = [];
        this.list_deliver.items = [];
    }

    onTouchChange(entry: WayGet | undefined): void {
        if (!entry) NpcDialogManager.Instance.closeTip();
        else if (entry[0]) uim.showOrHide(UIType.ZWayGetDialog, new UIData(null, entry[1]));
    }
}
