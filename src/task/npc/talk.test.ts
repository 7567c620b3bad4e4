import { beforeEach, expect, it } from 'vitest';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { registry } from '#world/ai/registry';
import { playGame } from '../../../tests/harness/game';
import { NpcDeliverAndWaygetDialog } from './NpcDeliverAndWaygetDialog';
import { NpcDlvAndWgItem } from './NpcDlvAndWgItem';

const [TOWN, FIELD] = [10010, 103];
/** One is spoken to from the next cell, the other from afar. */
const COURIER = { id: 110, from: [29, 53] } as const;
const MAGISTRATE = { id: 101, from: [33, 18] } as const;

let game: Awaited<ReturnType<typeof playGame>>;
const talk = (): NpcDeliverAndWaygetDialog | null => {
    const [dialog] = baseLayer.getLayerByUIType(UILayer.npcDialogs).children;
    return dialog instanceof NpcDeliverAndWaygetDialog ? dialog : null;
};

/** Taps the figure of somebody on the map, and waits until he speaks. */
function speakTo({ id, from }: { id: number; from: readonly [number, number] }): NpcDeliverAndWaygetDialog {
    game.travel(TOWN, ...from);
    game.play(1000);
    const npc = Object.values(registry.npcs()).find(({ npcObject }) => npcObject.npcid === id);
    if (!npc) throw new Error(`NPC ${id} is not in view`);
    game.screen.tap(...game.at(npc.gridX, npc.gridY - 1));
    game.until(() => talk() !== null);
    return talk() as NpcDeliverAndWaygetDialog;
}

beforeEach(async () => {
    game ??= await playGame();
    uim.hide(UIType.GameMemoryDialog); // what greets the player
});

it('travels with a teleporter who was tapped on the map, and brings the tasks back', () => {
    const dialog = speakTo(COURIER);
    expect(uim.getUI(UIType.H5RightActiveCtrl)?.visible).toBe(false);
    game.screen.frame();
    const way = dialog.list_deliver.children.find(cell => cell instanceof NpcDlvAndWgItem);
    const { x, y } = way?.btn_deliver.toStage(20, 20) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
    game.until(() => game.role.role.map === FIELD);
    expect(talk()).toBeNull();
    expect(uim.getUI(UIType.H5RightActiveCtrl)?.visible).toBe(true);
});

it('tells further texts and comes back to the first words', () => {
    const dialog = speakTo(MAGISTRATE);
    const [first] = dialog.list_wayget.children;
    game.screen.frame();
    const { x, y } = first?.toStage(20, 20) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
    expect([dialog.txt_desc.visible, dialog.txt_desc1.text.slice(0, 4)]).toEqual([false, '张角兄弟']);
    const back = dialog.grp_return.toStage(20, 20);
    game.screen.tap(back.x, back.y);
    expect([dialog.txt_desc.visible, dialog.txt_desc1.visible, dialog.grp_return.visible]).toEqual([
        true,
        false,
        false,
    ]);
});
