import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Group } from '#kit/Group';

/** Ingots and vouchers. */
const MONEY = [20, 2];
/** For an amount. */
const ROOM = 60;

/** Puts the labels of the player's money into their places; answers how to write them anew. */
export function showMoney(...places: readonly Group[]): () => void {
    const labels = places.map(place => {
        const look = { prefix: 'home_up_json.num_', letterSpacing: -2 };
        return place.addChild(Object.assign(new BitmapLabel(), look));
    });
    return () => {
        for (const [at, label] of labels.entries()) {
            label.text = Html.numToWan3(gd.bag.getCount(MONEY[at] ?? 0, true));
            label.scaleX = Math.min(1, ROOM / label.width); // very large amounts are drawn narrower
        }
    };
}
