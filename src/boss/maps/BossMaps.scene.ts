import { DateUtil } from '#core/DateUtil';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import type { UIBase } from '#ui/UIBase';
import { meetBosses } from '../challenge/testBosses';
import { BossShenWeiPanel } from './BossShenWeiPanel';
import { LingBaoBOSSMapPanel } from './LingBaoBOSSMapPanel';
import { LingBaoJingJieMapPanel } from './LingBaoJingJieMapPanel';

const CAMP = 160001;
const [PEI, GUAN_HAI] = [1221, 1222];

function meet(level: number): void {
    meetBosses(level);
    receive(67132, {
        mapId: CAMP,
        monsterList: [`${PEI}#1`, `${GUAN_HAI}#0`],
        monsterTimeList: [`${GUAN_HAI}#${DateUtil.serverNow() - 30_000}`],
    });
    receive(30016, {
        beans: [19, 16].map(monsterType => ({ monsterType, affiliationCount: monsterType === 16 ? 7 : 1 })),
        buyBeans: [{ monsterType: 19, bugAffiliationCount: 1 }],
    });
    receive(71043, [
        { duplicateId: 28101, count: 3 },
        { duplicateId: 28201, count: 1 },
        { duplicateId: 28202, count: 2 },
    ]);
}

const page =
    (Page: new () => UIBase, level = 8): SceneState =>
    place => {
        meet(level);
        return inWindow(() => new Page())(place);
    };

const open =
    (uiType: number, tab = 0, level = 8): SceneState =>
    () => {
        meet(level);
        uim.show(uiType, new UIData(undefined, tab));
    };

export default windowScene('BossMaps', {
    'divine might': page(BossShenWeiPanel),
    trials: page(LingBaoBOSSMapPanel),
    realms: page(LingBaoJingJieMapPanel),
    handbook: open(UIType.BookBossPanel),
    'sky coffins': open(UIType.HandBookPop, 2),
    'dice king': open(UIType.HandBookPop, 4),
    'dice games': open(UIType.DiceKingPop, 2),
    alone: open(UIType.PersonalBossPop, 0, 5),
});
