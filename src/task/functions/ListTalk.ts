import type { Row } from '#core/tables/Row';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { closeTalk, FunctionTalk } from './FunctionTalk';

/** Heights: without offers, of the lowest button, and what an offer adds beside its own; more than the most of them scroll. */
const [BARE, FOOT, GAP, MOST] = [300, 50, 6, 6];

/** Base of talks with one list of offers. */
export abstract class ListTalk extends skinned(FunctionTalk, 'NpcCommonDialogSkin') {
    protected abstract readonly renderer: RendererClass;
    protected readonly lineHeight: number = 44;

    protected override myCreated(): void {
        super.myCreated();
        this.list_deliver.itemRenderer = this.renderer;
        this.addAutoEventListener(closeTalk, this.btn_leave);
        this.followItemLinks(this.txt_desc);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.present(npc, this.wordsOf(npc));
        this.showList();
    }

    override clear(): void {
        super.clear();
        if (this.isCreated) this.list_deliver.items = [];
    }

    showList(): void {
        if (!this.data) return;
        const offers = this.offersOf(this.data);
        this.list_deliver.items = offers;
        const bare = this.btn_leave.visible ? BARE : BARE - FOOT;
        this.height = bare + (this.lineHeight + GAP) * Math.min(MOST, offers.length);
    }

    protected wordsOf({ depiction }: Row<'npc'>): string {
        return depiction;
    }

    protected abstract offersOf(npc: Row<'npc'>): unknown[];
}
