import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { BossShouLinView } from '../challenge/BossShouLinView';
import { Category } from '../model/bossRows';

/** Bosses of the ancient forbidden land. It shows one grade: that of its opening, or the one chosen last. */
export class LingBaoShangGuMapPanel extends BossShouLinView {
    static override readonly skin: string = 'LingBaoShangGuMapPanelSkin';
    protected override readonly type1 = Category.forbiddenLand;
    protected override readonly grades = null;

    protected override isLinkOffered(): boolean {
        return true;
    }

    protected override leave(): void {
        uim.hide(UIType.JingJiePop);
    }
}
