/*
 * Shows the recharge contest for the server's name: its reward, the leading player with his
 * figure, the present name and when it is reset. Data comes from two sides: the game server sends
 * ranks and naming rights, which arrive as notifications, while the operator's web service tells
 * the title's state through a callback. `refr` draws what is already known and asks both sides;
 * `update` then redraws just the part that an answer concerns. The leader's figure needs a further
 * request, sent by `showFirst` and answered in `showFigure`.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { ActivityPage } from '../../ActivityPage';
import { askTitle, contestOf, type ServerTitle, SHOWN_FROM } from './contest';

const OTHER_PLAYER = 6007;
/** Why somebody is looked at: to see all about him, or only his figure. */
const Look = { all: 1, figure: 2 } as const;
const [PREFIX, LEFT] = [TextStyle.plain, TextStyle.good];
const SCALE = 1.44;
const LATER = 200380;
const [DAY, AHEAD] = [86_400_000, 99];
const State = { waiting: 1, given: 2 } as const;

/** Whoever recharges most may give the server a name. */
export class ActivityQufuName extends skinned(ActivityPage, 'ActivityQufuNameSkin') {
    private readonly figure = { player: null as UIPlayerAnimation | null };
    /**
     * The web service's last answer; null until the first one comes, which `showTitle` treats like
     * a name already given.
     */
    private title: ServerTitle | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.claim, this.btn_lq);
        this.addAutoEventListener(Logic.openPay, this.btn_go);
        this.addAutoEventListener(() => uim.show(UIType.ActivityQufuConfirm), this.btn_guanming);
        this.addAutoEventListener(() => uim.show(UIType.ActivityQufuRank, new UIData(this.actMsg)), this.btn_rank);
        this.addAutoEventListener(() => {
            if (this.first) gd.chat.sendGetPlayerInfo(this.first.rid, Look.all);
        }, this.btn_xiang);
    }

    override refr(): void {
        // Chosen anew at each refresh, and before `super.refr()`, so that the page draws the
        // contest of this day. On server day 25 and the 10th of a month, `contestOf` has 5 days
        // past the 20th; 10 - 5 is more than 3, so it is still the first contest. On day 40 it
        // would be the later one.
        this.opd = new UIData(contestOf(SHOWN_FROM) ?? row('activitys'));
        super.refr();
        this.bindSubject(ChatModel.ins(), gd.serv);
        ActivityModel.ins().send3(this.actMsg.group);
        this.showPictures({ bg: this.img_bg });
        this.markSeen();
        const { txt = '', title = 0 } = cm.guanming[this.actMsg.id] ?? {};
        this.txt_desc.runs = Html.toEle(Html.str(txt, Html.New101));
        this.item_title.data = GridFactory.createItemGridVo(title, null, 1);
        const left = this.showTimeLeft(this.txt_time, { prefixStyle: PREFIX, style: LEFT });
        // Null means that there is no time left to show, so the line says that the contest has
        // ended.
        if (left === null) this.txt_time.text = Lang.get('活动倒计时：') + Lang.get('活动已结束');
        this.showReward();
        this.showFirst();
        this.showTitle();
        ActivityModel.ins().send286(); // answered by `serverNamingChanged`
        this.askAgain();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.serverNamingChanged) {
            this.redraw(this.showReward);
            this.redraw(this.showTitle);
        } else if (id === Notif.activityRanksChanged) this.redraw(this.showFirst);
        else if (id === Notif.serverNameAccepted) this.askAgain();
        else if (id === Notif.serverDayChanged)
            this.redraw(this.refr); // another contest may have begun
        else if (id === OTHER_PLAYER && gd.chat.from === Look.figure) this.showFigure(data as In<6007>);
    }

    override dispose(): void {
        this.figure.player?.dispose();
        super.dispose();
    }

    private get first() {
        // Null while no ranks have been told, and also when the list is empty, so callers need
        // only one check.
        return gd.activity.activityranks[this.actMsg.group]?.[this.actMsg.id]?.rankInfoList[0] ?? null;
    }

    private askAgain(): void {
        askTitle(title => {
            // The web service may answer after the page was left, when there is nothing to draw
            // on.
            if (!this.inView) return;
            this.title = title;
            this.showTitle();
        });
    }

    private showReward(): void {
        const { items = '', receive = '' } = cm.guanming[this.actMsg.id] ?? {};
        this.list_reward.items = readCost(items).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));
        const isTaken = gd.activity.qufuNameInfo?.required === true;
        const isReady = Logic.checkCondition(receive);
        this.img_ylq.visible = isTaken;
        // Exactly one of the three shows: the mark if the reward was taken, else the claim button
        // if the condition holds, else the button that leads to paying.
        this.btn_lq.visible = !isTaken && isReady;
        this.btn_go.visible = !isTaken && !isReady;
        // Reads the visibility set just above, so it has to stay below that line.
        this.updateHint(this.btn_lq, this.btn_lq.visible && ActivityTimeUtil.checkActivityState(this.actMsg));
    }

    /** The server's name, and what the one who may choose it can do. */
    private showTitle(): void {
        const { qufuNameInfo } = gd.activity;
        // Without an answer the state counts as given, which hides both the naming button and the
        // waiting text, so nobody can propose a name before the web service has spoken.
        const { name = '', state = State.given } = this.title ?? {};
        // The web service's name goes first, then the game server's; an empty string falls through
        // to the next like an absent one.
        this.txt_server.text = name || qufuNameInfo?.guanMingName || Lang.get('尚未冠名');
        const mayName = qufuNameInfo?.hasGuanMingPower === true;
        // State 0 with the right to name shows the button, state 1 the waiting text, and state 2
        // neither.
        this.btn_guanming.visible = mayName && state !== State.waiting && state !== State.given;
        this.txt_guanming.visible = mayName && state === State.waiting;
    }

    private showFirst(): void {
        const { first } = this;
        this.txt_first.text = first?.roleName ?? Lang.get('虚位以待');
        this.btn_xiang.visible = first !== null;
        this.img_no.visible = first === null;
        this.figure.player?.dispose();
        // The answer is message 6007, which `update` draws only while `gd.chat.from` is
        // `Look.figure`; a look at the whole player, from `btn_xiang`, leaves the figure as it is.
        if (first) gd.chat.sendGetPlayerInfo(first.rid, Look.figure);
        this.txt_reset.text = resetText();
    }

    private showFigure(other: In<6007>): void {
        gd.player.otherPlayer = other;
        gd.player.setOtherPlayerEquip(other.equipItemBeanList);
        // The list may hold null entries, hence the `?.`; a place with nothing on it gives 0.
        const worn = (place: number): number =>
            other.equipItemBeanList.find(piece => piece?.subtype === place)?.itemId ?? 0;
        this.figure.player ??= new UIPlayerAnimation(this.grp_model);
        // What is worn at place 401 wins over place 4, which counts only if 401 is empty.
        this.figure.player.init2(
            ...([other.sex, worn(1), worn(5), worn(402), worn(401) || worn(4), worn(406), worn(319)] as const),
            ...([other.fashionCloth, other.fashionWeapon, other.douLiFashionId, SCALE] as const),
        );
    }

    private claim(): void {
        // The condition is tested again at the tap, since the button shows how things stood when
        // `showReward` last ran.
        if (Logic.checkCondition(cm.guanming[this.actMsg.id]?.receive, true)) ActivityModel.ins().send285();
    }
}

/** The first day of the next period, when the name is free again. */
function resetText(): string {
    const { curZeroTime } = gd.serv;
    const isOpen = (time: number): boolean => ActivityTimeUtil.checkActivityState2(cm.activitys[LATER], true, time);
    // If the later contest is open today, the rest of this month belongs to the present period and
    // is skipped. If not, -1 matches no month, and the first open day counts even within this
    // month.
    let month = isOpen(curZeroTime) ? new Date(curZeroTime).getMonth() : -1;
    // Open on 10 March, the search passes the other days of March and stops at 1 April if that day
    // is open, giving month 3 + 1 = 4. 99 days can't reach the same month of the next year, so
    // comparing months without the year is enough.
    for (let day = 0; day <= AHEAD; day++) {
        const date = new Date(curZeroTime + day * DAY);
        if (!isOpen(date.getTime()) || date.getMonth() === month) continue;
        month = date.getMonth();
        return Lang.get('{0}年{1}月{2}日0时0分冠名重置', date.getFullYear(), month + 1, date.getDate());
    }
    // No open day within the range leaves the line empty.
    return '';
}
