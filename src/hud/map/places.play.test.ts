/*
 * Plays the way from the large map to a talk: from a set spot in town it opens the list, picks the
 * second kind, taps the first entry and waits for a dialog. The entries are read only after the
 * kind is chosen.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { playGame } from '../../../tests/harness/game';
import type { MapObjRender } from './MapObjRender';
import type { MapPanel } from './MapPanel';
import type { MiniMapPop } from './MiniMapPop';

const TOWN = 10010;
const game = await playGame();

it('leads to people on the list, and begins the talk', () => {
    game.travel(TOWN, 32, 37);
    const panel = (uim.show(UIType.MiniMapPop) as MiniMapPop).page as MapPanel;
    game.play(500);
    game.tapOn(panel.btn0);
    const [, kind] = panel.type_list.cells;
    if (kind) game.tapOn(kind);
    const [entry] = panel.obj_gro.cells as unknown as MapObjRender[];
    expect(entry?.txt_name.text).toBe('公孙瓒');
    if (entry) game.tapOn(entry);
    // The talk need not begin with the tap itself, so the game runs on until it does.
    game.until(() => gd.arpgInst.mDialogNPC !== null);
});
