/*
 * Lets the player choose pieces one by one, by kind or all at once, shows what they yield and
 * sends them off for recycling. Subclasses supply the pieces, their cells and the meaning of each
 * check box. The selection is the shared state: every way of choosing changes it and then asks for
 * showPieces, which drops vanished ids, rebuilds the cells and adds up the yield. Sending does not
 * clear it; ids leave once their pieces are gone from the list.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import type { Button } from '#kit/Button';
import { CheckBox } from '#kit/CheckBox';
import type { Control } from '#kit/Control';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import type { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { itemOf } from './picker';

interface Parts {
    list_item: List<unknown>;
    btn_all: Button;
    btn_recycle: Button;
    grp_yield: Control;
    img_yield: Image;
    txt_yield: Label;
}

interface Piece {
    uniqueId: Long;
    itemId?: number;
    configId?: number;
}

/** Recycles things that lie in a list of their own. Check boxes choose whole kinds of them. */
export abstract class RecyclingWindow<P extends Piece> extends needs<Parts>()(PopUpBase) {
    /** How many go with one request. */
    protected readonly most: number = Number.POSITIVE_INFINITY;
    /**
     * Must match the skin: with 3, myCreated looks for check0, check1 and check2.
     */
    protected abstract readonly boxes: number;
    /** Ids by their texts, in the order in which they were chosen. */
    private selection = new Map<string, Long>();
    private money = 0;

    protected abstract pieces(): readonly P[];
    protected abstract cells(select: (piece: P) => Partial<GridData>): GridData[];
    /** Whether a check box speaks of a piece. */
    protected abstract isMeant(piece: P, box: number): boolean;

    override myCreated(): void {
        super.myCreated();
        for (let box = 0; box < this.boxes; box++) this.hold(this.box(box).onChange(isOn => this.tick(box, isOn)));
        this.addAutoEventListener(() => {
            if (!this.pieces().length) return ncm.err(Lang.get('没有可回收的物品'));
            // Takes every piece whatever the check boxes say, and leaves the boxes as they are.
            for (const piece of this.pieces()) this.choose(piece, true);
            this.redraw(this.showPieces);
        }, this.btn_all);
        this.addAutoEventListener(() => {
            // The pieces chosen first go first. With `most` at 50 and 60 chosen, 50 are sent and
            // the other 10 stay selected for the next tap. The default, infinity, cuts nothing
            // off.
            const ids = [...this.selection.values()].slice(0, this.most);
            if (!ids.length) return ncm.err(Lang.get('请先选择要回收的物品'));
            BagModel.ins().send7(ids);
        }, this.btn_recycle);
        // Passed as a function, because the currency changes with the selection and is wanted as
        // it is at the moment of asking.
        moneyTipOn(this.img_yield, () => this.money);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showPieces();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showPieces);
    }

    protected box(at: number): CheckBox {
        return this.part(CheckBox, `check${at}`);
    }

    private tick(box: number, isOn: boolean): void {
        // Clearing a box also drops pieces of its kind that were chosen by a tap on their cell.
        for (const piece of this.pieces()) if (this.isMeant(piece, box)) this.choose(piece, isOn);
        this.redraw(this.showPieces);
    }

    private choose({ uniqueId }: P, isChosen: boolean): void {
        // The key is the text of the id, since a Map compares objects by identity and two equal
        // Longs would count as different. Setting an id that is already there keeps its place in
        // the order.
        if (isChosen) this.selection.set(uniqueId.toString(), uniqueId);
        else this.selection.delete(uniqueId.toString());
    }

    private showPieces(): void {
        const pieces = new Map(this.pieces().map(piece => [piece.uniqueId.toString(), piece]));
        // Must come before the cells and the yield are made, or recycled pieces would still take
        // up room in the next request. Deleting from a Map while going through its keys is
        // allowed.
        for (const id of this.selection.keys()) if (!pieces.has(id)) this.selection.delete(id);
        this.list_item.items = this.cells(piece => {
            const selected = this.selection.has(piece.uniqueId.toString());
            const clickCallback = (): void => {
                // `selected` is the state at the time of drawing, so the cell needs the redraw
                // after it to get a callback that turns the choice back again.
                this.choose(piece, !selected);
                this.redraw(this.showPieces);
            };
            return { selected, clickCallback };
        });
        // Counts the whole selection, also the part beyond `most`, and in the order of the list,
        // not of choosing.
        this.showYield([...pieces].flatMap(([id, piece]) => (this.selection.has(id) ? piece : [])));
    }

    /** The currency of the first piece stands for all. */
    private showYield(chosen: readonly P[]): void {
        // Of each piece only the first entry of its recycling text counts. A piece without one
        // gives an empty array, which flatMap drops.
        const worth = chosen.flatMap(
            piece => readCost(String(cm.item[itemOf(piece)]?.[ITEM.recycling] ?? ''))[0] ?? [],
        );
        // Two pieces with counts of 30 and 20 show 50. With nothing chosen the sum is 0, the
        // currency id is 0 and the group is hidden.
        const sum = worth.reduce((total, { count }) => total + count, 0);
        this.money = worth[0]?.id ?? 0;
        this.grp_yield.visible = sum > 0;
        this.img_yield.source = CommonUtils.getMoneyIcon(this.money);
        this.txt_yield.text = String(sum);
    }
}
