import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';
import { artifactAt, STONE } from '../../../practice/features/artifacts/content';
import { receiveBag, sampleItems } from '../testItems';

const open =
    (uiType: number, worn: readonly number[], data?: UIData): SceneState =>
    () => {
        gd.player.level = 8;
        receiveBag(sampleItems(12));
        const piece = (index: number) => ({
            ...(blank(wornEquip) as WornEquip),
            index,
            itemId: artifactAt(index),
            lid: Long.from(index),
        });
        receive(13001, { equipList: worn.map(piece), fightPower: 0 });
        uim.show(uiType, data);
    };

export default windowScene('Artifacts', {
    worn: open(UIType.BagShenqiDialog, [155, 156, 158]),
    none: open(UIType.BagShenqiDialog, []),
    'at hand': open(UIType.BagShenqiSet, [155, 157]),
    'teleport stone': open(UIType.LongYuanTransPop, [], new UIData(STONE)),
});
