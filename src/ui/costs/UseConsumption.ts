/*
 * A list that reads a cost text into one entry for each known item and leaves the drawing to
 * UseConsumptionRender. Setting data rebuilds layout, width and entries, while refresh keeps them
 * and has them drawn again.
 */
import { cm } from '#core/cm';
import { readCost } from '#core/text/lists';
import { List } from '#kit/lists/List';
import { columns, rows } from '#kit/lists/layouts';
import type { UseConsumptionOb } from './UseConsumptionOb';
import { type CostEntry, UseConsumptionRender } from './UseConsumptionRender';

/** Shows a cost, item by item. */
export class UseConsumption extends List<CostEntry> {
    constructor() {
        super();
        this.itemRenderer = UseConsumptionRender;
    }

    set data(info: UseConsumptionOb) {
        this.layout = info.row ? columns({ gap: 14, pack: 'center' }) : rows({ gap: 4 });
        this.width = info.row && info.rowWidth ? info.rowWidth : Number.NaN;
        // Ids without a row in cm.item are dropped, so "30#1&404#9" gives one entry if 404 is
        // unknown.
        const known = readCost(info.cost).filter(({ id }) => cm.item[id]);
        this.items = known.map(({ id, count }) => ({ type: 1, itemId: id, needNum: count, info }));
        this.draw();
    }

    /** Counts anew what the player has. */
    refresh(): void {
        this.items.refresh();
    }
}
