import { cm } from '#core/cm';
import type { Container } from '#platform/display';
import { GameDefine } from '../../map/GameDefine';
import { columnAt, rowAt } from '../../map/grid';
import type { Camera } from '../Camera';
import { OriginalMapLoader } from './OriginalMapLoader';
import { OriginalTile } from './OriginalTile';
import { TILE_KINDS, type TileKind, type TileSource, tileSource } from './tileSheets';

/** How far the tiles reach beyond the view: high objects stand below what they are seen in. */
const BORDER = { left: 96, top: 64, right: 96, bottom: 256 };

interface Sheet {
    kind: TileKind;
    layer: Container;
    /** By cell: row times columns plus column. */
    tiles: Map<number, OriginalTile>;
}

/** Cells from a corner up to, not including, the opposite one. */
interface CellWindow {
    left: number;
    top: number;
    right: number;
    bottom: number;
}

const NOTHING: CellWindow = { left: 0, top: 0, right: 0, bottom: 0 };

const holds = ({ left, top, right, bottom }: CellWindow, column: number, row: number): boolean =>
    column >= left && column < right && row >= top && row < bottom;

/** The ground of a map that is drawn cell by cell: keeps the tiles around the camera. */
export class OriginalMapTileManager {
    fmap = '';
    /** Whether the map's cell file is here. */
    isReaded = false;
    private _col = 0;
    private _row = 0;
    private readonly sheets: readonly Sheet[];
    private filled = NOTHING;

    /** The layers of the ground, the small tiles and the objects. */
    constructor(
        private readonly camera: Camera,
        ...[ground, small, objects]: [ground: Container, small: Container, objects: Container]
    ) {
        objects.sortableChildren = true;
        const layers = [ground, small, objects];
        this.sheets = TILE_KINDS.map((kind, at) => ({ kind, layer: layers[at] ?? ground, tiles: new Map() }));
    }

    initTiles(fmap: string, width: number, height: number): void {
        this.clear();
        this.fmap = fmap;
        this._col = Math.ceil(width / GameDefine.MAP_GRID_WIDTH);
        this._row = Math.ceil(height / GameDefine.MAP_GRID_HEIGHT);
        OriginalMapLoader.Instance.clear();
    }

    /** For a new size of the view, or when the cells have been read. */
    initSize(scrollX: number, scrollY: number): void {
        this.removeTiles();
        this.update(scrollX, scrollY);
    }

    /** Moves the window with the camera; only what enters or leaves it is touched. */
    update(scrollX: number, scrollY: number): void {
        if (!this.isReaded) return;
        const { width, height } = this.camera.view;
        const left = columnAt(-scrollX - BORDER.left);
        const top = rowAt(-scrollY - BORDER.top);
        const right = left + columnAt(width + BORDER.left + BORDER.right);
        const bottom = top + rowAt(height + BORDER.top + BORDER.bottom);
        const before = this.filled;
        if (left === before.left && top === before.top && right === before.right && bottom === before.bottom) return;
        this.filled = { left, top, right, bottom };
        for (const { tiles } of this.sheets) {
            for (const [cell, tile] of tiles) {
                const column = cell % this._col;
                if (holds(this.filled, column, (cell - column) / this._col)) continue;
                tiles.delete(cell);
                tile.dispose();
            }
        }
        for (let row = Math.max(0, top); row < Math.min(bottom, this._row); row++) {
            for (let column = Math.max(0, left); column < Math.min(right, this._col); column++)
                if (!holds(before, column, row)) this.show(column, row);
        }
    }

    /** Takes all tiles away; the cells of the next map are yet to be read. */
    clear(): void {
        this.removeTiles();
        this.isReaded = false;
    }

    doTiles(x: number, y: number): TileSource | null {
        return tileSource(cm.originalData?.at(x, y), TILE_KINDS[0]);
    }

    doSmallTiles(x: number, y: number): TileSource | null {
        return tileSource(cm.originalData?.at(x, y), TILE_KINDS[1]);
    }

    doObjects(x: number, y: number): TileSource | null {
        return tileSource(cm.originalData?.at(x, y), TILE_KINDS[2]);
    }

    private removeTiles(): void {
        for (const { tiles } of this.sheets) {
            for (const tile of tiles.values()) tile.dispose();
            tiles.clear();
        }
        this.filled = NOTHING;
    }

    private show(column: number, row: number): void {
        const cell = cm.originalData?.at(column, row);
        for (const { kind, layer, tiles } of this.sheets) {
            const source = tileSource(cell, kind);
            if (!source) continue;
            const tile = OriginalTile.tilePool.pop();
            tile.isObject = kind.folder === 'Objects';
            tile.bitmap.zIndex = row; // objects of a lower row cover those behind them
            tile.setSource(source);
            tile.place(column, row);
            layer.addChild(tile.bitmap);
            tiles.set(row * this._col + column, tile);
        }
    }
}
