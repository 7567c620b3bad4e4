/*
 * Plays a game against the real content of the timed bosses and checks when each can be seen. The
 * cases share one game and one player, and `strike` moves the server's clock between the moments
 * that matter.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { registry } from '#world/ai/registry';
import { ITEM } from '../../../../content/tables/items/ids';
import { TIMED } from '../../../../practice/features/bossDays/content';
import { playGame } from '../../../../tests/harness/game';

const A_DAY = 86_400_000;
const game = await playGame();
const { role, server } = game;
role.role.level = 10;
// So much health keeps the player alive next to the bosses for the whole run.
role.hp = role.maxHp = 1e9;

/** The server's clock shows so many minutes after midnight. */
function strike(minutes: number): void {
    // Minutes beyond 59 roll over into hours: 630 means 10:30. The shift is the gap to that moment
    // on the current day, so it may also turn the clock back.
    server.clock.startedAt += new Date(server.date).setHours(0, minutes, 0, 0) - server.date;
    game.play(2500);
}

const isSeen = (name: string): boolean =>
    Object.values(registry.monsters()).some(({ fighterObject }) => fighterObject.name === name);

it.each(TIMED)(
    'shows $name at his hours only, once a day, and again on the next',
    ({ breed, name, from, to, at, map, packet, hasSign = false }) => {
        game.travel(map, at.x - 4, at.y);
        strike(from - 1);
        expect(isSeen(name)).toBe(false);
        strike(from);
        expect([isSeen(name), gd.activity.specialActivityBossAlive]).toEqual([true, hasSign]);
        const field = server.world.fieldOf(role);
        const boss = [...field.monsters.values()].find(one => one.breed.id === breed) ?? expect.fail('He is late');
        const talismans = role.bag.total(ITEM.lingfu);
        boss.hp = 0;
        server.world.fights.deaths.fell(field, boss, role);
        game.play(10_000);
        expect([isSeen(name), role.bag.total(ITEM.lingfu) - talismans]).toEqual([false, packet ? 20 : 0]);
        expect(gd.activity.specialActivityBossAlive).toBe(false);
        // Ten minutes after his hour began he would still be due, so only his death keeps him
        // away.
        strike(from + 10);
        expect(isSeen(name)).toBe(false);
        server.clock.startedAt += A_DAY;
        strike(from);
        expect(isSeen(name)).toBe(true);
        strike(to);
        expect(isSeen(name)).toBe(false);
    },
);
