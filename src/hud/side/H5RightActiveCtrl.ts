import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { AlertDialog } from '#core/contracts/types';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { eventOf, getInstanceType, NO_EVENT } from '#core/logic/getInstanceType';
import { Notif, type NotifArgs } from '#core/Notif';
import { type MapEvent, USUAL_TABS } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { RadioGroup, type RadioValue } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { removeTweens } from '#platform/tween';
import { makeNamed } from '#ui/classes';
import { KillRoleListAlert } from '#ui/fight/KillRoleListAlert';
import { askToLeave, leaveMap } from '#ui/leaveMap';
import { leftEdge } from '#ui/npc/leftEdge';
import { PopUpBase } from '#ui/PopUpBase';
import { UIBase } from '#ui/UIBase';
import { openPreview, showNextFunction } from './FuncPreview';
import { grpOb } from './grpOb';
import { H5TeamPopZd } from './H5TeamPopZd';
import { followCapture } from './strongholds';

/** Where the body stands when it is folded away, and how long it takes. */
const [FOLDED, SLIDE] = [-239, 80];
/** Distance from the upper edge: on touch screens, and with a mouse. */
const TOP = { touch: 87, mouse: 91 };
/** Of the tasks or an event's tracker: alone, and above the buttons that choose between the two. */
const HEIGHT = { alone: 188, aboveRadios: 158 };
/** The setting with the day and the condition of the notice about other servers. */
const CROSS_SERVER = 42772;
const LEAVING = '是否离开当前地图？';
const DESERTING = '战斗尚未结束，现在离开视为战败，且没有奖励。是否离开？';
/** News that may change what opens next, and the kind of event. */
const PREVIEW_NEWS: readonly number[] = [Notif.levelUp, Notif.serverDayChanged, Notif.upperLeftButtonAdded];
const KIND_NEWS: readonly number[] = [Notif.escortStarted, Notif.escortEnded, Notif.crossSiegeStateArrived];

/** It is closed while the player lies dead, and comes back as it was left. */
let wasFolded = false;

/** The panel at the left edge: tasks and team, who is near, and the event or instance that the player is in. */
export class H5RightActiveCtrl extends skinned(PopUpBase, 'H5RightActiveCtrlSkin') {
    /** A value of `HomeRightActiveType`. */
    type = NO_EVENT;
    /** Page -> its two tabs. */
    readonly grpOb: [grpOb, grpOb][] = [];
    /** The last page that can be turned to. */
    pagenum = 1;
    isShowGrpnum = 0;
    /** False: it is folded away. */
    isShow = true;
    /** The tracker of the event. */
    ui: UIBase | null = null;
    taskpanel: UIBase | null = null;
    readonly teampanel = new H5TeamPopZd();
    killRoleList: KillRoleListAlert | null = null;
    readonly radioGrp = new RadioGroup();
    readonly radioGrp2 = new RadioGroup();
    private shownTab: RadioValue = 1;
    /** The tab that was chosen before an event opened another one; `null`: none did. */
    private ownTab: RadioValue | null = null;
    /** The question whether to leave the map. */
    private exAlert: AlertDialog | null = null;

    override myCreated(): void {
        super.myCreated();
        this.touchEnabled = false; // beside its body one touches the map
        const { btn_0, btn_1, btn_2, btn_3, btn_4, btn_5 } = this;
        [btn_0, btn_1, btn_2, btn_3, btn_4, btn_5].forEach((button, index) => {
            Object.assign(button, { group: this.radioGrp, value: index + 1 });
        });
        [this.radio_0, this.radio_1].forEach((button, value) => {
            Object.assign(button, { group: this.radioGrp2, value });
        });
        for (const group of [this.radioGrp, this.radioGrp2]) this.hold(group.onChange(() => this.onChangeRadio()));
        this.addAutoEventListener(
            this.onClick,
            this.btn_shrink,
            this.btn_toggle,
            this.btn_exit,
            this.btn_help,
            this.func_img,
        );
        this.teamGroup.addChild(this.teampanel).show();
        this.teamGroup.visible = false;
        if (wasFolded) this.changeShowOrHide(true);
    }

    override refr(): void {
        super.refr();
        this.btn_help.visible = false;
        this.setGrpData();
        const { inst, player, group, setting, bag, arpgInst, activity } = gd;
        this.bindSubject(inst, player, group, setting, bag, arpgInst, activity);
        this.bindSubject(gd.recharge, gd.yabiao, gd.serv, gd.kuafu, gd.crossunionoccupy, gd.kuafusbk);
        const [type] = this.opd.args;
        if (typeof type === 'number') this.type = type;
        this.checkShowUI();
        gd.player.killMonsterSet = false;
        this.updateFuncOpen();
        this.showKuafu(); // the server may have told of it before this panel was there
    }

    override update(...[id]: NotifArgs): void {
        if (id === Notif.mainShowChanged) this.changeShowOrHide(gd.player.main_show);
        else if (PREVIEW_NEWS.includes(id)) this.redraw(this.updateFuncOpen);
        else if (id === Notif.mapControllerStarted) {
            this.closeExAlert();
            this.checkShowUI();
        } else if (KIND_NEWS.includes(id) && !this.isCurrent) this.checkShowUI();
        else if (id === Notif.crossServerStateChanged) this.showKuafu();
        else if (id === Notif.occupationOwnersChanged || id === Notif.captureCircleChanged) followCapture(id);
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { x: leftEdge(), y: Capability.mobileUI ? TOP.touch : TOP.mouse });
        this.ui?.onResize(width, height);
    }

    /** What is known of the present kind. */
    private get event(): MapEvent {
        return eventOf(this.type) ?? { type: this.type };
    }

    getInstanceType(mapId: number): number {
        return getInstanceType(mapId);
    }

    /** Finds out which event the player is in, and shows the page that goes with it. */
    checkShowUI(): void {
        this.pagenum = 1;
        this.isShowGrpnum = 0;
        this.grp_radio.visible = false;
        const map = cm.map[gd.map.curMapId];
        if (map) {
            this.type = this.getInstanceType(map.id);
            this.btn_exit.visible = this.checkBtnExitShow() && this.isShow;
            this.btn_help.visible = this.checkHelpBtnShow() && this.isShow;
            this.updateFuncOpen();
            this.openTab();
            if (this.isShowTaskDupOrMapplay()) return this.showPanel();
            if (this.event.besideTasks) this.radioGrp2.selectedValue = 1;
            else if (this.type > NO_EVENT) this.pagenum = this.isShowGrpnum = 2;
        }
        if (this.pagenum === 2) {
            this.checkShowBtn4Image();
            this.checkShowBtn5Image();
        } else this.hideActUI();
        this.showPanel();
    }

    /** Shows the chosen tab of the page; a tab chosen on another page counts by its place. */
    showPanel(): void {
        const page = this.grpOb[this.isShowGrpnum];
        const tab = (Number(this.radioGrp.selectedValue ?? 1) - 1) % 2;
        const chosen = page?.[tab];
        if (!page || !chosen) return;
        for (const { grp, btn } of this.grpOb.flat()) grp.visible = btn.visible = false;
        for (const { btn } of page) btn.visible = true;
        this.radioGrp.selectedValue = this.shownTab = chosen.btn.value;
        chosen.grp.visible = true;
        if (this.isShowGrpnum === 0 && tab === 0) this.setTask();
        else if (this.isShowGrpnum === 1) this.setKillRoleList(tab);
        else if (this.isShowGrpnum === 2 && tab === 0) this.showui();
        else if (this.isShowGrpnum === 2 && this.checkBtn5Show()) this.showui1();
        else if (this.isShowGrpnum === 2) {
            this.activeGroup.visible = false;
            this.grp_1.visible = true;
            this.setKillRoleList(1);
        }
        if (!this.grp_1.visible && this.killRoleList?.inView) this.killRoleList.hide();
    }

    /** The list of tasks, or the tracker that takes turns with it. */
    setTask(): void {
        this.hideActUI();
        this.taskpanel?.preDis();
        this.taskpanel = null;
        const { besideTasks } = this.event;
        this.grp_radio.visible = besideTasks !== undefined;
        if (besideTasks && this.radioGrp2.selectedValue !== 0) {
            this.radioGrp2.selectedValue = 1;
            this.ui = embed(besideTasks, this.taskGroup);
            if (this.ui) this.ui.height = HEIGHT.aboveRadios;
            return;
        }
        this.taskpanel = embed('MobileNewTaskAlert', this.taskGroup);
        if (this.taskpanel) this.taskpanel.height = besideTasks ? HEIGHT.aboveRadios : HEIGHT.alone;
    }

    /** Lists the other players who are near (0), or the monsters. */
    setKillRoleList(tab: number): void {
        this.killRoleList ??= this.grp_near.addChild(new KillRoleListAlert());
        if (!this.killRoleList.inView) this.killRoleList.show();
        if (tab === 0) this.killRoleList.showRoleInfo();
        else this.killRoleList.showMonsterInfo();
    }

    /** The event's first tracker. */
    showui(): void {
        const { tracker = '', follows } = this.event;
        this.hideActUI();
        this.ui = embed(!follows || follows() ? tracker : '', this.gro);
    }

    showui1(): void {
        this.hideActUI();
        this.ui = embed(this.event.second ?? '', this.gro);
    }

    hideActUI(): void {
        this.ui?.preDis();
        this.ui = null;
    }

    onClick({ control }: ControlEvent): void {
        if (control === this.btn_shrink) this.changeShowOrHide(this.isShow);
        else if (control === this.btn_exit) this.clickExit();
        else if (control === this.btn_help) this.showHelpDesc();
        else if (control === this.func_img) openPreview();
        else if (this.event.keepsPage || isInLadder()) refuse();
        else {
            this.isShowGrpnum = this.isShowGrpnum < this.pagenum ? this.isShowGrpnum + 1 : 0;
            this.turned();
        }
    }

    onChangeRadio(): void {
        if (!isInLadder()) return this.turned();
        this.radioGrp.selectedValue = this.shownTab;
        refuse();
    }

    /** Whether it shows already what belongs to the place: a tracker made anew forgets how its event has ended. */
    private get isCurrent(): boolean {
        const { follows } = this.event;
        const isSame = this.getInstanceType(gd.map.curMapId) === this.type;
        return isSame && (!follows || follows() === (this.ui !== null));
    }

    /** Folds the panel away, or unfolds it. */
    changeShowOrHide(collapse: boolean): void {
        removeTweens(this.grp_main);
        this.isShow = !collapse;
        wasFolded = collapse;
        this.btn_shrink.scaleX = collapse ? -1 : 1;
        this.btn_exit.visible = this.btn_help.visible = false;
        this.grp_body.visible = true;
        if (collapse) {
            if (this.ui) this.ui.visible = false;
            closeBossTip();
        }
        this.tween<Group>(this.grp_main)
            .to({ x: collapse ? FOLDED : 0 }, SLIDE)
            .call(() => {
                this.grp_body.visible = !collapse; // beside a notch it would still be seen
                this.btn_exit.visible = !collapse && this.checkBtnExitShow();
                this.btn_help.visible = !collapse && this.checkHelpBtnShow();
                if (!collapse && this.ui) this.ui.visible = true;
                this.updateFuncOpen();
            });
    }

    isShowTaskDupOrMapplay(): boolean {
        return this.event.keepsTasks === true;
    }

    /** Every instance can be left, also one on a map that is open to all. */
    checkBtnExitShow(): boolean {
        const { arpgInst, map } = gd;
        return arpgInst.cfgId > 0 || Boolean(cm.map[map.curMapId]?.mapquit) || this.event.hasExit === true;
    }

    checkHelpBtnShow(): boolean {
        return this.event.help !== undefined;
    }

    showHelpDesc(): void {
        uim.showOrHide(UIType.HelpDescPop, new UIData(this.event.help));
    }

    /** Whether the second tab of the event's page has a view of its own. */
    checkBtn5Show(): boolean {
        return this.event.second !== undefined;
    }

    checkShowBtn4Image(): void {
        [this.btn_4.source, this.btn_4.onSource] = (this.event.tabs ?? USUAL_TABS)[0];
    }

    checkShowBtn5Image(): void {
        [this.btn_5.source, this.btn_5.onSource] = (this.event.tabs ?? USUAL_TABS)[1];
    }

    clickExit(): void {
        this.showExAlert(isInLadder() ? DESERTING : LEAVING);
    }

    /** Asks whether to leave the map; `text`: what the question says. */
    showExAlert(text: string | number): void {
        this.closeExAlert();
        this.exAlert = askToLeave(text, answer => this.exCall(answer));
    }

    exCall(answer: number): void {
        this.exAlert = null;
        if (late.AlertDialog.isAgreed(answer)) leaveMap();
    }

    /** Whoever is on another map by now must not be led away from there. */
    private closeExAlert(): void {
        this.exAlert?.preDis();
        this.exAlert = null;
    }

    /** Tells once that other servers can be reached from now on. */
    showKuafu(): void {
        if (uim.getUI(UIType.KuafuNotice) || !gd.kuafu.kuafuTips) return;
        gd.kuafu.kuafuTips = false;
        const [, condition = ''] = globalText(CROSS_SERVER).split('|');
        if (gd.kuafu.iskuafu && Logic.checkCondition(condition)) uim.offer(UIType.KuafuNotice);
    }

    updateFuncOpen(): void {
        showNextFunction(this, !this.btn_exit.visible && !this.btn_help.visible);
    }

    private setGrpData(): void {
        if (this.grpOb.length) return;
        const { taskGroup, teamGroup, grp_1, activeGroup } = this;
        this.grpOb.push(
            [new grpOb(taskGroup, this.btn_0), new grpOb(teamGroup, this.btn_1)],
            [new grpOb(grp_1, this.btn_2), new grpOb(grp_1, this.btn_3)],
            [new grpOb(activeGroup, this.btn_4), new grpOb(activeGroup, this.btn_5)],
        );
    }

    /** Some events open on a tab of their own; after them the player finds his own again. */
    private openTab(): void {
        const { opensOn } = this.event;
        if (opensOn) {
            this.ownTab ??= this.radioGrp.selectedValue ?? 1;
            this.radioGrp.selectedValue = opensOn;
        } else if (this.ownTab !== null) {
            this.radioGrp.selectedValue = this.ownTab;
            this.ownTab = null;
        }
    }

    /** The player has chosen another page or tab. */
    private turned(): void {
        this.showPanel();
        if (this.taskGroup.visible) return;
        closeBossTip();
        this.grp_radio.visible = false;
    }
}

/** Ladder and team fights keep the tab they began with. */
const isInLadder = (): boolean => gd.honourbattle.isWzzbMap || gd.honourbattle.is5v5;

const refuse = (): void => ncm.err(Lang.get('当前场景不能操作'));

/** Shows a view of another feature in a group of the panel. */
function embed(name: string, group: Group): UIBase | null {
    const view = name ? makeNamed(name, UIBase) : null;
    if (view) group.addChild(view).show();
    return view;
}

function closeBossTip(): void {
    if (uim.getUI(UIType.TaskBossTipCtrl)) uim.hide(UIType.TaskBossTipCtrl);
}
