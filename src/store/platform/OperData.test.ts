/*
 * Checks checkOperIdStateHint against one configured gift per case. Each case builds a fresh
 * OperData, puts its single row into cm.platformbonus and sets the client and player that the rule
 * reads. The answer has to be false before any gift record has arrived, and the expected one after
 * setPlatformGift. Since Vars, gd.player and cm are shared between cases, each run sets again the
 * fields it depends on.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { OperData } from './OperData';

/** Rows of one kind each; 9 gifts taken, level 3 of the platform, 5 days of logins. */
it.each([
    { gift: 'for logins', type: 8, param: 5, ready: true },
    { gift: 'for more logins', type: 8, param: 6, ready: false },
    { gift: 'of the platform level', type: 16, param: 3, ready: true },
    { gift: 'of the second level', type: 19, param: 3, ready: false },
    { gift: 'for the own level', type: 3, param: 40, ready: true },
    { gift: 'that was taken', id: 9, type: 3, param: 1, ready: false },
    { gift: 'of the box client, elsewhere', type: 3, param: 1, boxReward: 1, ready: false },
    { gift: 'of the box client', type: 3, param: 1, boxReward: 1, client: 2, ready: true },
    { gift: 'for coming with the box client, although it seems taken', id: 9, type: 15, client: 2, ready: true },
])('tells whether a gift $gift can be taken', ({ id = 7, client = 1, ready, ...fields }) => {
    // The record sent below holds level 3 and level2 2, so param 3 passes for type 16 and fails
    // for type 19.
    const platform = new OperData();
    Object.assign(Vars, { platform: 1, client });
    Object.assign(gd.player, { level: 40, wdState: 0 });
    cm.platformbonus = { 1: { [fields.type]: { [id]: row('platformbonus', { id, ...fields }) } } };
    expect(platform.checkOperIdStateHint(fields.type, id)).toBe(false);
    platform.setPlatformGift({ loginDay: 5, gotGifts: [9], level: 3, level2: 2 });
    expect(platform.checkOperIdStateHint(fields.type, id)).toBe(ready);
});
