import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { JiutianModel } from '#net/messages/groups/JiutianModel';
import { JiuTianEnum, YulanType } from '../rankings/previews';
import { KillTracker } from './KillTracker';

/** Follows whom the player has felled in the nine heavens. */
export class H5HomeJiuTianGeRen extends KillTracker {
    protected override readonly preview = YulanType.jiutian;
    protected override readonly ranking = [UIType.H5HomeJiuTianRankingDialog] as const;

    protected override readonly words = { kills: '杀人数：', ready: '可领取' };

    override refr(): void {
        super.refr();
        this.bindSubject(gd.jiutian);
        this.showState();
    }

    override update(id: number): void {
        if (id === Notif.nineHeavensState) this.redraw(this.showState);
    }

    protected override claim(id: number): void {
        JiutianModel.ins().send2(id);
    }

    private showState(): void {
        const { killCount, reward } = gd.jiutian.jiuTianInfo;
        this.showKills(killCount, Object.values(cm.jiutian[JiuTianEnum.Kill] ?? {}), reward);
    }
}
