import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showMilestone } from '../draws/showMilestone';

/** What so many draws of the wheel of fate bring. */
export class ActivityLuckyRouletteRender extends skinned(
    ItemRendererBase<Row<'zhuanpanbaodi'>>,
    'ActivityKuaFuMiBaoRenderSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, times, item: reward } = this.data;
        const { usedCount = 0, rewardList = [] } = gd.luckyRoulerre.luckyRouletteData ?? {};
        const [isReached, isTaken] = [usedCount >= times, rewardList.includes(id)];
        showMilestone(this.grp_item, this.img_ylq, { reward, isReached, isTaken });
    }
}
