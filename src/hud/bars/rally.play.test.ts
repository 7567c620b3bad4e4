/*
 * Checks the button that calls for help: hidden at first, it appears once the role is on map
 * `MELEE`, and a tap sends a message and uses up one item.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { playGame } from '../../../tests/harness/game';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const [HELP, MELEE] = [8574, 160088];
const game = await playGame();
uim.hide(UIType.GameMemoryDialog); // what greets the player

it('calls for help where that is allowed, and rests then', () => {
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    game.role.role.level = 10;
    game.role.bag.give(HELP, 2, true);
    game.server.bagChanged(game.role, 0);
    game.play(300);
    expect(bar.grp_zhaoJi.visible).toBe(false);
    game.server.instances.visit(game.role, MELEE);
    game.until(() => gd.map.curMapId === MELEE && bar.grp_zhaoJi.visible);
    game.play(1000);
    // Emptied just before the tap, so that a message 8067 found afterwards was sent since then.
    game.sent.length = 0;
    game.tapOn(bar.btn_zhaoJi);
    expect([game.sent.some(([id]) => id === 8067), game.role.bag.total(HELP), bar.label_zhaoJi.visible]).toEqual([
        true,
        1,
        true,
    ]);
});
