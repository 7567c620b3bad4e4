/*
 * Sends requests to strengthen gear and checks the new level, the blessing and exactly what was
 * paid. The smith helper gives the player a known weapon level, a blessing of 2 and only the
 * listed things, with a fixed luck. Besides the ordinary way it covers stones, which lift a
 * position straight to their own level.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, ORE, SPIRIT_MONEY, CHARM, STONE] = [499, 1001, 6, 1011, 1016];
const [WEAPON, CLOTHES] = [1, 3];
const GREATEST_ATTACK = 5;

/** A warrior with these things only, whose weapon has this level. */
function smith(level: number, held: Readonly<Record<number, number>>, luck = 0.5) {
    const server = openWorld({ random: () => luck });
    const client = new Client(server).enter('tester1');
    const { bag, role } = client.player;
    bag.things.length = 0;
    role.coins = {};
    role.strength[WEAPON] = { level, blessing: 2 };
    for (const [itemId, count] of Object.entries(held)) bag.give(Number(itemId), count, true);
    const left = () => [GOLD, ORE, SPIRIT_MONEY, CHARM].map(itemId => bag.total(itemId));
    return { client, role, left };
}

// The first case pays 40 of 50 gold and succeeds even at 0.99. At level 7 the same luck fails,
// which uses up the materials and raises the blessing from 2 to 3. The charm makes that step
// succeed; two missing ore cost 4 of the 5 spirit money, and the blessing returns to 0.
it.each([
    { how: 'certain at first', level: 0, held: { [GOLD]: 50 }, luck: 0.99, becomes: [1, 0], left: [10, 0, 0, 0] },
    { how: 'without luck', level: 7, held: { [GOLD]: 320, [ORE]: 3 }, luck: 0.99, becomes: [7, 3], left: [0, 0, 0, 0] },
    {
        how: 'with a charm, spirit money for two ore',
        level: 7,
        held: { [GOLD]: 320, [ORE]: 1, [SPIRIT_MONEY]: 5, [CHARM]: 1 },
        luck: 0.99,
        becomes: [8, 0],
        left: [0, 0, 1, 0],
    },
])('strengthens $how', ({ level, held, luck, becomes, left }) => {
    const { client, role, ...smithy } = smith(level, held, luck);
    // The first flag lets spirit money stand in for missing ore, the second spends a charm.
    client.ask(13049, WEAPON, true, CHARM in held);
    expect(client.last(13050)).toEqual({
        index: WEAPON,
        level: becomes[0],
        blessing: becomes[1],
        success: becomes[0] !== level,
    });
    expect([role.strength[WEAPON]?.level, smithy.left()]).toEqual([becomes[0], left]);
});

it('takes nothing when something lacks', () => {
    // Ore and spirit money would do together, but the request doesn't allow the replacement, so it
    // is refused before any gold is taken.
    const { client, left } = smith(7, { [GOLD]: 320, [ORE]: 1, [SPIRIT_MONEY]: 5 });
    client.ask(13049, WEAPON, false, false);
    expect([client.all(7002), client.all(13050), left()]).toEqual([['铁矿石不足'], [], [320, 1, 5, 0]]);
});

it('makes the body stronger, and lets a stone lift what is lower', () => {
    const { client, role } = smith(5, { [STONE]: 2 });
    const attack = () => client.player.body.attributes.get(GREATEST_ATTACK) ?? 0;
    const before = attack();
    // The last number of the request names the position that the stone is meant for.
    client.ask(10004, 1, STONE, Long.Zero, WEAPON);
    expect([role.strength[WEAPON]?.level, attack() > before]).toEqual([6, true]);
    // The weapon is at 6 already, so the stone would gain nothing and stays in the bag.
    client.ask(10004, 1, STONE, Long.Zero, WEAPON);
    expect(client.player.bag.total(STONE)).toBe(1);
    // The clothes are still below 6 and jump there at once, however many levels lie between.
    client.ask(10004, 1, STONE, Long.Zero, CLOTHES);
    expect([role.strength[CLOTHES]?.level, client.player.bag.total(STONE)]).toEqual([6, 0]);
});
