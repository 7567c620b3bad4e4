import { expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { above } from '#world/scene/above';
import { ITEM } from '../../../content/tables/items/ids';
import { playGame } from '../../../tests/harness/game';

const [TOWN, FIELD] = [10010, 103];
const [WATCH, ALCHEMIST] = [54, 142];
const game = await playGame();
game.role.role.level = 9;

type Talk = Control &
    Partial<Record<'list_deliver' | 'list_service' | 'list0' | 'list1' | 'list_wayget', List>> &
    Partial<Record<'btn_g' | 'gp_go', Button>>;

/** The talk with somebody of the sample world. */
function talkTo(id: number): Talk {
    const npc = cm.npc[id];
    if (!npc) throw new Error(`NPC ${id} is missing`);
    game.travel(TOWN, 38, 30);
    game.play(2000);
    above.showNpcDialog(npc.dialog || 4, npc);
    game.play(100);
    const window = [UIType.NpcDialog, UIType.NpcDeliver, UIType.NpcNewFunction].find(type => uim.getUI(type));
    return (window ? uim.getUI(window) : Reflect.get(NpcDialogManager.Instance, '_curTip')) as Talk;
}

function tap(control: Control | null | undefined): void {
    const { x, y } = control?.toStage(20, 20) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
    game.play(500);
}

it.each([
    { who: 'the watch', id: 54, line: (talk: Talk) => talk.btn_g, map: 180001 },
    { who: 'the drummer', id: 145, line: (talk: Talk) => talk.list_deliver?.getCell(0), map: 160088 },
])('$who leads to an event', ({ id, line, map }) => {
    tap(line(talkTo(id)));
    game.until(() => game.role.role.map === map);
    above.closeNpcDialog();
});

it('speaks with one person at a time', () => {
    const windows = [UIType.NpcDialog, UIType.NpcDeliver, UIType.NpcNewFunction];
    for (const id of [ALCHEMIST, WATCH, ALCHEMIST]) {
        const npc = cm.npc[id];
        if (npc) above.showNpcDialog(npc.dialog || 4, npc);
        const talks = baseLayer.getLayerByUIType(UILayer.npcDialogs).children.length;
        expect(talks + windows.filter(type => uim.getUI(type)).length).toBe(1);
    }
    above.closeNpcDialog();
});

it('lets post horses run for a flying swallow each', () => {
    const had = game.role.bag.total(ITEM.flyingSwallow);
    const talk = talkTo(141);
    tap(talk.list0?.getCell(1));
    tap(talk.list1?.getCell(0));
    game.until(() => game.role.role.map === FIELD);
    expect(game.role.bag.total(ITEM.flyingSwallow)).toBe(had - 1);
});

it('opens the workshop at the recipe that the alchemist speaks of', () => {
    tap(talkTo(142).list1?.getCell(1));
    const { args } = uim.getUI(UIType.HechengPop)?.opd ?? {};
    expect(args).toEqual([0, 2, 1, 2]);
});

it('tells why somebody offers nothing of an event that is over', () => {
    const { openDay } = gd.serv;
    gd.player.level = 9;
    gd.serv.openDay = 20;
    const told = vi.spyOn(ncm, 'err');
    const services = talkTo(111).list_service?.cells ?? [];
    tap(services.find(({ data }) => (data as { label: string }).label === '七日豪礼'));
    expect(told.mock.calls).toEqual([[expect.stringContaining('活动已结束')]]);
    gd.serv.openDay = openDay;
    above.closeNpcDialog();
});

it('calls the dragon once a day, which leaves by itself', () => {
    tap(talkTo(3001).btn_g);
    game.until(() => gd.player.slBuff.shenlong);
    game.playUnseen(31 * 60_000, 1000);
    expect(gd.player.slBuff.shenlong).toBe(false);
});
