import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { emIns, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import type { MapPanel } from './MapPanel';
import type { MiniMapPop } from './MiniMapPop';

const [TOWN, FIELD] = [10010, 103];
const screen = await openScreen();
const scene = await loadScene('MiniMapPop');
const done: unknown[] = [];
AudioManager.Instance.isSoundMute = true;
let place: Group | null = null;

async function open(state: string): Promise<MapPanel> {
    place?.dispose();
    place = await showScene(scene, state);
    screen.frame(500); // it has opened
    return (uim.getUI(UIType.MiniMapPop) as MiniMapPop).page as MapPanel;
}

beforeEach(() => {
    done.length = 0;
    gd.map.gotoStagePoint = (...goal) => done.push(goal);
    gd.map.checkCanStand = (x, y) => x !== 1 || y !== 1;
    wire.send = (id, bytes) => void (isRequest(id) && done.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
    ncm.err = text => done.push(text);
});

it.each([
    { rule: 'flies by horse', map: FIELD, horses: 1, cell: [20, 40], does: [[72004, 20, 40, 1]] },
    { rule: 'walks without one', map: FIELD, horses: 0, cell: [20, 40], does: [[20, 40, FIELD, true]] },
    { rule: 'walks where flying is forbidden', map: TOWN, horses: 1, cell: [20, 40], does: [[20, 40, TOWN, true]] },
    { rule: 'stays where nobody can stand', map: FIELD, horses: 1, cell: [1, 1], does: ['该地点无法落脚'] },
    { rule: 'is there already', map: FIELD, horses: 1, cell: [31, 20], does: [] },
])('takes the player to a tapped place: $rule', async ({ map, horses, cell: [x = 0, y = 0], does }) => {
    const panel = await open(map === TOWN ? 'town' : 'field');
    Object.assign(emIns.firstPlayer ?? {}, { gridX: 31, gridY: 20 });
    gd.bag.getCount = (item, withTwin) => (item === 24 && withTwin ? horses : 0);
    const { x: left, y: top } = panel.mapImg.toStage();
    screen.tap(left + ((x + 0.5) * 604) / 64, top + ((y + 0.5) * 445) / 64);
    expect(done).toEqual(does);
});

it.each([
    { held: 0, does: ['lacks 407'] },
    { held: 1, does: ['uses 407'] },
])('leads home with a scroll, or to where there are some: $held', async ({ held, does }) => {
    const panel = await open('field');
    gd.bag.getCount = item => (item === 407 ? held : 0);
    gd.bag.getShenqiItem = () => 0;
    gd.bag.showLack = item => void done.push(`lacks ${item}`);
    gd.bag.sendReqUseItem = (_count, item) => void done.push(`uses ${item}`);
    const { x, y } = panel.part(Button, 'btn1').toStage(10, 10);
    screen.tap(x, y);
    expect(done).toEqual(does);
});

it('marks where a boss fell, whichever NPC is its tomb', async () => {
    const panel = await open('field');
    Object.assign(cm.global, { 9901: row('global', { value: '77001' }) });
    const at = { x: 960, y: 640 };
    emIns.getAllNpc = () =>
        ({ 1: { ...at, gameObject: { npcid: 77001 } }, 2: { ...at, gameObject: { npcid: 9901 } } }) as never;
    panel.updateTombNpcIcon();
    expect(panel.grp_tomb.children.length).toBe(1);
});

it('marks every fourth cell of the way, counted from its end', async () => {
    const panel = await open('field');
    const path = Array.from({ length: 9 }, (_, step) => [10 + step, 20]);
    Object.assign(emIns.firstPlayer ?? {}, { pathArr: path });
    gd.player.sendNotif(Notif.routeChanged);
    screen.frame();
    const columns = panel.grp_trans.children.map(({ x }) => Math.floor((x * 64) / 604));
    expect(columns).toEqual([18, 14, 10]);
    expect(panel.grp_endP.visible).toBe(true);
    Object.assign(emIns.firstPlayer ?? {}, { pathArr: null });
    screen.frame(2000);
    expect([panel.grp_trans.children.length, panel.grp_endP.visible]).toEqual([0, false]);
});

it('shows the places whose conditions hold, and of the teleports only the one that was given', async () => {
    cm.minimap[FIELD] = [
        row('minimap', { type: 2, x: 5, y: 5, mapid: FIELD }),
        row('minimap', { type: 3, x: 6, y: 5, mapid: FIELD, condition: '999999' }),
        row('minimap', { type: 2, x: 7, y: 5, mapid: FIELD }),
        row('minimap', { type: 4, x: 8, y: 5, mapid: FIELD }),
    ];
    cm.conditions[999999] = row('conditions', { id: 999999, conditionType: 1, conditionParam: '9999' });
    const panel = await open('field');
    const columns = () => panel.miniMapCfgIcons.map(({ x }) => Math.floor((x * 64) / 604));
    expect(columns()).toEqual([5, 7, 8]);
    gd.map.mapTransmitPointData = { mapId: FIELD, x: 7, y: 5 };
    gd.player.sendNotif(Notif.mapTablePointsStale);
    screen.frame();
    expect(columns()).toEqual([7, 8]);
});

it('names only as many places on a phone as can be read', async () => {
    const panel = await open('town');
    const named = (mobileUI: boolean) => {
        Object.assign(Capability, { mobileUI });
        panel.updateMinMapCfgInfo();
        return panel.miniMapCfgIcons.filter(icon => icon.caption.visible);
    };
    const [onPhone, onPage] = [named(true), named(false)];
    expect(onPage).toHaveLength(panel.miniMapCfgIcons.length);
    expect(onPhone.length).toBeGreaterThan(onPage.length / 2);
    expect(onPhone.filter((icon, at) => onPhone.slice(at + 1).some(other => icon.crowds(other)))).toEqual([]);
});

it.each([
    { where: 'top left', x: 0, y: 0 },
    { where: 'right', x: 63, y: 30 },
])('keeps long names of places on the map: $where', async ({ x, y }) => {
    cm.minimap[FIELD] = [row('minimap', { type: 1, x, y, mapid: FIELD, name: '独孤求败之剑魔传人<br>(10级 推荐)' })];
    const { miniMapCfgIcons, _mapW } = await open('field');
    const icon = miniMapCfgIcons[0] ?? expect.fail('The place is missing');
    const { caption } = icon;
    const [middle, bottom, half] = [icon.x + caption.x, icon.y + caption.y, caption.textWidth / 2];
    expect(Math.min(middle - half, _mapW - middle - half, bottom - caption.textHeight)).toBeGreaterThanOrEqual(0);
});
