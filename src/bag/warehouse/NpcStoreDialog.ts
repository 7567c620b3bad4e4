import { getOpenLevelConfig } from '#core/gating/openLevel';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';

/** Height of the dialog: at least, without services, and for two more of them. */
const [LEAST, ABOVE, ROW] = [360, 248, 50];
/** Two of them share a line. */
const HALF = 196;
/** The kind of links that open a window. */
const WINDOW = 1;

interface Service {
    label: string;
    /** To the window that it opens. */
    link: string;
}

class ServiceLine extends NpcDialogItem<Service> {
    override createChildren(): void {
        super.createChildren();
        this.width = HALF;
    }

    protected override toInitDataBase(): void {
        const { label = '', link = '' } = this.data ?? {};
        this.txt1.runs = Html.getHTML(label, isOpen(link) ? Html.New126 : Html.New109, true);
    }
}

/** Whether the player may use what a link leads to by now. */
function isOpen(link: string): boolean {
    const [kind = 0, uiType = 0, tab = 0] = readNumbers(link);
    return kind !== WINDOW || Logic.checkOpenLevel(uiType, tab);
}

/** Why the player may not. */
function refusal(link: string): string {
    const [, uiType = 0, tab = 0] = readNumbers(link);
    return Logic.getDiscontentCondition(getOpenLevelConfig(uiType, tab)?.openCondition) || Lang.get('暂未开放');
}

/** The talk with an NPC who keeps a store, the warehouse or the like: `button` names his services, `param` has their links. */
export class NpcStoreDialog extends skinned(NpcDialogBase, 'NpcStoreDialogSkin') {
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });

    protected override myCreated(): void {
        this.list_service.itemRenderer = ServiceLine;
        this.list_service.onItemTap(service => {
            const { link } = service as Service;
            if (!isOpen(link)) return ncm.err(refusal(link));
            NpcDialogManager.Instance.closeTip();
            Logic.checkLinkOpen2(link);
        });
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close);
    }

    protected override refresh(npc: Row<'npc'>): void {
        const links = String(npc.param).split('&');
        this.txt_name.text = npc.title;
        this.say(this.txt_desc, npc.depiction);
        this.figure.init(this.grp_figure, npc.model, 1.2);
        const services = String(npc.button)
            .split('&')
            .flatMap((label, at) => (label && links[at] ? [{ label, link: links[at] }] : []));
        this.list_service.items = services;
        this.height = Math.max(LEAST, ABOVE + ROW * Math.ceil(services.length / 2));
    }

    override clear(): void {
        super.clear();
        this.figure.dispose();
    }
}
