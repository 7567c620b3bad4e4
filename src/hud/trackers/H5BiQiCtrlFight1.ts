import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { battleClocks } from './battleClocks';

const BY_SCORE = 1;

/** Follows the player's own score in the border battle, and what it brings. */
export class H5BiQiCtrlFight1 extends skinned(UIBase, 'H5BiQiCtrlSkin1') {
    private stopClocks = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.btn_reward.visible = hasView(UIType.BiqiRewardDialog);
        this.addAutoEventListener(() => uim.showOrHide(UIType.BiqiRewardDialog), this.btn_reward);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.showRank();
        this.showGoals();
        this.showKills();
        this.showClocks();
    }

    override update(id: number): void {
        if (id === Notif.borderRankChanged) this.redraw(this.showRank);
        if (id === Notif.borderRankChanged || id === Notif.borderOwnRankChanged) this.redraw(this.showGoals);
        else if (id === Notif.borderKillCountChanged) this.redraw(this.showKills);
        else if (id === Notif.borderRefreshTimes) this.redraw(this.showClocks);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.BiqiRewardDialog);
    }

    private showRank(): void {
        const own = gd.arpgInst.biqiRankData.find(place => place?.self === 1);
        this.txt_rank.text = `${Lang.get('排行：')}${own?.rank || Lang.get('未上榜')}`;
    }

    private showGoals(): void {
        const { biqiScore } = gd.arpgInst;
        const goals = Object.values(cm.biqiReward).filter(({ type }) => type === BY_SCORE);
        const next = goals.find(({ needPoints }) => needPoints > biqiScore);
        const reached = goals[(next ? goals.indexOf(next) : goals.length) - 1];
        this.txt_corereward.text = `${Lang.get('积分：')}${biqiScore}`;
        this.txt_needScore.runs = next
            ? [
                  { text: Lang.get('再获得') },
                  { text: Lang.get('{0}积分', next.needPoints - biqiScore), color: getCol(TextStyle.good) },
                  { text: Lang.get(reached ? '奖励升级为' : '可得') },
              ]
            : [{ text: Lang.get('恭喜你已获得最高奖励') }];
        this.reward_list.items = BoxUtil.getItemOrBox(reached?.reward ?? '');
        this.reward_list2.items = BoxUtil.getItemOrBox(next?.reward ?? '');
        this.grp_reached.visible = reached !== undefined;
        this.grp_next.visible = next !== undefined;
    }

    private showKills(): void {
        this.txt_kill.text = `${Lang.get('击杀数量：')}${gd.arpgInst.biqiKill}`;
    }

    private showClocks(): void {
        this.stopClocks();
        this.stopClocks = battleClocks(this, this.txt_time1, this.txt_time2);
    }
}
