import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type BagItem, bagItem } from '#net/messages/records/BagItem';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';

type Counts = Readonly<Record<number, number>>;

const CURRENCY = 1;
const isCoin = (itemId: number): boolean => cm.item[itemId]?.[ITEM.kind] === CURRENCY;

/** A warrior's best pieces in the sample world, by position. */
export const SET: Counts = {
    1: 101130,
    5: 102131,
    8: 108030,
    3: 105030,
    10: 105030,
    2: 104030,
    9: 104030,
    7: 106030,
    6: 107030,
};

/** For scenes and tests: a warrior who has these things (item -> count, money too) and wears these (position -> item). */
export function becomeSmith(held: Counts, worn: Counts = SET, more: Partial<WornEquip> = {}): void {
    Object.assign(gd.player, { career: 1, sex: 1, level: 10 });
    const entries = Object.entries(held).map(([itemId, count]) => ({ itemId: Number(itemId), count }));
    const things = entries.filter(({ itemId }) => !isCoin(itemId));
    receive(10002, {
        ...blankAnswer(10002),
        emptyFastGridCount: 48,
        maxGridCount: 53,
        coinList: entries
            .filter(({ itemId }) => isCoin(itemId))
            .map(coin => ({ ...coin, count: Long.from(coin.count) })),
        itemList: things.map((thing, gridIndex) => ({
            ...(blank(bagItem) as BagItem),
            ...thing,
            lid: Long.from(1000 + gridIndex),
            gridIndex,
        })),
    });
    receive(13001, {
        fightPower: 0,
        equipList: Object.entries(worn).map(([position, itemId]) => ({
            ...(blank(wornEquip) as WornEquip),
            index: Number(position),
            itemId,
            lid: Long.from(100 + Number(position)),
            ...more,
        })),
    });
}
