/*
 * Registers named gallery states for the windows of this folder. Each state first lets
 * `becomeSmith` set what the player holds and wears, then opens its window, since the windows read
 * that data while they draw. The weapon states also feed in infusion levels before anything is
 * shown.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { ShenbingDuanzaoPanel } from './ShenbingDuanzaoPanel';

const WEAPONS = { 330: 113301, 331: 113312, 332: 113323, 354: 113541 };
const RICH = { 499: 12_800, 1213: 8, 1214: 5, 1005: 12 };

/** The first weapon stands at the third stage. */
function wield(held: Readonly<Record<number, number>>, worn: Readonly<Record<number, number>>): void {
    becomeSmith(held, worn);
    // Only 330 and 331 get a level here; 332 and 354 are worn without a record, so `getPosLv`
    // gives 1 for them.
    receive(275001, [
        { pos: 330, level: 3 },
        { pos: 331, level: 2 },
    ]);
}

const weapons =
    (held: Readonly<Record<number, number>>, worn: Readonly<Record<number, number>>): SceneState =>
    place => {
        wield(held, worn);
        return inWindow(() => new ShenbingDuanzaoPanel())(place);
    };

const infuse =
    (stage: number): SceneState =>
    () => {
        // Position 330 stands at 3, so stage 3 can still be raised, while stage 1 is done because
        // 3 > 1.
        wield(RICH, WEAPONS);
        uim.show(UIType.SbZhuHunPop, new UIData([stage, 330]));
    };

const cast =
    (worn: Readonly<Record<number, number>>, chosen = 0): SceneState =>
    () => {
        becomeSmith(RICH, worn);
        uim.show(UIType.ShenZhuPop);
        // The window must be open first, as the choice reaches its panel as a notification.
        gd.shenzhudata.sendChose(gd.shenzhudata.typeArr[chosen] ?? 0, chosen);
    };

export default windowScene('Divine', {
    weapons: weapons(RICH, WEAPONS),
    'weapons, too poor': weapons({}, WEAPONS),
    'no weapons': weapons(RICH, {}),
    'infusion, to raise': infuse(3),
    'infusion, done': infuse(1),
    casting: cast({ 401: 103120, 402: 114022 }),
    'casting, another slot': cast({ 401: 103120, 402: 114024 }, 1),
    'nothing to cast': cast({}),
    'new piece': () => {
        becomeSmith({ 114023: 1 }, {});
        uim.show(UIType.QiLinBiUpSuccessPop, new UIData(114023));
    },
});
