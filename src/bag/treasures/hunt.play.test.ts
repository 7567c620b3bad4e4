import { expect, it } from 'vitest';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD } from '../../../content/tables/places';
import { playGame } from '../../../tests/harness/game';
import type { CangBaoTuCtrl } from './CangBaoTuCtrl';

const { flyingSwallow, treasureMap } = ITEM;
const game = await playGame();
const { role, server } = game;
const place = (): number[] => [game.own.gridX, game.own.gridY];

/** Opens a map and asks to be flown to its spot, of which it answers the cell. */
function flyToTreasure(swallows: number): [x: number, y: number] {
    game.travel(FIELD, 46, 31);
    role.hp = role.maxHp = 1_000_000;
    role.bag.pay(flyingSwallow, role.bag.total(flyingSwallow));
    if (swallows) role.bag.give(flyingSwallow, swallows, true);
    role.bag.give(treasureMap, 1, true);
    server.bagChanged(role, 0);
    game.play(200);
    gd.bag.sendReqUseItem(1, treasureMap);
    game.play(500);
    const panel = uim.getUI(UIType.CangBaoTuCtrl) as CangBaoTuCtrl;
    game.tapOn(panel.group);
    game.tapOn(AlertDlgManager.ins.all.at(-1)?.btn_agree ?? expect.fail('Nobody is asked'));
    const { x, y } = panel.opd.data as In<106002>;
    return [x, y];
}

it('calls nobody to a treasure to which he could not fly, neither in passing nor when somebody hides', () => {
    const [x, y] = flyToTreasure(0);
    game.play(6000);
    gd.arpgInst.headFor();
    gd.map.gotoStagePoint(x + 5, y, FIELD, true); // as the map panel does
    game.playUnseen(20_000);
    gd.player.sendNotif(Notif.visibilityChanged);
    game.playUnseen(3000);
    expect(place()).toEqual([x + 5, y]);
});

it('leads whoever could fly to the very spot', () => {
    const spot = flyToTreasure(1);
    game.playUnseen(8000);
    expect(place()).toEqual(spot);
});
