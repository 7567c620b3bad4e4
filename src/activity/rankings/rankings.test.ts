/*
 * Checks the rankings on three levels. First the pure place functions run on small handmade bands,
 * then whole pages are compared in prepared scene states, and last a ranking message is received
 * while a page is open. The scene is shared, so each page test shows its own state first.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { ActivityGradePunching } from './ActivityGradePunching';
import type { ActivityGradePunching3 } from './ActivityGradePunching3';
import type { GradePunchingRender } from './GradePunchingRender';
import { nextScore, placesOf } from './places';

/**
 * Two bands make four places. Places 2 to 4 share one band, and so the same 300 while they are
 * free.
 */
const BANDS = [
    { start: 1, end: 1, rankNeed: 900 },
    { start: 2, end: 4, rankNeed: 300 },
];
/**
 * Out of order and with gaps on purpose: holders are matched to places by their rank, not by their
 * position in the list.
 */
const HOLDERS = [
    { rank: 3, score: 500 },
    { rank: 1, score: 1000 },
];

it.each([
    { own: 1, next: 0 },
    { own: 3, next: 300 }, // nobody is second
    { own: 0, next: 300 }, // the last place is free
])('gives every place a row, and place $own the score $next to reach', ({ own, next }) => {
    const places = placesOf(BANDS, HOLDERS);
    expect(places.map(({ rank, holder }) => [rank, holder?.score])).toEqual([
        [1, 1000],
        [2, undefined],
        [3, 500],
        [4, undefined],
    ]);
    // No place has rank 0, so that case passes undefined, and nextScore takes the last place.
    // Place 4 is free, hence 300. Place 1 has nothing before it and gets 0.
    const place = places.find(({ rank }) => rank === own);
    expect(nextScore(places, place, ({ score }) => score)).toBe(next);
});

const scene = await watchScene('ActivityRankings');

it.each([
    { state: 'power', rank: '我的排名：5', info: '战力：52000', third: ['司马青', '76000'] },
    {
        state: 'hunts',
        rank: '我的排名：3',
        info: '寻宝次数：距离上一名88000次',
        third: ['司马青', '距离上一名12000次'],
    },
    { state: 'nobody yet', rank: '我的排名：未上榜', info: '等级：10级', third: ['需达到40000', ''] },
])('$state', async ({ state, rank, info, third }) => {
    await scene.show(state);
    const { txt_rank, txt_info, list_item } = shownPage<ActivityGradePunching>();
    // Cell 2 is the third row, as cells count from 0.
    const { txt_name, txt_value } = list_item.getCell(2) as GradePunchingRender;
    expect([txt_rank.text, txt_info.text, [txt_name.text, txt_value.text]]).toEqual([rank, info, third]);
});

it.each([
    { state: 'recharges', rank: '我的排名：（第二名）', info: '距离上一名480金额' },
    { state: 'first to recharge', rank: '我的排名：（未上榜）', info: '当前充值金额：520' },
])('$state', async ({ state, rank, info }) => {
    await scene.show(state);
    const { txt_rank, txt_info } = shownPage<ActivityGradePunching3>();
    expect([txt_rank.text, txt_info.text]).toEqual([rank, info]);
});

it('tells the rank of a player behind the last place that is paid', async () => {
    await scene.show('power');
    // The uid makes this holder the player. Rank 500 lies outside the bands, so rankRows finds the
    // player among the holders but in no row.
    const last = { rank: 500, roleName: '赵子龙', rein: 0, rid: gd.player.uid, param: Long.from(9) };
    const nobody = { firstRoleBean: null, secondRoleBean: null, thirdRoleBean: null };
    // The ids come from the open page, because rankings are looked up by group and id, and under
    // others the message would not reach this page.
    const { id: activityId, group: groupId } = shownPage<ActivityGradePunching>().actMsg;
    receive(4005, { groupId, selfData: 9, rankInfoBeanList: [{ activityId, rankInfoList: [last], ...nobody }] });
    scene.frame();
    expect(shownPage<ActivityGradePunching>().txt_rank.text).toBe('我的排名：500');
});
