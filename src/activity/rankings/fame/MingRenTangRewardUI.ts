import { BoxUtil } from '#core/BoxUtil';
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { placeSign } from '#ui/results/placeSign';
import { UIBase } from '#ui/UIBase';
import { type FamePlace, famePlaces } from './hall';

/** Which of a place's rewards are for this player, from 1 on: the last one whose condition holds. */
function rewardType({ band }: FamePlace): number {
    const fitting = band.condition
        .split(';')
        .map(readNumbers)
        .filter(([, condition]) => condition && checkCondition(`${condition}#${condition}`));
    return fitting[fitting.length - 1]?.[0] ?? 1;
}

/** What a place of the hall of fame brings. */
export class MingRenTangRewardRender extends skinned(ItemRendererBase<FamePlace>, 'MingRenTangRewardRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { rank, band } = this.data;
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.list_reward.items = BoxUtil.getItemOrBox(band.showReward.split('|')[rewardType(this.data) - 1] ?? '');
    }
}

/** What the places of the hall of fame bring. */
export class MingRenTangRewardUI extends skinned(UIBase, 'MingRenTangNowSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = MingRenTangRewardRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.showPlaces();
    }

    override update(id: number): void {
        if (id === Notif.celebrityRanksArrived) this.redraw(this.showPlaces);
    }

    private showPlaces(): void {
        this.list_item.items = famePlaces();
    }
}
