/*
 * Prepares a player with pieces in the bag and on the pet, then opens the panel or one of its
 * related windows. The poor variant has no goods, pieces or strengthening at all, which shows the
 * empty states.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeTamer, piece } from '../../../tests/harness/petThings';

const [STONE, GOLD] = [1391, 499];
const [UNKNOWN, KNOWN] = [120_180, 120_190];
const [TAB, SKILL] = [4, 1001];

const IN_BAG = [
    piece(1, UNKNOWN),
    piece(2, UNKNOWN + 3),
    piece(3, KNOWN + 1, SKILL, 9200),
    piece(4, KNOWN + 2, 0, 8100),
    piece(5, KNOWN, 1010, 9900),
];
/**
 * The first two worn pieces share a skill, one short of the three that make it work; the third has
 * none.
 */
const WORN = [190, 191, 193].map((pos, at) => ({
    pos,
    equipItem: piece(10 + at, KNOWN + pos - 190, at < 2 ? SKILL : 0, 9000),
}));

const open =
    (window: number, data?: unknown, isRich = true): SceneState =>
    () => {
        becomeTamer(isRich ? { [STONE]: 40, [GOLD]: 90_000 } : {}, isRich ? IN_BAG : []);
        receive(10063, isRich ? WORN : []);
        // Only position 190 has advanced, to its third row; the others fall back to their first.
        receive(258002, { success: true, pos: isRich ? [{ pos: 190, cfgId: 10003 }] : [] });
        uim.show(window, new UIData(data, window === UIType.ChongWuPop ? TAB : 0));
    };

export default windowScene('ChongWuEquipPanel', {
    usual: open(UIType.ChongWuPop),
    'nothing yet': open(UIType.ChongWuPop, undefined, false),
    unknown: open(UIType.ChongWuEquipJieDing, IN_BAG[0]),
    appraised: place => {
        void open(UIType.ChongWuEquipJieDing, IN_BAG[0])(place);
        // Same unique id as the piece in the window but a known configId, as an appraisal would
        // deliver it.
        receive(258005, piece(1, KNOWN, SKILL, 9100));
    },
    'first skill': open(UIType.ChongWuEquipXiLian, IN_BAG[3]),
    'another skill': open(UIType.ChongWuEquipXiLian, IN_BAG[2]),
    recycling: open(UIType.ChongWuEquipRecyclePop),
    skills: open(UIType.ChongWuEquipSkillView),
});
