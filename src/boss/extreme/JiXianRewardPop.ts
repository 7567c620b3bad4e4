import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { JixiantiaozhanModel } from '#net/messages/groups/JixiantiaozhanModel';
import { PopUpBase } from '#ui/PopUpBase';
import { ownPlace, rankPicture, TODAY } from './own';

/** A place behind all others. */
const NOWHERE = Number.MAX_SAFE_INTEGER;

/** What the places of the extreme challenge are worth, and the player's own one. */
export class JiXianRewardPop extends skinned(PopUpBase, 'JiXianRewardSkin') {
    override myCreated(): void {
        super.myCreated();
        this.hold(this.rg_rank.onChange(() => this.change()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.jixiantiaozhanData);
        this.rg_rank.selectedValue = this.rg_rank.buttons[0]?.value ?? null;
        this.showPlaces();
    }

    override update(id: number): void {
        if (id === Notif.extremeRankArrived) this.redraw(this.showPlaces);
    }

    private get ranking(): number {
        return Number(this.rg_rank.selectedValue ?? TODAY);
    }

    private change(): void {
        JixiantiaozhanModel.ins().send7(this.ranking);
        this.showPlaces();
    }

    private showPlaces(): void {
        const { ranking } = this;
        this.list_rank.items = gd.jixiantiaozhanData.getAllListByType(ranking);
        const { rank, name, damage } = ownPlace(ranking);
        this.img_rank.source = rankPicture(rank);
        this.txt_myrank.text = rankPicture(rank) ? '' : rank ? String(rank) : Lang.get('暂未上榜');
        this.txt_myname.text = name;
        this.txt_myhint.text = Html.numToWan3(damage);
        const own = damage > 0 ? gd.jixiantiaozhanData.getShowReward(ranking, rank || NOWHERE) : null;
        this.list_item.items = own ? BoxUtil.getItemOrBox(own.reward) : [];
    }
}
