import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';
import { MainUICtrlB } from '../widgets/MainUICtrlB';

const [ATTRIBUTES, ENDLESS] = [42976, 1178];
const [FIGHTS, WALKS, STOPS] = [1, 2, 3];
const screen = await openScreen();
const scene = await loadScene('Hud');
let place: Group | null = null;

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'quiet');
    screen.frame();
});

it('opens the figures with the level that they need, and closes them where a map has none', () => {
    cm.global[ATTRIBUTES] = { value: '10' }; // from level 10 on
    const map = cm.map[gd.map.curMapId];
    const isOpen = (id: number, data?: unknown): boolean => {
        gd.arpgInst.sendNotif(id as never, data as never);
        screen.frame();
        return uim.getUI(UIType.AttrInfoUI) !== undefined;
    };
    gd.player.level = 9;
    expect(isOpen(Notif.mapEntered)).toBe(false);
    gd.player.level = 10;
    expect(isOpen(Notif.levelUp)).toBe(true);
    Object.assign(map ?? {}, { information: 1 });
    expect(isOpen(Notif.mapEntered)).toBe(false);
    expect(isOpen(Notif.reliveDialogToggled, true)).toBe(true); // the player lives again
    Object.assign(map ?? {}, { information: 0 });
});

it('says that the player fights by himself, unless he fights without end', () => {
    const root = uim.getUI(UIType.MainUICtrlB);
    if (!(root instanceof MainUICtrlB)) return expect.fail('There is no main screen');
    const says = (state: number, isEndless: boolean): boolean => {
        gd.player.settingDic[ENDLESS] = { id: ENDLESS, state: isEndless, state1: false, value: 0, value2: 0 };
        gd.arpgInst.sendNotif(Notif.autoModeChanged, state);
        return root.autoSign.autoEff?.visible === true;
    };
    expect(says(FIGHTS, false)).toBe(true);
    expect(says(STOPS, false)).toBe(false);
    expect([says(FIGHTS, true), says(FIGHTS, true)]).toEqual([false, false]); // told twice
    const turned = (state: boolean): boolean => {
        gd.player.settingDic[ENDLESS] = { id: ENDLESS, state, state1: false, value: 0, value2: 0 };
        gd.player.sendNotif(Notif.settingChanged, ENDLESS);
        return root.autoSign.autoEff?.visible === true;
    };
    expect([turned(false), turned(true)]).toEqual([true, false]); // in the middle of the fight
});

it('jumps to the NPC of the task by a tap on the sign, but lets taps through while the player walks elsewhere', () => {
    const root = uim.getUI(UIType.MainUICtrlB);
    if (!(root instanceof MainUICtrlB)) return expect.fail('There is no main screen');
    const jumps: number[] = [];
    gd.task.jumpToNpc = () => void jumps.push(gd.arpgInst.findNPCid);
    const walk = (findNPCid: number): void => {
        Object.assign(gd.arpgInst, { findNPCid });
        Object.assign(gd.task, { ingTaskid: { id: 7, type: 1, state: 3, goalDataList: [] } });
        gd.arpgInst.sendNotif(Notif.autoModeChanged, WALKS);
        screen.tap(640, 480);
    };
    cm.task[7] = row('task', { id: 7, tnpc: 103 });
    for (const npc of [0, 103, 104, 0]) walk(npc);
    expect(jumps).toEqual([103]);
});

it('lets the tasks come back where they were once the player lives again, not over the list of fight modes', () => {
    const [root, bar] = [uim.getUI(UIType.MainUICtrlB), uim.getUI(UIType.H5HomeUIDownCtrl)];
    Logic.showReliveDialog(new UIData());
    Logic.hideReliveDialog();
    const tasks = uim.getUI(UIType.H5RightActiveCtrl);
    const parts = root?.parent?.children ?? [];
    expect([parts.find(part => part === tasks || part === bar), Reflect.get(root ?? {}, 'taskview')]).toEqual([
        tasks,
        tasks,
    ]);
});
