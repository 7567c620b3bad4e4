import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { Long } from './messages';

/** What other code asks of `gd.map`. */
export interface MapContract extends DataBase {
    curMapId: number;
    mzBossId: number;
    mzBossLid: Long | null;
    config: Row<'map'> | null;
    safeArea: [x: number, y: number][];
    autoMoveDir: number;
    autoMoveStep: number;
    lastTouchedPoint: [x: number, y: number] | null;
    joyEnd: boolean;
    /** By entity id. */
    attractLid: Dict<boolean>;
    mapTransmitPointData: { mapId: number; x: number; y: number } | null;

    caluOnePath(fromX: number, fromY: number, direction: number, step: number): [x: number, y: number] | null;
    checkCanStand(x: number, y: number): boolean;
    addGate(x: number, y: number): void;
    isGate(x: number, y: number): boolean;
    enterMap(mapId: number): void;
    /** Callers pass 0, null, null last; the next step is taken from the end. */
    findPath(
        fromX: number,
        fromY: number,
        toX: number,
        toY: number,
        standOn: boolean,
        kind?: number,
        option1?: null,
        option2?: null,
    ): [x: number, y: number][] | null;
    isCSPos(x1: number, y1: number, x2: number, y2: number): boolean;
    updateRockerMoveStep(): void;
    prepareToEnterMap(mapId: number): void;
    /** Stay: true with the current map id or 0. */
    gotoStagePoint(x: number, y: number, mapId: number, stay?: boolean): void;
    removeUnWalk(x: number, y: number): void;
    /** Callers pass 1 last. */
    getBlockCellXY(px: number, py: number, kind: number): [x: number, y: number];
    isSafe(x: number, y: number): boolean;
}
