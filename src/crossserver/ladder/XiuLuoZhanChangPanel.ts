/*
 * Shows the player's ladder record, the three daily victory chests and the buttons that open the
 * related windows or start a match. All figures come from gd.honourbattle.wzzbCountInfo: refr
 * draws them and asks for fresh ones, and the notifications in NEWS draw them again. Taps on
 * chests and on the match button go to functions outside the class, which check the state before
 * they send anything. A switch in the player's settings decides whether a newly reached rank is
 * announced over the panel.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { writeSetting } from '#core/writeSetting';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { UIBase } from '#ui/UIBase';
import { danText, winRate } from './fighters';
import { DaKuafuType } from './HonourBattleData';
import { type Chest, XiuLuoZhanChangPanelItem } from './XiuLuoZhanChangPanelItem';

/** Settings: what the chests of the day hold, and who may ask for a match. */
const [CHESTS, MAY_MATCH] = [43150, 43158];
const RULES = { ladder: 2771, match: 2773 };
/**
 * The notifications that redraw the record; the match states are among them because the button's
 * label follows matchState.
 */
const NEWS: readonly number[] = [Notif.battleMatchState, Notif.ladderMatchState, Notif.ladderRecordChanged];
/** Its switch: a new rank is to be announced. */
const TOLD_DAN = 3019;

/** The player's place on the ladder, the chests of today's victories, and the way into battle. */
export class XiuLuoZhanChangPanel extends skinned(UIBase, 'XiuLuoZhanChangPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_chest.itemRenderer = XiuLuoZhanChangPanelItem;
        // Every chest reports its tap, whatever its state; claim sorts out those that are not
        // ready.
        this.hold((this.list_chest as List<Chest>).onItemTap(chest => claim(chest)));
        this.addHelp(this.btn_gz, RULES.ladder);
        this.addHelp(this.btn_rule, RULES.match);
        const windows = [
            [UIType.XiuLuoReportPop, this.btn_report],
            [UIType.XiuLuoRankPop, this.btn_rank],
            [UIType.XiuLuoRewardPop, this.btn_reward],
            [UIType.XiuLuoGiftPop, this.btn_gift],
            [UIType.XiuLuoGiftPop, this.btn_add],
        ] as const;
        for (const [uiType, button] of windows) this.addAutoEventListener(() => uim.showOrHide(uiType), button);
        this.addAutoEventListener(startMatch, this.btn_piPei);
        // The announcement closes by a tap on itself.
        this.addAutoEventListener(() => {
            this.grp_dwtsTip.visible = false;
        }, this.grp_dwtsTip);
        // Hidden from the start; only announce brings it up.
        this.grp_dwtsTip.visible = false;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        this.showRecord();
        this.asks(() => GamepvpModel.ins().send17());
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showRecord);
    }

    private showRecord(): void {
        const { playerBean, leftCount, leftBuyCount, matchState } = gd.honourbattle.wzzbCountInfo;
        // Until the player's record is there, the labels and chests are left as they are.
        if (!playerBean) return;
        const { dan, stars, winCount } = playerBean;
        this.img_phase.source = `icon_phase_${dan}`;
        this.txt_phase.text = danText(dan, stars);
        this.label_starNum.text = `x${stars}`;
        this.label_tiaoZhanCount.text = leftCount;
        this.label_buyCount.text = leftBuyCount;
        this.label_winRate.text = winRate(playerBean);
        this.label_winCount.text = winCount;
        // 0 means no search is running; startMatch reads the same value to choose between starting
        // one and opening its window.
        this.btn_piPei.label = Lang.get(matchState === 0 ? '开始匹配' : '匹配中…');
        this.list_chest.items = chests();
        this.announce(dan);
    }

    private announce(dan: number): void {
        const setting = gd.player.settingDic[TOLD_DAN];
        // Without the setting, or with its switch off, there is nothing to announce.
        if (!setting?.state) return;
        // showRecord runs on every redraw, so a switch left on would bring the announcement back
        // after the player has closed it.
        setting.state = false; // the server's answer comes after the next picture
        // The stored value is sent back unchanged, since the whole setting is written and not just
        // its switch.
        writeSetting(TOLD_DAN, { state: false, state1: false, value: setting.value, value2: 0 });
        this.img_dwts.source = `word_xiuluo_phase_${dan}`;
        this.grp_dwtsTip.visible = true;
    }
}

/** One for each of the first three victories of a day. */
function chests(): Chest[] {
    const { todayWinCount, recHis } = gd.honourbattle.wzzbCountInfo;
    // One entry per chest, split by '|'; the second number in an entry is the box, and the first
    // item of that box is the one shown. A missing entry falls back to box 0.
    const boxes = globalText(CHESTS).split('|');
    return [1, 2, 3].map(number => {
        const item: ItemGridData | undefined = BoxUtil.getBoxList(readNumbers(boxes[number - 1] ?? '')[1] ?? 0)?.[0];
        // With two victories today and [1] in recHis, chest 1 is taken, chest 2 ready and chest 3
        // locked. The victories are tested first, so a chest not yet reached is locked whatever
        // recHis says.
        const state = todayWinCount < number ? 'locked' : recHis.includes(number) ? 'taken' : 'ready';
        return { number, item, state };
    });
}

function claim({ number, state }: Chest): void {
    // Taps on locked and taken chests end here without a request.
    if (state === 'ready') GamepvpModel.ins().send43(number);
}

function startMatch(): void {
    const condition = globalText(MAY_MATCH);
    // An empty setting lets everyone through.
    if (condition && !Logic.checkCondition(condition, true)) return;
    // Matching is refused outside the safe zone, with a message telling the player to return
    // there.
    if (!gd.arpgInst.issafe) return void ncm.err(Lang.get('请使用回城石回到安全区匹配'));
    if (gd.honourbattle.wzzbCountInfo.matchState === 0) GamepvpModel.ins().send1(DaKuafuType.wzzb);
    else uim.show(UIType.XiuLuoPiPeiPop); // the search goes on, and only there it can be cancelled
}
