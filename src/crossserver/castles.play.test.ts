import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Long } from '#net/messages/Long';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { nextSiege } from '../../practice/features/castle/week';
import { AFTER, CITY, PALACE } from '../../practice/features/citySiege/content';
import { playGame } from '../../tests/harness/game';
import type { ActivityKFSBK } from '../activity/castle/ActivityKFSBK';
import type { ActivitySBK } from '../activity/castle/ActivitySBK';
import type { ActivitySBKFPAlert } from '../activity/castle/ActivitySBKFPAlert';
import type { ActivitySBKFPAlert2 } from '../activity/castle/ActivitySBKFPAlert2';
import type { ActivitySBKFPRender1 } from '../activity/castle/ActivitySBKFPRender1';
import type { ActivitySBKFPRender2 } from '../activity/castle/ActivitySBKFPRender2';
import type { H5HomeUIDownCtrl } from '../hud/bars/H5HomeUIDownCtrl';
import type { H5RightActiveCtrl } from '../hud/side/H5RightActiveCtrl';
import type { H5HomeSBCCtrl1 } from '../hud/trackers/H5HomeSBCCtrl1';
import type { H5HomeSBCCtrl2 } from '../hud/trackers/H5HomeSBCCtrl2';
import type { H5HomeSbkCtrl } from '../hud/trackers/H5HomeSbkCtrl';
import { NpcDialog2 } from '../task/npc/NpcDialog2';

const [CASTLE, CASTLE_MAP] = [1026, 1025];
const game = await playGame();
const { server, role } = game;
role.role.level = gd.player.level = 10;
for (const { itemId, count } of server.data.guilds.price) role.bag.give(itemId, count, true);
server.guilds.found(role, '桃园义社', true, 1);
server.bagChanged(role, 0);
game.play(7000); // what greets the player

/** The client's clock follows the server's. */
function goTo(date: number): void {
    server.clock.startedAt += date - server.date;
    gd.serv.heart(Long.createLongFromNumber(server.date));
    game.play(1500);
}

/** Walks up to somebody and takes the first thing that he offers. */
function choose(npc: number): void {
    for (const type of [UIType.UnionPop, UIType.MengZhuLingPop]) if (uim.getUI(type)) uim.hide(type); // news of the guild
    const { map = 0, x = 0, y = 0 } = server.world.placeOfNpc(npc) ?? {};
    if (role.role.map === map) game.travel(map, x, y + 1);
    else server.world.moveTo(role, map, x, y + 1);
    game.play(1500);
    game.screen.tap(...game.at(x, y - 1));
    const { children } = baseLayer.getLayerByUIType(UILayer.npcDialogs);
    const talk = (): NpcDialog2 | undefined => children.find(one => one instanceof NpcDialog2);
    game.until(() => talk() !== undefined);
    talk()?.checkDialogShow(0);
}

/** The leader gives the second part of the spoils to the first member; answers how it is called before and after. */
function shareOut(): string[] {
    const window = uim.getUI(UIType.ActivitySBKFPAlert) as ActivitySBKFPAlert;
    const part = window.list_item.getCell(1) as ActivitySBKFPRender1;
    const shown = (): string => `${part.txt_name.text} ${part.txt_state.text}`;
    game.tapOn(part);
    const before = shown();
    game.tapOn((window.list_member.getCell(0) as ActivitySBKFPRender2).btn_fp);
    game.tapOn(AlertDlgManager.ins.all[0]?.btn_agree ?? expect.fail('Nobody is asked'));
    return [before, shown()];
}

const tracker = (): unknown => (uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl).ui;

it('storms the castle on the day of the siege, for a score that is paid and for the guild', () => {
    gd.inst.sendReqEnterArpgMapMessaged(CASTLE);
    game.play(1000);
    expect(gd.map.curMapId).not.toBe(CASTLE_MAP);
    goTo(nextSiege(server.date));
    choose(9913); // at the entrance
    game.until(() => gd.map.curMapId === CASTLE_MAP);
    role.hp = role.maxHp = 1e9;
    choose(9911); // at the palace's gate
    game.play(1500);
    expect([role.x, role.y]).toEqual([28, 20]);
    const ui = tracker() as H5HomeSbkCtrl;
    const run = server.instances.of(role) ?? expect.fail('It is closed');
    const seat = run.seats.get(role.lid) ?? expect.fail('The player has no seat');
    run.score(seat, 5000);
    game.play(500);
    expect([ui.txt_myrank.text || ui.img_rank.source, ui.txt_myscore.text, ui.txt_jifen.text]).toEqual([
        'hgfight_rank_icon1',
        expect.stringMatching(/^50\d\d$/), // the palace brings a point each second
        expect.stringMatching(/^50\d\d\/100$/),
    ]);
    game.tapOn(ui.btn1);
    game.tapOn(ui.txt_get);
    expect(gd.inst.sbkScore?.hasReward).toEqual([1]);
    run.end(role.side);
    game.play(500);
    expect(AlertDlgManager.ins.all.map(({ txt_decs }) => txt_decs.text)).toEqual(['攻城结束，桃园义社占领了王城。']);
    AlertDlgManager.ins.destroy();
    goTo(nextSiege(server.date) + 3_600_000);
    expect(server.guilds.of(role.role)?.castle).toBeGreaterThan(0);

    uim.show(UIType.ShaChengJuanXianPop, new UIData(undefined, 1));
    game.play(500);
    game.tapOn(((uim.getUI(UIType.ShaChengJuanXianPop) as PopCommon).page as ActivitySBK).btn_fp);
    expect(shareOut()).toEqual(['百宝匣 暂未分配', '百宝匣 已分配']);
    expect(role.role.mails?.some(({ title }) => title === '王城战利品')).toBe(true);
    for (const type of [UIType.ActivitySBKFPAlert, UIType.ShaChengJuanXianPop]) uim.hide(type);
});

it('takes the city between servers: first the flag, then the palace', () => {
    const sunday = nextSiege(server.date) + 86_400_000;
    goTo(sunday);
    Logic.deliverToFindNpc(20036);
    const calls = (): number => gd.assist.dataList.length;
    expect(calls()).toBe(1);
    game.until(() => gd.map.curMapId === CITY);
    game.play(4000);
    expect(calls()).toBe(0);
    const ui = (): H5HomeSBCCtrl1 => tracker() as H5HomeSBCCtrl1; // made anew by news of the siege
    const shown = (): string[] =>
        [ui().txt_name, ui().txt_time1, ui().txt_time2].map(({ text }) => text.replace(/\d/g, '0'));
    expect(shown()).toEqual(['当前占领：无', '武帝城旗帜刷新倒计时\n00:00:00', 'Boss刷新倒计时\n00:00:00']);
    goTo(sunday + AFTER.boss);
    game.play(3500);
    expect([ui().txt_desc.text, ...shown()]).toEqual(['前往夺取旗帜', '当前占领：无', '', 'Boss刷新倒计时\n已刷新']);
    const field = server.world.fieldOf(role);
    for (const monster of [...field.monsters.values()]) {
        monster.hp = 0;
        server.world.fights.deaths.fell(field, monster, role);
    }
    game.travel(CITY, PALACE.x, PALACE.y);
    game.play(15_000);
    expect(shown()).toEqual(['当前占领：S0.桃园义社', '武帝城旗帜已摧毁\n快去占领皇宫', 'Boss刷新倒计时\n00:00:00']);
    const panel = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
    game.tapOn(panel.btn_5);
    expect((tracker() as H5HomeSBCCtrl2).txt_score.text).toMatch(/^我的积分：5\d\d$/);
    goTo(sunday + 1_800_000);
    expect([role.role.mails?.some(({ title }) => title === '武帝城'), tracker()]).toEqual([true, null]);
    expect(AlertDlgManager.ins.all.map(({ txt_decs }) => txt_decs.text)).toEqual(['攻城结束，桃园义社占领了武帝城。']);
    AlertDlgManager.ins.destroy();

    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    game.tapOn(bar.fenpei);
    const all = uim.getUI(UIType.ActivitySBKFPAlert2) as ActivitySBKFPAlert2;
    expect([all.list_item.items.length, all.txt_time.text]).toEqual([5, expect.stringMatching(/^奖励分配时间：119:/)]);
    uim.hide(UIType.ActivitySBKFPAlert2);
    uim.show(UIType.ActivityKFSBKPop);
    game.play(500);
    expect(gd.union.sbkCurPersonList.map(one => String(one?.score))).toEqual([expect.stringMatching(/^5\d\d$/)]);
    game.tapOn(((uim.getUI(UIType.ActivityKFSBKPop) as PopCommon).page as ActivityKFSBK).btn_fp);
    expect(shareOut()).toEqual(['百宝匣 暂未分配', '百宝匣 已分配']);
    const window = uim.getUI(UIType.ActivitySBKFPAlert) as ActivitySBKFPAlert;
    const talismans = window.list_item.getCell(0) as ActivitySBKFPRender1;
    game.tapOn(talismans);
    game.tapOn(window.btn_send);
    expect([talismans.txt_state.text, gd.union.unionRedPackList.at(-1)?.money]).toEqual(['已分配', 600]);
});
