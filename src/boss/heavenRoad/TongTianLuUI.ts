/*
 * Draws the tower around the floor that lies ahead, with that floor's rewards, the daily rewards
 * and the way into the fund. refr asks the server for news but draws at once from what gd holds;
 * update then redraws either the road or the fund, depending on the notice. The glow on the daily
 * chest is the one thing that outlives a redraw, and it is disposed of when nothing waits or the
 * window closes.
 */
import { BoxUtil } from '#core/BoxUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { type Floor, floorAfter, floorAhead } from './floors';

const RULES = 2187;
const FUND = 200_194;
const RARE = 42_945;
const UNLOCKS = TextStyle.good;
const GLOW = 'resource/assets/eff/gameui/qiandaoSelEff';
const [FLOORS, DAILY] = [{ openType: 0 }, { openType: 1 }];
/**
 * These notices touch the fund alone, so the tower is not redrawn for them.
 */
const FUND_NEWS: readonly number[] = [Notif.goalChanged, Notif.dailyRechargeChanged, Notif.heavenRoadFundChanged];

/** The tower of the road to heaven: the next floor, what it brings, and what the highest one pays each day. */
export class TongTianLuUI extends skinned(UIBase, 'TongTianLuSkin') {
    private glow: MovieClip | null = null;

    override myCreated(): void {
        super.myCreated();
        const link = (text: string) => [{ text: Lang.get(text), underline: true }];
        this.label_rank.runs = link('查看排行榜');
        this.label_boss.runs = this.label_meiri.runs = link('查看奖励');
        this.addAutoEventListener(() => TongtianroadModel.ins().send2(), this.btn_start);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_rule);
        this.addAutoEventListener(() => uim.show(UIType.RankPop), this.label_rank);
        this.addAutoEventListener(() => uim.show(UIType.TongTianLuDialog, new UIData(FLOORS)), this.group_boss);
        this.addAutoEventListener(() => uim.show(UIType.TongTianLuDialog, new UIData(DAILY)), this.group_day);
        this.addAutoEventListener(() => uim.show(UIType.TongTianFundView), this.btn_jj);
        this.addAutoEventListener(this.goToLand, this.label_land);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.recharge, gd.tongtianroad);
        TongtianroadModel.ins().send1();
        this.updateInfo();
        ActivityModel.ins().send271(FUND);
        this.updatetongjianjijin();
    }

    override update(id: number): void {
        if (id === Notif.heavenRoadChanged) this.redraw(this.updateInfo);
        else if (FUND_NEWS.includes(id)) this.redraw(this.updatetongjianjijin);
    }

    override closed(): void {
        super.closed();
        this.clearEff1();
    }

    private updateInfo(): void {
        const { floor, isPassed } = floorAhead();
        const [rare = 0, count = 1] = readNumbers(globalText(RARE));
        // The text holds an item id and a count. An id alone means one piece; an id of 0 or an
        // empty text leaves the list empty.
        this.list_item1.items = rare ? [GridFactory.createItemGridVo(rare, null, count)] : [];
        this.showDayRewards();
        // What does not depend on a floor is drawn before this point, so it shows even when no row
        // is found.
        if (!floor) return;
        const { num, atk, rewards, mapConditions, land } = floor;
        const isHere = Logic.checkCondition(mapConditions);
        this.txt_ceng.text = Lang.get('第{0}层', num);
        this.txt_atk.text = atk;
        this.list_item.items = BoxUtil.getItemOrBox(rewards);
        this.txt_jiesuo.visible = !isPassed;
        this.txt_jiesuo.runs = [{ text: Lang.get('挑战成功后可解锁第{0}层', num), color: getCol(UNLOCKS) }];
        this.img_top.visible = isPassed;
        // Exactly one of three shows: the top picture once the tower is passed, the start button
        // where the conditions are met, or else the link to the right land.
        this.btn_start.visible = !isPassed && isHere;
        this.label_land.visible = !isPassed && !isHere;
        this.label_land.runs = [{ text: Lang.get('请前往第 {0} 大陆挑战', land), underline: true }];
        this.changeTower(floor, isPassed);
    }

    /** Where the player stands among four floors: near the top they lie below, else above. */
    private changeTower({ num, nextId }: Floor, isPassed: boolean): void {
        const isTop = isPassed || !nextId;
        const isBelowTop = !isTop && !floorAfter(nextId);
        // The slot of the floor ahead, counted from the bottom: 4 at the top, 3 just below it,
        // else 2, or 1 for the first floor.
        const own = isTop ? 4 : isBelowTop ? 3 : Math.min(2, num);
        const { l_1, l_2, l_3, l_4, g_1, g_2, g_3, g_4, s_2, s_3, s_4 } = this;
        [l_1, l_2, l_3, l_4].forEach((label, at) => {
            // The own slot gets num itself: floor 12 in slot 2 gives 11 to 14, floor 29 of 30 in
            // slot 3 gives 27 to 30.
            label.text = Lang.get('第{0}层', num - own + at + 1);
        });
        [g_1, g_2, g_3, g_4].forEach((marker, at) => {
            marker.visible = at + 1 === own;
        });
        [s_2, s_3, s_4].forEach((step, at) => {
            // Steps show for the slots above the own one: with own 2 these are s_3 and s_4.
            step.visible = at + 2 > own;
        });
        // Away from the top, floors 1 and 2 both have floor 1 as the lowest label, and tower_1
        // shows; from floor 3 on the labels start higher and tower_1_1 takes its place.
        this.tower_1_1.visible = num > 2 || isTop || isBelowTop;
        this.tower_1.visible = !this.tower_1_1.visible;
    }

    private showDayRewards(): void {
        const { yestConfigId, receive } = gd.tongtianroad;
        const [isFilled, isWaiting] = [yestConfigId > 0, yestConfigId > 0 && !receive];
        this.image_bx_1.visible = !isFilled;
        this.image_bx_2.visible = isFilled;
        this.image_word_09.visible = isFilled && !isWaiting;
        if (!isWaiting) return this.clearEff1();
        // Redraws reuse the running clip; a new one each time would pile up in the group.
        this.glow ??= this.effGroup.addChild(new MovieClip(GLOW));
        this.glow.play();
    }

    private clearEff1(): void {
        // Without the null, the next waiting reward would play a clip already disposed of.
        this.glow?.dispose();
        this.glow = null;
    }

    private updatetongjianjijin(): void {
        const { activity } = gd;
        const info = activity.tongTianFundInfo;
        // As long as no fund info has come, the level alone decides; with it, a round past
        // maxRound hides the entry.
        this.gp_jj.visible = Logic.checkOpenLevel(UIType.TongTianFundView) && !(info && info.round > activity.maxRound);
        this.img_jj.visible = this.gp_jj.visible && activity.tongTianFundRed();
    }

    private goToLand(): void {
        // Looked up at the tap, so the trip goes to the floor that is ahead by then.
        const { floor } = floorAhead();
        if (floor?.deliverid) travelFrom(this, floor.deliverid);
    }
}
