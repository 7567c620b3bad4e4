import { gd } from '#core/gd';
import { JiutianModel } from '#net/messages/groups/JiutianModel';
import { RankCommonDialog } from './RankCommonDialog';
import { KillType } from './rankings';

/** Who has felled most in the nine heavens. */
export class H5HomeJiuTianRankingDialog extends RankCommonDialog {
    override refr(): void {
        super.refr();
        JiutianModel.ins().send4(gd.player.uid); // answered by 250006
    }

    protected override get ranking(): number {
        return KillType.jiutian;
    }
}
