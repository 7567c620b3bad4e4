/*
 * Follows fate stones from the hunt over the collection to the chart. The luck can be changed
 * within a test, which decides whether the next tier opens and which stone is found. Found stones
 * and progress are also written straight into the role, to reach rare situations without many
 * hunts.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, LINGFU, CRYSTAL, ATTACK] = [499, 2, 1224, 5];
/** The first kind in its first three grades. */
const [WHITE, , BLUE] = [1611, 1612, 1613];

function visit() {
    // An object, so that a test can change the value after the world has taken its `random`.
    const luck = { value: 0 };
    const client = new Client(openWorld({ random: () => luck.value })).enter('tester1');
    client.player.role.coins = { [GOLD]: 1000 };
    return { client, luck, tiers: () => client.last(280002)?.eventList };
}

it('opens the next tier with luck, and closes it after one hunt', () => {
    const { client, luck, tiers } = visit();
    client.ask(280003, 2);
    expect(client.all(7002)).toEqual(['未激活']);
    client.ask(280003, 1);
    expect([tiers(), client.last(280002)?.rewardList]).toEqual([[1, 2], [{ key: WHITE, value: 1 }]]);
    luck.value = 0.5;
    client.ask(280003, 2);
    // Hunting closed tier 2 again, and 0.5 was not enough to open tier 3. The two hunts cost 60
    // and 90 gold; the refused one was free.
    expect([tiers(), client.player.bag.total(GOLD)]).toEqual([[1], 1000 - 60 - 90]);
});

it('opens the highest tier for spirit money, or after long hunting', () => {
    const { client, luck, tiers } = visit();
    client.ask(280005, 5);
    expect([client.all(10031), client.all(280002)]).toEqual([[LINGFU], []]); // where to get some
    client.player.role.coins = { [LINGFU]: 10_000, [GOLD]: 1000 };
    client.ask(280005, 5);
    expect([tiers(), client.player.bag.total(LINGFU)]).toEqual([[1, 5], 0]);
    luck.value = 0.5;
    // This closes the bought tier, so the 5 seen below must come from progress.
    client.ask(280003, 5);
    // A hunt at tier 1 adds 50, which makes exactly 10000: the highest tier opens and progress is
    // back at 0.
    client.player.role.fateStones.progress = 9950;
    client.ask(280003, 1);
    expect([tiers(), client.last(280002)?.progress]).toEqual([[1, 5], 0]);
});

it('puts the best stone of a kind into the chart, and gives crystals for the others and for what was spent on them', () => {
    const { client } = visit();
    const { role, bag } = client.player;
    const worn = () => client.last(280011)?.map(slot => [slot?.index, slot?.equipList[0]?.itemId]);
    const collect = (...found: number[]): void => {
        role.fateStones.found = found;
        client.ask(280006);
    };
    const attack = () => client.player.body.attributes.get(ATTACK) ?? 0;
    const before = attack();
    collect(WHITE, WHITE);
    // The first stone takes the slot. The second is no better and ends up as one crystal.
    expect([worn(), bag.total(CRYSTAL)]).toEqual([[[1, WHITE]], 1]);
    client.ask(280008, Long.from(1));
    expect([client.last(280016), bag.total(CRYSTAL)]).toEqual([{ itemId: WHITE, level: 1 }, 0]);
    client.ask(280008, Long.from(1));
    expect(client.all(7002)).toEqual(['命晶不足']);
    collect(BLUE);
    // The better stone replaces the white one, which brings two crystals: one for itself and one
    // for the crystal spent on its level.
    expect([worn(), bag.total(CRYSTAL), attack() > before]).toEqual([[[1, BLUE]], 2, true]);
    collect(1621); // the second slot opens later
    expect([worn(), bag.total(CRYSTAL)]).toEqual([[[1, BLUE]], 3]);
});
