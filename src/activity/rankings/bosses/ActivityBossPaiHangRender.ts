import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { Ranked } from '../rankRows';

/** A place, and who holds it. */
interface PlaceRow {
    num: 0;
    config: Row<'activityranks'>;
    msg: Ranked | null;
    index: number;
    type: number;
}

/** Points, and what they bring. `state`: 0 too few, 1 claimable, 2 claimed. */
export interface PointsRow {
    num?: 1;
    cfg: Row<'bossjifen'>;
    state: number;
}

const MEDALS = 'activity_BOSSPaiHang_json.pbg_boss_';
const [FIRST_MEDAL, LAST_MEDAL] = [8, 10];

/** A place of the ranking of those who hunt bosses, or a step of their points. */
export class ActivityBossPaiHangRender extends skinned(
    ItemRendererBase<PlaceRow | PointsRow>,
    'ActivityBossPaiHangRenderSkin',
) {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.grp_paiming.visible = data.num === 0;
        this.grp_bossjf.visible = data.num !== 0;
        if (data.num === 0) this.showPlace(data);
        else this.showPoints(data);
    }

    private showPlace({ config, msg, index }: PlaceRow): void {
        this.img_rank.source = `${MEDALS}${Math.min(LAST_MEDAL, FIRST_MEDAL + config.index - 1)}`;
        this.img_rank.visible = config.start === config.end && index <= 3;
        this.bit_rank.visible = !this.img_rank.visible;
        this.bit_rank.text = String(index);
        this.txt_name.text = msg?.roleName ?? Lang.get('虚位以待');
        this.txt_lb.runs = msg
            ? [{ text: Lang.get('{0}积分', msg.param.toNumber()) }]
            : Html.toEle(config.rankNeedDesc);
        this.list_reward.items = BoxUtil.getItemOrBox(config.showReward);
    }

    private showPoints({ cfg, state }: PointsRow): void {
        this.bit_num.text = String(cfg.integrate);
        this.txt_kl.visible = state === 1;
        this.img_ylq.visible = state === 2;
        this.list_reward.items = BoxUtil.getItemOrBox(cfg.reward);
    }
}
