/*
 * Plays one client through the first group of cards, checking refusals first, then the price paid
 * from the bag and the life gained.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const LIFE = 1;
const thingOf = (card: number): number => 138_000 + card;

it('raises cards for what the bag holds of them; a whole group brings something on top', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag, body } = client.player;
    const life = body.attributes.get(LIFE) ?? 0;
    client.ask(210002, 101, false);
    expect(client.all(210004)).toEqual([]); // no such card in the bag
    for (let card = 1; card <= 6; card++) bag.give(thingOf(card), 1, true);
    // Row 102 is card 1 at level 2, while the card still stands at 0.
    client.ask(210002, 102, false);
    expect(client.all(210004)).toEqual([]); // one level after the other
    client.ask(210002, 101, false);
    expect(client.last(210004).monsterCardProgress).toEqual([{ key: 1, value: 1 }]);
    expect(client.player.body.attributes.get(LIFE)).toBe(life + 20);
    // Cards 2 to 6 bring no life themselves, so what is added below comes from the group's
    // bonuses.
    for (let card = 2; card <= 6; card++) client.ask(210002, 100 * card + 1, false);
    expect(bag.total(thingOf(6))).toBe(0);
    expect(client.player.body.attributes.get(LIFE)).toBe(life + 20 + 30 + 15); // the suit, and a stage of the land
});
