/*
 * Plays a beast's life through a test client: it is called, fights, rests, falls and returns, and
 * then its master's line is lost. The clock is moved by hand, so whatever is checked before an
 * advance must hold as soon as the request is answered. The field's monsters are read directly to
 * see whether the beast stands there.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { MONSTER } from '../../../content/tables/monsters';
import { FIELD } from '../../../content/tables/places';
import { SKILL } from '../../../content/tables/skills';
import type { Monster } from '../../game/field/Monster';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { ORDER } from './Beast';
import { BEAST } from './content';

it('fights beside its master, does as it is told, and comes back after its fall', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1', { career: 3 });
    const { player } = client;
    Object.assign(player.role.skills, { [SKILL.beast]: 1, [SKILL.talisman]: 1 });
    const field = server.world.fields.get(FIELD);
    // Counts the living only: a fallen beast gives undefined even if its object were still in the
    // field.
    const find = (breed: number): Monster | undefined =>
        [...(field?.monsters.values() ?? [])].find(one => one.breed.id === breed && one.hp > 0);
    const wolf = find(MONSTER.wolf);
    if (!wolf) return expect.fail('There is no wolf');
    client.stand(FIELD, wolf.x + 1, wolf.y);

    client.ask(69001, SKILL.beast, Long.Zero, player.x, player.y);
    expect([client.last(86005), client.last(86002)]).toEqual([{ skillId: SKILL.beast, exist: true }, ORDER.fight]);
    server.clock.advance(500);
    expect(client.last(67102).addPets).toMatchObject([{ mid: BEAST, masterId: Long.createLongFromNumber(player.lid) }]);

    server.clock.advance(1000);
    client.ask(69001, SKILL.talisman, Long.createLongFromNumber(wolf.lid), wolf.x, wolf.y);
    // Read before the fifteen seconds of fighting, so that the gain from the wolf's death can be
    // measured.
    const { exp } = player.role;
    server.clock.advance(15_000);
    expect([wolf.hp, player.role.exp > exp]).toEqual([0, true]);

    client.ask(86001, ORDER.rest);
    expect(client.last(86002)).toBe(ORDER.rest);
    const beast = find(BEAST);
    if (!beast) return expect.fail('It has gone');
    beast.hp = 0;
    // One second later the beast is gone and 86004 names a moment still ahead; 31 seconds more are
    // enough to bring it back.
    server.clock.advance(1000);
    expect([client.last(86004) > server.seconds, find(BEAST)]).toEqual([true, undefined]);
    server.clock.advance(31_000);
    expect(find(BEAST)).toBeDefined();
});

it.each([
    { away: 20, isThere: true },
    { away: 90, isThere: false },
])('is still with a master whose line was lost for $away seconds: $isThere', ({ away, isThere }) => {
    const server = openWorld();
    const client = new Client(server).enter('tester1', { career: 3 });
    client.player.role.skills[SKILL.beast] = 1;
    client.stand(FIELD, 20, 20);
    client.ask(69001, SKILL.beast, Long.Zero, 20, 20);
    client.ask(86001, ORDER.rest);
    // Looks the field up anew at each call and, unlike the search in the first test, does not ask
    // for hit points.
    const beasts = () =>
        [...(server.world.fields.get(FIELD)?.monsters.values() ?? [])].filter(({ breed }) => breed.id === BEAST);
    expect(beasts().length).toBe(1);
    client.leave();
    server.clock.advance(1000 * away);
    // In both cases the beast is away while its master is; the length of the absence decides only
    // whether it returns.
    expect(beasts()).toEqual([]);
    const again = new Client(server).enter('tester1');
    server.clock.advance(1000);
    // After 20 seconds the beast is back and still holds the order to rest; after 90 the order is
    // 0 as well.
    expect([again.last(86005).exist, again.last(86002), beasts().length]).toEqual(
        isThere ? [true, ORDER.rest, 1] : [false, 0, 0],
    );
});
