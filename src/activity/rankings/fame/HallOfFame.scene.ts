import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity, tellGoals } from '../../testGoals';
import type { MingRenTangUI } from './MingRenTangUI';
import type { MingRenTangUIPop } from './MingRenTangUIPop';

const [DAILY, SPENDERS] = [1165, 1];
const NAMES = ['夏侯云', '慕容雪', '司马青', '诸葛明', '上官月', '欧阳岚', '皇甫锋', '公孙远'];
const look = { sex: 1, weapon: 101130, cloth: 102131, wing: 0, fashionCloth: 0, fashionWeapon: 0, douLiFashionId: 0 };

const open =
    (panel: number, day = 3): SceneState =>
    () => {
        becomeSmith({ 2: 300 });
        tellGoals({ [DAILY]: [3000, 1] }, day);
        uim.show(UIType.MingRenTangUIPop, new UIData(undefined, SPENDERS));
        receive(4101, {
            period: 1,
            type: 0,
            myRank: 6,
            myScore: 2860,
            rankList: NAMES.map((name, at) => ({
                rank: at + 1,
                name,
                score: 6000 - 600 * at,
                unionName: at % 3 ? '青龙会' : '',
                serverName: '涿郡一服',
                simpleInfo: { ...look, sex: 1 + (at % 2) },
            })),
        });
        const page = (uim.getUI(UIType.MingRenTangUIPop) as MingRenTangUIPop).page as MingRenTangUI;
        const button = page.rg_panel.buttons[panel];
        if (button) page.rg_panel.choose(button);
    };

export default windowScene('HallOfFame', {
    celebrities: open(0),
    rewards: open(1),
    'recharges of today': open(2),
    over: open(1, 15),
    'the way there': openActivity(20014, { row: { name: '名人堂', description: '名列前茅者，期末以邮件领取厚赏。' } }),
});
