import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { watchScene } from '../../../../tests/harness/scene';
import { shownPage } from '../../testPage';
import type { ActivityBossPaiHang } from './ActivityBossPaiHang';
import type { PointsRow } from './ActivityBossPaiHangRender';

const scene = await watchScene('BossRanking');

it('lists steps of points, the claimed ones last, and claims all that are reached', async () => {
    await scene.show('points');
    const page = shownPage<ActivityBossPaiHang>();
    const rows = page.list_item.items.source as PointsRow[];
    expect(rows.map(({ cfg, state }) => [cfg.integrate, state])).toEqual([
        [60, 1],
        [150, 1],
        [400, 0],
        [1000, 0],
        [20, 2],
    ]);
    expect([page.txt_rank.text, page.txt_jifen.text]).toEqual(['未上榜', '180']);
    expect(scene.tap(page.btn_get)[0]).toEqual([[4212, 57031]]);
});

it('begins with the first step of points, however far the player has looked down the ranking', async () => {
    const { bossjifen } = cm;
    const { activityID } = bossjifen[1] ?? {};
    const steps = Array.from({ length: 14 }, (_, at) => [at, row('bossjifen', { id: at, activityID, integrate: at })]);
    cm.bossjifen = Object.fromEntries(steps);
    await scene.show('places');
    const { list_item, btn_1 } = shownPage<ActivityBossPaiHang>();
    list_item.reveal(list_item.items.length - 1);
    scene.tap(btn_1);
    expect(list_item.getCell(0)).not.toBeNull();
    cm.bossjifen = bossjifen;
});
