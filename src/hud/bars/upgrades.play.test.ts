/*
 * Follows a suggestion from the bottom bar to its end: the bag is filled and messages are sent
 * until the spirit roots can rise, then the list's entry is tapped and one root is raised in the
 * window that opens. The tests drive real controls, so time is played between the steps.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { LinggentianmingModel } from '#net/messages/groups/LinggentianmingModel';
import type { PopCommon } from '#ui/PopCommon';
import { playGame } from '../../../tests/harness/game';
import type { LingGenShengHuaPanel } from '../../growth/spiritRoots/LingGenShengHuaPanel';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';
import type { UpgradeLink } from './upgrades';

const [FIRST_DESTINY, OF_A_CONTINENT, ROOTS] = [1561, 6, 10106];
const game = await playGame();
game.role.role.level = gd.player.level = 6;
uim.hide(UIType.GameMemoryDialog); // what greets the player

it('leads to the roots of the spirit once they can rise, and raises one there', () => {
    // Runs through six consecutive ids, 1561 to 1566.
    const destinies = Array.from({ length: OF_A_CONTINENT }, (_, at) => FIRST_DESTINY + at);
    for (const id of destinies) game.role.bag.give(id, 4, true);
    game.server.bagChanged(game.role, 0);
    for (const id of destinies) LinggentianmingModel.ins().send2(id);
    game.play(2000);
    const { btn_upgrade, list_upgrade } = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    game.tapOn(btn_upgrade);
    // Which entries are listed depends on the state of the game, so the row is found by its id and
    // not by a fixed position.
    const at = list_upgrade.items.source.findIndex(link => (link as UpgradeLink).cfgId === ROOTS);
    list_upgrade.reveal(at);
    game.play(100);
    game.tapOn(list_upgrade.getCell(at) ?? expect.fail('The list does not name them'));
    const roots = (uim.getUI(UIType.AppearanceUpPop) as PopCommon).page as LingGenShengHuaPanel;
    game.tapOn(roots.list.getCell(0) ?? expect.fail('Nothing can feed them'));
    game.tapOn(roots.btn_up);
    expect(gd.linggenshenghua.getChoseCfg(1)?.level).toBe(1);
});
