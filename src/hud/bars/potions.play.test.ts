/*
 * Plays on one running game shared by both tests and checks the bottom bar. With no potions left
 * and little health, the reminder `maiyao` appears, and its question leads to the store. Showing
 * the map anew must then fill `hpGro` in proportion to the health, which the second test sets
 * itself.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { playGame } from '../../../tests/harness/game';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const POTIONS = [2001, 2002, 2003];
const game = await playGame();
uim.hide(UIType.GameMemoryDialog); // what greets the player

it('offers to buy potions when they are needed and used up', () => {
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    const { bag } = game.role;
    for (const id of POTIONS) bag.pay(id, bag.total(id));
    game.server.bagChanged(game.role, 0);
    game.play(1000);
    expect(bar.maiyao.visible).toBe(false);
    // Health drops only after the reminder was found hidden, which shows that an empty bag alone
    // does not raise it.
    game.role.hp = 10;
    game.travel(103, 35, 14);
    game.until(() => bar.maiyao.visible);
    game.tapOn(bar.maiyao);
    expect(bar.maiyao.visible).toBe(false);
    const question = AlertDlgManager.ins.all[0] ?? expect.fail('Nobody is asked');
    game.tapOn(question.checkbox);
    game.tapOn(question.btn_agree);
    expect(uim.getUI(UIType.StorePop)).toBeDefined();
});

it('shows with how much health the player comes back after his line was cut', () => {
    const { hpGro } = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    game.role.hp = game.role.maxHp / 2;
    game.server.world.showMap(game.role);
    game.play(200);
    expect(hpGro.filled / hpGro.size).toBeCloseTo(0.5, 1);
});
