import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive, windowScene } from '#main/gallery';
import { lendRows } from '../../../tests/harness/rows';
import { becomeSmith } from '../../../tests/harness/smith';
import type { GoalVipData } from './GoalVipData';

const owned = (cid: number) => ({ cid, time: 0, reward: 0, firstReward: 0 });

export default windowScene('Privileges', {
    perks() {
        becomeSmith({ 3511: 1 });
        uim.show(UIType.MengZhuLingPop);
        receive(231002, { beanList: [owned(2)], cid: 0 });
    },
    levels() {
        becomeSmith({ 2: 100, 3514: 5 });
        uim.show(UIType.FreeVipPop);
        receive(287006, { cfgId: 3, exp: 10, freeVipFreeGift: [2], freeVipPayGift: [2] });
    },
    'next level'() {
        becomeSmith({ 2: 100, 3514: 5 });
        uim.show(UIType.FreeVipPop);
        receive(287006, { cfgId: 1, exp: 10, freeVipFreeGift: [], freeVipPayGift: [] });
    },
    'wares of levels'(place) {
        const level = (at: number, name: string) => row('killVip', { level: at, name, storeid: 3510 + at });
        lendRows(place, { killVip: { 1: level(1, '青锋'), 2: level(2, '赤霄'), 3: level(3, '轩辕') } });
        (gd.goalVipData as GoalVipData).radiodrawingList = [];
        place.onDispose(() => Object.assign(gd.goalVipData, { radiodrawingList: [] }));
        uim.show(UIType.GoalVipRewardPop);
        receive(121004, { level: 1, isReceivePrize: 2 });
    },
    'no levels'() {
        uim.show(UIType.GoalVipRewardPop);
    },
    'not told yet'() {
        uim.show(UIType.FreeVipPop);
    },
});
