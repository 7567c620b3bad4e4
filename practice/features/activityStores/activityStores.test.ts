/*
 * Checks the activity stores from the customer's side: packs, a hidden store, exchanges, recharge
 * packs, a chosen reward, gear paid in parts and daily gifts. Customer keeps the messages it
 * hears, so a test can look at the latest answer of a kind or count the refusals so far. Each test
 * enters a world of its own, and the ones about days move that world's clock.
 */
import { describe, expect, it } from 'vitest';
import type { In, InId } from '#net/messages/catalogue';
import { Client, type Heard } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [TALISMANS, DRAGON_SOUL, A_DAY] = [2, 1203, 86_400_000];

/** Remembers everything that it heard. */
class Customer extends Client {
    private readonly log: Heard[] = [];

    protected override took(message: Heard): void {
        // Fields of a subclass are set only after the base constructor has returned; the question
        // mark lets a message that comes before then pass unrecorded instead of throwing.
        this.log?.push(message);
    }

    told<Id extends InId>(id: Id): In<Id>[] {
        // Oldest first, so at(-1) is the latest answer. Comparing the ids does not narrow the type
        // of the data, hence the cast.
        return this.log.flatMap(message => (message.id === id ? [message.data as In<Id>] : []));
    }

    /**
     * Counts from the very beginning, so later expectations include earlier refusals.
     */
    get refusals(): number {
        return this.told(7002).length;
    }
}

/** A client whose role has so many talismans. */
function enter(talismans = 0): Customer {
    const client = new Customer(openWorld()).enter('tester1');
    client.player.bag.give(TALISMANS, talismans, false);
    return client;
}

it('packs bring blessings, which pay at each step once', () => {
    const client = enter(500);
    // Two packs bring the progress to 70, which is enough for step 1 but not for step 3.
    client.ask(16001, 15501, 2, 0);
    expect(client.told(4225).at(-1)).toEqual({ activityId: 1231, progress: 70, rewardList: [] });
    for (const step of [1, 1, 3]) client.ask(4223, 1231, step);
    expect(client.told(4225).at(-1)?.rewardList).toEqual([1]);
    expect(client.refusals).toBe(2); // taken already, and not reached
});

describe('a hidden store', () => {
    const STORE = 82;

    it('sells each of its rows once, and is filled anew when all of them are sold', () => {
        const client = enter(1000);
        client.player.bag.give(20, 100, false);
        client.ask(16002, STORE);
        // The defaults are values that fail below, so a store that never answers cannot pass.
        const { state = 1, storeInfo = [] } = client.told(16003).at(-1) ?? {};
        const rows = storeInfo.flatMap(row => row?.storeId ?? []);
        expect([state, new Set(rows).size]).toEqual([0, 6]);
        // The 0 asks for the free filling, which is refused as long as rows are unsold; a 1 pays
        // for it.
        client.ask(16007, 0, STORE); // too early
        client.ask(16001, rows[0] ?? 0, 1, 0);
        client.ask(16001, rows[0] ?? 0, 1, 0); // sold
        expect(client.refusals).toBe(2);
        expect(
            client
                .told(16003)
                .at(-1)
                ?.storeInfo.map(row => row?.buyState),
        ).toEqual([1, 0, 0, 0, 0, 0]);
        // Row 0 is sold already; the other five empty the store, which turns its state to 1 and
        // allows the free filling.
        for (const row of rows.slice(1)) client.ask(16001, row, 1, 0);
        expect(client.told(16003).at(-1)?.state).toBe(1);
        client.ask(16007, 0, STORE);
        expect(
            client
                .told(16003)
                .at(-1)
                ?.storeInfo.every(row => row?.buyState === 0),
        ).toBe(true);
    });

    it('is filled anew for talismans at any time', () => {
        const client = enter(20);
        client.ask(16002, STORE);
        const next = client.told(16003).at(-1)?.nextFreshTime;
        const before = client.player.bag.total(TALISMANS);
        // Paying 20 talismans fills the store at once and leaves the time of the next free filling
        // as it was.
        client.ask(16007, 1, STORE);
        expect(client.player.bag.total(TALISMANS)).toBe(before - 20);
        expect(client.told(16003).at(-1)?.nextFreshTime).toBe(next);
    });
});

it('exchanges take what monsters leave, so many times', () => {
    const client = enter();
    client.player.bag.give(1004, 12, false); // two offers of five and a rest
    // Two exchanges take ten of the twelve; the third finds only 2 and is refused.
    for (const _ of [1, 2, 3]) client.ask(4127, 3);
    expect(
        client
            .told(4126)
            .at(-1)
            ?.beanList.find(one => one?.cfgId === 3)?.changeCount,
    ).toBe(2);
    expect([client.player.bag.total(1004), client.refusals]).toEqual([2, 1]);
});

it('recharges unlock packs, each of which is bought once', () => {
    const client = enter(100);
    // Each of the four packs has a message of its own, so the last four give all states: 0 is
    // locked, 1 can be bought, 2 is bought.
    const states = (): number[] =>
        client
            .told(4095)
            .slice(-4)
            .map(({ state }) => state);
    client.ask(4105, 51007);
    expect([states(), client.refusals]).toEqual([[0, 0, 0, 0], 1]);
    client.pay(12340); // 6 yuan
    client.ask(4105, 51007);
    // The second purchase of the same pack is the second refusal; the first came before the
    // recharge.
    client.ask(4105, 51007);
    expect([states(), client.refusals]).toEqual([[2, 1, 0, 0], 2]);
});

it('the choice comes with its pack', () => {
    const client = enter();
    // The reward is chosen before the payment: choice 3 for pack 2. The payment then completes the
    // purchase and sends the chosen thing by mail.
    client.ask(4248, 1234, 2, 3);
    client.pay(12341);
    expect(client.told(4249).at(-1)).toEqual({
        activityId: 1234,
        buyTimes: [{ key: 2, value: 1 }],
        selectReward: [{ key: 2, value: 3 }],
    });
    expect(client.player.role.mails?.[0]?.items).toBe(`${DRAGON_SOUL}#1`);
});

it('gear pays itself in parts, one on each day on which its buyer comes', () => {
    const client = enter();
    client.pay(510110); // 30 yuan: 360 talismans
    expect(client.told(4208).at(-1)).toEqual({ activityId: 51011, buyList: [2] });
    // A part is a mail with 120 talismans, a third of the 360.
    const parts = (): number => (client.player.role.mails ?? []).filter(({ items }) => items === '2#120').length;
    expect(parts()).toBe(0);
    client.leave();
    // Moves the clock on by a day while the buyer is away, so that the next entry falls on a new
    // day and brings the first part.
    client.server.clock.startedAt += A_DAY;
    const later = new Client(client.server).enter('tester1');
    expect((later.player.role.mails ?? []).filter(({ items }) => items === '2#120')).toHaveLength(1);
});

it('a recharge begins three days of gifts', () => {
    const client = enter();
    client.ask(4196, 173001, 1);
    client.pay(12340); // 6 yuan
    // Gift 1 is given and gift 2 refused, as its day has not come; with the request before the
    // payment that makes two refusals.
    for (const id of [1, 2]) client.ask(4196, 173001, id);
    expect([client.told(4195).at(-1)?.rewardList, client.refusals]).toEqual([[1], 2]);
    // This time the day passes while the player stays in the world, and gift 2 becomes due without
    // a new entry.
    client.server.clock.advanceTo(client.server.clock.now + A_DAY, true);
    client.ask(4196, 173001, 2);
    expect(client.told(4195).at(-1)).toMatchObject({ rewardList: [1, 2], cfgId: 3 });
});
