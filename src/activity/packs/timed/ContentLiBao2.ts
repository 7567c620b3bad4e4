/*
 * Lists only the paid packs of an activity, each with the number of purchases left, above the time
 * until the activity ends. The page replaces the list's source by overriding `packs`; the cell
 * adds its count after the base cell has set its state.
 */
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { showCorner } from '../purchases/PurchaseCell';
import { leftOf } from '../purchases/purchases';
import { TimedPackCell } from './TimedPackCell';
import { TimedPackPage } from './TimedPackPage';
import { paidPacksOf, type TimedPack } from './timedPacks';

class ContentLiBaoCell2 extends skinned(TimedPackCell, 'ContentLiBaoRenderSkin3') {
    protected override get waiting(): Label {
        return this.txt_limit;
    }

    protected override showState(state: number): void {
        // Must come first: `txt_limit` is also the `waiting` label, which the base hides for paid
        // packs, and the next lines show it again.
        super.showState(state);
        const { pur } = this.data ?? {};
        this.txt_limit.visible = pur !== undefined;
        if (!pur) return;
        const left = leftOf(pur);
        // Two purchases left of five read 2/5; at 0 the colour changes.
        const count = Html.str(`${left}/${pur.time}`, left > 0 ? Html.New101 : Html.New106);
        this.txt_limit.runs = Html.toEle(Lang.get('次数：') + count);
        showCorner(this.img_tips, pur);
    }
}

/** Packs for money until the activity's end. */
export class ContentLiBao2 extends skinned(TimedPackPage, 'ContentLiBaoSkin2') {
    protected override readonly cell = ContentLiBaoCell2;

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time, { prefix: '' });
    }

    protected override packs(): TimedPack[] {
        return paidPacksOf(this.actMsg.id);
    }
}
