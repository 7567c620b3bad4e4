import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { NpcDlvAndWgItem } from './NpcDlvAndWgItem';
import { NpcDlvAndWgItem1 } from './NpcDlvAndWgItem1';
import { teleportsOf, type WayGet, wayGetsOf, wordsOf } from './teleports';

/** The usual talk: what the NPC says, more to ask him about, ways to items, and his teleports. */
export class NpcDeliverAndWaygetDialog extends skinned(NpcDialogBase, 'NpcDeliverAndWaygetSkin') {
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });
    private offers: readonly WayGet[] = [];

    protected override myCreated(): void {
        this.list_wayget.itemRenderer = NpcDlvAndWgItem1;
        this.list_deliver.itemRenderer = NpcDlvAndWgItem;
        this.list_wayget.onItemTap((_, { index }) => this.onTouchChange(this.offers[index]));
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close, this.btn_close0);
        this.addAutoEventListener(() => this.showText(null), this.grp_return);
        this.txt_return.runs = Html.getHTML(Lang.get('返回'), Html.New126, true);
    }

    protected override refresh(npc: Row<'npc'>): void {
        const { first, topics } = wordsOf(npc);
        this.txt_name.text = npc.title;
        this.txt_desc.runs = Html.toEle(first);
        this.figure.init(this.grp_figure, npc.model, 1.2);
        this.offers = [...wayGetsOf(npc), ...topics];
        this.list_wayget.items = this.offers;
        this.list_deliver.items = teleportsOf(npc);
        this.scr_deliver.scrollTo({ y: 0 });
        this.showText(null);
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
        else this.showText(String(entry[2]));
    }

    /** One of the further texts, with the way back; `null`: the first words again. */
    private showText(text: string | null): void {
        const isFirst = text === null;
        this.txt_desc.visible = this.list_wayget.visible = isFirst;
        this.txt_desc1.visible = this.grp_return.visible = !isFirst;
        this.txt_desc1.runs = Html.toEle(text);
    }
}
