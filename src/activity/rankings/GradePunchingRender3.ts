import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';

/** One of the first three places. */
export interface PodiumPlace {
    lv: number;
    msg: Row<'activitys'>;
    reward: Row<'activityranks'> | null;
}

/** Place -> its title and card. */
const LOOKS: Readonly<Record<number, readonly [title: string, card: string]>> = {
    1: ['sg_rank_word_first_1', 'sg_rank_bg_player_1'],
    2: ['sg_rank_word_second_1', 'sg_rank_bg_player_3'],
    3: ['sg_rank_word_third_1', 'sg_rank_bg_player_2'],
};
const SCALE = 1.44;

/** A place of the podium: who holds it, and what it brings. */
export class GradePunchingRender3 extends skinned(ItemRendererBase<PodiumPlace>, 'ActivityGradePunching3RenderSkin') {
    private figure: UIPlayerAnimation | null = null;

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { lv, msg, reward } = this.data;
        const [title = '', card = ''] = LOOKS[lv] ?? [];
        this.img_title.source = title;
        this.img_card.source = card;
        const ranking = gd.activity.activityranks[msg.group]?.[msg.id];
        const look = [ranking?.firstRoleBean, ranking?.secondRoleBean, ranking?.thirdRoleBean][lv - 1];
        this.figure ??= new UIPlayerAnimation(this.grp_model);
        if (look) {
            const { sex, weapon, cloth, fashionCloth, fashionWeapon, douLiFashionId } = look;
            this.figure.init2(sex, weapon, cloth, 0, 0, 0, 0, fashionCloth, fashionWeapon, douLiFashionId, SCALE);
        } else this.figure.dispose();
        this.txt_vacant.visible = !look;
        const holder = ranking?.rankInfoList.find(one => one?.rank === lv);
        this.txt_name.text = holder?.roleName ?? '';
        this.list_reward.items = BoxUtil.getItemOrBox(reward?.showReward ?? '');
    }
}
