import { expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { playGame } from '../../tests/harness/game';
import type { ActivityTianShiTouZi } from './funds/ActivityTianShiTouZi';
import type { ActivityTianShiTouZiRender } from './funds/ActivityTianShiTouZiRender';
import type { GiftPackCell } from './packs/gifts/GiftPackCell';
import type { GiftPackPage } from './packs/gifts/GiftPackPage';
import type { OpeningPackCell } from './packs/gifts/OpeningPackCell';
import type { OpeningPackPage } from './packs/gifts/OpeningPackPage';
import type { PurchasePage } from './packs/purchases/PurchasePage';
import { isBoughtOut } from './packs/purchases/purchases';
import { pagesOf } from './testPage';

const [PACKS, BARGAINS, FUND, PRODUCT] = [1222, 1211, 52001, 300];
/** Packs of a day, for talismans and for money. */
const [DEALS, PURCHASES] = [1221, 1202];
const [TALISMANS, A_DAY, A_MINUTE] = [2, 86_400_000, 60_000];

const game = await playGame();
const open = pagesOf(game);
const { pay, tapOn: tap } = game;

it('sells one pack for two quick taps, though the next one has come under the finger', () => {
    const { bag } = game.role;
    bag.give(TALISMANS, 1000, false);
    game.server.bagChanged(game.role, 0);
    const { list_item } = open<GiftPackPage>(BARGAINS);
    const buy = (ms: number): unknown[] => {
        const { btn_buy } = list_item.getCell(0) as GiftPackCell;
        const [price, before] = [btn_buy.label, bag.total(TALISMANS)];
        tap(btn_buy, ms);
        return [price, before - bag.total(TALISMANS)];
    };
    expect([buy(160), buy(400), buy(400)]).toEqual([
        ['30灵符', 30],
        ['52灵符', 0],
        ['52灵符', 52],
    ]);
    uim.hide(UIType.ActivityPop);
});

it('sells packs, of which each makes the others cheaper', () => {
    const { bag } = game.role;
    bag.give(TALISMANS, 1000, false);
    game.server.bagChanged(game.role, 0);
    const page = open<OpeningPackPage>(PACKS);
    const cellAt = (at: number) => page.list_item.getCell(at) as OpeningPackCell;
    const before = bag.total(TALISMANS);
    expect(cellAt(1).btn_buy.label).toBe('120灵符');
    tap(cellAt(0).btn_buy);
    expect([before - bag.total(TALISMANS), cellAt(0).txt_name.text, cellAt(0).btn_buy.label]).toEqual([
        50,
        '校尉礼包',
        '108灵符',
    ]);
    tap(cellAt(0).btn_buy);
    expect(before - bag.total(TALISMANS)).toBe(50 + 108);
    uim.hide(UIType.ActivityPop);
});

it('pays the first day of a fund as soon as it is bought', () => {
    const page = open<ActivityTianShiTouZi>(FUND);
    const first = () => page.list.getCell(0) as ActivityTianShiTouZiRender;
    expect(first().btn.label).toBe('投  资');
    pay(PRODUCT);
    const before = game.role.bag.total(TALISMANS);
    expect(first().btn.label).toBe('领  取');
    tap(first().btn);
    expect([first().img_ylq.visible, game.role.bag.total(TALISMANS) - before]).toEqual([true, 50]);
});

it('sells what is limited by the day anew at midnight, and what is cheaper at the price that it names', () => {
    const { server, role } = game;
    const purchases = open<PurchasePage>(PURCHASES);
    const [pack] = purchases.list_item.items.source as Row<'purchase'>[];
    if (pack) pay(pack.recharge);
    const isBought = (): boolean => pack !== undefined && isBoughtOut(pack);
    const deals = open<OpeningPackPage>(DEALS);
    const left = (): string => (deals.list_item.getCell(0) as OpeningPackCell).txt_limit.text;
    tap((deals.list_item.getCell(0) as OpeningPackCell).btn_buy);
    expect([isBought(), left()]).toEqual([true, '次数：1/2']);

    server.clock.startedAt += A_DAY - (server.date - new Date(server.date).setHours(0, 0, 0, 0));
    game.playUnseen(A_MINUTE + 500);
    expect([isBought(), left()]).toEqual([false, '次数：2/2']);

    const { btn_buy } = open<OpeningPackPage>(PACKS).list_item.getCell(0) as OpeningPackCell;
    const before = role.bag.total(TALISMANS);
    const price = Number.parseInt(btn_buy.label, 10);
    tap(btn_buy);
    expect([price, before - role.bag.total(TALISMANS)]).toEqual([208, 208]); // two were bought out the day before
    uim.hide(UIType.ActivityPop);
});

/** Products by the last day on which an activity sells them, one for each way in which tables name them. */
const SOLD_UNTIL = {
    14: {
        pack: 12012,
        'counted pack': 530_210,
        'pack with a choice': 12340,
        gear: 510_110,
        'pack on the page of another activity': 530_341,
        'lucky number': 1_000_260,
        'turn of a wheel': 530_510,
        fund: 300,
        pass: 310,
        'second pass': 312,
        'pass of tokens': 320,
        'shared pass': 340,
    },
    28: { 'later fund': 304, 'later pack': 12410 },
    30: { 'pack of the guild': 2_004_811, 'pack of good fortune': 580_011 },
    Infinity: { card: 330, talismans: 1, 'fund of the tower': 2_001_941 },
};

it('sells for money until the last activity that offers it is over, and not a day longer, in windows and at the server', () => {
    const { server, role } = game;
    const OVER = '活动已结束';
    const [told, refused] = [vi.spyOn(ncm, 'err'), vi.spyOn(role.session, 'refuse')];
    const isOver = ({ mock }: typeof told | typeof refused): boolean => mock.calls.splice(0).flat().includes(OVER);
    const wrong: string[] = [];
    for (const today of [14, 15, 28, 29, 30, 31]) {
        server.clock.startedAt += A_DAY * (today - gd.serv.openDay);
        game.playUnseen(A_MINUTE + 500);
        expect(gd.serv.openDay).toBe(today);
        const ended = Object.keys(cm.recharge).filter(product => {
            told.mockClear();
            Logic.toPay(Number(product));
            const isRefused = isOver(told);
            refused.mockClear();
            server.payments.order(role, Number(product));
            if (isOver(refused) !== isRefused) wrong.push(`${product} on day ${today}: the two sides differ`);
            return isRefused;
        });
        for (const [last, products] of Object.entries(SOLD_UNTIL))
            for (const [name, product] of Object.entries(products))
                if (ended.includes(String(product)) !== today > Number(last)) wrong.push(`${name} on day ${today}`);
    }
    expect(wrong).toEqual([]);
});
