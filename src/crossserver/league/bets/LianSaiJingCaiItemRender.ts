import type { In, LeagueUnionBean } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Button } from '#kit/Button';
import { skinned } from '#kit/skins/skinned';
import { type LeagueBattleBean, LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export type Bet = NonNullable<In<281015>['infos'][number]>;

export interface Match {
    battle: LeagueBattleBean;
    /** The player's own bet on it. */
    bet: Bet | undefined;
}

/** A match of the league, and a bet on one of its sides. */
export class LianSaiJingCaiItemRender extends skinned(ItemRendererBase<Match>, 'LianSaiJingCaiItemSkin') {
    protected override toInitUIInfo(): void {
        this.btn_bet0.onTap(() => this.place(0));
        this.btn_bet1.onTap(() => this.place(1));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { unions } = data.battle;
        const isOpen = [0, 1].every(side => unions[side] && !unions[side].unionId.isZero());
        const parts = [
            [this.txt_name0, this.txt_host0, this.btn_bet0, this.img_bet0],
            [this.txt_name1, this.txt_host1, this.btn_bet1, this.img_bet1],
        ] as const;
        for (const [side, [name, host, button, mark]] of parts.entries()) {
            const guild: LeagueUnionBean | null = unions[side] ?? null;
            const isThere = guild !== null && !guild.unionId.isZero();
            name.text = isThere ? guild.unionName : Lang.get('轮空');
            host.text = isThere ? Logic.getHostName(guild.hostId) : '';
            (button as Button).visible = isOpen && !data.bet;
            mark.visible = isOpen && isThere && data.bet?.unionId.equals(guild.unionId) === true;
        }
    }

    private place(side: number): void {
        const { battle, bet } = this.data ?? {};
        const guild = battle?.unions[side];
        if (battle && guild && !bet) LeaguebattleModel.ins().send19(battle.battleId, guild.unionId);
    }
}
