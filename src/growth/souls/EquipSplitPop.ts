import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { UIBase } from '#ui/UIBase';
import { showOutcome } from '../shared/outcome';
import { piecesIn } from '../shared/pieces';
import { EquipFuHunRender } from './EquipFuHunRender';

const RULES = 2611;
const PRICE = 39506;

/** Takes the soul out of a worn piece or one in the bag. */
export class EquipSplitPop extends skinned(UIBase, 'EquipSplitPopSkin') {
    private chosen: BagEquipGridData | null = null;

    private get source(): number {
        return Number(this.rg_source.selectedValue) - 1;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = EquipFuHunRender;
        this.hold(this.rg_source.onChange(() => this.restart()));
        this.hold(this.list_item.onItemTap(entry => this.choose(entry as BagEquipGridData)));
        this.addAutoEventListener(() => this.choose(null), this.Item);
        this.addAutoEventListener(() => this.split(), this.btn_up);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_help);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player);
        this.rg_source.selectedValue = 1;
        this.restart();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged) this.redraw(this.showPageList);
        else if (id === Notif.soulGemChanged) this.restart();
        else if (id === Notif.compoundResult) {
            const isDone = (data as { succedCound: number }).succedCound > 0;
            showOutcome(this, isDone ? 'gameui/succEff' : 'gameui/failureEff', 205, 100, isDone);
        }
    }

    /** Pieces with a soul. */
    showPageList(): void {
        const pieces = piecesIn(this.source, (piece, row) => Boolean(piece.gemId && row[ITEM.equipClass]));
        this.list_item.items = pieces;
        this.txt_empty.visible = !pieces.length;
        this.cost.show(PRICE);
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
        this.newItem1.data = piece && GridFactory.createEquipGridVo(piece.gemId ?? 0, piece.lid, 1);
        if (!piece) this.list_item.selectedIndex = -1;
    }

    private split(): void {
        const { chosen, source } = this;
        if (chosen?.lid) EquipModel.ins().send44(chosen.lid, source, chosen.index);
        else ncm.err('请选择要拆分的装备');
    }
}
