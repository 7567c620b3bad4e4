import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';

interface Service {
    label: string;
    /** To the window that it opens. */
    link: string;
}

class ServiceLine extends NpcDialogItem<Service> {
    protected override toInitDataBase(): void {
        this.txt1.runs = Html.getHTML(this.data?.label ?? '', Html.New126, true);
    }
}

/** The talk with an NPC who keeps a store, the warehouse or the like: `button` names his services, `param` has their links. */
export class NpcStoreDialog extends skinned(NpcDialogBase, 'NpcStoreDialogSkin') {
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });

    protected override myCreated(): void {
        this.list_service.itemRenderer = ServiceLine;
        this.list_service.onItemTap(service => {
            NpcDialogManager.Instance.closeTip();
            Logic.checkLinkOpen2((service as Service).link);
        });
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close);
    }

    protected override refresh(npc: Row<'npc'>): void {
        const links = String(npc.param).split('&');
        this.txt_name.text = npc.title;
        this.txt_desc.runs = Html.toEle(npc.depiction);
        this.figure.init(this.grp_figure, npc.model, 1.2);
        this.list_service.items = String(npc.button)
            .split('&')
            .flatMap((label, at) => (label && links[at] ? [{ label, link: links[at] }] : []));
    }

    override clear(): void {
        super.clear();
        this.figure.dispose();
    }
}
