import { describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import { receive } from '#main/gallery';
import { list } from '#store/window/StorePop.scene';
import { watchScene } from '../../../../tests/harness/scene';
import type { FirstChargeDialog } from '../first/FirstChargeDialog';
import type { SanRiHaoLiAlertDialog } from '../first/SanRiHaoLiAlertDialog';
import type { ActivityLimitSur } from './ActivityLimitSur';
import type { ActivityXianShiJingXi } from './ActivityXianShiJingXi';
import type { MilingStore } from './MilingStore';

const scene = await watchScene('Pops');
const windowOf = <W>(uiType: number): W => uim.getUI(uiType) as W;

describe('offers for a short time', () => {
    it('have a tab for each pack, which sells its own', async () => {
        await scene.show('generals');
        const page = windowOf<ActivityLimitSur>(UIType.ActivityLimitSur);
        const tab = (at: number) => page.grp_tabs.children[at] as Control;
        expect(page.btn_go.label).toBe('￥6');
        scene.tap(tab(1));
        expect(page.btn_go.label).toBe('￥30');
        receive(39011, [{ cfgId: 2, state: 0, count: 3 }]);
        scene.frame();
        expect([page.btn_go.label, page.btn_go.enabled]).toEqual(['已购买', false]);
        scene.tap(tab(0));
        expect([page.btn_go.label, page.btn_go.enabled]).toEqual(['￥6', true]);
        receive(39011, []);
    });

    it('can be rows of a store, as long as they are not sold out', async () => {
        await scene.show('goods');
        const page = windowOf<ActivityLimitSur>(UIType.ActivityLimitSur);
        expect(page.grp_tabs.children).toHaveLength(4); // of five
        expect(scene.tap(page.btn_go)[0]).toEqual([[16001, 171, 1, 0]]);
        scene.tap(page.grp_tabs.children[2] as Control);
        gd.store.sendNotif(Notif.storeListArrived, 139); // as on a new day
        scene.frame();
        expect(scene.tap(page.btn_go)[0]).toEqual([[16001, 174, 1, 0]]);
    });

    it('call while the player can pay what the next one costs', async () => {
        const { store } = cm;
        const offer = row('store', { ...store[171], id: 171, price: '100#400', singleLimit: '1#5' });
        cm.store = { 171: offer };
        await scene.show('goods'); // with 300 ingots
        const { btn_go } = windowOf<ActivityLimitSur>(UIType.ActivityLimitSur);
        const told = [0, 1].map(bought => {
            list(offer.sellId, { 171: bought });
            scene.frame();
            return [Number.parseInt(btn_go.label, 10), gd.activity.checkXsjxHint(555, 6100)];
        });
        cm.store = store;
        expect(told).toEqual([
            [100, true],
            [400, false],
        ]);
    });
});

it('a surprise is claimed once enough was recharged', async () => {
    await scene.show('surprise');
    const { btn_go, btn_get, text_curMoney } = windowOf<ActivityXianShiJingXi>(UIType.ActivityXianShiJingXi);
    expect([text_curMoney.text, btn_go.visible, btn_get.visible]).toEqual(['12/30', true, false]);
});

it('a surprise that is over asks nobody to recharge', async () => {
    await scene.show('surprise');
    gd.serv.servertime += 5 * 86_400_000;
    scene.frame(1000);
    expect(uim.getUI(UIType.ActivityXianShiJingXi)).toBeUndefined();
});

it('only the first two rows of a store are offered side by side', async () => {
    await scene.show('two rows of a store');
    const { btn_buy2 } = windowOf<MilingStore>(UIType.MilingStore);
    expect(scene.tap(btn_buy2)[0]).toEqual([[16001, 172, 1, 0]]);
});

it('the first recharges open on the day that can be claimed', async () => {
    await scene.show('first recharges');
    const page = windowOf<FirstChargeDialog>(UIType.FirstChargeDialog);
    expect([1, 2, 3].map(day => page.part(Image, `hint_Img${day}`).visible)).toEqual([true, true, false]);
    expect(scene.tap(page.btn_get)[0]).toEqual([[4001, 17020, 1, 3000, 1]]);
});

it.each([
    { state: 'before three days', tips: ['', '', ''], claims: false },
    { state: 'three days', tips: ['', '明天可领取', '后天可领取'], claims: true },
    { state: 'three days later', tips: ['', '明天可领取', '后天可领取'], claims: false },
])('$state', async ({ state, tips, claims }) => {
    await scene.show(state);
    const page = windowOf<SanRiHaoLiAlertDialog>(UIType.SanRiHaoLiAlertDialog);
    const told = [1, 2, 3].map(tab => {
        page.onSelected(tab);
        return page.label_getTip.text;
    });
    expect(told).toEqual(tips);
    page.onSelected(1);
    expect(page.btn_get.visible).toBe(claims);
    if (claims) expect(scene.tap(page.btn_get)[0]).toEqual([[4196, 173001, 1]]);
});

it('an open window of three days tells at midnight what has come nearer', async () => {
    await scene.show('three days');
    const page = windowOf<SanRiHaoLiAlertDialog>(UIType.SanRiHaoLiAlertDialog);
    page.onSelected(3);
    const before = page.label_getTip.text;
    gd.serv.servertime += 86_400_000;
    gd.serv.sendNotif(Notif.serverDayChanged);
    scene.frame();
    expect([before, page.label_getTip.text]).toEqual(['后天可领取', '明天可领取']);
});
