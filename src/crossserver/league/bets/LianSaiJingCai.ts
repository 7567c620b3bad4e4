import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import type { PopUpBase } from '#ui/PopUpBase';
import { UIBase } from '#ui/UIBase';
import { zoneNames } from '../bracket';
import { betCost, bettingDays, currentRound, getBattleBeans, roundOf } from './bets';
import { LianSaiJingCaiHistory } from './LianSaiJingCaiHistory';
import { LianSaiJingCaiItemRender } from './LianSaiJingCaiItemRender';
import { LianSaiJingCaiRank } from './LianSaiJingCaiRank';
import { LianSaiJingCaiRender } from './LianSaiJingCaiRender';

const HELP = 2838;

/** Bets on the league's matches. */
export class LianSaiJingCai extends skinned(UIBase, 'LianSaiJingCaiSkin') {
    /** 1 to 4. */
    selectSaiQu = 1;
    selectRound = 1;
    /** The history or the ranking, never both. */
    private panel: PopUpBase | null = null;

    override myCreated(): void {
        super.myCreated();
        LeaguebattleModel.ins().send12();
        LeaguebattleModel.ins().send16();
        this.list_round.itemRenderer = LianSaiJingCaiRender;
        this.list_item.itemRenderer = LianSaiJingCaiItemRender;
        for (const [at, button] of [this.btn_zone0, this.btn_zone1, this.btn_zone2, this.btn_zone3].entries())
            button.label = zoneNames()[at] ?? '';
        this.rg_zone.selectedValue = this.selectSaiQu;
        this.hold(this.rg_zone.onChange(value => this.setSaiQu(Number(value))));
        this.hold(
            this.list_round.onItemTap(item => this.setSelectRound(roundOf((item as { day: Row<'dftime'> }).day))),
        );
        this.addHelp(this.btn_help, HELP);
        this.addAutoEventListener(() => uim.show(UIType.jingcaiStorePop), this.btn_store);
        this.addAutoEventListener(() => this.toggle(LianSaiJingCaiRank), this.btn_rank);
        this.addAutoEventListener(() => this.toggle(LianSaiJingCaiHistory), this.btn_history);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        this.addCost(this.gp_cost, betCost());
        this.setSelectRound(currentRound());
    }

    override update(id: number): void {
        if (id === Notif.leagueKnockoutArrived || id === Notif.leagueBetsChanged) this.redraw(this.updateItemList);
    }

    setSaiQu(zone: number): void {
        this.selectSaiQu = zone;
        this.updateItemList();
    }

    setSelectRound(round: number): void {
        this.selectRound = round;
        const rounds = bettingDays().map(day => ({ day, isSelected: roundOf(day) === round }));
        this.list_round.items = rounds;
        this.list_round.center(rounds.findIndex(({ isSelected }) => isSelected));
        this.updateItemList();
    }

    private updateItemList(): void {
        const bets = gd.leaguebattleData.jingCaiInfo.infos.flatMap(bet => bet ?? []);
        const battles = getBattleBeans(this.selectRound, this.selectSaiQu).filter(({ unions }) =>
            unions.some(guild => guild && !guild.unionId.isZero()),
        );
        this.list_item.items = battles.map(battle => ({
            battle,
            bet: bets.find(({ battleId }) => battleId.equals(battle.battleId)),
        }));
        this.grp_none.visible = battles.length === 0;
    }

    private toggle(Panel: typeof LianSaiJingCaiHistory | typeof LianSaiJingCaiRank): void {
        const { panel } = this;
        this.panel = null;
        if (panel?.inView) {
            panel.closeUI();
            if (panel instanceof Panel) return;
        }
        this.panel = this.addChild(new Panel());
        this.panel.horizontalCenter = this.panel.verticalCenter = 0;
        this.panel.show();
    }
}
