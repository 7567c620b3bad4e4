import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import { type GradeRank, GradeRankRender } from './GradeRankRender';
import type { JiangLiAlert } from './JiangLiAlert';
import type { BoxReward } from './JiangLiRender';
import type { RewardShow } from './RewardShow';
import type { YJMLCResultDialog } from './YJMLCResultDialog';

const screen = await openScreen();
const scene = await loadScene('Results');
let place: Group | null = null;
const sent: unknown[][] = [];

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'a reward');
    uim.hideAllUI();
    sent.length = 0;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
});

it('adds a prize for everybody after ten places', () => {
    const places = (box: number, count: number): BoxReward[] =>
        (uim.show(UIType.JiangLiAlert, new UIData(box, count)) as JiangLiAlert).list_reward.items.source as BoxReward[];
    const few = places(2036, 10);
    expect([few.length, few[9]]).toEqual([10, { rank: 10, boxid: 2045, canyu: false }]);
    expect(places(2049, 11)[10]).toEqual({ rank: 11, boxid: 2059, canyu: true });
});

it('claims a reward of the second track as such', () => {
    const reward = uim.show(UIType.RewardShow, new UIData({ activityid: 77, goal: 9 }, 0, 1, {}, 5)) as RewardShow;
    const { x, y } = reward.btn_left.toStage(20, 20);
    screen.tap(x, y);
    expect(sent).toEqual([[4001, 77, 2, 9, 1]]);
});

it('leaves the battlefield once, half a minute after the world boss has fallen', () => {
    cm.sjboss = { 1: row('sjboss', { reward: '2001#9' }), 11: row('sjboss', { reward: '2003#1' }) };
    const entry = { rank: 1, rId: Long.from(7), roleName: '徐庶', totalHurt: Long.from(10) };
    gd.boss.worldBossResultHurtRank = { playerRankList: [entry, null], selfHurt: Long.Zero };
    gd.player.uid = Long.from(8);
    const view = uim.show(UIType.YJMLCResultDialog) as YJMLCResultDialog;
    const [reward] = view.list_reward.items.source as { itemId: number }[];
    expect([view.txt_rank.text, reward?.itemId]).toEqual(['我的排行：未上榜', 2003]);
    for (let second = 0; second < 28; second++) screen.frame(1000);
    expect([view.txt_time.text, sent]).toEqual(['(1)秒', []]);
    for (let second = 0; second < 5; second++) screen.frame(1000);
    expect([uim.getUI(UIType.YJMLCResultDialog), sent]).toEqual([undefined, [[71003]]]);
});

it.each([
    { of: 'the border battle', ui: UIType.BiqiOverDialog },
    { of: 'the world boss', ui: UIType.YJMLCResultDialog },
    { of: 'the lord of guilds', ui: UIType.UnionLzResultDialog, data: { unionRankList: [], playerRankList: [] } },
])('leads nobody out of the next instance with the result of $of', ({ ui, data }) => {
    uim.show(ui, new UIData(data));
    gd.arpgInst.createTime++; // the same one has been entered again
    for (let second = 0; second < 60; second++) screen.frame(1000);
    expect(sent.filter(([id]) => id === 71003)).toEqual([]);
});

it.each<{ what: string; data: Partial<GradeRank>; says: string }>([
    { what: 'a free place', data: { msg: null }, says: '虚位以待\n需要1000' },
    { what: 'a level', data: { type: 430 }, says: '<b>张\n3重90级' },
    { what: 'plain score', data: { type: 9999 }, says: '<b>张\n90' },
    { what: 'only the name', data: { type: 20009 }, says: '<b>张' },
    { what: 'hunts of others', data: { type: 4200 }, says: '<b>张' },
    { what: 'own hunts', data: { type: 4200, isSelf: true, nextScore: 100 }, says: '<b>张\n距离上一名10次' },
    {
        what: 'far behind',
        data: { type: 42, isSelf: true, nextScore: 12_000_090 },
        says: '<b>张\n距离上一名\n12000000',
    },
    { what: 'own first place', data: { type: 42, isSelf: true }, says: '<b>张\n90' },
])('tells of $what in a ranking', ({ data, says }) => {
    cm.zhuansheng = { 2: row('zhuansheng', { level: 3 }) };
    const msg = { roleName: '<b>张', param: Long.from(90), rein: 2 };
    const config = { showReward: '', rankNeedDesc: '需要1000' };
    const cell = new GradeRankRender();
    cell.data = { config, index: 4, type: 44, msg, ...data };
    expect(cell.txt_name.text).toBe(says);
    cell.dispose();
});
