import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { LonghunModel } from '#net/messages/groups/LonghunModel';
import { PieceCell } from '../shared/PieceCell';
import { piecesIn, Source, sourceOf } from '../shared/pieces';
import { OUTFIT, PRICE, SOCKETS } from './LongZhuangData';
import { OutfitPage } from './OutfitPage';

/** What the server says has happened to a piece. */
const SPLIT = 1;

/** Takes all gems out of a piece of an outfit. */
export class LongZhuangFenJie extends skinned(OutfitPage, 'LongZhuangFenJieSkin') {
    protected override readonly rules = { [OUTFIT.war]: 2755, [OUTFIT.zodiac]: 2803 };

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = PieceCell;
        this.addAutoEventListener(this.split, this.btn_compound);
    }

    override update(...args: NotifArgs): void {
        const wasInBag = this.chosen !== null && sourceOf(this.chosen) === Source.bag;
        super.update(...args);
        // the answer names only a position, as if the piece that is worn there had lost its gems
        if (args[0] === Notif.fusedGemsChanged && args[1] === SPLIT && wasInBag) LonghunModel.ins().send6();
    }

    protected override pieces(): BagEquipGridData[] {
        const positions = gd.longzhuangdata.positionsOf(this.kind);
        return piecesIn(
            this.source,
            (piece, row) => positions.includes(row[ITEM.slot]) && this.gemsOf(piece).some(Boolean),
        );
    }

    protected override choose(piece: BagEquipGridData | null): void {
        super.choose(piece);
        const gems = piece ? this.gemsOf(piece) : [];
        SOCKETS.forEach((socket, at) => {
            this.showGem(socket, gems[at] ?? 0);
        });
        this.showPreview([]);
        this.showPrice(PRICE.split, gems.filter(Boolean).length);
    }

    /** By socket. What lies in the bag keeps its gems itself; those of worn pieces are told by position. */
    private gemsOf(piece: BagEquipGridData): number[] {
        const { longzhuangdata } = gd;
        const offset = longzhuangdata.offsetType(this.kind);
        if (sourceOf(piece) === Source.worn)
            return SOCKETS.map(socket => longzhuangdata.HasAttr(piece, socket, this.kind));
        const own = gd.bag.equipList.find(({ lid }) => piece.lid?.equals(lid))?.longHunMix ?? [];
        return SOCKETS.map(socket => own.find(gem => gem?.key === socket + offset)?.value ?? 0);
    }

    private split(): void {
        const { chosen, kind } = this;
        if (!chosen?.lid) return ncm.err(Lang.get('请先选择装备'));
        LonghunModel.ins().send2(chosen.config?.[ITEM.slot] ?? 0, sourceOf(chosen), chosen.lid, kind);
    }
}
