import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { Category } from '../model/bossRows';
import { SingleBossPanel } from './SingleBossPanel';
import { TouWangMapBtn } from './TouWangMapBtn';

/** The maps of the dice king. */
export class TouWangTiaoZhanPanel extends skinned(SingleBossPanel, 'TouWangTiaoZhanPanelSkin') {
    protected override readonly type1 = Category.diceKing;
    protected override readonly mapButton = TouWangMapBtn;

    protected override go(): void {
        super.go();
        if (Logic.checkCondition(this.map?.condition)) uim.hide(UIType.HandBookPop);
    }
}
