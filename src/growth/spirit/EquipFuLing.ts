import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { UIBase } from '#ui/UIBase';
import { showOutcome } from '../shared/outcome';
import { piecesIn, placeIn, Source, sourceOf } from '../shared/pieces';
import { FulingCell } from './FulingCell';
import { CHAOTIC, type Family } from './families';

/** Tips show it like a piece in the bag. */
const IN_BAG = 3;

/** Raises the spirit of a piece of one family, worn or in the bag. */
export class EquipFuLing extends skinned(UIBase, 'EquipFulingSkin') {
    protected readonly family: Family = CHAOTIC;
    private chosen: BagEquipGridData | null = null;

    private get source(): number {
        return Number(this.rg_source.selectedValue) - 1;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = FulingCell;
        this.txt_empty.visible = false;
        this.hold(this.list_item.onItemTap(piece => gd.player.sendChose(piece as BagEquipGridData)));
        this.hold(this.rg_source.onChange(() => this.showPageList()));
        this.addAutoEventListener(() => this.raiseSpirit(), this.btn_up);
        this.addHelp(this.btn_help, () => this.family.rules);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag);
        const { title, preview, act, atTop, name } = this.family;
        this.img_title.source = title;
        this.txt_preview.text = preview;
        this.txt_max.text = atTop;
        this.txt_material.text = name;
        this.btn_up.label = act;
        this.rg_source.selectedValue = 1;
        this.showAll();
    }

    override update(id: number): void {
        if (id === Notif.upgradeEquipChosen) this.follow();
        else if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.showAll);
        else if (id === Notif.chaoticPowerChanged) {
            showOutcome(this, 'succeed/shengji', 382, 70, false);
            this.showAll();
        }
    }

    override dispose(): void {
        gd.player.choseEquip = null;
        super.dispose();
    }

    private showAll(): void {
        this.showPageList();
        this.updateChose();
    }

    /** The pieces of the family; the chosen one stays chosen, wherever it lies by now. */
    showPageList(): void {
        const { slots } = this.family;
        const [worn, bag] = [Source.worn, Source.bag].map(source =>
            piecesIn(source, (_piece, row) => slots.includes(row[ITEM.slot])),
        ) as [BagEquipGridData[], BagEquipGridData[]];
        const pieces = this.source === Source.worn ? worn : bag;
        this.list_item.items = pieces;
        this.txt_no.visible = !pieces.length;
        this.list_item.selectedIndex = placeIn(pieces, this.chosen);
        if (!this.chosen) return;
        const all = [...worn, ...bag];
        this.chosen = gd.player.choseEquip = all[placeIn(all, this.chosen)] ?? null;
    }

    /** Takes a choice made here: another open window has another family. */
    private follow(): void {
        const piece = gd.player.choseEquip;
        if (piece && !this.family.slots.includes(piece.config?.[ITEM.slot] ?? 0)) return;
        this.chosen = piece;
        this.updateChose();
    }

    /** Shows the chosen piece, what raising it takes, and what comes of it. */
    updateChose(): void {
        const piece = this.chosen;
        const row = piece && gd.player.getCfgByEquip(piece);
        const canRise = gd.player.fulingMax(piece, row);
        const [cost] = readCost(row?.cost ?? '');
        this.item.data = piece;
        this.costItem.data = cost ? GridFactory.createItemGridVo(cost.id, null, cost.count) : null;
        this.newItem.data =
            piece && row && canRise
                ? Object.assign(gd.forge.cloneEquip(piece), { chaoticPowerLevel: row.level + 1, from: IN_BAG })
                : null;
        this.btn_up.visible = canRise;
        this.txt_max.visible = piece !== null && !canRise;
        this.txt_level.text = piece ? `${piece.chaoticPowerLevel}级` : '';
        this.txt_change.runs = Html.toEle(
            piece && row && canRise ? `${row.level}级 → ${row.level + 1}级` : piece ? '' : '请在左侧选择装备',
        );
        this.updateHint(this.btn_up, canRise && gd.player.canUpOneByEquip(piece, this.family.kind));
    }

    private raiseSpirit(): void {
        const piece = this.chosen;
        if (piece?.lid) EquipModel.ins().send82(piece.lid, piece.config?.[ITEM.slot] ?? 0, sourceOf(piece));
    }
}
