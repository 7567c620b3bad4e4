/*
 * Shows one picture of a map cell in a sprite that goes back to a pool with its tile. `setSource`
 * takes the picture at once if its sheet is loaded; otherwise the loader calls `resetSource`
 * later. Place and picture may come in either order, so both paths end in `doCheckY`, which needs
 * `isObject` set beforehand.
 */
import { Sprite, Texture } from '#platform/display';
import { GameDefine } from '../../map/GameDefine';
import { type ILimitedPoolItem, LimitedPool } from '../LimitedPool';
import { OriginalMapLoader } from './OriginalMapLoader';
import type { TileSource } from './tileSheets';

/** One picture of a cell. */
export class OriginalTile implements ILimitedPoolItem {
    static readonly tilePool = new LimitedPool<OriginalTile>(OriginalTile, 100);
    readonly bitmap = new Sprite();
    /** Trees and houses stand on the lower edge of their cell. */
    isObject = false;
    sourceid = '';
    sourcename = '';
    private row = 0;

    /** Puts it on its cell. */
    place(column: number, row: number): void {
        this.row = row;
        this.bitmap.x = column * GameDefine.MAP_GRID_WIDTH;
        this.doCheckY();
    }

    setSource([sheet, frame]: TileSource): void {
        this.sourceid = sheet;
        this.sourcename = frame;
        this.bitmap.texture = Texture.EMPTY;
        if (OriginalMapLoader.Instance.sources.has(sheet)) this.resetSource();
        else OriginalMapLoader.Instance.load(sheet, this);
    }

    /** The sheet is here. */
    resetSource(): void {
        this.bitmap.texture = OriginalMapLoader.Instance.take([this.sourceid, this.sourcename]) ?? Texture.EMPTY;
        this.doCheckY();
    }

    dispose(): void {
        OriginalTile.tilePool.push(this);
    }

    returnToPool(): void {
        this.bitmap.removeFromParent();
        this.bitmap.texture = Texture.EMPTY;
        this.isObject = false;
        // The loader compares `sourceid` when a sheet arrives, so an idle tile still on its
        // waiting list is passed over.
        this.sourceid = this.sourcename = '';
    }

    disposePermanent(): void {
        this.bitmap.destroy();
    }

    private doCheckY(): void {
        const { MAP_GRID_WIDTH: width, MAP_GRID_HEIGHT: height } = GameDefine;
        const { orig } = this.bitmap.texture;
        const isFlat = [1, 2].some(times => orig.width === width * times && orig.height === height * times);
        // Pictures of exactly one or two cells in both directions count as flat and are not
        // raised.
        const isHigh = this.isObject && !isFlat && this.bitmap.texture !== Texture.EMPTY;
        // With cells 32 high, an object 96 high in row 10 gets 320 - 64 = 256 and ends at 352, its
        // cell's lower edge.
        this.bitmap.y = this.row * height - (isHigh ? orig.height - height : 0);
    }
}
