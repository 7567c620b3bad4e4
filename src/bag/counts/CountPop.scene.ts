/*
 * Gallery scenes for the count windows, each with a single stack in the bag before its window
 * opens.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { receiveBag, sampleItems } from '../testItems';

const [SOLDIER_BOX, POTION] = [3002, 2001];
const LID = Long.from(1);

const hold = (itemId: number, count: number): void => receiveBag(sampleItems(1, () => ({ lid: LID, itemId, count })));

export default windowScene('CountPop', {
    'use many': () => {
        hold(SOLDIER_BOX, 99);
        uim.show(UIType.BatchItemUseAlert, new UIData(SOLDIER_BOX));
    },
    'use one': () => {
        // With just one to choose, the slider is off.
        hold(SOLDIER_BOX, 1);
        uim.show(UIType.BatchItemUseAlert, new UIData(SOLDIER_BOX));
    },
    split: () => {
        hold(POTION, 40);
        // The split window takes its stack from this data, not from the bag, and offers at most 39
        // of 40.
        uim.show(UIType.BagOverlyingAlert, new UIData({ itemId: POTION, lid: LID, count: 40 }));
    },
    drop: () => {
        hold(POTION, 40);
        // `BagCountAlert` finds its stack by `opd.args[1]`, so the place of `LID` among the
        // arguments matters.
        uim.show(UIType.BagCountAlert, new UIData(3, POTION, LID, -1, 40));
    },
});
