import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { standIn } from '../lists/monsterStage';
import type { Prey } from './bounties';

/** A monster that a bounty asks for, and how many are killed. */
export class XuanShangBossRender extends skinned(ItemRendererBase<Prey>, 'XuanShangBossRenderSkin') {
    private readonly animation = new UIMonsterAnimation();

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { mid, count, type, tips, index } = data;
        const { allTypeData, killData } = gd.xuanShang;
        const isDone = allTypeData[type]?.killInfoList[index] === 1;
        standIn(this.model_gro, this.animation, mid);
        this.txt_name.text = cm.getMonsterConfig(mid)?.name ?? '';
        this.txt_num.text = Lang.get('任务数量: {0}/{1}', isDone ? count : (killData[type]?.[mid] ?? 0), count);
        this.txt_tips.runs = Html.toEle(tips);
        this.grp_done.visible = isDone;
    }

    protected override destroy(): void {
        this.animation.dispose();
    }
}
