/*
 * Answers what lies with the storekeeper, either as a whole with the number of cells or as changes
 * alone.
 */
import type { Answer } from '#net/messages/catalogue';
import { bagItem } from '../beans';
import { Shelf } from './Shelf';

/** What a role has left with the storekeeper. */
export class Warehouse extends Shelf {
    all(): Answer<10022> {
        // Called for its effect only; the full list follows.
        this.changes();
        return { maxGridCount: this.source.cells(), itemList: this.things.map(bagItem) };
    }

    news(): Answer<10023> {
        const { itemList, removedIdList } = this.changes();
        return { itemList: itemList.map(bagItem), removedIdList };
    }
}
