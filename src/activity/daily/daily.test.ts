import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { type ActivityEveryDayGiftNew, rebateWidth } from './ActivityEveryDayGiftNew';

it.each([
    [0, 0],
    [17, (715 * 17) / 30 + 90],
    [18, (715 * 18) / 30 + 90],
    [19, (715 * 19) / 30 + 15],
    [30, 715],
    [44, 715],
])('fills the bar of rebates after %i days', (days, width) => {
    expect(rebateWidth(days)).toBeCloseTo(width);
});

it('offers the gifts of the new day once it begins', async () => {
    const scene = await watchScene('DailyGifts');
    await scene.show('today');
    const page = (baseLayer.popLayer.children[0] as PopCommon).group_page.children[0] as ActivityEveryDayGiftNew;
    const { openDay } = gd.serv;
    const [today, ...others] = Object.values(cm.dailypay);
    if (today) today.overTime = openDay;
    gd.serv.openDay = openDay + 1;
    gd.serv.sendNotif(Notif.serverDayChanged);
    scene.settle();
    expect((page.list_gift.items.source as Row<'dailypay'>[]).map(({ id }) => id)).toEqual(others.map(({ id }) => id));
});
