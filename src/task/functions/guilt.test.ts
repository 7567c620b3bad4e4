import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { VipModel } from '#net/messages/groups/VipModel';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';

const FIELD = 103;
const [WASH, LOOK] = [1, 2];
const game = await playGame();

it('burdens whoever slays the innocent, whom anybody may punish until the guilt is washed off', () => {
    const { server, role: player } = game;
    const witness = new Client(server).enter('tester2');
    witness.stand(FIELD, 41, 22);
    game.travel(FIELD, 40, 22);
    const field = server.world.fieldOf(player);
    server.world.fights.deaths.fell(field, new Client(server).enter('tester3').player, player);
    witness.player.fightMode = 3;
    expect(server.world.fights.isEnemy(field, witness.player, player)).toBe(true);
    server.clock.advance(100);
    const seen = witness.all(67102).flatMap(({ addPlayers }) => addPlayers);
    expect(seen.filter(one => one?.lid.equals(gd.player.uid)).at(-1)?.punishmentNum).toBe(50);
    game.until(() => game.own.playerObject.punishmentNum === 50); // his own name, too
    game.travel(10010, 38, 30);
    player.bag.give(ITEM.lingfu, 10, false);
    const had = player.bag.total(ITEM.lingfu);
    VipModel.ins().send69(LOOK);
    VipModel.ins().send69(WASH);
    game.until(() => gd.player.punishmentNum === 0);
    expect(had - player.bag.total(ITEM.lingfu)).toBe(10);
});
