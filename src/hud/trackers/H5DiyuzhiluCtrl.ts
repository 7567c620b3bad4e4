import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { YulanType } from '../rankings/previews';
import { eventClock } from './eventClock';
import { RankTracker } from './RankTracker';

const [EVENT, SHOWN] = [18, 10];

/** Follows who leads on the road to hell. */
export class H5DiyuzhiluCtrl extends RankTracker {
    protected override readonly rules = 2762;
    protected override readonly rewards = [UIType.YulanCommonDialog, new UIData(YulanType.diyuzhilu)] as const;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.diyuzhilu);
        eventClock(this, this.txt_time1, EVENT);
        this.showRanks();
    }

    override update(id: number): void {
        if (id === Notif.hellRoadRanksChanged) this.redraw(this.showRanks);
    }

    private showRanks(): void {
        const { uid, roleName } = gd.player;
        const places = (gd.diyuzhilu.diyuzhiluRankInfo?.jiFenRank ?? []).flatMap(place => place ?? []);
        const lines = places.map(({ ranking, name, score }) => ({
            rank: ranking,
            name,
            score: Html.numToWan3(score.toNumber()),
        }));
        const own = lines[places.findIndex(place => place.uid.equals(uid))];
        const rank = own && own.rank <= SHOWN ? own.rank : 0;
        this.showPlaces(lines.slice(0, SHOWN), { rank, name: roleName, score: own?.score ?? 0 });
    }
}
