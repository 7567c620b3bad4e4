/*
 * Tests looks from the card that gives them to their end: wearing and taking off as others see it,
 * a look that is only lent, and raising one for a price. Each test starts with a new world and one
 * player; strength is read from the player's attributes before and after.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [ROBE, ARMOUR, CLOTHES] = [1101, 1102, 1];
const CARD = 30_000;
const [HP, GOLD, PELT] = [1, 499, 1002];
const WEEK = 7 * 86_400;

let server: GameServer;
let owner: Client;

beforeEach(() => {
    server = openWorld();
    owner = new Client(server).enter('tester1');
});

/**
 * A card's item number is 30000 plus its look, so the card for look 1101 is item 31101.
 */
const useCard = (look: number) => owner.ask(10004, 1, CARD + look, Long.Zero, 0);

it('gives a look by its card: it is worn at once, everybody sees it, and it makes stronger', () => {
    const watcher = new Client(server).enter('tester2');
    const lid = Long.createLongFromNumber(owner.player.lid);
    const before = owner.player.maxHp;
    useCard(ROBE);
    // A `timeout` of 0 marks a look without an end; the lent one below carries a time instead.
    expect(owner.last(33003)).toEqual({ titleId: ROBE, level: 1, timeout: 0 });
    expect(watcher.last(67111)).toEqual({ lid, fashionType: CLOTHES, fashionId: ROBE });
    expect(owner.player.body.attributes.get(HP)).toBe(before + 60);
    owner.ask(33008, ROBE);
    expect(owner.last(33009)).toBe(ROBE);
    // Once the robe is off, the watcher is told of look 0 for the same kind.
    expect(watcher.last(67111)).toEqual({ lid, fashionType: CLOTHES, fashionId: 0 });
    owner.ask(33006, ARMOUR);
    expect(owner.last(7002)).toBe('尚未拥有该外观');
    owner.player.bag.give(CARD + ROBE, 1, true);
    useCard(ROBE);
    // The second card is refused and must still be in the bag.
    expect([owner.last(7002), owner.player.bag.things.some(({ itemId }) => itemId === CARD + ROBE)]).toEqual([
        '已拥有该外观',
        true,
    ]);
});

it('takes a lent look back when its time is over', () => {
    useCard(ARMOUR);
    const { timeout } = owner.last(33003);
    expect(timeout).toBe(server.seconds + WEEK);
    const before = owner.player.maxHp;
    // The clock counts milliseconds but `WEEK` is in seconds. The further minute below gives the
    // world time to notice that the look has run out.
    server.clock.advanceTo(server.clock.now + WEEK * 1000, true);
    server.clock.advance(60_000);
    expect([owner.last(33004), owner.last(33009), owner.player.role.wornLooks]).toEqual([ARMOUR, ARMOUR, {}]);
    expect(owner.player.maxHp).toBeLessThan(before);
    owner.ask(33021);
    expect([owner.last(33005), owner.last(33016)]).toEqual([[], []]);
});

it('raises a look for its price, level by level', () => {
    useCard(ROBE);
    const { player } = owner;
    const hp = (): number => player.body.attributes.get(HP) ?? 0;
    const before = hp();
    player.role.coins = { [GOLD]: 500 };
    owner.ask(33023, ROBE);
    // Gold alone is not enough: while the pelts lack, no gold may be taken.
    expect([player.role.coins[GOLD], hp()]).toEqual([500, before]);
    player.bag.give(PELT, 9, true);
    owner.ask(33023, ROBE);
    // The price was 400 gold and 3 pelts, and the gain 15.
    expect([player.role.coins[GOLD], player.bag.total(PELT), hp()]).toEqual([100, 6, before + 15]);
    expect(owner.last(33022)).toContain(`${ROBE}#2`);
    owner.ask(33023, ROBE);
    // Only 100 gold is left, yet the refusal names the level, so that is checked before the price.
    expect([player.bag.total(PELT), owner.last(7002)]).toEqual([6, '需要达到8级']);
});
