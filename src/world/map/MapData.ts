import { cm } from '#core/cm';
import type { MapContract } from '#core/contracts/MapContract';
import type { Long } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import type { Row } from '#core/tables/Row';
import { log } from '#platform/log';
import { isClose } from '../ai/ranges';
import { STEP_X, STEP_Y } from './DirectionUtil';
import { GameDefine } from './GameDefine';
import { columnAt, rowAt } from './grid';
import { journey } from './journey';
import { ownPlayer } from './ownPlayer';
import { PathFinder } from './PathFinder';
import { WalkGrid } from './WalkGrid';

const WALK = 1;
const RUN = 2;
/** Without a way straight on, a step slips to one side. */
const TRIES = [0, 1, 7];

/** The current map: who may stand where, the ways between cells, and where the player steers. */
export class MapData extends DataBase implements MapContract {
    curMapId = 0;
    config: Row<'map'> | null = null;
    /** The map that is about to be entered. */
    prepareMapid = 0;
    safeArea: [x: number, y: number][] = [];
    /** Where the joystick points; -1: nowhere. */
    autoMoveDir = -1;
    /** 1: walk, 2: run. */
    autoMoveStep = RUN;
    joyEnd = false;
    /** The cell that a tap during a step asks for next. */
    lastTouchedPoint: [x: number, y: number] | null = null;
    mzBossId = 0;
    mzBossLid: Long | null = null;
    /** Drops that fly to the bag when they vanish, by entity id. */
    attractLid: Dict<boolean> = {};
    mapTransmitPointData: { mapId: number; x: number; y: number } | null = null;
    private grid = WalkGrid.open(1, 1);
    private readonly finder = new PathFinder();

    prepareToEnterMap(mapId: number): void {
        const scene = late.GameSceneManager.Instance;
        if (!scene.init) scene.initCompnents();
        this.prepareMapid = mapId;
    }

    enterMap(mapId: number): void {
        this.curMapId = mapId;
        this.config = cm.map[mapId] ?? null;
        this.grid = this.readGrid(mapId);
        this.safeArea = this.grid.safeCells();
        this.lastTouchedPoint = null;
        this.autoMoveDir = -1;
        this.attractLid = {};
    }

    /** Sends the player to a cell, on another map by the first teleport that leads there. */
    gotoStagePoint(x: number, y: number, mapId: number, stay = false): void {
        const { findNPCid, findMonsterid } = gd.arpgInst;
        if (stay || !mapId || mapId === this.curMapId) {
            gd.arpgInst.seek(standsAt(findNPCid, x, y) ? findNPCid : 0, findMonsterid);
            gd.arpgInst.setAutoFight(PlayMode.goes);
            ownPlayer()?._entityAI?.preMovePoint?.(x, y, this.checkCanStand(x, y));
            return;
        }
        const teleport = Object.values(cm.deliver).find(({ toMapId, duplicate }) => toMapId === mapId && !duplicate);
        if (!teleport || !Logic.deliverToFindNpc(teleport.id, true)) return;
        gd.arpgInst.seek(findNPCid, findMonsterid); // that was only a part of the way
        journey.plan(mapId, x, y);
    }

    /** Whether the ground allows standing there and nobody blocks it. */
    checkCanStand(x: number, y: number): boolean {
        return this.grid.isFree(x, y);
    }

    /** Whoever steps on the cell is taken elsewhere: ways lead around it, wherever they can. */
    addGate(x: number, y: number): void {
        this.grid.addGate(x, y);
    }

    isGate(x: number, y: number): boolean {
        return this.grid.isGate(x, y);
    }

    /** An entity blocks the cell it stands on until `removeUnWalk`. */
    addUnWalk(x: number, y: number): void {
        this.grid.take(x, y);
    }

    removeUnWalk(x: number, y: number): void {
        this.grid.release(x, y);
    }

    /**
     * The cells of a way: the next step last, the destination first, the start left out. Empty when already there,
     * `null` without a way. `standOn` false: the way ends beside the destination, where somebody may stand.
     */
    findPath(
        fromX: number,
        fromY: number,
        toX: number,
        toY: number,
        standOn: boolean,
    ): [x: number, y: number][] | null {
        return this.finder.find(this.grid, fromX, fromY, toX, toY, !standOn);
    }

    /** Whether a way of so many cells at most leads there. */
    isWithin(cells: number, fromX: number, fromY: number, toX: number, toY: number): boolean {
        return this.finder.find(this.grid, fromX, fromY, toX, toY, false, cells) !== null;
    }

    /** The way to a cell, or next to it, as it would be if nobody stood in it. */
    findBarredPath(fromX: number, fromY: number, toX: number, toY: number): [x: number, y: number][] | null {
        return this.finder.find(this.grid.emptied(), fromX, fromY, toX, toY, !this.grid.isGround(toX, toY));
    }

    /** The cell one or two steps away in a direction, one when the second is blocked. At an obstacle it slips past. */
    caluOnePath(fromX: number, fromY: number, direction: number, step: number): [x: number, y: number] | null {
        for (const turn of TRIES) {
            const way = (direction + turn) % 8;
            if (!this.grid.canStep(fromX, fromY, way)) continue;
            const [dx, dy] = [STEP_X[way] ?? 0, STEP_Y[way] ?? 0];
            const far = step >= RUN && this.grid.canStep(fromX + dx, fromY + dy, way) ? RUN : WALK;
            return [fromX + far * dx, fromY + far * dy];
        }
        return null;
    }

    /** Whether a thrust from the first cell reaches the second: straight ahead, one or two cells away. */
    isCSPos(x1: number, y1: number, x2: number, y2: number): boolean {
        const [across, down] = [Math.abs(x2 - x1), Math.abs(y2 - y1)];
        const far = Math.max(across, down);
        return far > 0 && far <= 2 && (across === 0 || down === 0 || across === down);
    }

    isSafe(x: number, y: number): boolean {
        return Boolean(this.config?.safe) || this.grid.isSafe(x, y);
    }

    /** The cell at scene pixels. */
    getBlockCellXY(px: number, py: number, _kind = 1): [x: number, y: number] {
        return [columnAt(px), rowAt(py)];
    }

    /** Switches between walking and running. */
    updateRockerMoveStep(): void {
        this.autoMoveStep = this.autoMoveStep === RUN ? WALK : RUN;
        gd.arpgInst.sendNotif(Notif.walkModeChanged);
    }

    private readGrid(mapId: number): WalkGrid {
        const columns = Math.ceil((this.config?.width ?? 0) / GameDefine.MAP_GRID_WIDTH);
        const rows = Math.ceil((this.config?.height ?? 0) / GameDefine.MAP_GRID_HEIGHT);
        const cells = cm.mapDatas[mapId];
        if (cells?.length === columns * rows) return WalkGrid.read(columns, rows, cells);
        log.warn(`Map ${mapId} has no walking cells of ${columns} x ${rows}`);
        return WalkGrid.open(columns, rows);
    }
}

/** Whether a way to that cell leads to somebody, who may bar the cell itself. */
function standsAt(npcId: number, x: number, y: number): boolean {
    const npc = cm.mapnpc[npcId];
    return npc !== undefined && isClose(npc.x, npc.y, x, y, 1);
}
