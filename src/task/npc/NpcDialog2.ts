import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { NpcId } from './NpcId';

/** Entries of this kind act at once; all others open a second level of teleports. */
const ACTION = 2;
const CASTLE = 1026;

/** "kind&label#target#target…" */
interface MenuEntry {
    kind: number;
    label: string;
    targets: readonly number[];
}

function readMenu({ deliver }: Row<'npc'>): MenuEntry[] {
    return String(deliver)
        .split('|')
        .filter(Boolean)
        .map(entry => {
            const [kind, payload = ''] = entry.split('&');
            const [label = '', ...targets] = payload.split('#');
            return { kind: Number(kind), label, targets: targets.map(Number) };
        });
}

class MenuLine extends NpcDialogItem<string> {
    protected override toInitDataBase(): void {
        this.txt1.runs = Html.getHTML(this.data ?? '', Html.New126, true);
    }
}

/** The talk with a menu: its entries act, or open further ones. */
export class NpcDialog2 extends skinned(NpcDialogBase, 'NpcDialog2Skin') {
    /** 1: the second level shows. */
    floornum = 0;
    /** The kind of the entry whose second level shows. */
    nowbtn = 0;
    /** Where its lines lead. */
    private targets: readonly number[] = [];
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });

    protected override myCreated(): void {
        this.list_menu.itemRenderer = MenuLine;
        this.list_menu.onItemTap((_, { index }) => this.checkDialogShow(index));
        this.addAutoEventListener(() => NpcDialogManager.Instance.closeTip(), this.btn_close);
        this.addAutoEventListener(() => this.showFirstfloor(), this.btn_back);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.txt_name.text = npc.title;
        this.say(this.txt_desc, npc.depiction);
        this.figure.init(this.grp_figure, npc.model, 1.2);
        this.showFirstfloor();
    }

    override clear(): void {
        super.clear();
        this.figure.dispose();
    }

    /** The player has chosen an entry of the level that shows. */
    checkDialogShow(index: number): void {
        const { data: npc } = this;
        if (!npc) return;
        if (this.floornum) return this.secondFloorFunc(index, this.targets);
        const entry = readMenu(npc)[index];
        if (!entry) return;
        if (entry.kind !== ACTION) this.showSecondfloor(entry);
        else if (act(npc, entry.targets[0] ?? 0)) NpcDialogManager.Instance.closeTip();
    }

    showSecondfloor({ kind, targets }: MenuEntry): void {
        this.floornum = 1;
        this.nowbtn = kind;
        this.targets = targets;
        this.list_menu.items = targets.map(id => cm.deliver[id]?.showName ?? '');
        this.btn_back.visible = true;
    }

    /** A teleport of the second level. */
    secondFloorFunc(index: number, targets: readonly number[]): void {
        if (Logic.deliverToFindNpc(targets[index] ?? 0, true)) NpcDialogManager.Instance.closeTip();
    }

    private showFirstfloor(): void {
        this.floornum = this.nowbtn = 0;
        this.list_menu.items = this.data ? readMenu(this.data).map(({ label }) => label) : [];
        this.btn_back.visible = false;
    }
}

/** Some NPCs have actions of their own, all others are teleporters. Answers whether anything was asked for. */
function act(npc: Row<'npc'>, target: number): boolean {
    if (npc.id === NpcId.sbkhg) ShobakModel.ins().send14(target);
    else if (npc.id === NpcId.tujianNpc) DuplicateModel.ins().send2(Number(npc.duplicateId));
    else if (npc.id === NpcId.SBKEntrance) {
        if (!gd.union.haveUnion) uim.show(UIType.UnionPop);
        gd.inst.sendReqEnterArpgMapMessaged(CASTLE);
    } else return Logic.deliverToFindNpc(target, true);
    return true;
}
