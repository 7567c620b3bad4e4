import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { HaiXuanRankRender } from './HaiXuanRankRender';

/** How the guilds stand in the preliminaries of the league. */
export class HaiXuanRankDialog extends skinned(PopUpBase, 'HaiXuanRankDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_rank.itemRenderer = HaiXuanRankRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.crossunionoccupy, gd.leaguebattleData);
        this.showScore();
        this.showRank();
    }

    override update(id: number): void {
        if (id === Notif.occupationOwnersChanged) this.redraw(this.showScore);
        else if (id === Notif.leagueAuditionRank) this.redraw(this.showRank);
    }

    private showScore(): void {
        const score = gd.crossunionoccupy.crossunionoccupyInfo?.selfUnionScore ?? 0;
        this.txt_score.text = `${Lang.get('我的行会积分：')}${score}`;
    }

    private showRank(): void {
        const ranking = gd.leaguebattleData.haiXuanRankInfo.flatMap(entry => entry ?? []);
        const { unionid } = gd.player;
        const own = unionid && ranking.find(({ unionId }) => unionId.equals(unionid));
        this.list_rank.items = ranking;
        this.txt_rank.text = `${Lang.get('我的行会排名：')}${own ? own.rank : Lang.get('未上榜')}`;
    }
}
