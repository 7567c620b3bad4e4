import { beforeEach, describe, expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import type { StorePop } from '../window/StorePop';
import { firstGift, multiplier } from './firstGift';
import type { RechargePop } from './RechargePop';
import type { RechargePopRenderer } from './RechargePopRenderer';

const [TODAY, LATER] = ['1', '99999'];

describe('the gift of a first recharge', () => {
    const product = row('recharge', {
        id: 9,
        chongzhileixing: 1,
        rechargelv: 4,
        give: '11#1|12#1|13#1',
        conditionGive: '21|22',
    });
    const set = (id: number, value: string): void => {
        cm.global[id] = row('global', { value });
    };

    beforeEach(() => {
        Vars.platform = 7;
        Object.assign(gd.player, { level: 1 });
        gd.recharge.rechargeIds = [];
        gd.serv.openDay = 5;
        set(31301, '3#7');
        set(31302, '3#7#15');
        set(31303, LATER);
        cm.recharge[9] = product;
        cm.recharge[10] = { ...product, id: 10 };
    });

    it.each<{
        when: string;
        day?: number;
        conditions?: string;
        platform?: number;
        bought?: number[];
        kind?: number;
        boxId?: number;
    }>([
        { when: 'of the day', boxId: 12 },
        { when: 'of a later day', day: 7, boxId: 13 },
        { when: 'none any more', day: 15 },
        { when: 'of the last condition that holds', conditions: `${TODAY};${TODAY};${LATER}`, boxId: 22 },
        { when: 'the last one where there are fewer', conditions: `${TODAY};${LATER};${TODAY}`, boxId: 22 },
        { when: 'none on other platforms', platform: 1 },
        { when: 'none once it was bought', bought: [9] },
        { when: 'none once another one of its size was bought', bought: [10] },
        { when: 'none with coins', kind: 3 },
    ])('$when', ({ day = 5, conditions = LATER, platform = 7, bought = [], kind = 1, boxId }) => {
        gd.serv.openDay = day;
        set(31303, conditions);
        Vars.platform = platform;
        gd.recharge.rechargeIds = bought;
        expect(firstGift({ ...product, chongzhileixing: kind })?.boxId).toBe(boxId);
    });

    it('is for members, as the row says', () => {
        const marks = (members: number) => firstGift({ ...product, members })?.isForMembers;
        expect([marks(0), marks(1), marks(2)]).toEqual([false, true, false]);
        gd.serv.openDay = 1;
        expect(marks(2)).toBe(true);
    });
});

it.each([
    [7, '7'],
    [10, '0'],
    [15, '05'],
])('writes %i times as "%s"', (times, text) => expect(multiplier(times)).toBe(text));

describe('the page', async () => {
    const scene = await watchScene('Recharge');
    const page = (): RechargePop => (uim.getUI(UIType.StorePop) as StorePop).page as RechargePop;
    const shown = (): number[] => page()._list.items.source.map(item => (item as Row<'recharge'>).id);
    const cell = (at: number): RechargePopRenderer => page()._list.getCell(at) as RechargePopRenderer;

    it('shows what follows a product once that was bought', async () => {
        await scene.show('first time');
        const all = shown();
        cm.recharge[50] = row('recharge', { id: 50, type: 1, chongzhileixing: 1, preId: 3 });
        receive(39002, [2]);
        scene.frame();
        expect(shown()).toEqual(all);
        receive(39002, [2, 3]);
        scene.frame();
        expect(shown()).toEqual([...all, 50]);
        delete cm.recharge[50];
    });

    it('orders a product once for two taps, and pays for it where the order does not name it', async () => {
        await scene.show('first time');
        Vars.payType = 2;
        const tap = (): unknown[][] => scene.tap(cell(1).group)[0];
        expect([tap(), tap()]).toEqual([[[44009, 2]], []]);
        const paid: unknown[] = [];
        vi.stubGlobal('apiPay', ({ product_id, order_id }: Record<string, unknown>) => paid.push(product_id, order_id));
        const order = { timestamp: '', pay_sign: '', nonce_str: '', packageStr: '', sign_type: '' };
        receive(44007, { order_id: 'order1', ...order });
        vi.unstubAllGlobals();
        expect([paid, tap()]).toEqual([['2', 'order1'], []]);
        scene.frame(1000);
        expect(tap()).toEqual([[44009, 2]]);
    });
});
