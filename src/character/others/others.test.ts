/*
 * Plays against a running game to check the window that shows another player. The first test
 * dresses a second client, asks for its information and taps its weapon; the second asks for the
 * own role while another page is chosen. Both share one `game`, so windows and sent messages carry
 * over from one test to the next.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Long } from '#net/messages/Long';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import type { OtherRolePop } from './OtherRolePop';
import type { OtherRolePop_zb } from './OtherRolePop_zb';
import type { OtherRolePop_zt } from './OtherRolePop_zt';

const FROM_MENU = 1;
const STATE = 1;
const SABRE = { itemId: 101110, position: 1, model: 3111 };
const [WEAPON_LAYER, TAKE_OFF] = [2, 13003];

// Set before the game starts, so that the start already sees the mobile setting.
js_gameVars.mobileUI = true;
const game = await playGame();

it('shows what another player wears in place of the own character, and takes nothing off', () => {
    const { server } = game;
    const { player } = new Client(server).enter('tester2');
    player.bag.give(SABRE.itemId, 1, true);
    const { lid = 0 } = player.bag.things.find(({ itemId }) => itemId === SABRE.itemId) ?? {};
    // The other player must wear the sabre before the information is asked for, as the answer is
    // what the window draws.
    server.wardrobe.wear(player, lid, SABRE.position);
    uim.show(UIType.RolePop);
    gd.chat.sendGetPlayerInfo(Long.createLongFromNumber(player.lid), FROM_MENU);
    game.until(() => uim.getUI(UIType.OtherRolePop) !== undefined);
    game.play(500);
    expect(uim.getUI(UIType.RolePop)).toBeUndefined();
    const page = (uim.getUI(UIType.OtherRolePop) as OtherRolePop).page as OtherRolePop_zb;
    expect(page.model?.animal?.getDataSet(WEAPON_LAYER)?.model).toBe(SABRE.model);
    const { x, y } = page.weaponGro.toStage(36, 36);
    // Emptied just before the taps, so the filter below sees only what they send.
    game.sent.length = 0;
    game.screen.tap(x, y);
    // Two taps on the same point are the gesture that takes off a piece of one's own; here no such
    // message may go out.
    game.screen.tap(x, y);
    game.play(500);
    expect(game.sent.filter(([id]) => id === TAKE_OFF)).toEqual([]);
});

it('stays on its page when the next player is looked at', () => {
    const window = uim.show(UIType.OtherRolePop) as OtherRolePop;
    window.onRadioSelected(STATE);
    gd.chat.sendGetPlayerInfo(Long.createLongFromNumber(game.role.lid), FROM_MENU);
    game.play(500);
    // The index shows that the page was kept, and the level text that it is filled with the player
    // asked for last.
    expect([window.currSelectRadioIndex, (window.page as OtherRolePop_zt).txt_lv.text]).toEqual([STATE, '1级']);
});
