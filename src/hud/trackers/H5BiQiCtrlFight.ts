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
    /** As the ranking or the player's own record has told it last. */
    private score = 0;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.score = gd.arpgInst.biqiScore;
        this.showRanks();
        this.showClocks();
    }

    override update(id: number): void {
        if (id === Notif.borderRefreshTimes) return this.redraw(this.showClocks);
        if (id === Notif.borderOwnRankChanged) this.score = gd.arpgInst.biqiScore;
        else if (id === Notif.borderRankChanged) this.score = this.ownEntry?.score ?? this.score;
        else return;
        this.redraw(this.showRanks);
    }

    private get ownEntry() {
        return gd.arpgInst.biqiRankData.find(place => place?.self === 1);
    }

    private showRanks(): void {
        const { ownEntry, score } = this;
        this.showPlaces(inOrder(gd.arpgInst.biqiRankData), {
            rank: ownEntry?.rank ?? 0,
            name: gd.player.roleName,
            score,
        });
    }

    private showClocks(): void {
        this.stopClocks();
        this.stopClocks = battleClocks(this, this.txt_time1, this.txt_time2);
    }
}
