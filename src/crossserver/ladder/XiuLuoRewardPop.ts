import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

const MOST = 3;

/** What a rank brings at the end of a season. */
export class XiuLuoRewardPopRender extends skinned(
    ItemRendererBase<Row<'pvpladderRank'>>,
    'XiuLuoRewardPopSkin.list_item',
) {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { id, name, seasonReward, seasonReward2, conditions } = data;
        this.img_phase.source = `icon_phase_${id}`;
        this.label_phase.text = name;
        const more = seasonReward2 && Logic.checkCondition(conditions) ? BoxUtil.getItemOrBox(seasonReward2) : [];
        this.list.items = [...BoxUtil.getItemOrBox(seasonReward), ...more].slice(0, MOST);
    }
}

/** What the ranks of the ladder bring at the end of a season, the highest first. */
export class XiuLuoRewardPop extends skinned(PopUpBase, 'XiuLuoRewardPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = XiuLuoRewardPopRender;
    }

    override refr(): void {
        super.refr();
        this.list_item.items = Object.values(cm.pvpladderRank).sort((a, b) => b.id - a.id);
    }
}
