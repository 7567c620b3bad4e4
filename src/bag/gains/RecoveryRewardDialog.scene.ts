import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { RecoveryRewardDialog3Render } from './RecoveryRewardDialog3Render';

const bean = (itemId: number, itemCount: number) => ({ itemId, itemCount });

export default windowScene('RecoveryRewardDialog', {
    gains: () => void uim.show(UIType.RecoveryRewardDialog, new UIData({ 499: 120, 1001: 3, 1007: 1 })),
    'many gains': () => {
        const gains = Object.fromEntries([499, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 2001].map(id => [id, id]));
        uim.show(UIType.RecoveryGainDialog, new UIData(gains));
    },
    'without data': () => void uim.show(UIType.RecoveryRewardDialog),
    extra: () => {
        const rewards = { reward: [bean(2001, 20), bean(1001, 5)], extraReward: [bean(3002, 1), bean(101130, 1)] };
        uim.show(UIType.RecoveryRewardDialog2, new UIData(rewards));
    },
    prize: () => void uim.show(UIType.RecoveryRewardDialog3, new UIData(['101130#3', '2001#1'])),
    row: place => {
        const row = place.addChild(Object.assign(new RecoveryRewardDialog3Render(), { x: 500, y: 300 }));
        row.data = '101130#2';
    },
});
