/*
 * Shows recharge goals together with an animated preview of the title that can be won. The
 * activity's param picks the row in the title table, and both the preview and the tip on tapping
 * it come from that row.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { showItemTip } from '#ui/tips/itemTips';
import { RechargeGoals } from './RechargeGoals';

/** Rewards for recharges, of which the best gives a title. */
export class ActivityChaoZhiLeiChong extends skinned(RechargeGoals, 'ActivityChaoZhiLeiChongiSkin') {
    private readonly effectAnimal = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        this.grp_eff.touchEnabled = true;
        this.addAutoEventListener(this.showTitleTip, this.grp_eff);
        // The preview belongs to this page and is disposed of with whatever else the page holds.
        this.hold(() => this.effectAnimal.dispose());
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.label_time, { prefix: '活动剩余时间：' });
        // A model that is empty, 0 or not a number gives way to the other column.
        const model = Number(this.title?.model) || this.title?.specially;
        const { width, height } = this.grp_eff;
        if (!model) return;
        this.effectAnimal.init1(this.grp_eff, model);
        Object.assign(this.effectAnimal, { x: width / 2, y: height });
    }

    private get title(): Row<'title'> | undefined {
        return cm.title[this.actMsg.param];
    }

    private showTitleTip({ x, y }: ControlEvent): void {
        // Only the first number is used as the item. If there is no title or no item, the tap does
        // nothing.
        const [item] = readNumbers(this.title?.needItem ?? '');
        if (item) showItemTip(GridFactory.createItemGridVo(item, null, 1), x, y);
    }
}
