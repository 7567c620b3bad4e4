import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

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
    'not told yet'() {
        uim.show(UIType.FreeVipPop);
    },
});
