import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { H5UnionLzHurtRankCtrl, lineOf } from './H5UnionLzHurtRankCtrl';
import type { RankedLine } from './RankLine';
import { inOrder } from './RankTracker';

/** Follows which player deals most to the lord of guilds. */
export class H5UnionLzHurtRankCtrl1 extends H5UnionLzHurtRankCtrl {
    protected override readonly rewards = [UIType.JiangLiAlert, new UIData(2049, 11)] as const;

    protected override linesOf({ playerRankList }: In<157002>): [lines: RankedLine[], own: RankedLine | undefined] {
        const places = inOrder(playerRankList);
        const lines = places.map(({ rank, roleName, totalHurt }) => lineOf(rank, roleName, totalHurt));
        return [lines, lines[places.findIndex(({ rId }) => rId.equals(gd.player.uid))]];
    }

    protected override get ownName(): string {
        return gd.player.roleName;
    }
}
