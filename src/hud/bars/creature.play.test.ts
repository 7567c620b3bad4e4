/*
 * Plays a whole game through the harness to check that the automatic fight summons a creature,
 * that the creature's buttons then appear and that a tap on one of them changes both its state and
 * the picture.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { registry } from '#world/ai/registry';
import { playGame } from '../../../tests/harness/game';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const [BEAST, FIELD, FIGHTS, STOPS] = [13131, 103, 1, 3];
const game = await playGame({
    career: 3,
    prepare: role => {
        // The skill is given before the game starts, so the fight has something to summon with.
        role.skills[BEAST] = 1;
    },
});
uim.hide(UIType.GameMemoryDialog); // what greets the player

it('summons a creature by itself in a fight, and passes on what it shall do', () => {
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    const creature = () => Object.values(registry.minions())[0];
    expect([bar.grp_petBtns.visible, creature()]).toEqual([false, undefined]);
    game.travel(FIELD, 35, 18);
    gd.arpgInst.setAutoFight(FIGHTS);
    game.until(() => creature() !== undefined && bar.grp_petBtns.visible);
    // The fight is stopped before the taps, so that it does not go on while the orders are given.
    gd.arpgInst.setAutoFight(STOPS);
    game.tapOn(bar.btn_pet);
    game.tapOn(bar.btn_pet_rest);
    expect([gd.arpgInst.SlaveState, bar.img_petState.source]).toEqual([4, 'word_zhaohuanwu_04']);
});
