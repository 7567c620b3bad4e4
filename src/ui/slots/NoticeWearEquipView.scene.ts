import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { bagItem } from '#net/messages/records/BagItem';
import type { ItemPrompt } from './ItemPrompt';
import { NoticeUseItemView } from './NoticeUseItemView';
import { NoticeWearEquipView } from './NoticeWearEquipView';

/** Puts a thing into the bag. */
function gained(itemId: number, count = 1): BagItem {
    const item = { ...(blank(bagItem) as BagItem), lid: Long.from(itemId), itemId, count };
    gd.bag.bagDic[String(item.lid)] = item;
    return item;
}

const wear = (item: BagItem): ItemPrompt | null | undefined => {
    const row = cm.item[item.itemId];
    return row && NoticeWearEquipView.showNotice(item, row, 10, gd.player.uid);
};
const open =
    (level: number, show: () => (ItemPrompt | null | undefined)[]) => (place: { onDispose(end: () => void): void }) => {
        Object.assign(gd.player, { level, career: 1, sex: 1 });
        const views = show();
        place.onDispose(() => {
            for (const view of views) view?.preDis();
        });
    };

export default windowScene('NoticeWearEquipView', {
    'better equipment': open(200, () => [wear(gained(101130))]),
    'for beginners': open(1, () => [wear(gained(101130))]),
    'something to use': open(200, () => [wear(gained(3001, 3))]),
    'two kinds': open(200, () => [NoticeUseItemView.showNotice(gained(2002, 20), 20), wear(gained(102131))]),
});
