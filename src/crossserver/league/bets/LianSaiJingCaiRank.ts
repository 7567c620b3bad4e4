import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { placeSign } from '#ui/results/placeSign';

/** A place among those who bet. */
export class LianSaiJingCaiRankRender extends skinned(
    ItemRendererBase<NonNullable<In<281018>[number]>>,
    'LianSaiJingCaiRankSkin.list_item',
) {
    protected override toInitDataBase(): void {
        const { rank = 0, roleName = '', successCount = 0 } = this.data ?? {};
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.txt_name.text = roleName;
        this.txt_count.text = successCount;
    }
}

/** Who has bet right most often. */
export class LianSaiJingCaiRank extends skinned(PopUpBase, 'LianSaiJingCaiRankSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LianSaiJingCaiRankRender;
        LeaguebattleModel.ins().send17();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        this.showPlaces();
    }

    override update(id: number): void {
        if (id === Notif.leagueBetRankArrived) this.redraw(this.showPlaces);
    }

    private showPlaces(): void {
        const places = gd.leaguebattleData.jingCaiRankArr.flatMap(place => place ?? []).sort((a, b) => a.rank - b.rank);
        this.list_item.items = places;
        const own = places.find(({ roleId }) => roleId.equals(gd.player.uid));
        this.txt_own.text = Lang.get('当前排名：') + (own?.rank ?? Lang.get('未上榜'));
    }
}
