import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { PlayMode } from '#core/registries/PlayMode';
import { ITEM } from '../../../content/tables/items/ids';
import { playGame } from '../../../tests/harness/game';

const game = await playGame();
const { role, server } = game;
game.travel(103, 30, 21);
const field = server.world.fieldOf(role);
const wolves = [...field.monsters.values()];
for (const one of wolves.splice(8)) field.remove(one);
for (const wolf of wolves) wolf.tick = () => {}; // it stays where it is put
Object.assign(role, { hp: 1_000_000, maxHp: 1_000_000 });

it('strikes whoever shuts him in on his way to something on the ground', () => {
    server.world.drops.drop(field, { x: 39, y: 21 }, { itemId: ITEM.smallPotion, count: 1, ownerId: role.lid });
    game.play(500);
    gd.arpgInst.setAutoFight(PlayMode.fight);
    game.until(() => game.own.isMove);
    const [x, y] = [game.own.gridX, game.own.gridY];
    for (const [at, wolf] of wolves.entries()) {
        const cell = at < 4 ? at : at + 1; // all but his own
        field.place(wolf, x - 1 + (cell % 3), y - 1 + Math.floor(cell / 3));
        server.world.moved(wolf, 1);
    }
    game.play(1000);
    game.sent.length = 0;
    game.play(5000);
    expect(game.sent.filter(([id]) => id === 69001).length).toBeGreaterThan(2);
});

it('goes for his foe as soon as nothing roots him to the spot any more', () => {
    const [wolf = expect.fail('There are no wolves'), ...others] = field.monsters.values();
    for (const one of others) field.remove(one);
    gd.arpgInst.setAutoFight(PlayMode.byHand);
    game.travel(103, 30, 21);
    wolf.hp = 1_000_000;
    field.place(wolf, 35, 21);
    server.world.moved(wolf, 1);
    game.play(500);
    game.own.dingshen = true;
    gd.arpgInst.setAutoFight(PlayMode.fight);
    game.play(1000);
    game.sent.length = 0;
    game.own.dingshen = false;
    game.until(() => game.sent.some(([id]) => id === 69001), 3000);
});
