import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { medalOf } from './medalOf';
import { RANKINGS, type RankedPlace } from './rankings';

const NEWS: readonly number[] = [
    Notif.crossSiegeMapPanel,
    Notif.hellRoadRanksChanged,
    Notif.meleeRanksArrived,
    Notif.nineHeavensRank,
];

class RankCommonRender extends skinned(ItemRenderer<RankedPlace>, 'RankCommonRenderSkin') {
    protected override dataChanged(): void {
        const { rank = 0, name = '', value = 0, reward = '' } = this.data ?? {};
        this.img_rank.source = medalOf(rank);
        this.txt_rank.text = medalOf(rank) ? '' : rank;
        this.txt_name.text = name;
        this.txt_kill.text = value;
        this.list_reward.items = reward ? BoxUtil.getItemOrBox(reward) : [];
    }
}

/** A ranking of an event, and what its places bring. `data`: which one, a value of `KillType`. */
export class RankCommonDialog extends skinned(PopUpBase, 'RankCommonDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = RankCommonRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.kuafusbk, gd.diyuzhilu, gd.zhenYingLuanDou, gd.jiutian);
        const { title = '', name = '', value = '' } = RANKINGS[this.ranking] ?? {};
        this.txt_title.text = Lang.get(title);
        this.txt_nameHead.text = Lang.get(name);
        this.txt_valueHead.text = Lang.get(value);
        this.scroller.scrollY = 0;
        this.showPlaces();
        mum.resiger(this);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showPlaces);
    }

    protected get ranking(): number {
        return Number(this.opd.data);
    }

    private showPlaces(): void {
        this.list_render.items = RANKINGS[this.ranking]?.places() ?? [];
    }
}
