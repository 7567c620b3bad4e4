/*
 * Shows a sample forging page in the gallery, once with worn equipment and once without. The radio
 * group picks a source, piecesIn gives its pieces, and the chosen piece fills both slots, the
 * attribute texts and the cost. A tap in the list and a new source lead to the same choose method.
 */
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { inWindow, receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';
import { UIBase } from '#ui/UIBase';
import { itemAttributes, NEXT, NOW } from './attributes';
import { PieceCell } from './PieceCell';
import { piecesIn } from './pieces';

class Cell extends PieceCell {
    protected override hasHint({ index }: BagEquipGridData): boolean {
        // One place alone gets a hint, so that entries with and without it can be compared in the
        // same list.
        return index === 1;
    }
}

/** A page to copy from. */
class ForgingPage extends skinned(UIBase, 'ForgingPageSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = Cell;
        this.hold(this.rg_source.onChange(() => this.showPieces()));
        this.hold(this.list_item.onItemTap(piece => this.choose(piece as BagEquipGridData)));
    }

    override refr(): void {
        super.refr();
        this.showPieces();
    }

    private showPieces(): void {
        // The values of the radio group start at 1, the argument of piecesIn at 0: value "1" asks
        // for piecesIn(0).
        const pieces = piecesIn(Number(this.rg_source.selectedValue) - 1);
        this.list_item.items = pieces;
        this.txt_empty.visible = !pieces.length;
        this.list_item.selectedIndex = pieces.length ? 0 : -1;
        // Marking the entry in the list does not fill the details, so the first piece is also
        // chosen by hand.
        if (pieces[0]) this.choose(pieces[0]);
    }

    private choose(piece: BagEquipGridData): void {
        this.item.data = this.newItem.data = piece;
        // Without a config there are no attributes to read; the slots have their piece by then,
        // the texts and the cost stay as they are.
        if (!piece.config) return;
        this.txt_cur_attr.runs = Html.toEle(itemAttributes(piece.config, NOW));
        this.txt_next_attr.runs = Html.toEle(itemAttributes(piece.config, NEXT));
        this.addCost(this.gp_cost, '499#1200&1001#5', '');
    }
}

/**
 * Place -> item id. The key serves as both index and lid. Object.entries goes through such keys in
 * ascending order, so the pieces are sent as 1, 3, 5, 7, 8 however they are written here.
 */
const worn = { 1: 101130, 5: 102131, 8: 108030, 3: 105030, 7: 107030 };
const open = inWindow(() => new ForgingPage());

export default windowScene('Forging', {
    pieces: place => {
        // The player is set up before the equipment arrives and the page opens, so both already
        // meet this career and level.
        Object.assign(gd.player, { career: 1, sex: 1, level: 10 });
        receive(13001, {
            equipList: Object.entries(worn).map(([index, itemId]) => ({
                ...(blank(wornEquip) as WornEquip),
                index: Number(index),
                lid: Long.from(Number(index)),
                itemId,
            })),
            fightPower: 0,
        });
        return open(place);
    },
    'no pieces': open,
});
