import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { placeSign } from '#ui/results/placeSign';
import { UIBase } from '#ui/UIBase';
import { type FamePlace, famed, famePlaces } from './hall';

/** A place of the hall of fame. */
export class MingRenTangMingRenRender extends skinned(ItemRendererBase<FamePlace>, 'MingRenTangRenRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { rank, band, holder } = this.data;
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.txt_name.text = holder?.name ?? Lang.get('虚位以待');
        this.txt_need.runs = holder ? [{ text: String(holder.score) }] : Html.toEle(band.rankNeedDesc);
    }
}

/** Who is in the hall of fame; a tap shows the person. */
export class MingRenTangRongYaoUI extends skinned(UIBase, 'MingRenTangNowSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = MingRenTangMingRenRender;
        this.list_item.onItemTap(place => gd.activity.updateMingRenTangRoleShow((place as FamePlace).holder));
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
        if (famed()) this.list_item.items = famePlaces();
    }
}
