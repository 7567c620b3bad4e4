import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { getInstanceType } from '#core/logic/getInstanceType';
import { Notif } from '#core/Notif';
import { HomeRightActiveType } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { Long } from '#net/messages/Long';
import { isOverMap } from '#ui/underPoint';
import { playGame } from '../../../tests/harness/game';
import type { H5RightActiveCtrl } from './H5RightActiveCtrl';

const game = await playGame();
const panel = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
const HERE = gd.map.curMapId;
const [STRONGHOLDS, LADDER] = [121316, 121411];
const CART = Long.createLongFromNumber(7);

function tap(control: Control): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(200);
}

beforeEach(() => {
    uim.hide(UIType.GameMemoryDialog); // what greets the player
    delete cm.mapPlay[HERE];
    for (const setting of [41731, 43053, 43487]) cm.global[setting] = { value: '' };
    Object.assign(gd.arpgInst, { cfgId: 0 });
});

const besieged = (state: number) => (): void => void Object.assign(gd.kuafusbk, { kfSbkInfo: { state } });

it.each<{ what: string; map?: number; set?: () => void; kind: keyof typeof HomeRightActiveType | -1 }>([
    { what: 'a common map', kind: -1 },
    { what: 'a map that is an event', map: 1025, kind: 'sbk' },
    { what: 'the way of the escorts without a cart', map: 121003, kind: -1 },
    { what: 'the way of the escorts', map: 121003, set: () => Object.assign(gd.yabiao, { lid: CART }), kind: 'yabiao' },
    { what: 'a castle in peace', map: 121379, set: besieged(0), kind: -1 },
    { what: 'a castle under siege', map: 121379, set: besieged(1), kind: 'shenbingcheng' },
    { what: 'an instance', set: () => enter(HomeRightActiveType.biqi), kind: 'biqi' },
    { what: 'an instance without an event', set: () => enter(22), kind: -1 },
    {
        what: 'an instance on a map of its own type',
        set: () => {
            enter(HomeRightActiveType.biqi);
            cm.mapPlay[HERE] = row('mapPlay', { mapType: 30 });
        },
        kind: 'FireMonkey',
    },
    {
        what: 'a map that two settings list',
        set: () => {
            for (const setting of [41731, 43487]) cm.global[setting] = { value: `5#${HERE}` };
        },
        kind: 'yuHuaShiLian',
    },
])('knows $what', ({ map = HERE, set, kind }) => {
    set?.();
    expect(getInstanceType(map)).toBe(kind === -1 ? -1 : HomeRightActiveType[kind]);
});

function enter(duplicateType: number): void {
    cm.duplicate[1] = row('duplicate', { id: 1, mapId: HERE, duplicateType });
    gd.arpgInst.cfgId = 1;
}

it('turns its pages in a circle, and keeps the place of the chosen tab', () => {
    const shown = (): string[] =>
        Object.entries({ task: panel.taskGroup, team: panel.teamGroup, near: panel.grp_1, event: panel.activeGroup })
            .filter(([, group]) => group.visible)
            .map(([name]) => name);
    const turn = (): string[] => {
        tap(panel.btn_toggle);
        return shown();
    };
    panel.checkShowUI();
    expect([shown(), turn(), turn()]).toEqual([['task'], ['near'], ['task']]);
    tap(panel.btn_1);
    expect([shown(), turn()]).toEqual([['team'], ['near']]);
    expect(gd.player.killMonsterSet).toBe(true);
    enter(HomeRightActiveType.jiutian);
    panel.checkShowUI();
    expect([shown(), turn(), turn(), turn()]).toEqual([['event'], ['team'], ['near'], ['event']]);
    tap(panel.btn_4);
    gd.arpgInst.cfgId = 0;
    gd.map.curMapId = STRONGHOLDS; // opens on its second tab
    panel.checkShowUI();
    expect([shown(), panel.radioGrp.selection]).toEqual([['event'], panel.btn_5]);
    gd.map.curMapId = HERE;
    panel.checkShowUI();
    expect(shown()).toEqual(['task']);
});

it('keeps the tab lit that it shows where no other one can be chosen', () => {
    enter(HomeRightActiveType.kuafuwzzb);
    panel.checkShowUI();
    tap(panel.btn_4);
    gd.map.curMapId = LADDER;
    tap(panel.btn_5);
    expect([panel.radioGrp.selection, panel.gro.visible]).toEqual([panel.btn_4, true]);
    gd.map.curMapId = HERE;
});

it('folds away by its handle, and when the main screen makes room', () => {
    tap(panel.btn_shrink);
    expect([panel.isShow, panel.grp_main.x, panel.grp_body.visible]).toEqual([false, -239, false]);
    tap(panel.btn_shrink);
    expect([panel.isShow, panel.grp_main.x, panel.grp_body.visible]).toEqual([true, 0, true]);
    for (const main_show of [true, true, false]) {
        gd.player.main_show = main_show;
        gd.player.sendNotif(Notif.mainShowChanged);
        game.play(200);
        expect(panel.isShow).toBe(!main_show);
    }
});

it('leaves the map beside it to the player', () => {
    const onMap = (x: number): boolean => {
        const place = panel.toStage(x, 60);
        return isOverMap(place.x, place.y);
    };
    expect([60, 300, 420].map(onMap)).toEqual([false, true, true]);
});

it('tells of other servers also when the news came before the panel was there', () => {
    Object.assign(gd.kuafu, { iskuafu: true, kuafuTips: true });
    cm.global[42772] = { value: '0|1' };
    panel.refr();
    expect([Boolean(uim.getUI(UIType.KuafuNotice)), gd.kuafu.kuafuTips]).toEqual([true, false]);
    uim.hide(UIType.KuafuNotice);
});

it('stays folded away when the player lives again', () => {
    const folded = (): unknown[] => {
        const { isShow, grp_body } = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
        return [isShow, grp_body.visible];
    };
    tap(panel.btn_shrink);
    Logic.showReliveDialog(new UIData());
    Logic.hideReliveDialog();
    game.play(200);
    expect(folded()).toEqual([false, false]);
});
