/*
 * Runs the lower main bar in a gallery scene on a simulated screen and checks what the player
 * would see or send. The usual path of a test is to change the game data `gd` or the tables `cm`,
 * send the news that announces it, let a frame pass and read the bar. Requests are caught at
 * `wire.send`, decoded and kept in `sent`. The scene is built anew before each test, and tests
 * that touch tables or global values put some of them back at their end.
 */
import { beforeEach, expect, it } from 'vitest';
import type { BagFullTip } from '#bag/window/BagFullTip';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { emIns, late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { blankAnswer, decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { log } from '#platform/log';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { openScreen } from '../../../tests/harness/screen';
import type { RandomSkillBtn } from '../keys/RandomSkillBtn';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const screen = await openScreen();
const scene = await loadScene('Hud');
const sent: unknown[][] = [];
// A record is the message's id followed by its decoded fields, such as [100007, 0, uid]. What is
// not a request is left out.
wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
let place: Group | null = null;
let bar: H5HomeUIDownCtrl;
/**
 * Kept because two tests put their own function in its place; `beforeEach` puts this one back.
 */
const { showAlert } = late.AlertDialog;

beforeEach(async () => {
    place?.dispose();
    late.AlertDialog.showAlert = showAlert;
    place = await showScene(scene, 'quiet');
    bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    screen.frame();
    // Cleared last, so that what the scene sends while it opens does not count in a test.
    sent.length = 0;
});

it('closes the gaps between reminders', () => {
    for (const name of ['fcm', 'email', 'friend'] as const) bar.remind(name, true);
    const shown = bar.remindGro.children.filter(({ visible }) => visible);
    expect(shown).toEqual([bar.email, bar.friend, bar.fcm]);
    // Places are 56 apart and start at 23. The order is that of the group, not of the calls: `fcm`
    // was asked for first and stands last.
    expect(shown.map(({ x }) => x)).toEqual([23, 79, 135]);
    bar.remind('friend', false);
    // With the one in the middle gone, `fcm` moves up from 135 to 79.
    expect([bar.email.x, bar.fcm.x]).toEqual([23, 79]);
    // The deadline lies a minute ahead of the server's time, so there is still something to remind
    // of, and the button takes the third place.
    const deadTime = Long.createLongFromNumber(DateUtil.serverNow() + 60_000);
    gd.union.sbkFPInfo = { ...blankAnswer(40018), deadTime };
    bar.updateFenpeiBtn();
    expect([bar.fenpei.visible, bar.fenpei.x]).toEqual([true, 135]);
    for (const reminder of bar.remindGro.children) bar.showRemind(reminder, true);
    expect(bar.remindGro.children.at(-1)?.x).toBeCloseTo(23 + 9 * 56); // the skill keys are next
});

it('shows how hard the player strikes with his new career, although no attribute has changed', () => {
    // The number is the last child of the group. Without a child the text is undefined, and the
    // comparison fails instead of throwing.
    const shown = (): unknown => Reflect.get(bar.gro_atk.children.at(-1) ?? {}, 'text');
    // A fixed answer, announced by the news of the base info alone: 137 can appear only if that
    // news redraws the number.
    gd.player.getAtk = () => 137;
    gd.player.sendNotif(Notif.baseInfoChanged);
    screen.frame();
    expect(String(shown())).toBe('137');
});

it('reminds of a finished order that has no end', () => {
    // The blank answer leaves the end unset. The log is searched as well, because a RangeError
    // noted there would otherwise go unnoticed while the reminder is visible.
    gd.huangbangling.data = { ...blankAnswer(242004), configId: 1, state: 3 };
    gd.huangbangling.sendNotif(Notif.imperialOrderChanged);
    screen.frame();
    expect([bar.huangbang.visible, log.lines.filter(line => line.startsWith('RangeError'))]).toEqual([true, []]);
});

it("reminds of the guild's treasure ground until it closes", () => {
    gd.baodi.data = { ...blankAnswer(264004), openTime: DateUtil.serverNow() / 1000 - 7190 };
    gd.baodi.sendNotif(Notif.treasureGroundChanged);
    const shown = [0, 5, 10].map(seconds => {
        // The loop runs one frame more than `seconds`, and the time adds up: after 1, 7 and 18
        // seconds the ground has been open for 7191, 7197 and 7208 seconds, so it closes between
        // the last two looks.
        for (let second = 0; second <= seconds; second++) screen.frame(1000);
        return bar.baodi.visible;
    });
    expect(shown).toEqual([true, true, false]);
});

it('answers the applicant whom the question named, whoever applies meanwhile', () => {
    const applicant = (id: number, name: string) => ({ name, uid: Long.createLongFromNumber(id) });
    Object.assign(gd.friend, { applyList: [applicant(7, '刘备')] });
    gd.friend.sendNotif(Notif.friendRecordChanged, { type: 5 });
    let answer: (answer: number) => unknown = () => {};
    // Stands in for the question and keeps its callback, so that the test can answer later. The
    // callback receives the answer as its `this`, hence `call`.
    late.AlertDialog.showAlert = (text, _title, _labels, callback) => {
        expect(text).toBe('刘备想要添加你为好友');
        answer = given => callback?.call(given);
        return bar as never;
    };
    // A point inside the button, turned into stage coordinates, so that the tap has to find the
    // button as a finger would.
    const { x, y } = bar.friend.toStage(23, 23);
    screen.tap(x, y);
    // The list changes while the question is open. The request must still carry id 7, not the 8
    // that now stands first.
    Object.assign(gd.friend, { applyList: [applicant(8, '曹操')] });
    answer(late.AlertDialog.AGREE);
    expect(sent).toEqual([[100007, 0, Long.createLongFromNumber(7)]]);
});

it('keeps the invitations of teams until each is answered', () => {
    const team = (id: number, playerName: string) => ({ playerName, groupId: Long.createLongFromNumber(id) });
    gd.group.invitationsUpdate([team(3, '刘备'), team(4, '孙权')]);
    const asked: string[] = [];
    // Agrees at once, while the question is being asked, and notes the text to show the order of
    // the invitations.
    late.AlertDialog.showAlert = (text, _title, _labels, callback) => {
        asked.push(text);
        callback?.call(late.AlertDialog.AGREE);
        return bar as never;
    };
    const answer = (): boolean => {
        // A minute goes by before each look, so an invitation that ran out in that time would make
        // the test fail.
        screen.frame(60_000);
        // Read before the tap, because answering the last invitation hides the button.
        const wasShown = bar.invite.visible;
        const { x, y } = bar.invite.toStage(23, 23);
        if (wasShown) screen.tap(x, y);
        return wasShown;
    };
    // Two invitations, two answers; at the third look nothing is left to tap.
    expect([answer(), answer(), answer()]).toEqual([true, true, false]);
    // The two characters from index 2 are the name of the one who invites.
    expect(asked.map(text => text.slice(2, 4))).toEqual(['刘备', '孙权']);
    const joined = sent.filter(([id]) => id === 101015);
    expect(joined).toEqual([3, 4].map(id => [101015, 1, Long.createLongFromNumber(id)]));
});

it('finds what came before the main screen was there', () => {
    // The bar is hidden while the data changes and no news is sent, so on opening it must read the
    // state by itself. `apply` got no data and stays hidden.
    uim.hide(UIType.H5HomeUIDownCtrl);
    Object.assign(gd.friend, { applyList: [{ name: '刘备', uid: Long.createLongFromNumber(7) }] });
    gd.group.invitations = [{ playerName: '孙权', groupId: Long.createLongFromNumber(4) }];
    gd.chat.siliaoDic = { 2: 1 };
    bar = uim.show(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    const isShown = [bar.friend, bar.invite, bar.siliao, bar.apply].map(({ visible }) => visible);
    expect(isShown).toEqual([true, true, true, false]);
});

it('offers a privilege whose trial is over, until the player has bought it', () => {
    const { recycleTrialEnded, pickupTrialEnded, privilegesChanged } = Notif;
    const shown = (news: typeof recycleTrialEnded | typeof pickupTrialEnded | typeof privilegesChanged): boolean[] => {
        // Both the news in question and the change of privileges are sent, so a reminder has to
        // outlast a redraw that is not about it.
        gd.player.sendNotif(news);
        gd.privilege.sendNotif(privilegesChanged);
        screen.frame();
        return [bar.huishouEnd.visible, bar.shiquEnd.visible];
    };
    // The trials add up: the second call still shows the first reminder.
    expect([shown(recycleTrialEnded), shown(pickupTrialEnded)]).toEqual([
        [true, false],
        [true, true],
    ]);
    // Buying type 2 takes away the reminder of recycling and leaves the one of picking up.
    gd.privilege.updatePrivilege({ ...blankAnswer(10064), type: 2, isOpen: 1 });
    expect(shown(privilegesChanged)).toEqual([false, true]);
});

it('ends the endless fight with the auto-fight', () => {
    gd.player.settingDic[1178] = { id: 1178, state: true, state1: false, value: 103, value2: 4 };
    // Type 3 is running at the start. The first tap leads to 1 and sends no setting; the second
    // goes back to 3 and sends setting 1178 with its values 103 and 4 at the end.
    Object.assign(gd.arpgInst, { autoFightType: 3 });
    const { x, y } = bar.btn_auto.toStage(26, 26);
    screen.tap(x, y);
    expect([gd.arpgInst.autoFightType, sent.some(([id]) => id === 8023)]).toEqual([1, false]);
    screen.tap(x, y);
    expect([gd.arpgInst.autoFightType, sent.find(([id]) => id === 8023)]).toEqual([3, [8023, 1178, 0, 2, 103, 4]]);
});

it('shows a window as soon as all its tabs are open, four buttons below each other', () => {
    cm.menulayerCfg[1] = row('menulayerCfg', { menuid: UIType.SystemSetPop, control: 2, table: '1#2' });
    // The second of the two tabs names condition 1, which asks for level 90. Until then the window
    // has one open tab of two and its button stays hidden.
    const locked = row('open_level', { conceal: '1' });
    cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '90' });
    cm.open_level[UIType.SystemSetPop] = { 1: row('open_level'), 2: locked };
    // The buttons are built again, because the tables were changed after the scene had opened.
    bar.entries.initSysBtns();
    bar.showOrHideTween();
    const places = () => [bar.btn_skill, bar.btn_union, bar.btn_hecheng, bar.btn_paimai].map(({ x, y }) => [x, y]);
    // A column holds four places at 0, 74, 148 and 222; the next column stands at x = -74. Here
    // `btn_hecheng` is fourth in the first column. Once the new button appears before it, it
    // becomes the first of the second column, and those after it move down by 74.
    expect([bar.btn_option.visible, places()]).toEqual([
        false,
        [
            [0, 0],
            [-74, 0],
            [0, 222],
            [-74, 74],
        ],
    ]);
    gd.player.level = 90;
    gd.player.sendNotif(Notif.levelChanged);
    screen.frame();
    expect([bar.btn_option.visible, places()]).toEqual([
        true,
        [
            [0, 0],
            [-74, 74],
            [-74, 0],
            [-74, 148],
        ],
    ]);
    // The tables are shared by the tests of this file, so these rows would otherwise change which
    // buttons later ones find.
    delete cm.menulayerCfg[1];
    delete cm.open_level[UIType.SystemSetPop];
});

it('draws the red dots once a frame, however many changes arrive', () => {
    let checks = 0;
    // Counts the calls and answers true. Fifty pieces of news must lead to no check before the
    // frame and to a single one in it.
    gd.angler.checkCompoundAngler = () => ++checks > 0;
    for (let change = 0; change < 50; change++) gd.angler.sendNotif(Notif.redDotsChanged);
    expect(checks).toBe(0);
    screen.frame();
    expect(checks).toBe(1);
});

// A full ball is 84 units high: half gives 42, and 1200 of 1000 is held at 84. One point of a
// million would round to nothing but still shows 1 unit, so that only the dead see an empty ball.
it.each([
    { left: 1, of: 1_000_000, shows: 1 },
    { left: 500, of: 1000, shows: 42 },
    { left: 0, of: 1000, shows: 0 },
    { left: 1200, of: 1000, shows: 84 },
])('fills the ball of health to $shows units when the blow has landed: $left of $of', ({ left, of, shows }) => {
    const own = emIns.firstPlayer?.fighterObject ?? expect.fail('Nobody plays');
    const before = bar.hpGro.height;
    // The true health drops at once, while `delayhp` stays at four fifths. That must match what
    // the ball shows already, so the test relies on a scene that begins with four fifths.
    Object.assign(own, { truehp: left, maxHp: of, delayhp: 0.8 * of });
    gd.arpgInst.sendNotif(Notif.ownHpChanged);
    screen.frame();
    expect(bar.hpGro.height).toBe(before);
    Object.assign(own, { delayhp: left });
    gd.arpgInst.sendNotif(Notif.ownHpChanged);
    screen.frame();
    expect(bar.hpGro.height).toBe(shows);
});

it('begins a level with an empty bar, though the gain before was still being drawn', () => {
    const gain = (exp: number, upgrade: number): void => {
        Object.assign(gd.player, { exp: Long.createLongFromNumber(exp), upgrade: Long.createLongFromNumber(upgrade) });
        gd.player.sendNotif(Notif.expChanged, {} as never);
        screen.frame();
        screen.frame(200);
    };
    // 1990 of 2000 rounds to a full bar and starts a glide of 500, of which 200 pass before the
    // level changes. If that glide went on, it would widen the bar again during the last 1000.
    gain(1990, 2000);
    gain(0, 3000);
    screen.frame(1000);
    expect(bar.img_exp.width).toBe(0);
});

it('lets a skill of the map rest as long as it takes', () => {
    const MAP_SKILL = 12011;
    gd.arpgInst.mapskillid = MAP_SKILL;
    // Gives the bar time to set up the button for the skill before its cooldown begins.
    screen.frame(1000);
    // Ends ten seconds from now: after three frames of a second 7 are left, after seven more the
    // skill is ready.
    gd.skill.skillCDs[MAP_SKILL] = clock.now + 10_000;
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: MAP_SKILL });
    const button = (): RandomSkillBtn => bar.granted.h5exclusiveskillBtn ?? expect.fail('There is no button');
    const shown = (): string => button().txt_cd.text;
    for (let second = 0; second < 3; second++) screen.frame(1000);
    expect([shown(), Reflect.get(button(), 'maskCd') !== null]).toEqual(['CD：7', true]);
    for (let second = 0; second < 7; second++) screen.frame(1000);
    expect(shown()).toBe('可使用');
    // Takes the skill away again, so that it does not linger for the tests that follow.
    gd.arpgInst.mapskillid = 0;
});

it('says that the bag is nearly full, and once it is closed not before the bag is quite full', () => {
    const isTold = (emptyItemGridCount: number): boolean => {
        Object.assign(gd.bag, { emptyItemGridCount });
        gd.bag.sendNotif(Notif.bagChanged, false as never);
        screen.frame();
        return gd.bag.isFullNoticeOpen;
    };
    const close = (): void => {
        const notice = bar.bagNotice.bagTip as BagFullTip;
        notice.clickHanler({ control: notice.btn_close } as never);
    };
    // The limit is five empty places: six are enough, five bring the notice.
    expect([isTold(6), isTold(5)]).toEqual([false, true]);
    close();
    // Once closed, the notice stays away at 4 and 1 and returns at 0.
    expect([isTold(4), isTold(1), isTold(0)]).toEqual([false, false, true]);
    close();
    // Closed at 0, it stays silent at 0. Rising to 6 ends the silence, and 5 brings the early
    // notice again.
    expect([isTold(0), isTold(6), isTold(5)]).toEqual([false, false, true]);

    const { privilege } = gd;
    const spare: Long[] = [Long.Zero];
    Object.assign(gd.bag, { autoRecycleBoo: true, autoRecycle: () => spare });
    // An object on top of the real one, with a single property replaced; putting the real one back
    // ends the privilege.
    gd.privilege = Object.create(privilege, { zidonghuishou: { value: true } });
    // While automatic recycling is active and finds something, even a full bag brings no notice.
    expect([isTold(5), isTold(0)]).toEqual([false, false]);
    spare.length = 0; // of what lies there nothing is to go
    expect([isTold(1), isTold(0)]).toEqual([false, true]);
    gd.privilege = privilege; // its time is over
    expect([isTold(6), isTold(5)]).toEqual([false, true]);
    Object.assign(gd.bag, { autoRecycleBoo: false });
});

it('shows the time of day by the device, and the connection by its latency', () => {
    const at = (time: string): string[] => {
        // Shifts the start of the clock so that start plus elapsed time gives the wanted moment. A
        // date string without a zone is read as local time, which matches the device's clock.
        clock.startedAt = new Date(`2026-01-01T${time}`).getTime() - clock.now;
        bar.state.updateImgTime();
        return [bar.img_time.source, bar.state.bitl_time.text];
    };
    expect(['05:59', '06:00', '23:05'].map(at)).toEqual([
        ['y_h5h_t_0', '5:59'],
        ['y_h5h_t_1', '6:00'],
        ['y_h5h_t_3', '23:05'],
    ]);
    const page = globalThis as { networkData?: number };
    const latency = (ms: number): string => {
        page.networkData = ms;
        bar.state.updateNetWorkMs();
        return bar.mstxt.text;
    };
    // Latency is cut off at 999, so 1500 does not show four digits.
    expect([49, 1500].map(latency)).toEqual(['49ms', '999ms']);
    delete page.networkData;
});

it('reminds of an event at its hours, and again at the next ones', () => {
    const at = (hour: number, minute = 0): void => {
        // Puts the server's midnight as far back as the wanted hour, so the time of day changes
        // without the clock moving.
        gd.serv.curZeroTime = DateUtil.serverNow() - (hour * 60 + minute) * 60_000;
        gd.serv.sendNotif(Notif.serverDayChanged);
    };
    const shown = (): number => bar.remindGro.children.filter(({ visible }) => visible).length;
    const hour = (): void => {
        for (let minute = 0; minute < 60; minute++) screen.frame(60_000);
    };
    // The hours are minutes of the day: 600 to 660 is 10:00 to 11:00, 1200 to 1260 is 20:00 to
    // 21:00.
    Object.assign(cm.global, { 43090: { value: '' }, 43091: { value: '600#660|1200#1260&1' } });
    const before = shown();
    at(10, 30);
    expect([shown() - before, gd.activity.checkJiaRiBossH]).toEqual([1, false]);
    screen.frame();
    // The last visible reminder is taken to be the one of the event.
    const reminder = bar.remindGro.children
        .filter(({ visible }) => visible)
        .at(-1)
        ?.toStage(23, 23);
    screen.tap(reminder?.x ?? 0, reminder?.y ?? 0);
    expect(AlertDlgManager.ins.all.length).toBe(1);
    // From 10:30 to 11:30, past the end: the reminder goes, and the alert opened by the tap closes
    // with it.
    hour();
    expect([shown(), AlertDlgManager.ins.all.length]).toEqual([before, 0]);
    at(18, 10);
    expect(gd.activity.checkJiaRiBossH).toBe(true);
    // 18:10 becomes 19:10, when the boss is over and the second span of the event has not begun;
    // one more hour leads into it.
    hour();
    expect([shown() - before, gd.activity.checkJiaRiBossH]).toEqual([0, false]);
    hour();
    expect(shown() - before).toBe(1); // 20:10
});

it('unfolds the fight modes over whatever has come to the front', () => {
    uim.getUI(UIType.ActiveButtonsUICtrl)?.raise(); // as its box of further buttons does
    bar.modes.onChangeMSTween();
    // One frame of 40 for each button, so that the whole row has unfolded before the tap.
    for (let shown = 0; shown < bar.modes.msBtns.length; shown++) screen.frame(40);
    sent.length = 0;
    screen.tap(300, 75); // an activity's button stands here, too
    expect(sent).toEqual([[67029, 8]]);
});
