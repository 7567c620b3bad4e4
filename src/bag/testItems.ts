import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { ITEM } from '#core/tables/item';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { bagItem } from '#net/messages/records/BagItem';

const HAND_CELLS = 5;
const [EQUIPMENT, THING] = [2, 3];

/** For scenes and tests: the first things of the sample world, one in each cell. */
export function sampleItems(count: number, more: (at: number) => Partial<BagItem> = () => ({})): BagItem[] {
    const rows = Object.values(cm.item).filter(row => row[ITEM.kind] === EQUIPMENT || row[ITEM.kind] === THING);
    return Array.from({ length: count }, (_, at) => {
        const row = rows[(at * 7) % rows.length];
        const isThing = row?.[ITEM.kind] === THING;
        const own = {
            lid: Long.from(1000 + at),
            itemId: row?.[ITEM.id] ?? 0,
            count: isThing ? 1 + at : 1,
            gridIndex: at,
        };
        return { ...(blank(bagItem) as BagItem), ...own, ...more(at) };
    });
}

/** The server says what lies in the bag, and how many cells it has. */
export const receiveBag = (itemList: BagItem[], cells = 48): void =>
    receive(10002, {
        ...blankAnswer(10002),
        maxGridCount: cells + HAND_CELLS,
        emptyFastGridCount: cells - itemList.length,
        itemList,
        coinList: [{ itemId: 20, count: Long.from(12_800) }],
    });
