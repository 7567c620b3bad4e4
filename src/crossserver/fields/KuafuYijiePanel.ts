import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { UIData } from '#core/UIData';
import { TabCommon } from '#ui/TabCommon';
import { DiLingdaluPanel, FeishengdaluPanel, HunDunZhiDiPanel } from './realmPages';

/** Kinds of realms, as the table `yijie` numbers them. */
export const KuafuYijieRadioType = { feishengdalu: 0, hundunzhidi: 1, dilingdalu: 2 } as const;
const PAGES = [FeishengdaluPanel, HunDunZhiDiPanel, DiLingdaluPanel];

/** The other realms that the player may enter. */
export class KuafuYijiePanel extends TabCommon {
    protected override readonly tabs = Object.values(cm.yijie)
        .filter(({ conditions }) => !conditions || Logic.checkCondition(conditions))
        .map(({ index, namebtn }) => ({ title: namebtn, page: PAGES[index], data: () => new UIData(index) }));
}
