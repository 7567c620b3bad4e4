import { Capability } from '#core/Capability';
import { ResKind, ResUrl } from '#core/ResUrl';
import { type Container, Rectangle, Sprite, Texture } from '#platform/display';
import { pictures } from '#platform/pictures';
import { GameDefine } from '../map/GameDefine';
import type { Camera } from './Camera';
import { MapLoader } from './MapLoader';
import type { MapLoaderInfo } from './MapLoaderInfo';

/** A ground picture on the screen. */
class MapTile extends Sprite {
    constructor(
        readonly info: MapLoaderInfo,
        picture: Texture,
    ) {
        // One pixel more than there is: the edge repeats itself under the neighbour, and no gap can show.
        const frame = new Rectangle(0, 0, picture.width + 1, picture.height + 1);
        super(new Texture({ source: picture.source, frame }));
    }

    dispose(): void {
        const { texture } = this;
        this.destroy();
        texture.destroy();
        this.info.dispose();
    }
}

/** How far beyond the view pictures are fetched, in tiles. */
const AHEAD = 0.75;
/** The view moves so far, in parts of a tile, before the pictures are looked over again. */
const STEPS = 4;

/**
 * The ground of a map that is drawn from pictures: keeps those around the camera, nearest first. Until they come, the
 * picture of the whole map lies stretched beneath.
 */
export class MapTileManager {
    private readonly tiles = new Map<number, MapTile>();
    private columns = 0;
    private rows = 0;
    private whole: Sprite | null = null;
    private letGoWhole: (() => void) | null = null;
    /** Where the view began when the pictures were last looked over, in parts of a tile. */
    private left = Number.NaN;
    private top = Number.NaN;

    constructor(
        private readonly layer: Container,
        private readonly camera: Camera,
    ) {}

    /** Starts a map of this size in pixels; `image`: the picture of the whole. */
    setMap(width: number, height: number, image: string): void {
        this.clear();
        this.columns = Math.ceil(width / GameDefine.MAP_TILE_WIDTH);
        this.rows = Math.ceil(height / GameDefine.MAP_TILE_HEIGHT);
        MapLoader.Instance.onLoaded = (info, picture) => this.add(info, picture);
        if (!image) return;
        this.letGoWhole = pictures.use(ResUrl.url(image, ResKind.wholeMap), texture => {
            if (!texture) return;
            this.whole = new Sprite({ texture, width, height });
            this.layer.addChildAt(this.whole, 0);
        });
    }

    /** Looks everything over for a new place or size of the view. */
    initSize(scrollX: number, scrollY: number): void {
        this.left = Number.NaN;
        this.update(scrollX, scrollY);
    }

    update(scrollX: number, scrollY: number): void {
        const { MAP_TILE_WIDTH: width, MAP_TILE_HEIGHT: height } = GameDefine;
        const left = Math.floor((-scrollX * STEPS) / width);
        const top = Math.floor((-scrollY * STEPS) / height);
        if ((left === this.left && top === this.top) || !this.columns) return;
        this.left = left;
        this.top = top;
        const wanted = this.around(-scrollX / width, -scrollY / height);
        const others = [...this.tiles.keys()].filter(index => !wanted.includes(index));
        const surplus = wanted.length + others.length - this.limit;
        for (const index of others.slice(0, Math.max(0, surplus))) this.remove(index);
        MapLoader.Instance.load(wanted.filter(index => !this.tiles.has(index)));
    }

    clear(): void {
        MapLoader.Instance.clear();
        for (const index of this.tiles.keys()) this.remove(index);
        this.whole?.destroy();
        this.whole = null;
        this.letGoWhole?.();
        this.letGoWhole = null;
        this.columns = this.rows = 0;
        this.left = Number.NaN;
    }

    private get limit(): number {
        return Capability.MAX_MAP_CACHE || GameDefine.MAX_MAP_CACHE;
    }

    /** The pictures in and around the view, nearest to its middle first; `left` and `top` in tiles. */
    private around(left: number, top: number): number[] {
        const across = this.camera.view.width / GameDefine.MAP_TILE_WIDTH;
        const down = this.camera.view.height / GameDefine.MAP_TILE_HEIGHT;
        const near: { index: number; distance: number }[] = [];
        const lastColumn = Math.min(this.columns - 1, Math.floor(left + across + AHEAD));
        const lastRow = Math.min(this.rows - 1, Math.floor(top + down + AHEAD));
        for (let row = Math.max(0, Math.floor(top - AHEAD)); row <= lastRow; row++) {
            for (let column = Math.max(0, Math.floor(left - AHEAD)); column <= lastColumn; column++) {
                const distance = Math.hypot((column + 0.5 - left) / across - 0.5, (row + 0.5 - top) / down - 0.5);
                near.push({ index: row * this.columns + column, distance });
            }
        }
        near.sort((a, b) => a.distance - b.distance);
        return near.slice(0, this.limit).map(({ index }) => index);
    }

    private add(info: MapLoaderInfo, picture: Texture): void {
        const tile = new MapTile(info, picture);
        const column = info.index % this.columns;
        tile.position.set(
            column * GameDefine.MAP_TILE_WIDTH,
            ((info.index - column) / this.columns) * GameDefine.MAP_TILE_HEIGHT,
        );
        this.tiles.set(info.index, tile);
        this.layer.addChild(tile);
        if (this.tiles.size > this.limit) this.left = Number.NaN; // one that was wanted a moment ago: look them over
    }

    private remove(index: number): void {
        this.tiles.get(index)?.dispose();
        this.tiles.delete(index);
    }
}
