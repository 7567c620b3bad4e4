import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { Container } from '#platform/display';
import { pictures } from '#platform/pictures';
import { files } from '../../../tests/harness/files';
import { openScreen } from '../../../tests/harness/screen';
import { addMap, controllerLog, openScene, TestEntity } from '../../../tests/harness/world';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { Camera } from './Camera';
import type { GameSceneManager } from './GameSceneManager';

const [FIELD, TOWN, INSTANCE] = [901, 10010, 902];
let screen: Awaited<ReturnType<typeof openScreen>>;
let player: TestEntity;
let scene: GameSceneManager;

beforeAll(() => {
    addMap(FIELD, 3072, 2048, { automatic: 1 });
    addMap(TOWN, 1536, 1024);
    addMap(INSTANCE, 800, 600, { cls: 57 });
});

beforeEach(async () => {
    screen = await openScreen();
    player = new TestEntity('1', 1536, 1024);
    scene = openScene([player]);
});

it.each([
    { at: 'in the middle', target: [1500, 1000], begin: [1100, 700] },
    { at: 'in a corner', target: [30, 2040], begin: [0, 1448] },
    { at: 'between two pixels', target: [1500.4, 1000.3], begin: [1100.5, 700.5] },
])('looks at a figure $at', ({ target: [x = 0, y = 0], begin }) => {
    const camera = new Camera();
    camera.resize(800, 600, 2); // two pixels of the screen to a unit
    camera.setMap(3072, 2048);
    camera.target = { x, y };
    camera.update();
    expect([camera.view.x, camera.view.y]).toEqual(begin);
});

it.each([
    { what: 'is seen whole', map: [2000, 1000], scale: 0.8, left: 0 },
    { what: 'fills the screen, however far the player wants to see', map: [1600, 900], scale: 1, left: 0 },
    { what: 'stands in its middle when it is tiny', map: [580, 580], scale: 1.45, left: -262 },
])('a small map $what', ({ map: [width = 0, height = 0], scale, left }) => {
    const camera = new Camera();
    camera.wantedScale = 0.67;
    camera.setMap(width, height);
    camera.resize(1600, 720);
    expect([camera.scale, camera.view.x]).toEqual([scale, expect.closeTo(left, 0)]);
});

it('lays the ground around the player, and clears it away when the map is left', async () => {
    await screen.loaded(); // the atlas of small maps, which stays
    const before = pictures.bytes;
    scene.changeMap(FIELD);
    scene.enter();
    expect([scene.scrollX, scene.scrollY]).toEqual([640 - 1536, 360 - 1024]);
    await screen.loaded();
    expect([screen.pixel(5, 5), screen.pixel(1275, 715)].map(([red, , blue]) => red + blue)).toEqual([0, 0]); // green
    for (const x of [400, 900, 1400, 1900, 2400, 2900]) {
        player.x = x;
        player.y = x / 2;
        await screen.loaded();
    }
    const tiles = (pictures.bytes - before) / (512 * 256 * 4);
    expect(tiles).toBeLessThan(41);
    Capability.MAX_MAP_CACHE = 16;
    player.x = 400;
    await screen.loaded();
    expect(scene.tilesLayer.children.length).toBe(17); // and the picture of the whole
    Capability.MAX_MAP_CACHE = 0;
    scene.destroy();
    expect(scene.tilesLayer.children.length).toBe(0);
    pictures.trim();
    expect(pictures.bytes).toBeLessThanOrEqual(before);
});

it('draws no ground twice that is asked for again while it comes', async () => {
    scene.changeMap(FIELD);
    scene.enter();
    for (const x of [1400, 1300, 1200]) {
        player.x = x;
        screen.frame();
    }
    await screen.loaded();
    const places = scene.tilesLayer.children.slice(1).map(({ x, y }) => `${x} ${y}`); // on the picture of the whole
    expect([places.length > 9, new Set(places).size]).toEqual([true, places.length]);
    scene.destroy();
    expect(scene.tilesLayer.children.length).toBe(0);
});

it('shows the whole map, stretched, where the ground has not come', async () => {
    files.delete(`resource/assets/map/${FIELD}/26.jpg`); // below the player, to the left
    scene.changeMap(FIELD);
    scene.enter();
    await screen.loaded();
    const [red, green, blue] = screen.pixel(640 - 200, 360 + 100);
    expect([red, green, blue]).toEqual([0, 0, 255]);
    expect(scene.tilesLayer.children[0]?.width).toBe(3072);
});

it('has one controller at a time, and nothing of the last map', () => {
    player._entityTargetId = '5';
    scene.changeMap(FIELD);
    cm.effect[1] = row('effect', { model: 1 });
    SceneEffectManager.Instance.addEffect(1, null, 10, 10, 5);
    scene.changeMap(TOWN);
    expect(controllerLog).toEqual([`init ${FIELD} 1`, 'dispose', `init ${TOWN} 3`]);
    expect([player._entityTargetId, SceneEffectManager.Instance.size, gd.map.curMapId]).toEqual([null, 0, TOWN]);
    expect([gd.map.checkCanStand(31, 31), gd.map.checkCanStand(32, 31)]).toEqual([true, false]);
});

it('folds the buttons away for an instance, and shows them again in town', () => {
    const told: unknown[] = [];
    gd.player.addObserver({ update: (id, data) => told.push(data === undefined ? id : [id, data]) });
    cm.mapPlay[INSTANCE] = row('mapPlay');
    gd.boss.actBtnState = true;
    scene.changeMap(FIELD);
    told.length = 0;
    scene.changeMap(INSTANCE);
    scene.changeMap(TOWN);
    expect(told).toEqual([
        [Notif.activityButtonsFold, false],
        [Notif.systemButtonsFold, false],
        Notif.mapChanging,
        Notif.mapEntered,
        Notif.activityButtonsShow,
        [Notif.activityButtonsFold, true],
        Notif.mapChanging,
        Notif.mapEntered,
    ]);
});

it('gives the buttons back as the player had them before the first of several instances', () => {
    cm.mapPlay[INSTANCE] = cm.mapPlay[FIELD] = row('mapPlay');
    scene.changeMap(TOWN);
    gd.boss.actBtnState = true;
    scene.changeMap(INSTANCE);
    gd.boss.actBtnState = false; // as the buttons do
    scene.changeMap(INSTANCE); // its next floor
    scene.changeMap(FIELD); // straight into another one
    expect(gd.boss.oldActBtnState).toBe(true);
    delete cm.mapPlay[FIELD];
});

it('draws figures that stand lower over those behind', () => {
    const figures = [300, 100, 200, 100].map((y, i) => new Container({ y, label: `${i}` }));
    scene.roleLayer.removeChildren();
    scene.roleLayer.addChild(...figures);
    scene.roleLayer.sort();
    expect(scene.roleLayer.children.map(({ label }) => label)).toEqual(['1', '3', '2', '0']);
    scene.roleLayer.removeChildren();
});

it('turns points of the stage into places on the map at any scale', () => {
    scene.changeMap(FIELD);
    scene.enter();
    scene.setRootScale(2);
    expect([scene.view.width, scene.toScene(640, 360)]).toEqual([640, { x: 1536, y: 1024 }]);
    scene.setRootScale();
    expect(scene.curscale).toBe(1.05);
    const { x, y } = scene.toScene(640, 360);
    expect([Math.round(x), Math.round(y)]).toEqual([1536, 1024]);
});
