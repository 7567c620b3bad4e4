/*
 * Gallery scenes for the three box windows. Each puts boxes into the bag first; strip and wheel
 * then show their window, while ring just delivers a record.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { receiveBag, sampleItems } from '../testItems';

const [STRIP, WHEEL, RING] = [3021, 3022, 3023];
const LID = Long.from(1);

/** The prizes of a box, as the server tells them. */
function prizes(boxId: number): { boxId: number; itemId: number; count: number }[] {
    // Items are joined by `#`, and here the number before `-` is the id of another row of
    // `cm.box`, which lists the real prizes.
    const groups = (cm.box[boxId]?.items ?? '').split('#').map(entry => Number(entry.split('-')[0]));
    return groups.flatMap(group =>
        (cm.box[group]?.items ?? '').split('#').map(entry => {
            // An entry such as `1001-2` gives item 1001, twice; a missing number becomes 0.
            const [itemId = 0, count = 0] = entry.split('-').map(Number);
            return { boxId: group, itemId, count };
        }),
    );
}

function open(uiType: number, itemId: number): void {
    Object.assign(gd.player, { career: 1, sex: 1, level: 10 });
    receiveBag(sampleItems(1, () => ({ itemId, lid: LID, count: 3 })));
    uim.show(uiType, new UIData({ id: itemId, lid: LID }));
}

export default windowScene('Boxes', {
    strip: () => open(UIType.BagDialBoxDialogPop, STRIP),
    wheel: () => {
        open(UIType.BagLuckBoxDialogPop, WHEEL);
        // The wheel also gets its answer, so it has prizes to show without a tap.
        receive(207002, { openBoxBean: prizes(WHEEL), index: 5 });
    },
    ring: () => {
        receiveBag(sampleItems(1, () => ({ itemId: RING, count: 3 })));
        receive(10041, { beans: prizes(RING), index: 4, cfgId: RING, announceId: 0 });
    },
});
