import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { piecesIn, Source } from '../shared/pieces';

const IMPERIAL = { 701: 117011, 702: 117021 };
const CRYSTALS = { 501: 115011, 502: 115021, 503: 115031, 504: 115041 };

/** `level` of all pieces; the first one is chosen. */
const open =
    (window: number, worn: Readonly<Record<number, number>>, level = 0): SceneState =>
    () => {
        becomeSmith({ 1211: 12, 1212: 3 }, worn, { chaoticPowerLevel: level });
        uim.show(window);
        const [first] = piecesIn(Source.worn);
        if (first) gd.player.sendChose(first);
    };

export default windowScene('EquipFuLingPop', {
    spirit: open(UIType.EquipFuLingPop, IMPERIAL, 2),
    'at the top': open(UIType.EquipFuLingPop, IMPERIAL, 8),
    'nothing worn': open(UIType.EquipFuLingPop, {}),
    crystals: open(UIType.EquipShuiJingPop, CRYSTALS, 3),
});
