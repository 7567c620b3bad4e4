import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { BossModel } from '#net/messages/groups/BossModel';
import { Category } from '../model/bossRows';
import { LingBaoBossMapBtn } from './LingBaoBossMapBtn';
import { SingleBossPanel } from './SingleBossPanel';

/** The kind of the trial maps' bosses among the claims, and the question before one is bought. */
const [TRIAL, QUESTION] = [19, 217];

/** The trial maps: their bosses leave something a few times a day, and more often for a price. */
export class LingBaoBOSSMapPanel extends skinned(SingleBossPanel, 'LingBaoBOSSMapPanelSkin') {
    protected override readonly type1 = Category.trial;
    protected override readonly mapButton = LingBaoBossMapBtn;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.buy, this.jiaBtn);
    }

    override refr(): void {
        super.refr();
        this.updateRewardCount();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.serverDayChanged || id === Notif.bossOwnershipChanged) this.redraw(this.updateRewardCount);
        else super.update(id, data);
    }

    updateRewardCount(): void {
        const { rewards, purchases } = this.claims;
        this.label_rewardCount.text = rewards;
        this.label_goCount.text = purchases;
    }

    private get claims(): { rewards: number; purchases: number } {
        const { bossnum, bossbuynum } = gd.boss;
        const [, , , limit = 0, free = 0] = gd.boss.getGlobalByBossType(TRIAL);
        const used = bossnum[TRIAL]?.affiliationCount ?? 0;
        const bought = bossbuynum[TRIAL]?.bugAffiliationCount ?? 0;
        return { rewards: Math.max(0, free + bought - used), purchases: Math.max(0, limit - bought) };
    }

    private buy(): void {
        const { purchases } = this.claims;
        if (purchases <= 0) {
            ncm.err(Lang.get('今日购买次数已达上限'));
            return;
        }
        const answered = new CallBack3(
            (answer: number) => late.AlertDialog.isAgreed(answer) && BossModel.ins().send17(TRIAL),
        );
        late.AlertDialog.showAlertById(QUESTION, answered, [purchases]);
    }
}
