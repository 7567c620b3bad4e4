import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { inOrder, RankTracker } from './RankTracker';

/** Follows who deals most to the world boss. */
export class H5YJMLCCtrl extends RankTracker {
    protected override readonly rewards = [UIType.JiangLiAlert, new UIData(2036, 10)] as const;
    protected override readonly isInspiring = true;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss);
        this.showRanks();
    }

    override update(id: number): void {
        if (id === Notif.worldBossRankChanged) this.redraw(this.showRanks);
    }

    private showRanks(): void {
        const { uid, roleName } = gd.player;
        const { playerRankList, selfHurt } = gd.boss.worldBossHurtRank ?? {};
        const places = inOrder(playerRankList);
        const own = places.find(({ rId }) => rId.equals(uid));
        this.showPlaces(
            places.map(({ rank, roleName: name, totalHurt }) => ({ rank, name, score: short(totalHurt) })),
            { rank: own?.rank ?? 0, name: roleName, score: short(own?.totalHurt ?? selfHurt) },
        );
    }
}

const short = (damage: { toNumber(): number } | undefined): string => Html.numToWan3(damage?.toNumber() ?? 0);
