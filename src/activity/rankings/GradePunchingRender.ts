import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { placeSign } from '#ui/results/placeSign';
import { Kind, levelText } from './measures';
import type { Ranked } from './rankRows';

/** A place of a ranking. */
export interface RankRow {
    rank: number;
    config: Row<'activityranks'>;
    /** Who holds it. */
    msg: Ranked | null;
    type: number;
    isSelf: boolean;
    /** What the place before the player's takes. */
    nextScore: number;
}

/** Rankings that only tell the player's own distance, and their unit. */
const SECRET: Readonly<Record<number, string>> = { [Kind.hunts]: '次', [Kind.attack]: '' };

function measureOf({ msg, type, isSelf, nextScore }: RankRow): string {
    if (!msg || type === Kind.money) return '';
    const value = msg.param.toNumber();
    const unit = SECRET[type];
    if (unit !== undefined) {
        if (!isSelf) return '';
        return nextScore ? `${Lang.get('距离上一名')}${Math.max(0, nextScore - value)}${unit}` : String(value);
    }
    if (type === Kind.level) return levelText(value, msg.rein);
    if (type === Kind.rebirth) return `${cm.zhuansheng[value]?.level ?? 0}转`;
    return String(value);
}

/** A place of a ranking, who holds it, and what it brings. */
export class GradePunchingRender extends skinned(ItemRendererBase<RankRow>, 'ActivityGradePunchingRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { rank, config, msg, isSelf } = this.data;
        this.img_bg.source = isSelf ? 'row_on' : 'row';
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.txt_name.runs = msg ? [{ text: msg.roleName }] : Html.toEle(config.rankNeedDesc);
        this.txt_value.text = measureOf(this.data);
        this.txt_value.visible = this.txt_value.text !== '';
        this.list_reward.items = BoxUtil.getItemOrBox(config.showReward);
    }
}
