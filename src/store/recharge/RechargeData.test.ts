import { createHash } from 'node:crypto';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { clock } from '#platform/clock';
import { RechargeData } from './RechargeData';

let recharge: RechargeData;
let heard: number[];

beforeEach(() => {
    recharge = new RechargeData();
    heard = [];
    recharge.addObserver({ update: id => void heard.push(id) });
});

describe('first charges', () => {
    const events: [id: number, button: unknown][] = [];
    const { Instance: center } = GameEventCenter;
    const listener = { centerEventHandler: (id: number, button: unknown) => void events.push([id, button]) };
    center.addListener(GameEvent.refreshActivityButton, listener);
    center.addListener(GameEvent.removeActivityButton, listener);
    const set = (...states: number[]): void => {
        events.length = heard.length = 0;
        recharge.setFirstCharge(states.map((rewardType, at) => ({ rewardType, curPos: at + 1 })));
    };

    it('calls while the first one can be taken, and is gone once all are taken', () => {
        set(1, 3);
        expect([recharge.firstTotalGetBol, events]).toEqual([0, [[GameEvent.refreshActivityButton, 24]]]);
        set(3, 2);
        expect(events).toEqual([]);
        set(2, 2);
        expect([recharge.firstTotalGetBol, events.at(-1)]).toEqual([1, [GameEvent.removeActivityButton, 17]]);
    });

    it('celebrates only what was finished in this session', () => {
        set(2, 2); // taken long ago
        expect(heard).not.toContain(Notif.allFirstChargesClaimed);
        set(1, 2);
        set(2, 2);
        expect(heard).toContain(Notif.allFirstChargesClaimed);
    });
});

it('keeps the gifts of the day when a payment tells those of another table', () => {
    const sums = { lifeTotalRecharge: 0, dayRealTotalRecharge: 0, lifeRealTotalRecharge: 0 };
    const told = (cfgId: number, dayTotalRecharge: number) => ({
        ...sums,
        infos: [{ cfgId, sequence: 1, state: 1 }],
        dayTotalRecharge,
    });
    const known = (): unknown[] => [recharge.dayTotalRecharge, recharge.dayPayRewards.map(({ cfgId }) => cfgId)];
    recharge.setDayPayInfo(told(501, 600), false);
    expect(known()).toEqual([600, [501]]); // better than nothing
    recharge.setDayPayInfo(told(1, 600));
    recharge.setDayPayInfo(told(501, 3600), false);
    expect(known()).toEqual([3600, [1]]);
});

describe('money that comes back', () => {
    const key = 'ABCDEFGHIJKLMNOPQRSTUVWXYZABCDEF';
    const ask = async (answer: unknown): Promise<URL | undefined> => {
        let asked: URL | undefined;
        vi.stubGlobal('fetch', async (address: string) => {
            asked = new URL(address);
            return new Response(typeof answer === 'string' ? answer : JSON.stringify(answer));
        });
        recharge.sendLoginReq();
        await new Promise(resolve => setTimeout(resolve, 10));
        vi.unstubAllGlobals();
        return asked;
    };
    const info = { status: 0, pay_amount: 68, draw_count: 0, pay_receive: 0 };

    beforeEach(() => {
        Object.assign(js_gameVars, { API_LIBAO: 'https://pay.example/api/', rebateKey: key });
        Object.assign(Vars, { serverid: 0, qudao: 42, username: 'liu bei' });
        Object.assign(gd.player, { roleName: '刘&备' });
        gd.serv.servertime = 5000 - clock.now;
    });

    it('asks with a signature that the web service can check', async () => {
        const sign = createHash('md5').update(`1500042liu bei${key}`).digest('hex');
        const asked = await ask({ code: 1, data: info });
        expect([asked?.pathname, ...(asked?.searchParams ?? [])]).toEqual([
            '/api/game_server_status.php',
            ['time', '5000'],
            ['account', 'liu bei'],
            ['platform', '42'],
            ['serverid', '1'],
            ['rolename', '刘&备'],
            ['sign', sign],
        ]);
        expect([recharge.getRechargeBackHint(), heard]).toEqual([true, [Notif.rechargeRebateChanged]]);
    });

    it.each([['API_LIBAO'], ['rebateKey']])('asks nothing without %s', async setting => {
        js_gameVars[setting] = '';
        expect(await ask({ code: 1, data: info })).toBe(undefined);
    });

    it('keeps what it knew when the service fails', async () => {
        await ask({ code: 1, data: info });
        await ask({ code: 0 });
        await ask('<html>');
        expect([recharge.rechargeBackInfo, heard.length]).toEqual([info, 2]);
    });

    it.each([{ status: 1 }, { pay_amount: 0 }, { draw_count: 3 }, { pay_receive: 1 }])(
        'offers nothing with %o',
        more => {
            recharge.onBackfunc({ code: 1, data: { ...info, ...more } });
            expect(recharge.getRechargeBackHint()).toBe(false);
        },
    );
});

it('knows the highest product that was bought, and rewards to take', () => {
    recharge.setRechargeIds([3, 12, 7]);
    expect(recharge.maxRechargeId).toBe(12);
    recharge.setRechargeIds([]);
    expect([recharge.maxRechargeId, recharge.checkNewLeiChongHint()]).toEqual([0, false]);
    const totals = { dayTotalRecharge: 600, lifeTotalRecharge: 98, dayRealTotalRecharge: 0, lifeRealTotalRecharge: 30 };
    recharge.setLeiChong({ infos: [null, { cfgId: 5, sequence: 1, state: 1 }], ...totals });
    expect([recharge.checkNewLeiChongHint(), recharge.allChargeState, recharge.allChargeState_real]).toEqual([
        true,
        98,
        30,
    ]);
});
