import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Label } from '#kit/Label';
import { PcKeyCode } from '#ui/keys/PcKeyCode';
import { DoubleTap } from '#ui/slots/DoubleTap';
import type { BottomBar } from './BottomBar';
import { QuickItems, QuickSlot } from './QuickItems';

/** How drags call these slots. */
const FROM = 6;
const LETTER = { x: 4, y: -4, size: 18, stroke: 3, color: 0xfff3c4, wrap: false };

/** Tells the letter that uses it. */
class LetteredSlot extends QuickSlot {
    private readonly letter = new Label();

    protected override dataChanged(): void {
        super.dataChanged();
        const key = gd.player.keysindex[gd.player.handyCount + this.itemIndex] ?? 0;
        this.addChild(Object.assign(this.letter, LETTER, { text: PcKeyCode.getStrByCode(key) }));
    }

    protected override emptyAlpha(): number {
        return 0.6;
    }
}

/** A click picks an item up; a double click or the right button uses it. */
export class MouseQuickItems extends QuickItems {
    private readonly taps: DoubleTap<BagEquipGridData>;

    constructor(bar: BottomBar) {
        super(bar, FROM);
        this.taps = new DoubleTap<BagEquipGridData>(bar, () => {}); // the tip shows while the mouse is over it
    }

    override initHandItems(): void {
        super.initHandItems();
        this.bar.list_handItems.itemRenderer = LetteredSlot;
    }

    protected override tapped(item: BagEquipGridData): void {
        this.taps.tap(item, 0, 0, () => gd.bag.useItem(item));
    }
}
