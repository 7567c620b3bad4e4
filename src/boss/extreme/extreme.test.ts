import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { JixianTiaoZhanData } from '../model/JixianTiaoZhanData';
import { bandOf, type FightJiXianResultPop } from './FightJiXianResultPop';
import type { JiXianStoreView } from './JiXianStoreView';
import type { JiXianTiaoZhanView } from './JiXianTiaoZhanView';

const scene = await watchScene('JiXianPop');
/** An instance of another kind. */
const OTHER = Number(Object.keys(cm.duplicate).find(id => cm.duplicate[id]?.duplicateType !== 123));
const page = () => (uim.getUI(UIType.JiXianPop) as PopCommon).page;

const place = (rank: number, roleId: Long) => ({
    rank,
    name: `第${rank}`,
    parameter: 0,
    dataValue: Long.from(9),
    time: 0,
    roleId,
});

it('finds the player among ids that only differ beyond 53 bits, and what each place is worth', () => {
    const model = new JixianTiaoZhanData();
    expect([model.getRanklistByType(1), model.getShowReward(1, 1), model.getAllListByType(1)]).toEqual([
        null,
        null,
        [],
    ]);
    const { jixianRankCfg } = cm;
    const reward = (id: number, rank: string, show: number) =>
        row('jixianRankCfg', { id, rank, show, stage: 2, reward: String(id) });
    cm.jixianRankCfg = {
        1: { 2: { 1: reward(1, '1', 1), 2: reward(2, '2#3', 1), 3: reward(3, '3', 1), 4: reward(4, '', 0) } },
    };
    const own = Long.createFromStr('9007199254740993');
    gd.player.uid = own;
    const beanList = [place(2, own), null, place(1, Long.createFromStr('9007199254740992'))];
    model.setRankInfo({ type: 1, division: 2, beanList });
    expect([model.getMyRank(1)?.rank, model.getRanklistByType(1)?.map(({ rank }) => rank)]).toEqual([2, [1, 2]]);
    expect([1, 2, 3, 4].map(rank => model.getShowReward(1, rank)?.id)).toEqual([1, 2, 3, 4]);
    expect(model.getAllListByType(1).map(({ rank, cfgId }) => [rank, cfgId])).toEqual([
        [1, 1],
        [2, 2],
        [3, 2],
        [3, 3],
    ]);
    cm.jixianRankCfg = jixianRankCfg;
});

it.each([
    { damage: 1000, band: 1 },
    { damage: 1001, band: 2 },
    { damage: 90_000, band: 4 },
    { damage: 0, band: undefined },
])('pays $damage damage by band $band', ({ damage, band }) => {
    expect(bandOf(damage)).toBe(cm.jixianShanghaiCfg[band ?? 0]);
});

it('enters once a second, and not without entries', async () => {
    await scene.show('not ranked');
    const { btn_go, txt_myRank, txt_num } = page() as JiXianTiaoZhanView;
    expect([txt_myRank.text, txt_num.text]).toEqual(['未上榜', '3/4']);
    expect(scene.tap(btn_go)).toEqual([[[290003]], []]);
    expect(scene.tap(btn_go)).toEqual([[], ['操作过于频繁']]);
    scene.frame(1000);
    expect(scene.tap(btn_go)).toEqual([[[290003]], []]);
    await scene.show('ranked');
    expect(scene.tap((page() as JiXianTiaoZhanView).btn_go)).toEqual([[], ['次数已用完！']]);
    gd.serv.curZeroTime -= 86_400_000;
    const closed = page() as JiXianTiaoZhanView;
    expect(scene.tap(closed.btn_go1)[1]).toEqual(['不在活动时间内。']);
    expect(scene.tap(closed.btn_add)[1]).toEqual(['不在活动时间内，无法购买。']);
});

it.each([
    { where: 'in its instance', cfgId: 28301, leaves: [[71003]] },
    { where: 'on a map that is no instance of the table', cfgId: 1, leaves: [[73024]] },
    { where: 'at home, after a skipped fight', cfgId: 0, leaves: [] },
    { where: 'in another instance, after a skipped fight', cfgId: OTHER, leaves: [] },
])('leaves the fight with its result: $where', async ({ cfgId, leaves }) => {
    await scene.show('result');
    gd.arpgInst.cfgId = cfgId;
    const result = uim.show(UIType.FightJiXianResultPop, new UIData(Long.from(9))) as FightJiXianResultPop;
    expect(scene.tap(result.btn_ok)[0]).toEqual(leaves);
    gd.arpgInst.cfgId = 0;
});

it('shows only tabs that have offers, and sells nothing that is sold out', async () => {
    await scene.show('store');
    const store = page() as JiXianStoreView;
    expect(store.radio_gp.children.length).toBe(3);
    const [crown] = store.list_store.cells;
    expect(crown && scene.tap(crown)).toEqual([[], ['已售罄']]);
    gd.store.storeListDic[142] = gd.store.getStroeListById(142).filter(({ storeTag }) => storeTag !== '1');
    store.refr();
    scene.frame();
    expect([store.rodioIdx, store.radio_gp.children.length]).toEqual([2, 2]);
});
