import { expect, it } from 'vitest';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import { H5BiQiCtrlFight } from './H5BiQiCtrlFight';
import { H5BiQiCtrlFight1 } from './H5BiQiCtrlFight1';
import { H5DiyuzhiluCtrl } from './H5DiyuzhiluCtrl';
import { H5FireMonkeyCtrl } from './H5FireMonkeyCtrl';
import { H5HomeSbkCtrl } from './H5HomeSbkCtrl';
import { LunHuiTaCtrl } from './LunHuiTaCtrl';

const screen = await openScreen();
const scene = await loadScene('Trackers');
const sent: unknown[][] = [];
wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
let place: Group | null = null;

async function open<T>(state: string, kind: new () => T): Promise<T> {
    place?.dispose();
    place = await showScene(scene, state);
    screen.frame();
    sent.length = 0;
    const { ui } = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
    return ui instanceof kind ? ui : expect.fail(`The panel shows something else for ${state}`);
}

it.each([
    { when: 'nobody has the clue', info: {}, says: ['2', 'false'] },
    {
        when: 'somebody has it',
        info: { buffOwner: Long.createLongFromNumber(9), skillOwner: '张翼德' },
        says: ['2', '追击张翼德'],
    },
    { when: 'all waves are over', info: { wave: 7, nextWaveTime: 9e9 }, says: ['6', '八卦阵活动已结束'] },
    { when: 'the first wave comes', info: { wave: 0 }, says: ['1', 'false'] },
])('tells of the phantoms when $when', async ({ info, says }) => {
    const tracker = await open('phantoms, clue taken', H5FireMonkeyCtrl);
    gd.boss.fireMonkeyInfo = { wave: 2, nextWaveTime: 0, buffOwner: Long.Zero, skillOwner: '', ...info };
    gd.boss.sendNotif(Notif.fireMonkeyChanged);
    screen.frame();
    const { txt_bo, txt_time } = tracker;
    expect([/：(\d)/.exec(txt_bo.text)?.[1], txt_time.visible ? txt_time.text : 'false']).toEqual(says);
});

it.each([H5BiQiCtrlFight, H5BiQiCtrlFight1])('closes the rewards with the border battle: %o', Tracker => {
    const tracker = new Tracker();
    tracker.show();
    uim.show(UIType.BiqiRewardDialog);
    tracker.hide();
    expect(uim.getUI(UIType.BiqiRewardDialog)).toBeUndefined();
    tracker.dispose();
});

it('counts the monsters of the tower from the moment when they are known', async () => {
    gd.arpgInst.jianjiMonsterInfo = null;
    const tracker = await open('tower', LunHuiTaCtrl);
    gd.arpgInst.jianjiMonsterInfo = { monsterTimes: 5, monsterCount: 12 } as never;
    gd.arpgInst.sendNotif(Notif.waveChanged, { monsterCount: 12 });
    screen.frame();
    expect(tracker.txt_monster.text).toBe('5/12');
});

it('leaves the tower once, whether the time or the run is over first', async () => {
    await open('tower', LunHuiTaCtrl);
    gd.arpgInst.createTime = DateUtil.serverNow() / 1000 - 898;
    gd.boss.floors.changed();
    uim.show(UIType.H5RightActiveCtrl);
    for (let second = 0; second < 3; second++) screen.frame(1000);
    receive(240007, { state: 1, cfgID: 1 });
    expect(sent.filter(([id]) => id === 71003)).toHaveLength(1);
});

it('ranks besiegers without a place last, and gives the reward that has been reached', async () => {
    const tracker = await open('siege', H5HomeSbkCtrl);
    const names = (tracker.list_item.items.source as { roleName: string }[]).map(({ roleName }) => roleName);
    expect(names).toEqual(['关云长', '张翼德', '云瑶', '孙乾']);
    Object.assign(gd.inst, { sbkScore: { hasReward: [], personScore: 49 } });
    tracker.showMyScore();
    expect(tracker.txt_get.touchEnabled).toBe(false);
    Object.assign(gd.inst, { sbkScore: { hasReward: [], personScore: 50 } });
    tracker.showMyScore();
    const tab = tracker.btn1.toStage(40, 14);
    screen.tap(tab.x, tab.y);
    const { x, y } = tracker.txt_get.toStage(10, 10);
    screen.tap(x, y);
    expect(sent).toEqual([[40008, 1]]);
});

it("counts down to the next day's end for whoever stays in an event over midnight", () => {
    const [now, day] = [DateUtil.serverNow(), 86_400_000];
    const tracker = new H5DiyuzhiluCtrl();
    gd.serv.curZeroTime = now - day;
    tracker.show();
    const before = tracker.txt_time1.text;
    gd.serv.curZeroTime = now;
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect([before, tracker.txt_time1.text]).toEqual(['活动倒计时：已结束', '活动倒计时：23:59:00']);
    tracker.dispose();
});
