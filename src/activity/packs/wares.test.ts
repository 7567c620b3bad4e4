import { describe, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { receive } from '#main/gallery';
import type { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import { SCENE_ACTIVITY } from '../testGoals';
import { shownPage } from '../testPage';
import type { ActivityHuiKuiHaoLi } from './blessings/ActivityHuiKuiHaoLi';
import type { ActivityKaiFuLiBaoNew } from './blessings/ActivityKaiFuLiBaoNew';
import type { ActivityExchangeShop } from './shops/ActivityExchangeShop';
import type { ActivityJinTiaoLiBao } from './shops/ActivityJinTiaoLiBao';
import type { ActivityShenMiStore } from './shops/ActivityShenMiStore';
import type { HiddenStoreCell } from './shops/HiddenStoreCell';

const scene = await watchScene('Wares');

describe('steps that purchases reach', () => {
    it('fill the bar from box to box, and pay by the last row that takes the player', async () => {
        await scene.show('boxes');
        const page = shownPage<ActivityKaiFuLiBaoNew>();
        const box = (at: number): Group => page.part(Group, `grp${at}`);
        expect(page.img_process.value).toBeCloseTo(50); // 45 lies in the middle of 30 and 60
        expect(scene.tap(box(1))[0]).toEqual([[4223, SCENE_ACTIVITY, 3]]);
        const parts = box(2).children.length;
        for (const _ of [1, 2]) expect(scene.tap(box(2))[0]).toEqual([]);
        expect(box(2).children.length).toBe(parts + 1); // it shows what it holds, once
        scene.frame(4000);
        scene.frame(4000);
        expect(box(2).children.length).toBe(parts);
        receive(4225, { activityId: SCENE_ACTIVITY, progress: 100, rewardList: [] });
        scene.frame();
        expect(page.img_process.value).toBe(100);
    });

    it('are told as far as they are reached', async () => {
        await scene.show('blessings');
        const page = shownPage<ActivityHuiKuiHaoLi>();
        expect([0, 1, 2].map(at => page.part(Label, `txt_gear${at}`).text)).toEqual(['10/10', '30/30', '40/60']);
        expect(scene.tap(page.part(Group, 'grp0'))[0]).toEqual([]);
        expect(scene.tap(page.part(Group, 'grp1'))[0]).toEqual([[4223, SCENE_ACTIVITY, 3]]);
    });
});

it('any number of a pack can be bought, but at least one', async () => {
    await scene.show('any number');
    const page = shownPage<ActivityJinTiaoLiBao>();
    scene.tap(page.btn_buy);
    scene.tap(page.jianBtn);
    expect(page.label_total.text).toBe('30');
    for (let count = 2; count <= 10; count++) scene.tap(page.jiaBtn);
    expect([page.label_total.text, page.label_total.style]).toEqual(['300', '4007']);
    scene.tap(page.jiaBtn);
    expect([page.label_total.text, page.label_total.style]).toEqual(['330', '4012']);
    expect(scene.tap(page.btn_buyPanelBuy)[0]).toEqual([[16001, 171, 11, 0]]);
    expect(page.grp_buyPanel.visible).toBe(false);
});

it('only what can be paid is exchanged', async () => {
    await scene.show('exchange');
    const { item_list: list } = shownPage<ActivityExchangeShop>();
    type Cell = { btn_duihuan: Group; txt_limit: Label };
    const tapped = [0, 1, 2, 3].map(at => scene.tap((list.getCell(at) as unknown as Cell).btn_duihuan)[0]);
    expect(tapped).toEqual([[[4127, 1]], [], [], [[4127, 4]]]);
});

describe('a hidden store', () => {
    it('tells at once what the player can pay by now', async () => {
        await scene.show('hidden');
        const { label_price } = shownPage<ActivityShenMiStore>().list_store.getCell(0) as HiddenStoreCell;
        const before = label_price.style;
        becomeSmith({ 2: 0 });
        gd.bag.sendNotif(Notif.bagChanged, false);
        scene.frame();
        expect([before, label_price.style]).toEqual(['4013', '49']);
    });

    it('is filled anew free of charge when it is time', async () => {
        await scene.show('hidden');
        expect(scene.tap(shownPage<ActivityShenMiStore>().btn_refresh)[0]).toEqual([[16007, 0, 4]]);
    });

    it('asks before it takes money for that, until the player has had enough of it', async () => {
        await scene.show('hidden and waiting');
        const { btn_refresh } = shownPage<ActivityShenMiStore>();
        expect(scene.tap(btn_refresh)[0]).toEqual([]);
        expect((AlertDlgManager.ins.all as AlertDialog[]).map(({ nowid }) => nowid)).toEqual([191]);
        gd.store.smStoreRefreshCostAlert = false;
        for (const alert of [...AlertDlgManager.ins.all]) alert.closeUI();
        expect(scene.tap(btn_refresh)[0]).toEqual([[16007, 1, 82]]);
        gd.store.smStoreRefreshCostAlert = true;
    });
});
