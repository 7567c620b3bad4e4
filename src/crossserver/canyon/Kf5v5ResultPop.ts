import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BattleResultPop, type ResultLine, showFighter } from '../ladder/BattleResultPop';

const FIGHTERS = 10;
const REWARDS = 26301;
const RED = 1;

/** One of the ten who fought. */
export class Kf5v5ResultPopItem extends skinned(ItemRendererBase<ResultLine>, 'Kf5v5ResultPopSkin.list_fighter') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        showFighter(this, data);
        this.label_mvp.visible = data.isBest ?? false;
    }
}

/** How the battle for the strongholds has ended; its button leads out. */
export class Kf5v5ResultPop extends skinned(BattleResultPop, 'Kf5v5ResultPopSkin') {
    protected override readonly card = Kf5v5ResultPopItem;

    override update(id: number, data?: unknown): void {
        if (id === Notif.strongholdPlayersArrived && data) this.redraw(this.showBattle);
    }

    protected override showBattle(): void {
        const { kf5v5ResultData: result, qzjdtotalscore: total } = gd.honourbattle;
        if (!result) return;
        const players = result.playerInfoBeans.filter(player => player !== null);
        const ownTeam = players.find(({ rid }) => rid.equals(gd.player.uid))?.team ?? RED;
        const lines = players.map(
            ({ rid, team, name, score, MVP }): ResultLine => ({
                side: team,
                name,
                score,
                hasWon: team === result.winTeam,
                isBest: MVP === 1,
                isSelf: rid.equals(gd.player.uid),
            }),
        );
        const hasWon = ownTeam === result.winTeam;
        const text = globalText(REWARDS).split('|')[hasWon ? 0 : 1];
        const score = (ownTeam === RED ? total?.redScore : total?.blueScore) ?? 0;
        const rewards = text ? BoxUtil.getItemOrBox(text) : null;
        this.showResult(lines, { hasWon, score, rewards, most: FIGHTERS });
    }
}
