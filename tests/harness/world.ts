import { cm } from '#core/cm';
import type { ARPGInstanceBase } from '#core/contracts/types';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { row } from '#core/tables/Row';
import { stage } from '#platform/stage';
import { MapData } from '#world/map/MapData';
import { GameSceneManager } from '#world/scene/GameSceneManager';
import { provideControllers } from '#world/scene/mapControllers';
import { files } from './files';

/** A figure as the scene knows it. */
export class TestEntity {
    _entityTargetId: string | null = null;
    _entityAI = null;

    constructor(
        readonly uid: string,
        public x: number,
        public y: number,
    ) {}

    addEffect(): void {}

    removeEffect(): void {}
}

/** What happened to the map controllers, in order. */
export const controllerLog: string[] = [];

class QuietController {
    autoType = 0;

    init(): void {
        controllerLog.push(`init ${gd.map.curMapId} ${this.autoType}`);
    }

    dispose(): void {
        controllerLog.push('dispose');
    }
}

/** A picture of one colour, painted once. */
export function picture(width: number, height: number, colour: string): Buffer {
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const context = canvas.getContext('2d');
    if (context) {
        context.fillStyle = colour;
        context.fillRect(0, 0, width, height);
    }
    return (canvas as HTMLCanvasElement & { toBuffer(type: 'image/png'): Buffer }).toBuffer('image/png');
}

/** Puts sheets of a model on the content server: `count` frames of 10 x 20 in a row, the feet at their lower middle. */
export function addModel(model: number, actions: number[], directions: number, count = 4, rate = 10): void {
    const png = picture(count * 10, 20, 'red');
    const frames = Array.from({ length: count }, (_, i) => ({
        x: i * 10,
        y: 0,
        w: 10,
        h: 20,
        sx: 5,
        sy: 19,
        ox: 0,
        oy: 0,
    }));
    for (const action of actions) {
        for (let direction = 0; direction < directions; direction++) {
            const file = `resource/assets/anim/${model}/${model}_${action}_${direction}`;
            files.set(`${file}.png`, png);
            files.set(`${file}.json`, JSON.stringify({ rate, frames }));
        }
    }
    models[model] = { actions, directions };
    files.set('resource/assets/anim/models.json', JSON.stringify(models));
}

const models: Record<number, unknown> = {};

/** A map whose ground pictures are there; `cells`: its walking cells, else all of it is open. */
export function addMap(
    id: number,
    width: number,
    height: number,
    columns: Partial<(typeof cm.map)[number]> = {},
): void {
    cm.map[id] = row('map', { id, width, height, img: `map${id}`, ...columns });
    cm.mapDatas[id] = new Uint8Array(Math.ceil(width / 48) * Math.ceil(height / 32)).fill(1);
    const tile = picture(512, 256, 'green');
    const count = Math.ceil(width / 512) * Math.ceil(height / 256);
    for (let i = 0; i < count; i++) files.set(`resource/assets/map/${id}/${i}.jpg`, tile);
    files.set(`resource/assets/mapimg/map${id}.jpg`, picture(60, 40, 'blue'));
}

/** Puts an empty scene on the stage; `entities`: who is in it, the first is the player. */
export function openScene(entities: TestEntity[] = []): GameSceneManager {
    const scene = GameSceneManager.Instance;
    const [firstPlayer] = entities;
    const emIns = {
        firstPlayer,
        getEntity: (uid: string) => entities.find(entity => entity.uid === uid),
        destoryAllEntity() {},
    };
    provide({ GameSceneManager: { Instance: scene }, emIns: emIns as never });
    provideControllers({ ARPGInstanceBase: QuietController as never as new () => ARPGInstanceBase });
    scene.destroy();
    controllerLog.length = 0;
    gd.map = new MapData();
    baseLayer.initContainer(stage.root);
    gd.map.prepareToEnterMap(0);
    scene.resize();
    return scene;
}
