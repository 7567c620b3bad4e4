/*
 * Builds the gallery states for the forging windows and for the panel of looks. Each state first
 * calls becomeSmith with the goods held and the pieces worn, then opens a window on a tab or, for
 * looks, the panel alone.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { EquipDuanzaoPanel } from './EquipDuanzaoPanel';

const [GOLD, CHARM, ORE, PELT] = [499, 2, 1001, 1002];
const RICH = { [GOLD]: 12_800, [CHARM]: 60, [ORE]: 30, [PELT]: 5 };

const forge =
    (window: number, worn: Readonly<Record<number, number>>, held = RICH, tab = 0): SceneState =>
    () => {
        becomeSmith(held, worn);
        uim.show(window, new UIData(undefined, tab));
    };

/** Owns the first looks of their chain. */
const looks =
    (owned: number): SceneState =>
    place => {
        becomeSmith({ ...RICH, 1005: 20 });
        gd.map.curMapId = 10010;
        // The owned looks arrive as a message before the panel is created, so its first display
        // already finds them. An infinite count takes the whole chain, 0 takes none.
        receive(
            33005,
            (cm.equipDuanzao[0] ?? []).slice(0, owned).map(({ id }) => ({ titleId: id, level: 1, timeout: 0 })),
        );
        return inWindow(() => new EquipDuanzaoPanel())(place);
    };

/**
 * The tests next to this call up states by these names, so renaming one means changing both.
 */
export default windowScene('EquipDuanzaoPop', {
    'two prices': forge(UIType.EquipDuanZaoPop2, { 319: 113191 }),
    'one price': forge(UIType.EquipDuanZaoPop2, { 319: 113191, 320: 113203 }, RICH, 1),
    'too poor': forge(UIType.EquipDuanZaoPop2, { 319: 113192 }, { [GOLD]: 30, [CHARM]: 1, [ORE]: 0, [PELT]: 0 }),
    'at the top': forge(UIType.EquipDuanZaoPop2, { 319: 113194 }),
    'nothing worn': forge(UIType.EquipDuanZaoPop2, {}),
    'cast elsewhere': forge(UIType.EquipDuanzaoPop, { 406: 114062 }),
    looks: looks(1),
    'best look': looks(Number.POSITIVE_INFINITY),
    'no looks': looks(0),
});
