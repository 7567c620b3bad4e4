import { beforeEach, expect, it } from 'vitest';
import { NpcStoreDialog } from '#bag/warehouse/NpcStoreDialog';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { registry } from '#world/ai/registry';
import { above } from '#world/scene/above';
import { playGame } from '../../../tests/harness/game';
import { TaskState, TaskType } from '../model/taskTypes';
import type { TaskPanelCtrl } from '../panel/TaskPanelCtrl';
import { NpcDeliverAndWaygetDialog } from './NpcDeliverAndWaygetDialog';
import type { NpcDialog2 } from './NpcDialog2';
import { NpcDlvAndWgItem } from './NpcDlvAndWgItem';

const [TOWN, FIELD] = [10010, 103];
/** One is spoken to from the next cell, the other from afar. */
const COURIER = { id: 110, from: [29, 53] } as const;
const SCOUT = 121;
const SMITH = { id: 105, from: [18, 32] } as const;
const GUARD = { id: 112, from: [29, 55] } as const;

let game: Awaited<ReturnType<typeof playGame>>;
const talk = (): NpcDeliverAndWaygetDialog | null => {
    const [dialog] = baseLayer.getLayerByUIType(UILayer.npcDialogs).children;
    return dialog instanceof NpcDeliverAndWaygetDialog ? dialog : null;
};

interface Somebody {
    id: number;
    from: readonly [number, number];
}

/** Taps the figure of somebody on the map. */
function address({ id, from }: Somebody): void {
    game.travel(TOWN, ...from);
    game.play(1000);
    const npc = Object.values(registry.npcs()).find(({ npcObject }) => npcObject.npcid === id);
    if (!npc) throw new Error(`NPC ${id} is not in view`);
    game.screen.tap(...game.at(npc.gridX, npc.gridY - 1));
}

/** Waits until he speaks. */
function speakTo(somebody: Somebody): NpcDeliverAndWaygetDialog {
    address(somebody);
    game.until(() => talk() !== null);
    return talk() as NpcDeliverAndWaygetDialog;
}

beforeEach(async () => {
    game ??= await playGame();
    uim.hide(UIType.GameMemoryDialog); // what greets the player
});

function tap(control: Control | undefined): void {
    game.screen.frame();
    const { x, y } = control?.toStage(20, 20) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
}

it('travels with a teleporter who was tapped on the map, to somebody else to talk to', () => {
    const dialog = speakTo(COURIER);
    const tracker = uim.getUI(UIType.H5RightActiveCtrl);
    expect(tracker?.visible).toBe(false);
    tap(dialog.list_deliver.children.find(cell => cell instanceof NpcDlvAndWgItem)?.btn_deliver);
    expect([talk(), tracker?.visible]).toEqual([null, true]);
    game.until(() => game.role.role.map === FIELD);
    game.until(() => talk()?.data?.id === SCOUT);
    tap(talk()?.btn_close0);
    expect([talk(), tracker?.visible]).toEqual([null, true]);
});

it('speaks of the followed task first, and offers its services from there', () => {
    gd.task.isAutoGoTask = false;
    gd.task.ingTaskid = { id: 3, type: TaskType.Main, state: TaskState.NotAccepted, goalDataList: [] };
    const panel = (): TaskPanelCtrl | undefined => uim.getUI(UIType.TaskPanelCtrl) as TaskPanelCtrl | undefined;
    address(SMITH);
    game.until(() => panel() !== undefined);
    tap(panel()?.btn_others);
    const [dialog] = baseLayer.getLayerByUIType(UILayer.npcDialogs).children;
    gd.task.ingTaskid = null;
    expect([panel(), dialog]).toEqual([undefined, expect.any(NpcStoreDialog)]);
    NpcDialogManager.Instance.closeTip();
});

it('leads where the chosen line of a menu says, also when several of its entries are of one kind', () => {
    const npc = cm.npc[COURIER.id];
    if (!npc) return expect.fail('There is no courier');
    NpcDialogManager.Instance.showTips(2, { ...npc, deliver: '1&城外#1|1&城中各处#10801#10802' });
    const [dialog] = baseLayer.getLayerByUIType(UILayer.npcDialogs).children as NpcDialog2[];
    game.sent.length = 0;
    dialog?.checkDialogShow(1);
    dialog?.checkDialogShow(1);
    expect(game.sent).toEqual([[72001, 10802]]);
    NpcDialogManager.Instance.closeTip();
});

it.each([
    { level: 3, opens: false },
    { level: 4, opens: true },
])('leads only to windows that are open by now: at level $level', ({ level, opens }) => {
    const inventor = cm.npc[152];
    if (!inventor) throw new Error('The inventor is missing');
    gd.player.level = level;
    above.showNpcDialog(inventor.dialog, inventor);
    game.play(100);
    const [dialog] = baseLayer.getLayerByUIType(UILayer.npcDialogs).children as NpcStoreDialog[];
    tap(dialog?.list_service.getCell(String(inventor.button).split('&').indexOf('天工造物')) ?? undefined);
    expect([uim.getUI(UIType.TianGongPop) !== undefined, dialog?.isOnStage]).toEqual([opens, !opens]);
    uim.hide(UIType.TianGongPop);
    NpcDialogManager.Instance.closeTip();
});

it('tells further texts and comes back to the first words', () => {
    const dialog = speakTo(GUARD);
    const [first] = dialog.list_wayget.children;
    tap(first);
    expect([dialog.txt_desc.visible, dialog.txt_desc1.text.slice(0, 4)]).toEqual([false, '不求同年']);
    tap(dialog.grp_return);
    expect([dialog.txt_desc.visible, dialog.txt_desc1.visible, dialog.grp_return.visible]).toEqual([
        true,
        false,
        false,
    ]);
});
