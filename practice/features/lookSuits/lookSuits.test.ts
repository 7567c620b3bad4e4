/*
 * Follows the life attribute while looks are gained and raised by cards, to show that base value,
 * further levels and suit bonus add up without counting anything twice.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

/**
 * A look's card has the look's id plus 30000.
 */
const [ARMOUR, HAT, CARD] = [1602, 1603, 30_000];
const LIFE = 1;

it('raises a look by its further cards, and adds what two looks of a suit bring', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag } = client.player;
    const lifeNow = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    const life = lifeNow();
    bag.give(CARD + ARMOUR, 2, true);
    bag.give(CARD + HAT, 1, true);
    client.ask(10004, 1, CARD + ARMOUR, Long.Zero, 0);
    expect(lifeNow()).toBe(life + 60);
    client.ask(33011, ARMOUR);
    // Level 2 doubles the 60 life of the look: 60 from owning it and 60 from the further card.
    expect([client.last(33012), lifeNow()]).toEqual([{ titleId: ARMOUR, level: 2 }, life + 120]);
    client.ask(33011, ARMOUR);
    expect(client.all(33012)).toEqual([]); // no card is left
    client.ask(10004, 1, CARD + HAT, Long.Zero, 0);
    // The hat brings no life of its own, so the 80 is the bonus for two looks.
    expect(lifeNow()).toBe(life + 120 + 80);
    client.ask(33021);
    expect(client.last(33005).find(one => one?.titleId === ARMOUR)?.level).toBe(2);
});
