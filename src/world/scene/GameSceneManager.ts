import { cm } from '#core/cm';
import type { GameSceneManagerContract } from '#core/contracts/GameSceneManagerContract';
import type { ARPGInstanceBase } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { GameTime } from '#core/GameTime';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns, uim } from '#core/late';
import { readOriginal } from '#core/loading/readOriginal';
import { baseLayer } from '#core/MainLayer';
import { MapClass } from '#core/registries/MapClass';
import { isMiniGame, js_gameVars } from '#core/settings';
import { type Row, row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { VekGame } from '#core/VekGame';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { clock } from '#platform/clock';
import { Container, Rectangle } from '#platform/display';
import { frame } from '#platform/frame';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { glyphs } from '#platform/text/glyphs';
import { ActionLoader } from '../avatar/ActionLoader';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { journey } from '../map/journey';
import { ownPlayer } from '../map/ownPlayer';
import { playSound } from './above';
import { Camera } from './Camera';
import { OriginalMapTileManager } from './cells/OriginalMapTileManager';
import { InfoLayer } from './InfoLayer';
import { MapLayer } from './MapLayer';
import { MapLoader } from './MapLoader';
import { MapTileManager } from './MapTileManager';
import { Minimap } from './Minimap';
import { makeController } from './mapControllers';
import * as windows from './mapWindows';
import { RoleLayer } from './RoleLayer';
import { DRAWING_ORDER, SceneLayer } from './SceneLayer';

/** The usual view is a little closer than drawn; on the small screens of mini-game hosts much closer. */
const USUAL_SCALE = 1.05;
const CLOSE_SCALE = 1.45;
/** Its row names no cell file. */
const CELL_MAP = { id: 5381, file: 'ND5073' };
const ARRIVAL = 10;
/** Class of the maps on which the camps do their tasks. */
const CAMP_SITE = MapClass.campGround;
/** In ms, when a map's cells could not be loaded. */
const TRY_AGAIN = 30_000;
/** What `updateMap` does. */
const START = 1;
const FOLLOW = 2;
/** Size of a map that the tables don't know. */
const UNKNOWN = 4096;

/**
 * The game world on the screen: layers, camera, ground, and the controller of the current map.
 *
 * - `getLayer(SceneLayer.roles)` is where figures stand. Places are scene pixels: `centreX(column)`, `centreY(row)`.
 * - `changeMap(id)` leaves one map and enters the next; `enter()` shows it when the own player has come.
 * - `toScene(x, y)` turns a point of the stage into scene pixels; `view` is the visible part of the map.
 *
 * It updates itself at the end of every frame, when all figures have moved.
 */
export class GameSceneManager implements GameSceneManagerContract {
    static readonly Instance = new GameSceneManager();
    readonly root = new Container({ label: 'scene', interactiveChildren: false });
    readonly tilesLayer = new MapLayer('tiles');
    readonly smallTilesLayer = new MapLayer('small tiles');
    readonly objectsLayer = new MapLayer('objects');
    readonly sceneEffectLayer = new MapLayer('ground effects');
    readonly staticLayer = new MapLayer('drops');
    readonly shadowLayer = new MapLayer('shadows');
    readonly effectBelowLayer = new MapLayer('effects below');
    readonly roleLayer = new RoleLayer('roles');
    readonly effectAboveLayer = new MapLayer('effects above');
    readonly infoLayer = new InfoLayer('info');
    readonly txtInfoLayer = new InfoLayer('texts');
    readonly hurtEffectLayer = new MapLayer('hurts');
    readonly layers: Dict<Container> = {};
    init = false;
    enabled = false;
    isOriginal = false;
    mapConfig: Row<'map'> | null = null;
    curInstance: ARPGInstanceBase | null = null;
    private readonly camera = new Camera();
    /** The ground of maps that are drawn from pictures. */
    readonly mapTiles = new MapTileManager(this.tilesLayer, this.camera);
    /** The ground of maps that are drawn cell by cell. */
    readonly nbtiles = new OriginalMapTileManager(
        this.camera,
        this.tilesLayer,
        this.smallTilesLayer,
        this.objectsLayer,
    );
    readonly minimap = new Minimap();
    private readonly time = new GameTime();
    /** The view has changed with the last picture. */
    private hasMoved = true;
    private readonly made: Dict<Container> = {
        [SceneLayer.tiles]: this.tilesLayer,
        [SceneLayer.smallTiles]: this.smallTilesLayer,
        [SceneLayer.objects]: this.objectsLayer,
        [SceneLayer.groundEffects]: this.sceneEffectLayer,
        [SceneLayer.drops]: this.staticLayer,
        [SceneLayer.shadows]: this.shadowLayer,
        [SceneLayer.effectsBelow]: this.effectBelowLayer,
        [SceneLayer.roles]: this.roleLayer,
        [SceneLayer.effectsAbove]: this.effectAboveLayer,
        [SceneLayer.info]: this.infoLayer,
        [SceneLayer.texts]: this.txtInfoLayer,
        [SceneLayer.hurts]: this.hurtEffectLayer,
    };

    get curscale(): number {
        return this.camera.scale;
    }

    get scrollX(): number {
        return -this.camera.view.x;
    }

    get scrollY(): number {
        return -this.camera.view.y;
    }

    /** The visible part of the map, in scene pixels. */
    get view(): Readonly<Rectangle> {
        return this.camera.view;
    }

    getLayer(id: number): Container | undefined {
        return this.layers[id];
    }

    /** A point of the stage in scene pixels. */
    toScene(stageX: number, stageY: number): { x: number; y: number } {
        const { x, y } = this.root.getGlobalPosition();
        return { x: (stageX - x) / this.curscale - this.scrollX, y: (stageY - y) / this.curscale - this.scrollY };
    }

    /** Builds the scene; called before the first map. */
    initCompnents(): void {
        if (this.init) return;
        this.initLayers();
        baseLayer.sceneLayer.view.addChild(this.root);
        frame.add('update', () => this.playEffects());
        frame.add('layout', () => this.update());
        this.init = true;
        this.resize();
    }

    initLayers(): void {
        for (const id of DRAWING_ORDER) this.addLayer(id);
    }

    /** Puts a layer over all others. */
    addLayer(id: number): void {
        const layer = this.made[id] ?? new MapLayer();
        this.layers[id] = layer;
        this.root.addChild(layer);
    }

    /** Leaves the current map and enters another; the entities come with the server's next messages. */
    changeMap(mapId: number): ARPGInstanceBase {
        log.info(`changeMap>>>>>${mapId}`);
        const leftId = gd.map.curMapId;
        gd.map.enterMap(mapId);
        const player = ownPlayer();
        if (player) player._entityTargetId = null;
        windows.checkMainTask(mapId, this.mapConfig);
        this.destroy();
        glyphs.tidy();
        uim.hideArpgEnterUI();
        this.enterMapAfterhandle(mapId);
        const controller = this.initMap(mapId);
        this.checkMinimap();
        this.enterMaphandle(mapId);
        playSound(ARRIVAL);
        if (Logic.isQuDaoGameMap(leftId)) {
            gd.task.goOnSoon(); // the game begins only here
            Logic.enterCheckNewPlayer();
        }
        return controller;
    }

    /** Builds the ground and the controller of a map. */
    initMap(mapId: number): ARPGInstanceBase {
        const config = cm.map[mapId] ?? row('map', { id: mapId, width: UNKNOWN, height: UNKNOWN });
        this.mapConfig = config;
        this.exit();
        this.initMapData();
        if (mapId === CELL_MAP.id) config.fmap = CELL_MAP.file;
        this.isOriginal = Vars.newmap && config.fmap !== '';
        if (this.isOriginal) {
            this.nbtiles.initTiles(config.fmap, config.width, config.height);
            this.readCells(config.fmap);
        } else this.initmapTiles();
        if (config.cls === CAMP_SITE) {
            gd.zhenying.checkBagItemByType();
            ZhenyingModel.ins().send11();
        }
        this.curInstance = makeController(config);
        this.curInstance.init();
        return this.curInstance;
    }

    /** Between maps: no controller, no ground, no effects, no entities. */
    destroy(): void {
        this.curInstance?.dispose();
        this.curInstance = null;
        this.exit();
        SceneEffectManager.Instance.destoryAllEffect();
        emIns.destoryAllEntity();
        this.enabled = false;
    }

    exit(): void {
        this.mapTiles.clear();
        this.nbtiles.clear();
    }

    /** The own player has come: shows the map around it. Before that there is nothing to look at. */
    enter(): void {
        if (!emIns.firstPlayer) return;
        this.enabled = true;
        this.resize();
        journey.goOn();
    }

    resize(): void {
        const height = VekGame.Instance.getStageHeight();
        this.camera.resize(stage.width, height, stage.renderer?.resolution);
        this.root.scale.set(this.curscale);
        this.root.hitArea = new Rectangle(0, 0, stage.width / this.curscale, height / this.curscale);
        if (!this.enabled) return; // nobody knows yet which part of the ground will be seen
        this.scroll();
        this.updateMap(START);
    }

    /** 1: looks over the whole ground, 2: follows the scroll. */
    updateMap(kind: number): void {
        const tiles = this.isOriginal ? this.nbtiles : this.mapTiles;
        if (kind === START) tiles.initSize(this.scrollX, this.scrollY);
        else tiles.update(this.scrollX, this.scrollY);
    }

    setRootScale(scale = 1): void {
        let wanted = scale === 1 ? USUAL_SCALE : scale;
        if (isMiniGame() && !js_gameVars.wxGoodEquipment) wanted = CLOSE_SCALE;
        if (wanted === this.camera.wantedScale) return;
        this.camera.wantedScale = wanted;
        this.resize();
    }

    checkMinimap(): void {
        this.minimap.checkMinimap(gd.map.curMapId);
    }

    enterMapAfterhandle(mapId: number): void {
        this.checkDialogShow(mapId);
        this.checkActBtnState(mapId);
    }

    checkDialogShow(mapId: number): void {
        windows.checkDialogShow(mapId, this.mapConfig);
    }

    checkActBtnState(mapId: number): void {
        windows.checkActBtnState(mapId, this.mapConfig);
    }

    enterMaphandle(mapId: number): void {
        const entered = cm.map[mapId];
        if (entered) windows.enterMaphandle(entered);
    }

    /** For every frame, after all figures have moved. */
    private update(): void {
        this.time.totalGameTime = clock.now;
        ActionLoader.Instance.update(this.time);
        if (!this.enabled) return;
        this.hasMoved = this.scroll();
        if (this.hasMoved) this.updateMap(FOLLOW);
        this.roleLayer.sort();
    }

    /** After all figures have moved. What plays unseen comes to its end, too. */
    private playEffects(): void {
        this.time.totalGameTime = clock.now;
        if (this.enabled) SceneEffectManager.Instance.updateRect(this.time, this.camera.view, this.hasMoved);
    }

    /** Without a player, as during a reconnect, the view stays where it is. */
    private scroll(): boolean {
        this.camera.target = emIns.firstPlayer ?? null;
        const moved = this.camera.update();
        for (const layer of this.root.children) layer.position.set(this.scrollX, this.scrollY);
        return moved;
    }

    private async readCells(file: string): Promise<void> {
        await readOriginal(file, this.nbtiles);
        const { fmap, isReaded } = this.nbtiles;
        if (!this.isOriginal) return;
        if (!isReaded) clock.after(TRY_AGAIN, () => this.isOriginal && !this.nbtiles.isReaded && this.readCells(fmap));
        else if (fmap !== file) this.readCells(fmap); // it came late, over the cells of the next map
    }

    private initMapData(): void {
        this.camera.setMap(this.mapConfig?.width ?? 0, this.mapConfig?.height ?? 0);
    }

    private initmapTiles(): void {
        const { id = 0, width = 0, height = 0, img = '' } = this.mapConfig ?? {};
        MapLoader.Instance.setMap(id);
        this.mapTiles.setMap(width, height, img);
    }
}
