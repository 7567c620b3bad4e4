import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import type { RankedLine } from './RankLine';
import { inOrder, RankTracker } from './RankTracker';

/** Follows which guild deals most to the lord of guilds. */
export class H5UnionLzHurtRankCtrl extends RankTracker {
    protected override readonly isInspiring: boolean = true;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.arpgInst, gd.boss, gd.union);
        this.showRanks();
    }

    override update(id: number): void {
        if (id === Notif.guildLordRankArrived) this.redraw(this.showRanks);
    }

    protected linesOf({ unionRankList }: In<157002>): [lines: RankedLine[], own: RankedLine | undefined] {
        const places = inOrder(unionRankList);
        const lines = places.map(({ rank, unionName, totalHurt }) => lineOf(rank, unionName, totalHurt));
        const { unionInfo } = gd.union;
        return [lines, lines[places.findIndex(({ unionId }) => unionInfo && unionId.equals(unionInfo.unionId))]];
    }

    protected get ownName(): string {
        return gd.union.unionInfo?.unionName ?? '';
    }

    private showRanks(): void {
        const { rankData } = gd.boss;
        const [lines, own] = rankData ? this.linesOf(rankData) : [[], undefined];
        this.showPlaces(lines, own ?? { rank: 0, name: this.ownName, score: 0 });
    }
}

/** A line of either ranking, with its damage in short. */
export const lineOf = (rank: number, name: string, damage: { toNumber(): number }): RankedLine => ({
    rank,
    name,
    score: Html.numToWan3(damage.toNumber()),
});
