/*
 * Shows the league's rules together with the current season and the prize pool, and opens the
 * windows for participants and rewards. refr sends two requests and draws the stored values
 * straight away; update replaces them when the league info or the prize pool changes.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { UIBase } from '#ui/UIBase';

const [RULES, HELP] = [2852, 2835];

/** The league's rules, its season, and what is won. */
export class LianSaiGuiZe extends skinned(UIBase, 'LianSaiGuiZeSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, HELP);
        this.addAutoEventListener(() => uim.show(UIType.LianSaiCanSaiDialog), this.btn_cansai);
        this.addAutoEventListener(() => uim.show(UIType.LianSaiJiangLiDialog), this.btn_jiangli);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        LeaguebattleModel.ins().send4();
        LeaguebattleModel.ins().send23();
        // The rules are fixed text, so they are set here once per refresh and left out of
        // updateInfo.
        this.txt_rule.runs = Html.toEle(Lang.getId(RULES));
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.leagueInfoChanged || id === Notif.leaguePrizePoolChanged) this.redraw(this.updateInfo);
    }

    /**
     * Reads both values afresh from leaguebattleData, so either notification can use it.
     */
    private updateInfo(): void {
        this.txt_season.text = gd.leaguebattleData.getSeason();
        this.txt_pool.text = gd.leaguebattleData.jiangJin;
    }
}
