/*
 * Tests the reward for time spent away: how it grows with the level, that it is paid once, what
 * double pay costs, and how many minutes count. Each test sets a level, calls `stayAway` and asks
 * for the report; `stayAway` replaces `owner`, so its player must be read anew afterwards.
 */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [INGOTS, VOUCHERS] = [41, 6];
const HOUR = 3_600_000;

let server: GameServer;
let owner: Client;

beforeEach(() => {
    server = openWorld();
    owner = new Client(server).enter('tester1');
});

/** The player leaves, and comes back after so many hours. */
function stayAway(hours: number): void {
    const { role } = owner.player;
    owner.leave();
    // `leftAt` is in seconds, so 2 hours move it back by 7200.
    role.leftAt -= (hours * HOUR) / 1000; // the world need not run for so long
    owner = new Client(server).enter('tester1');
}

const report = () => {
    owner.ask(260001);
    return owner.last(260002);
};

it('pays for the time in which nobody plays, once', () => {
    owner.player.role.level = 7; // three times the yield of the first tier
    stayAway(2);
    const { offLineTime, rewardMultiple, rewardList } = report();
    // Two hours are 120 minutes, and 120 at three times the yield make 360 ingots.
    expect([offLineTime, rewardMultiple, rewardList[0]]).toEqual([120, 3, { itemId: INGOTS, count: 360 }]);
    owner.ask(260003, 0);
    owner.ask(260003, 0);
    expect([owner.player.bag.total(INGOTS), report().rewardList]).toEqual([360, []]);
});

it('takes a price for paying twice, and keeps everything when that lacks', () => {
    owner.player.role.level = 4;
    stayAway(1);
    const { coins } = owner.player.role;
    coins[VOUCHERS] = 0;
    // Without vouchers this pays nothing, and the report still holds the 60 ingots.
    owner.ask(260003, 1);
    expect(report().rewardList[0]).toEqual({ itemId: INGOTS, count: 60 });
    coins[VOUCHERS] = 15;
    owner.ask(260003, 1);
    // 60 ingots doubled are 120, and 10 of the 15 vouchers are gone.
    expect([coins[INGOTS], coins[VOUCHERS]]).toEqual([120, 5]);
});

// 30 hours are 1800 minutes, cut to 480, or to 1440 once extended.
it.each([
    { level: 3, hours: 5, isExtended: false, minutes: 0 },
    { level: 4, hours: 30, isExtended: false, minutes: 480 },
    { level: 4, hours: 30, isExtended: true, minutes: 1440 },
])('counts $minutes minutes of $hours hours at level $level', ({ level, hours, isExtended, minutes }) => {
    owner.player.role.level = level;
    if (isExtended) owner.ask(260006);
    stayAway(hours);
    expect(report().offLineTime).toBe(minutes);
});
