/*
 * Builds the gallery states of the hunt warehouse by showing the window and then delivering its
 * contents as a server message, with the recycling window on top where wanted.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../../tests/harness/smith';

const FINDS = [101110, 102111, 101130, 104030, 3022812, 1151, 1152, 2003, 4615, 1201, 108030, 106010, 101210, 1013];

const open = (count: number, recycles = false): void => {
    becomeSmith({ 2: 500 });
    receive(10037, { equipLevelIds: [101110, 102111, 106010, 101210] });
    uim.show(UIType.XunBaoPopWarehouse);
    // Ids begin at 1, since an id of zero stands for everything when things are taken out. Small
    // item ids are stacked by their index: 1151 at index 5 gets id 6 and count 5.
    const item = FINDS.slice(0, count).map((itemId, at) => ({
        uniqueId: Long.from(at + 1),
        itemId,
        count: itemId < 10_000 ? at : 1,
        jiPinBean: null,
    }));
    receive(11005, { warehouseType: 1, item });
    if (recycles) uim.show(UIType.XunBaoRecyclePop);
};

export default windowScene('XunBaoPopWarehouse', {
    full: () => open(FINDS.length),
    empty: () => open(0),
    offline: () => {
        uim.show(UIType.XunBaoPopWarehouse, new UIData(3));
    },
    recycling: () => open(FINDS.length, true),
});
