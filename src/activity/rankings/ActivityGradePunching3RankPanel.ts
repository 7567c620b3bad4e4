import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { placeSign } from '#ui/results/placeSign';
import { RankingPop } from './RankingPop';
import { holdersOf, type Ranked } from './rankRows';

const YUAN = 100;

interface Tier {
    cfg: Row<'activityranks'>;
    /** Who holds its first place. */
    holder: Ranked | null;
}

/** Places that are rewarded alike, and who leads them. */
export class ActivityGradePunching3RankCell extends skinned(
    ItemRendererBase<Tier>,
    'ActivityGradePunching3RankCellSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, holder } = this.data;
        const { start, end } = cfg;
        const isOne = start === end;
        this.img_rank.source = isOne ? placeSign(start) : '';
        this.txt_rank.text = this.img_rank.source ? '' : isOne ? start : `${start}-${end}`;
        const name = holder && (isOne ? holder.roleName : Lang.get('{0} 等', holder.roleName));
        this.txt_name.runs = name ? [{ text: name }] : Html.toEle(cfg.rankNeedDesc);
        this.txt_value.text = holder ? Lang.get('{0}元', holder.param.toNumber() / YUAN) : '';
        this.txt_value.visible = holder !== null;
        this.list_reward.items = BoxUtil.getItemOrBox(cfg.showReward);
    }
}

/** What the places of the ranking of recharges are worth. */
export class ActivityGradePunching3RankPanel extends skinned(RankingPop, 'RankingPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityGradePunching3RankCell;
    }

    protected override listPlaces(): void {
        const holders = holdersOf(this.activity);
        this.list_item.items = (cm.activityranks[this.activity.id] ?? []).map(
            (cfg): Tier => ({ cfg, holder: holders.find(({ rank }) => rank === cfg.start) ?? null }),
        );
    }
}
