import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { BagModel } from '#net/messages/groups/BagModel';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { LunhuitaModel } from '#net/messages/groups/LunhuitaModel';
import { Long } from '#net/messages/Long';
import { NetManager } from '#net/NetManager';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { ITEM } from '../../../content/tables/items/ids';
import { BOOK } from '../../../practice/features/treasureVault/content';
import { REASON } from '../../../practice/game/role/Bag';
import { playGame } from '../../../tests/harness/game';
import type { ShiMuShaoZhuBtnGroup } from '../../boss/defence/ShiMuShaoZhuBtnGroup';
import type { ShiMuShaoZhuPanel } from '../../boss/defence/ShiMuShaoZhuPanel';
import type { LunhuitaPanel } from '../../boss/reincarnation/LunhuitaPanel';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import { H5CbtDugBookCtrl } from './H5CbtDugBookCtrl';
import { H5HomeShenYuan } from './H5HomeShenYuan';
import { LunHuiTaCtrl } from './LunHuiTaCtrl';

const [GUARDS, TOWERS, CAVE, TRIAL, ROAD, DEN] = [160014, 160160, 160041, 160011, 160012, 28103];
const game = await playGame();
NetManager.Instance.rememberServer();
Object.assign(js_gameVars, { username: 'tester1' });
Object.assign(gd.serv, { loginName: 'tester1' });
Vars.token = 'tok-tester1';
game.role.role.level = 10;
gd.player.level = 10;

const panel = (): H5RightActiveCtrl => uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
const tracker = (): string => panel().ui?.constructor.name ?? '';
const isOpen = (...types: number[]): boolean[] => types.map(type => Boolean(uim.getUI(type)));

function enter(id: number): void {
    DuplicateModel.ins().send2(id);
    game.play(1500);
}

function fall(): void {
    const { role, server } = game;
    role.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(role), role, role);
    game.play(500);
}

/** The line is lost; the player waits for the question and goes on. */
function loseLine(): void {
    for (const session of [...game.server.sessions]) session.cut();
    game.play(4000);
    const button = AlertDlgManager.ins.all[0]?.btn_cancel ?? expect.fail('Nobody is asked');
    const { x, y } = button.toStage(button.width / 2, button.height / 2);
    game.screen.tap(x, y);
    game.play(3000);
}

const DEFENCE = [UIType.ShiMuShaoZhuBtnGroup, UIType.ShiMuShaoZhuPanel];

it('lets the player open the chests of a vault with a tap on each', () => {
    game.role.bag.give(BOOK, 1, true);
    game.server.bagChanged(game.role, REASON.plain);
    const book = game.role.bag.things.find(({ itemId }) => itemId === BOOK);
    BagModel.ins().send4(1, BOOK, Long.createLongFromNumber(book?.lid ?? 0), 0);
    game.play(1500);
    const { ui } = panel();
    expect(ui instanceof H5CbtDugBookCtrl && ui.txt_ykq.text).toBe('当前已开启宝箱：0');
    for (const type of [UIType.GameMemoryDialog, UIType.ChatPagePanel]) uim.hide(type); // greetings
    game.travel(gd.map.curMapId, 22, 22);
    game.screen.tap(...game.at(22, 19.5));
    game.until(() => gd.cangbaotu.bookDugIndexs.length > 0);
    DuplicateModel.ins().send3();
    game.play(1500);
    expect([tracker(), gd.cangbaotu.bookItemid]).toEqual(['', 0]);
});

it('follows a defence through death and a cut line, and is gone outside', () => {
    enter(GUARDS);
    expect([gd.map.curMapId, tracker(), isOpen(...DEFENCE)]).toEqual([GUARDS, 'H5ShiMuShaoZhu', [true, true]]);
    const { createTime, endTime } = gd.arpgInst;
    fall();
    game.play(6000);
    expect([game.role.hp > 0, gd.map.curMapId, tracker()]).toEqual([true, GUARDS, 'H5ShiMuShaoZhu']);
    loseLine();
    expect([gd.map.curMapId, tracker(), isOpen(...DEFENCE)]).toEqual([GUARDS, 'H5ShiMuShaoZhu', [true, true]]);
    expect([gd.arpgInst.createTime, gd.arpgInst.endTime]).toEqual([createTime, endTime]);
    DuplicateModel.ins().send3();
    game.play(1500);
    expect([tracker(), isOpen(...DEFENCE), gd.arpgInst.cfgId]).toEqual(['', [false, false], 0]);
});

it('changes with the instance, from one to the next', () => {
    enter(TOWERS);
    expect([tracker(), isOpen(UIType.ChuanqitafangBtnGroup)]).toEqual(['H5Chuanqitafang', [true]]);
    game.tapOn(panel().btn_exit);
    expect(AlertDlgManager.ins.all).toHaveLength(1); // whether to leave: nobody asks that elsewhere
    enter(TRIAL);
    expect([gd.arpgInst.cfgId, isOpen(UIType.ChuanqitafangBtnGroup)]).toEqual([TRIAL, [false]]);
    expect(AlertDlgManager.ins.all).toHaveLength(0);
    enter(CAVE);
    expect(gd.arpgInst.cfgId).toBe(CAVE);
    DuplicateModel.ins().send3();
    game.play(1500);
    expect(tracker()).toBe('');
});

it('tells at once how far the abyss is, and who has dealt most', () => {
    game.role.bag.give(ITEM.token, 1, true);
    DuplicateModel.ins().send77(1);
    game.play(1500);
    const { ui } = panel();
    expect(ui instanceof H5HomeShenYuan && ui.txt_wave.text).toBe('第1层怪物剩余：6/6');
    expect(isOpen(UIType.ShenYuanRankCtrl)).toEqual([true]);
    game.server.instances.of(game.role)?.end(0);
    game.play(2000);
    expect(ui instanceof H5HomeShenYuan && ui.txt_time.text).toMatch(/00:00:2\d$/); // until everybody is put out
    AlertDlgManager.ins.destroy();
    DuplicateModel.ins().send3();
    game.play(1500);
    expect([tracker(), isOpen(UIType.ShenYuanRankCtrl)]).toEqual(['', [false]]);
});

it('has the window of the tower make room for the fight, and come back after it', () => {
    uim.show(UIType.LunhuitaPop);
    game.play(500);
    game.tapOn(((uim.getUI(UIType.LunhuitaPop) as PopCommon).page as LunhuitaPanel).btn_go, 1500);
    expect([tracker(), isOpen(UIType.LunhuitaPop)]).toEqual(['LunHuiTaCtrl', [false]]);
    game.server.instances.of(game.role)?.end(0);
    game.play(1500);
    expect([gd.arpgInst.cfgId, isOpen(UIType.LunhuitaPop)]).toEqual([0, [true]]);
    expect(AlertDlgManager.ins.all.map(({ txt_decs }) => txt_decs.text)).toEqual(['挑战失败，副本已结束。']);
    AlertDlgManager.ins.destroy();
    uim.hide(UIType.LunhuitaPop);
});

it('leads on from a cleared floor also after a line that was lost over its end', () => {
    LunhuitaModel.ins().send3();
    game.play(1500);
    game.server.instances.of(game.role)?.end(1);
    loseLine();
    const { ui } = panel();
    expect(ui instanceof LunHuiTaCtrl && ui.txt_go.visible).toBe(true);
    DuplicateModel.ins().send3();
    game.play(1500);
    enter(CAVE);
    game.server.instances.of(game.role)?.end(1);
    loseLine();
    expect(isOpen(UIType.ResultPop)).toEqual([true]);
    game.play(6000);
    expect(gd.arpgInst.cfgId).toBe(CAVE + 1);
    DuplicateModel.ins().send3();
    game.play(1500);
});

it('shows a lost fight over everything that is open, and nothing over that', () => {
    game.role.role.level = 15; // of whom the fallen are still advised
    enter(ROAD);
    uim.show(UIType.BagPop);
    fall();
    const open = baseLayer.popLayer.children.map(view => view.constructor.name);
    expect(open.slice(-2)).toEqual(['BagPop', 'TongTianLuResultPop']);
    expect(AlertDlgManager.ins.all).toHaveLength(0);
    game.play(7000);
    expect([gd.map.curMapId === ROAD, uim.getUI(UIType.TongTianLuResultPop)]).toEqual([false, undefined]);
    uim.hide(UIType.BagPop);
});

it('tells how an instance without a window of its own has ended, until that is read', () => {
    enter(GUARDS);
    const ward = [...game.server.world.fieldOf(game.role).monsters.values()].find(({ isWard }) => isWard);
    if (!ward) return expect.fail('Nothing is guarded');
    ward.hp = 0;
    game.server.world.fights.deaths.fell(game.server.world.fieldOf(game.role), ward, ward);
    game.play(35_000);
    expect(gd.map.curMapId).not.toBe(GUARDS);
    const told = AlertDlgManager.ins.all.map(({ txt_decs }) => txt_decs.text);
    expect(told).toContain('挑战失败，副本已结束。\n获得：绑定金币×200');
    AlertDlgManager.ins.destroy();
});

it('lets the player out of a boss whose map is open to all, too', () => {
    enter(DEN);
    expect([gd.arpgInst.cfgId, panel().btn_exit.visible]).toEqual([DEN, true]);
    game.tapOn(panel().btn_exit);
    game.tapOn(AlertDlgManager.ins.all[0]?.btn_agree ?? expect.fail('Nobody is asked'), 1500);
    expect([gd.arpgInst.cfgId, panel().btn_exit.visible]).toEqual([0, false]);
});

it('begins a defence anew, whatever the last one has left', () => {
    enter(GUARDS);
    game.server.instances.of(game.role)?.begin();
    game.play(500);
    DuplicateModel.ins().send3();
    game.play(1500);
    enter(GUARDS);
    const state = uim.getUI(UIType.ShiMuShaoZhuPanel) as ShiMuShaoZhuPanel;
    const buttons = uim.getUI(UIType.ShiMuShaoZhuBtnGroup) as ShiMuShaoZhuBtnGroup;
    expect([state.label_enemy.text, buttons.img_tips_start.visible]).toEqual(['0', true]);
});
