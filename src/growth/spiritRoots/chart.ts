import { cm } from '#core/cm';
import type { Image } from '#kit/Image';
import { ring } from '#kit/layouts';
import type { List } from '#kit/lists/List';
import { grid } from '#kit/lists/layouts';

interface Chart {
    list_item: List;
    img_middle: Image;
}

/** More guardians would cover each other's names and buttons. */
const MOST_IN_RING = 8;

/** Shows the guardians of a continent: a few in a ring, many in rows. */
export function showChart({ list_item, img_middle }: Chart, area: number, radius: number, columns: number): void {
    const guardians = cm.linggentianming[area] ?? [];
    const isRing = guardians.length <= MOST_IN_RING;
    list_item.items = guardians;
    list_item.layout = isRing ? ring({ radius }) : grid({ columns, gapX: 16, gapY: 20 });
    img_middle.visible = isRing;
}
