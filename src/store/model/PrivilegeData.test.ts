import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { clock } from '#platform/clock';
import { PrivilegeData } from './PrivilegeData';

it('joins bought perks with those that last for a time', () => {
    const privilege = new PrivilegeData();
    cm.mengzhuling = {
        1: row('mengzhuling', { id: 1, pickIngregion: 2 }),
        2: row('mengzhuling', { id: 2, zidonghuishou: 1, item: 971 }),
        3: row('mengzhuling', { id: 3, pickIngregion: 3, bag: 1 }),
    };
    gd.serv.servertime = 100_000 - clock.now;
    const owns = (...ids: number[]): void =>
        privilege.updateInfo(ids.map(cid => ({ cid, time: 0, reward: 0, firstReward: 0 })));
    const lasts = (type: number, isOpen: number, seconds: number): void =>
        privilege.updatePrivilege({ type, isOpen, endTime: seconds, params: [{ value: 4 }] });
    const perks = (): unknown[] => [privilege.pickup, privilege.bag, privilege.zidonghuishou];

    owns(1);
    expect(perks()).toEqual([2, false, false]);
    lasts(1, 1, 0);
    lasts(2, 1, 101);
    expect([perks(), perks()]).toEqual([
        [6, false, true],
        [6, false, true],
    ]);
    clock.advance(1000);
    lasts(1, 0, 0);
    expect(perks()).toEqual([2, false, false]);
    Object.assign(gd.bag, { getCount: (id: number) => Number(id === 971) });
    expect(privilege.checkRedHint()).toBe(true);
    owns(3, 2);
    expect([perks(), privilege.checkRedHint()]).toEqual([[5, true, true], false]);
});
