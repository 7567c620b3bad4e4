import { Html } from '#core/Html';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { NpcDlvAndWgItem1 } from './NpcDlvAndWgItem1';
import { NpcDlvAndWgItem2 } from './NpcDlvAndWgItem2';
import { teleportsOf, type WayGet, wayGetsOf } from './teleports';

/** A talk that stays open while the player chooses among many teleports. */
export class NpcDeliverAndWaygetNew extends skinned(NpcDialogBase, 'NpcDelverAndWayGetNewSkin') {
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });
    private offers: readonly WayGet[] = [];

    protected override myCreated(): void {
        this.list_wayget.itemRenderer = NpcDlvAndWgItem1;
        this.list_deliver.itemRenderer = NpcDlvAndWgItem2;
        this.list_wayget.onItemTap((_, { index }) => this.onTouchChange(this.offers[index]));
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.txt_name.text = npc.title;
        this.txt_desc.runs = Html.toEle(npc.depiction);
        this.figure.init(this.grp_figure, npc.model, 1.2);
        this.list_deliver.items = teleportsOf(npc);
        this.offers = wayGetsOf(npc);
        this.list_wayget.items = this.offers;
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
