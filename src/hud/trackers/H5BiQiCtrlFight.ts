import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { battleClocks } from './battleClocks';
import { inOrder, RankTracker } from './RankTracker';

/** Follows who leads in the border battle. */
export class H5BiQiCtrlFight extends RankTracker {
    protected override readonly rules = 2627;
    protected override readonly rewards = [UIType.BiqiRewardDialog] as const;
    private stopClocks = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.showRanks();
        this.showClocks();
    }

    override update(id: number): void {
        if (id === Notif.borderRankChanged || id === Notif.borderOwnRankChanged) this.redraw(this.showRanks);
        else if (id === Notif.borderRefreshTimes) this.redraw(this.showClocks);
    }

    private showRanks(): void {
        const { biqiRankData, biqiScore } = gd.arpgInst;
        const places = inOrder(biqiRankData);
        const rank = places.find(({ self }) => self === 1)?.rank ?? 0;
        this.showPlaces(places, { rank, name: gd.player.roleName, score: biqiScore });
    }

    private showClocks(): void {
        this.stopClocks();
        this.stopClocks = battleClocks(this, this.txt_time1, this.txt_time2);
    }
}
