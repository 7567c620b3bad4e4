/*
 * Draws one goal of a fund with its progress, and offers four times the reward on the fund's
 * special day. toInitDataBase lets the base class fill the cell, clears the last offer and may
 * call offerMore, which sets isSpecial. claim reads that flag on a later tap to decide whether it
 * has to ask first.
 */
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { FundGoalCell } from './TouziItem';

const [ENOUGH, SHORT] = [50, 49];
/** An activity that tells no progress. */
const PLAIN = 501;
const DAYS = 1;
const FOURFOLD = 4;

/** A goal that tells its progress; on one day, whoever recharges gets four times as much. */
export class TouziItem_2 extends skinned(FundGoalCell, 'TouZiItem_2Skin') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        // The cell can be filled again with another goal, so the last offer is cleared before any
        // of the returns below.
        this.isSpecial = false;
        this.beishu = 1;
        this.txt_waring.text = '';
        if (!this.data) return;
        const { cfg, data: bean, aid } = this.data;
        const day = gd.activity.specialDay[aid] ?? 0;
        // A special day of 3 matches a claimable goal of type 1 whose count is 3. A day of 0 means
        // that there is no offer.
        if (bean.rewardState === 1 && day && cfg.type === DAYS && day === cm.goals[cfg.goal]?.count) this.offerMore();
        if (aid === PLAIN) return;
        const most = cm.goals[bean.goal]?.count ?? bean.total;
        // With 2 of 3 this reads 2/3 in colour 49; from 3/3 on it takes colour 50. It goes on a
        // new line unless goalShow already has a break.
        const progress = Html.str(`${bean.now}/${most}`, getCol(bean.now >= most ? ENOUGH : SHORT));
        this.txt_limit.runs = Html.toEle(cfg.goalShow + (cfg.goalShow.includes('<br>') ? '  ' : '<br>') + progress);
    }

    protected override itemsOf(reward: string): object[] {
        return readCost(reward).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));
    }

    /** Claiming before the recharge gives the rest away. */
    protected override claim(): void {
        if (!this.isSpecial) return super.claim();
        const labels = [Lang.get('取 消'), Lang.get('确 定')];
        const answered = new CallBack3(answer => {
            if (AlertDialog.isAgreed(answer)) super.claim();
        });
        const text = Lang.get('今日任意充值后可四倍领取，是否现在就领取？');
        AlertDialog.showAlert(text, Lang.get('提示'), labels, answered);
    }

    private offerMore(): void {
        this.btn_lq.label = Lang.get('四倍领取');
        // With no recharge today isSpecial is true, beishu stays 1 and the warning shows. After
        // one, beishu is 4 and claim no longer asks. The button's label is the same in both cases.
        this.isSpecial = gd.recharge.dayTotalRecharge === 0;
        this.beishu = this.isSpecial ? 1 : FOURFOLD;
        if (this.isSpecial) this.txt_waring.runs = Html.toEle(Html.str(Lang.get('今日任意充值'), getCol(SHORT)));
    }
}
