import { beforeEach, expect, it } from 'vitest';
import { flyTo } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD } from '../../../content/tables/places';
import { playGame } from '../../../tests/harness/game';
import { ArpgFirstPlayerAI } from '../ai/ArpgFirstPlayerAI';
import { isEnemy, nearest } from '../ai/enemies';
import { registry } from '../ai/registry';
import { steer } from '../ai/steer';

const [MEADOW, FAR] = [
    { x: 46, y: 31 },
    { x: 35, y: 31 },
];
const game = await playGame();
const { role, server } = game;
role.role.level = 10;

const place = (): { x: number; y: number } => ({ x: game.own.gridX, y: game.own.gridY });
const hands = (): ArpgFirstPlayerAI => {
    const { _entityAI: ai } = game.own;
    return ai instanceof ArpgFirstPlayerAI ? ai : expect.fail('Nobody listens to the player');
};

beforeEach(() => {
    game.travel(FIELD, MEADOW.x, MEADOW.y);
    role.hp = role.maxHp = 1_000_000;
    for (const item of [ITEM.flyingSwallow, ITEM.randomScroll]) role.bag.give(item, 1, true);
    server.bagChanged(role, 0);
});

it.each([
    [
        'strikes a monster',
        () => hands().attackTarget(nearest(Object.values(registry.monsters()), isEnemy)[0] ?? game.own),
    ],
    ['has pressed the attack key', () => gd.player.usehandyKey(20)],
])('leaves whoever %s and flies away where the flight has taken him', (_what, fight) => {
    fight();
    game.play(1500);
    fight();
    flyTo(FAR.x, FAR.y, 1);
    game.until(() => Math.abs(role.x - FAR.x) < 3);
    const landed = { x: role.x, y: role.y };
    game.play(6000);
    expect(place()).toEqual(landed);
});

it('leaves whoever steers right after a flight where he has gone, instead of on his old way', () => {
    gd.map.gotoStagePoint(12, 20, FIELD, true);
    game.play(1200);
    const { x, y } = role;
    gd.bag.sendReqUseItem(1, ITEM.randomScroll);
    game.until(() => Math.max(Math.abs(role.x - x), Math.abs(role.y - y)) > 6);
    game.play(100);
    const { gridX, gridY } = game.own;
    steer([0, 1, 2, 3, 4, 5, 6, 7].find(direction => gd.map.caluOnePath(gridX, gridY, direction, 2)) ?? 0);
    game.play(200);
    steer(-1);
    game.play(800);
    const there = place();
    game.play(3000);
    expect(there).not.toEqual({ x: gridX, y: gridY });
    expect(place()).toEqual(there);
});
