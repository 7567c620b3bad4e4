import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import type { GemKind } from '../shared/GemKind';
import { showOutcome } from '../shared/outcome';
import { piecesIn, placeIn, sourceOf } from '../shared/pieces';
import { souls } from './souls';

/** Takes the soul out of a worn piece or one in the bag. */
export class EquipSplitPop extends skinned(UIBase, 'EquipSplitPopSkin') {
    protected readonly gems: GemKind = souls;
    private chosen: BagEquipGridData | null = null;

    private get source(): number {
        return Number(this.rg_source.selectedValue) - 1;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = this.gems.splitCell;
        this.hold(this.rg_source.onChange(() => this.showPageList()));
        this.hold(this.list_item.onItemTap(entry => this.choose(entry as BagEquipGridData)));
        this.addAutoEventListener(() => this.choose(null), this.Item);
        this.addAutoEventListener(() => this.split(), this.btn_up);
        this.addHelp(this.btn_help, () => this.gems.splitting.rules);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player);
        this.rg_source.selectedValue = 1;
        this.restart();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.follow);
        else if (id === this.gems.changed) this.restart();
        else if (id === Notif.compoundResult) {
            const isDone = (data as { succedCound: number }).succedCound > 0;
            showOutcome(this, isDone ? 'gameui/succEff' : 'gameui/failureEff', 205, 100, isDone);
        }
    }

    /** What is gone is chosen no longer. */
    private follow(): void {
        const { chosen } = this;
        if (chosen && placeIn(this.withGems(sourceOf(chosen)), chosen) < 0) this.choose(null);
        this.showPageList();
    }

    /** Pieces with a soul. */
    private withGems(source: number): BagEquipGridData[] {
        const { field } = this.gems;
        return piecesIn(source, (piece, row) => Boolean(piece[field] && row[ITEM.equipClass]));
    }

    showPageList(): void {
        const pieces = this.withGems(this.source);
        this.list_item.items = pieces;
        this.list_item.selectedIndex = placeIn(pieces, this.chosen);
        this.txt_empty.visible = !pieces.length;
        this.showPrice();
    }

    private showPrice(): void {
        const { splitting, hidesPrice, field, needsMore } = this.gems;
        this.cost.show(splitting.price(this.chosen?.[field] ?? 0), needsMore);
        this.cost.visible &&= !hidesPrice || this.chosen !== null;
    }

    private restart(): void {
        this.showPageList();
        this.choose(null);
    }

    private choose(piece: BagEquipGridData | null): void {
        this.chosen = piece;
        this.scr_item.stop();
        this.Item.data = piece && gd.forge.cloneEquip(piece);
        this.newItem0.data = piece && GridFactory.createEquipGridVo(piece.itemId, piece.lid, 1);
        this.newItem1.data = piece && GridFactory.createEquipGridVo(piece[this.gems.field] ?? 0, piece.lid, 1);
        this.showPrice();
        if (!piece) this.list_item.selectedIndex = -1;
    }

    private split(): void {
        const { chosen, gems } = this;
        if (chosen?.lid) gems.split(chosen.lid, chosen.index, sourceOf(chosen));
        else ncm.err('请选择要拆分的装备');
    }
}
