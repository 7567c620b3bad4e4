import { Logic } from '#core/Logic';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showBadge } from '../shared/showBadge';
import { BOARDS, type RankEntry } from './boards';

const PICTURES = 3;
const EXTRA_BADGE = 155;

/** A place on a board. */
export class RankItemRender extends skinned(ItemRendererBase<RankEntry>, 'RankItemRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { nPaiming, rankType, name, career, bean, extraBean } = data;
        const hasPicture = nPaiming <= PICTURES;
        this.img_rank.source = hasPicture ? `rank_img_${nPaiming}` : '';
        this.txt_rank.text = hasPicture ? '' : nPaiming;
        this.txt_name.text = name;
        this.txt_career.text = Logic.getCareerName(career);
        this.txt_value.text = BOARDS.find(({ type }) => type === rankType)?.value(data) ?? '';
        const isExtra = Number(Vars.$channel) === EXTRA_BADGE;
        showBadge(this.grp_badge, this.txt_name, isExtra ? extraBean : bean, isExtra);
    }
}
