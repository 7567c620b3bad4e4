import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { DiyuzhiluModel } from '#net/messages/groups/DiyuzhiluModel';
import { YulanType } from '../rankings/previews';
import { KillType } from '../rankings/rankings';
import { KillTracker } from './KillTracker';

const BY_KILLS = 3;

/** Follows whom the player has felled on the road to hell. */
export class H5DiyuzhiluCtrl2 extends KillTracker {
    protected override readonly preview = YulanType.diyuzhilu;
    protected override readonly ranking = [UIType.RankCommonDialog, new UIData(KillType.diyuzhilu)] as const;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.diyuzhilu);
        DiyuzhiluModel.ins().send3(); // answered by 252004
        this.showState();
    }

    override update(id: number): void {
        if (id === Notif.hellRoadStateChanged) this.redraw(this.showState);
    }

    protected override claim(id: number): void {
        DiyuzhiluModel.ins().send2(id);
    }

    private showState(): void {
        const { killCount = 0, reward = [] } = gd.diyuzhilu.diyuzhiluInfo ?? {};
        this.showKills(killCount, cm.diyuReward[BY_KILLS] ?? [], reward);
    }
}
