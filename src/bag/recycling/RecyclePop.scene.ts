import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { receiveBag, sampleItems } from '../testItems';

const open = (ticked: number[] = []): void => {
    receiveBag(sampleItems(44));
    receive(10037, { equipLevelIds: ticked });
    uim.show(UIType.RecyclePop);
};
const TIERS = [101110, 101210, 102111, 102121, 103110, 104010, 106010, 101120, 102131, 101320];

export default windowScene('RecyclePop', {
    'nothing ticked': () => open(),
    ticked: () => open(TIERS),
    'no such things': () => {
        open();
        uim.show(UIType.RecyclePop, new UIData(undefined, 1));
    },
    'a group': () => {
        open(TIERS);
        uim.show(UIType.RecycleTipsDialog, new UIData(101110));
    },
    settings: () => {
        open();
        uim.show(UIType.RecycleSettingDialog);
    },
});
