import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { DataManager } from '#core/DataManager';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { HomeRightActiveType, type Kind } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { Label } from '#kit/Label';
import { receive } from '#main/gallery';
import { isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { checkDialogShow } from '#world/scene/mapWindows';
import { openScreen } from '../../../tests/harness/screen';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';

const screen = await openScreen();
await loadScene('Trackers');
const [HERE, OUTSIDE, INSTANCE, LASTS, HEAVENS] = [10010, 103, 61, 900, 43053];
const long = Long.createLongFromNumber;
const sent: number[] = [];
wire.send = id => void (isRequest(id) && sent.push(id));

/** The player comes into an event, or stands on the same map without one, and looks at none of its pages. */
function enter(kind: Kind | null): void {
    const duplicateType = kind ? HomeRightActiveType[kind] : 0;
    const fields = { mapId: HERE, totalTime: LASTS, mWaveid: '1' };
    cm.duplicate = { [INSTANCE]: row('duplicate', { ...fields, duplicateType }) };
    cm.global[HEAVENS] = { value: kind === 'jiutian' ? String(HERE) : '' };
    const createTime = DateUtil.serverNow() / 1000;
    Object.assign(gd.arpgInst, { cfgId: kind ? INSTANCE : 0, createTime, endTime: createTime + LASTS });
    gd.boss.floors.changed();
    gd.xunbao.clearXunbaoEntity(true);
    gd.xunbao.xunbaoWaAct = kind === 'HLMJ' ? row('activitys', { id: 9, showType: 12 }) : null;
    sent.length = 0;
}

beforeEach(() => {
    uim.hideAllUI();
    gd.map.curMapId = HERE;
    cm.monsterWave = { [INSTANCE]: row('monsterWave', { count: 12 }) };
});

const opened: readonly (keyof typeof UIType)[] = ['ResultPop', 'LianSaiResultDialog', 'H5HomeJiuTianNvShen'];

it.each<{ news: string; kind: Kind; tell: () => void; brings: string | number | number[] }>([
    { news: 'the tower is over', kind: 'lunhuita', tell: () => receive(240007, { state: 1, cfgID: 1 }), brings: 71003 },
    { news: "the tower's time is up", kind: 'lunhuita', tell: () => clock.advance(LASTS * 1000), brings: 71003 },
    {
        news: 'a floor of the cave brings something',
        kind: 'TAN_MI_HUOQILIN',
        tell: () => receive(208003, { duplicateId: INSTANCE, rewardState: 1 }),
        brings: 'ResultPop',
    },
    {
        news: 'a floor of the cave brings nothing',
        kind: 'TAN_MI_HUOQILIN',
        tell: () => receive(208003, { duplicateId: INSTANCE, rewardState: 0 }),
        brings: 208001,
    },
    {
        news: 'a bout is decided',
        kind: 'liansaitaotai',
        tell: () => receive(281027, long(3)),
        brings: 'LianSaiResultDialog',
    },
    {
        news: 'the goddess comes',
        kind: 'jiutian',
        tell: () => receive(250007, Math.floor(DateUtil.serverNow() / 1000)),
        brings: 'H5HomeJiuTianNvShen',
    },
    {
        news: 'all treasures of a map are found and others come',
        kind: 'HLMJ',
        tell() {
            for (const summaryCount of [100, 3]) receive(11031, { roleId: long(7), summaryCount, specialList: [] });
        },
        brings: [11033, 11030],
    },
])('acts when $news, whatever page is open, and only there', ({ kind, tell, brings }) => {
    const heard = (event: Kind | null): unknown[] => {
        enter(event);
        tell();
        clock.advance(1500);
        return [...sent, ...opened.filter(name => uim.getUI(UIType[name]))];
    };
    expect([heard(null), heard(kind)]).toEqual([[], [brings].flat()]);
});

it.each([0, INSTANCE])(
    'shows the tower once the player has left it, even if the server still names instance %i',
    cfgId => {
        enter('lunhuita');
        checkDialogShow(HERE, null);
        receive(240007, { state: 1, cfgID: 1 });
        const isOpen = (): boolean => uim.getUI(UIType.LunhuitaPop) !== undefined;
        const before = isOpen();
        const { createTime } = gd.arpgInst;
        receive(71001, { cfgId, dupstate: 0, createTime: cfgId && createTime, endTime: 0 });
        gd.map.curMapId = OUTSIDE;
        checkDialogShow(OUTSIDE, null);
        expect([before, isOpen()]).toEqual([false, true]);
    },
);

it('shows the end of a tower to no other role of the account', () => {
    enter('lunhuita');
    checkDialogShow(HERE, null);
    receive(240007, { state: 1, cfgID: 1 });
    DataManager.Instance.forget();
    gd.map.curMapId = OUTSIDE;
    checkDialogShow(OUTSIDE, null);
    expect(uim.getUI(UIType.LunhuitaPop)).toBeUndefined();
});

it('keeps what a new game tells before its map comes, and nothing of the last one', () => {
    enter('zanzhutiaozhan');
    receive(71056, { monsterTimes: 1, monsterCount: 7 });
    receive(71001, { cfgId: INSTANCE, dupstate: 1, createTime: 5, endTime: 9 });
    const forgotten = gd.arpgInst.jianjiMonsterInfo;
    receive(71056, { monsterTimes: 1, monsterCount: 9 });
    checkDialogShow(HERE, null);
    expect([forgotten, gd.arpgInst.jianjiMonsterInfo?.monsterCount]).toEqual([null, 9]);
});

/** What can be read somewhere in a view. */
function textOf(view: unknown): string {
    if (view instanceof Label) return view.visible ? view.text : '';
    return view instanceof Group && view.visible ? view.children.map(textOf).join(' ') : '';
}

it.each<{ news: string; kind: Kind; tell: () => void; says: string }>([
    {
        news: 'that the next floor is open',
        kind: 'lunhuita',
        tell: () => receive(240007, { state: 0, cfgID: 1 }),
        says: '前往下一关',
    },
    {
        news: "that the floor's boss has fallen",
        kind: 'TAN_MI_HUOQILIN',
        tell: () => receive(208003, { duplicateId: INSTANCE, rewardState: 1 }),
        says: '首领：1/1',
    },
    {
        news: 'how long the palace has been held by now',
        kind: 'liansaitaotai',
        tell: () =>
            receive(281014, { unions: [{ unionId: long(3), unionName: '桃园', score: 43_000 }], unionId: long(3) }),
        says: '占领时间：53秒',
    },
    {
        news: 'how long a guardian is still away',
        kind: 'jiutian',
        tell: () => receive(250008, [{ mcid: 260009, time: 40, exit: 0 }]),
        says: '00:00:30',
    },
    { news: 'what was dealt', kind: 'jixiantiaozhan', tell: () => receive(290009, long(5000)), says: '5000' },
    {
        news: 'how many monsters are left',
        kind: 'zanzhutiaozhan',
        tell: () => receive(71056, { monsterTimes: 1, monsterCount: 7 }),
        says: '7/12',
    },
    {
        news: 'who has dealt most to the lord of guilds',
        kind: 'bhlz',
        tell: () =>
            receive(157002, {
                unionRankList: [{ rank: 1, unionId: long(3), unionName: '桃园', totalHurt: long(9) }],
                playerRankList: [],
            }),
        says: '桃园',
    },
])('still tells $news when its page is opened later', ({ kind, tell, says }) => {
    const isTold = (): boolean => {
        clock.advance(10_000);
        uim.show(UIType.H5RightActiveCtrl);
        screen.frame(0);
        return textOf((uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl).ui).includes(says);
    };
    enter(kind);
    const before = isTold();
    uim.hide(UIType.H5RightActiveCtrl);
    tell();
    expect([before, isTold()]).toEqual([false, true]);
});
