import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Scroller } from '#kit/lists/Scroller';
import { RadioGroup } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PopCommon } from '#ui/PopCommon';
import type { UIBase } from '#ui/UIBase';
import { ActiveButtonUtil } from '../buttons/ActiveButtonUtil';
import { ActivityRadio } from './ActivityRadio';
import { tabDot } from './activityDots';
import { hasTab, listActivities, runningIn } from './listActivities';
import { pageOf } from './pageOf';

type Activity = Row<'activitys'>;

interface Parts {
    /** The column of tabs, and what lies behind it. */
    group_menu: Group;
    menuBg: Image;
    scroll: Scroller;
    /** Below a long column: an arrow to its other end. */
    grp_turn: Group;
    img_turn: Image;
    /** Where the page of the chosen activity goes. */
    group_main: Group;
    /** A title as a picture. */
    btn_tab: Image;
}

/** Which activity to open first. */
interface Wish {
    actid?: number;
    sub?: number;
    acttype?: number;
}

/** Groups without a column of tabs. */
const SINGLE = 21;
const PICTURED = 140;
const COLUMN = 126;
/** From one tab to the next, how many fit, and the room below the column, without the arrow and with it. */
const [PITCH, MOST] = [48, 12];
const BELOW = [4, 36] as const;
const TURNS = 200;
const BOSS_COMING = 100199;
/** Group -> title. */
const TITLES: Readonly<Record<number, string>> = {
    1: '开服活动',
    6: '节日狂欢',
    16: '盛世春华',
    28: '合服狂欢',
    32: '辞春寻夏',
    37: '初探龙渊',
    38: '夏至已至',
    39: '夏暑相连',
    83: '盛世狂欢',
    100: '炼狱大陆',
    1000: '通天挑战',
};
const idsOf = (rows: readonly Activity[]): string => rows.map(({ id }) => id).join();

/** What all windows of activities share: lists a group's open activities and shows the page of one. */
export abstract class ActivityWindow extends needs<Parts>()(PopCommon) {
    /** In place of an activity's id: the next argument is a type of activity. */
    static readonly SPECIAL_TYPE = 999;
    group = 1;
    /** The activities that are listed. */
    timesArr: Activity[] = [];
    /** What ran in the group then, also inside other pages. */
    private running = '';
    /** Activity -> its tab. */
    radioDic: Dict<ActivityRadio> = {};
    actId = 0;
    /** The activity that is shown. */
    actmsg: Activity | null = null;
    basePop: UIBase | null = null;
    radioBtnGrp0 = new RadioGroup();
    /** Whether the window has tabs of its own above. */
    protected abstract readonly isHub: boolean;
    /** The groups to which it gives titles of its own. */
    protected abstract readonly titles: Readonly<Record<number, string>>;

    get isSingle(): boolean {
        return this.group === SINGLE || this.group === PICTURED;
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.scroll.onScroll(() => this.showTurn()));
        this.hold(this.scroll.onLayout(() => this.showTurn()));
        this.addAutoEventListener(
            () => this.scroll.scrollTo({ y: this.isAtEnd ? 0 : this.scroll.endY }, TURNS),
            this.grp_turn,
        );
    }

    /** Opens the activity that the window was asked for; false: the group has none. */
    protected open(): boolean {
        const [group, second, third, fourth] = this.opd.args.map(arg => Number(arg) || 0);
        const byType = second === ActivityWindow.SPECIAL_TYPE;
        this.group = group || 1;
        this.actId = 0;
        this.bindSubject(gd.angler, gd.activity, gd.serv);
        ActivityModel.ins().send3(this.group);
        const isOpen = byType
            ? this.showOrClose({ acttype: third ?? 0, sub: fourth ?? 0 })
            : this.showOrClose({ actid: second ?? 0, sub: third ?? 0 });
        const button = isOpen ? ActiveButtonUtil.getActiveId(this.group) : 0;
        const { grouptimes } = gd.activity;
        if (button) grouptimes[button] = (grouptimes[button] ?? 0) + 1;
        return isOpen;
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.activityWindowMove) this.showOrClose(data);
        else if (id === Notif.serverDayChanged) this.redraw(this.beginDay);
        else if (id === Notif.minuteTick) this.redraw(this.updaBossComingRedHint);
        else this.redraw(this.updaRedHint); // the tabs' dots follow whatever the server tells of activities
    }

    override hide(): void {
        this.basePop?.hide();
        super.hide();
    }

    /** Lists the group and shows one of its activities; false: there is nothing to show. */
    showActivityTab(group: number, actid = 0, sub = 0, acttype = 0): boolean {
        this.timesArr = listActivities(group, this.isHub);
        this.running = idsOf(runningIn(group));
        this.group_menu.disposeChildren();
        this.radioDic = {};
        const [first] = this.timesArr;
        if (!first) return false;
        // without a column it begins with the first page, and a new day leaves the open one
        if (!this.isSingle || !this.timesArr.some(({ id }) => id === this.actId)) this.actId = first.id;
        this.menuBg.visible = this.scroll.visible = !this.isSingle;
        this.grp_turn.visible = false;
        this.group_main.left = this.isSingle ? 0 : COLUMN;
        if (!this.isSingle) this.listTabs(actid, acttype);
        this.updaRedHint();
        this.changeTab(this.actId, sub);
        return true;
    }

    changeTab(activityId: number, sub = 0): void {
        const row = cm.activitys[activityId];
        this.actmsg = row ?? this.actmsg;
        if (!row || !ActivityTimeUtil.checkActivityState(row)) return;
        this.actId = activityId;
        this.basePop?.preDis();
        const Page = pageOf(row, this.isHub);
        this.basePop = Page && new Page();
        this.radioBtnGrp0.selectedValue = activityId;
        if (!this.basePop) return;
        Object.assign(this.basePop, { left: 0, right: 0, top: 0, bottom: 0 });
        this.group_main.addChild(this.basePop);
        this.basePop.show(new UIData(row, sub));
    }

    updateTitle(): void {
        const group = this.actmsg?.group ?? this.group;
        const title = this.titles[group] ?? TITLES[group];
        if (group === PICTURED) this.btn_tab.source = '';
        else if (title) this.setLabelTitle(Lang.get(title));
    }

    override updaRedHint(): void {
        super.updaRedHint();
        for (const radio of Object.values(this.radioDic)) radio.hint.visible = tabDot(radio.row, this.isHub);
        this.showTurn();
    }

    /** Bosses come with the minutes. */
    updaBossComingRedHint(): void {
        for (const { row, hint } of Object.values(this.radioDic))
            if (row.showType === BOSS_COMING) hint.visible = gd.activity.checkBossComingHint(row);
    }

    /** The group has nothing to show any more. */
    protected emptied(): void {
        this.closeUI();
    }

    /** Activities end and begin with the days, and packs get their tabs. */
    private beginDay(): void {
        const listed = listActivities(this.group, this.isHub);
        const hasNewTab = !this.isSingle && listed.some(row => !this.radioDic[row.id] && hasTab(row, this.isHub));
        if (hasNewTab || idsOf(listed) !== idsOf(this.timesArr) || idsOf(runningIn(this.group)) !== this.running)
            this.showOrClose({ actid: this.actId });
    }

    private get isAtEnd(): boolean {
        return this.scroll.scrollY > this.scroll.endY - PITCH / 2;
    }

    /** The arrow points at the tabs that are out of sight, and calls for them. */
    private showTurn(): void {
        const { scroll, grp_turn, img_turn } = this;
        if (!grp_turn.visible) return;
        img_turn.rotation = this.isAtEnd ? -90 : 90;
        const [first, last] = [scroll.scrollY - PITCH / 2, scroll.scrollY + scroll.height - PITCH / 2];
        const calls = this.group_menu.children.some(
            (radio, at) =>
                radio instanceof ActivityRadio && radio.hint.visible && (at * PITCH < first || at * PITCH > last),
        );
        this.updateHint(grp_turn, calls, 0, 0);
    }

    private showOrClose({ actid = 0, sub = 0, acttype = 0 }: Wish): boolean {
        if (this.showActivityTab(this.group, actid, sub, acttype)) return true;
        this.emptied();
        gd.angler.checkActivityAngler(true, this.group);
        return false;
    }

    /** An activity may have ended since the window was opened. */
    private choose(activityId: number): void {
        if (ActivityTimeUtil.checkActivityState(cm.activitys[activityId])) return this.changeTab(activityId);
        this.radioBtnGrp0.selectedValue = this.actId;
        ncm.err(Lang.get('活动已结束'));
    }

    private listTabs(actid: number, acttype: number): void {
        this.radioBtnGrp0 = new RadioGroup();
        this.radioBtnGrp0.onChange(value => this.choose(Number(value)));
        for (const row of this.timesArr) {
            if (!hasTab(row, this.isHub)) continue;
            const radio = this.group_menu.addChild(new ActivityRadio(row, this.radioBtnGrp0));
            this.radioDic[row.id] = radio;
        }
        const isLong = this.group_menu.children.length > MOST;
        this.grp_turn.visible = isLong;
        this.scroll.bottom = BELOW[isLong ? 1 : 0];
        const ofType = this.timesArr.filter(row => acttype && row.activityType === acttype && this.radioDic[row.id]);
        if (this.radioDic[actid]) this.actId = actid;
        else this.actId = ofType[ofType.length - 1]?.id ?? this.actId;
        const chosen = this.radioDic[this.actId];
        if (chosen) this.scroll.scrollY = this.group_menu.children.indexOf(chosen) * chosen.height - chosen.height;
    }
}
