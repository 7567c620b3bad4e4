import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcDlvAndWgItem } from './NpcDlvAndWgItem';
import { TravelTalk } from './TravelTalk';
import { type WayGet, wayGetsOf, wordsOf } from './teleports';

/** The usual talk: what the NPC says, more to ask him about, ways to items, and his teleports. */
export class NpcDeliverAndWaygetDialog extends skinned(TravelTalk, 'NpcDeliverAndWaygetSkin') {
    protected override readonly heights = { bare: 300, teleport: 52 };

    protected override myCreated(): void {
        super.myCreated();
        this.list_deliver.itemRenderer = NpcDlvAndWgItem;
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close, this.btn_close0);
        this.addAutoEventListener(() => this.showText(null), this.grp_return);
        this.txt_return.runs = Html.getHTML(Lang.get('返回'), Html.New126, true);
    }

    protected override refresh(npc: Row<'npc'>): void {
        const { first, topics } = wordsOf(npc);
        this.present(npc, first, [...wayGetsOf(npc), ...topics]);
        this.scr_deliver.scrollTo({ y: 0 });
        this.showText(null);
    }

    override onTouchChange(entry: WayGet | undefined): void {
        if (entry && !entry[0]) this.showText(String(entry[2]));
        else super.onTouchChange(entry);
    }

    /** One of the further texts, with the way back; `null`: the first words again. */
    private showText(text: string | null): void {
        const isFirst = text === null;
        this.txt_desc.visible = this.list_wayget.visible = isFirst;
        this.txt_desc1.visible = this.grp_return.visible = !isFirst;
        this.say(this.txt_desc1, text);
        this.fit(isFirst ? this.list_wayget.items.length : 0);
    }
}
