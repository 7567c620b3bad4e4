/*
 * Lists gained ingots from a map of item id to amount, and closes by its button.
 */
import type { Dict } from '#core/Dict';
import { GridFactory } from '#core/GridFactory';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const [INGOTS, BOUND_INGOTS] = [20, 41];

/** Ingots that the player has gained. `opd.data`: thing -> how many more of it. */
export class CurrencyGainPop extends skinned(PopUpBase, 'CurrencyGainPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const gains = (this.opd.data ?? {}) as Dict<number>;
        // The order is fixed by the ids, not by the map. Amounts that are missing or 0 get no
        // cell, and other ids are ignored.
        this.list_gain.items = [INGOTS, BOUND_INGOTS].flatMap(id => {
            const count = gains[id];
            return count ? [GridFactory.createItemGridVo(id, null, count)] : [];
        });
    }
}
