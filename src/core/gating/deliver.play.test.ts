import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { playGame } from '../../../tests/harness/game';
import { deliverToFindNpc } from './deliver';

const TO_STOREKEEPER = 10802;

it('leaves whoever is flown to somebody there, wherever he was walking', async () => {
    const game = await playGame({ hasTasks: true });
    const place = (): number[] => [game.own.gridX, game.own.gridY];
    game.until(() => gd.task.isIngTaskGo && game.own.isMove); // the main task leads him away
    deliverToFindNpc(TO_STOREKEEPER);
    game.until(() => gd.arpgInst.mDialogNPC !== null);
    const arrived = place();
    game.play(10_000);
    expect(place()).toEqual(arrived);
});
