import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { wayOut } from '../leaveMap';
import { PopUpBase } from '../PopUpBase';
import { placeSign } from './placeSign';

/** It leaves the battlefield by itself after so many seconds. */
const PATIENCE = 29;
const BY_SCORE = 1;

type Fighter = NonNullable<In<79004>[number]>;

class BiqiOverRender extends skinned(ItemRendererBase<Fighter>, 'RankRowSkin') {
    protected override toInitDataBase(): void {
        const { rank = 0, name = '', score = 0 } = this.data ?? {};
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.txt_name.text = name;
        this.txt_value.text = score;
    }
}

/** How the border battle has ended, and what it has brought. */
export class BiqiOverDialog extends skinned(PopUpBase, 'BiqiOverDialogSkin') {
    private leave = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_rank.itemRenderer = BiqiOverRender;
        this.addAutoEventListener(this.quitOut, this.btn_leave, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.leave = wayOut();
        mum.resiger(this);
        this.bindSubject(gd.arpgInst);
        this.showRank();
        let left = PATIENCE;
        const count = (): void => {
            this.txt_time.text = Lang.get('{0}秒后自动离开', left);
            if (left-- <= 0) this.quitOut();
        };
        count();
        this.every(1000, count);
    }

    /** The last places may come after the end. */
    override update(id: number): void {
        if (id === Notif.borderRankChanged) this.redraw(this.showRank);
    }

    override closed(): void {
        gd.arpgInst.biqiRankData = [];
        super.closed();
    }

    private showRank(): void {
        const { biqiRankData, biqiScore } = gd.arpgInst;
        const fighters = biqiRankData.flatMap(entry => entry ?? []);
        const own = fighters.find(({ self }) => self === 1);
        this.list_rank.items = fighters;
        this.txt_rank.text = `${Lang.get('排行：')}${own?.rank || Lang.get('未上榜')}`;
        this.txt_kill.text = `${Lang.get('击杀：')}${own?.killCount ?? 0}`;
        this.txt_score.text = `${Lang.get('积分：')}${own?.score ?? biqiScore}`;
        const goals = Object.values(cm.biqiReward).filter(({ type }) => type === BY_SCORE);
        const next = goals.findIndex(({ needPoints }) => needPoints > biqiScore);
        const reached = goals[(next < 0 ? goals.length : next) - 1];
        this.list_reward.items = own?.rank ? Logic.getBiqiRewardByRank(own.rank) : [];
        this.list_reward2.items = BoxUtil.getItemOrBox(reached?.reward ?? '');
        this.txt_none.visible = !this.list_reward.items.length;
        this.txt_none2.visible = !this.list_reward2.items.length;
    }

    private quitOut(): void {
        this.closeUI();
        this.leave();
    }
}
