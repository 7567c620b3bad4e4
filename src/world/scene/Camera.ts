import { Rectangle } from '#platform/display';
import { setPixelsPerUnit, toPixel } from './pixels';

/** Nothing is made larger than that to fill the screen. */
const CLOSEST = 1.45;

/** A point of the scene to look at. */
export interface Seen {
    x: number;
    y: number;
}

/**
 * Which part of the map is seen. Follows a figure, stays inside the map, and moves by whole pixels of the screen,
 * so that nothing in the scene trembles.
 */
export class Camera {
    /** The visible part of the map, in scene pixels. */
    readonly view = new Rectangle();
    /** How large the player wants to see the map. */
    wantedScale = 1;
    target: Seen | null = null;
    private width = 1;
    private height = 1;
    private mapWidth = 0;
    private mapHeight = 0;

    /** A small map is seen larger, so that nobody looks past its edges. */
    get scale(): number {
        const { wantedScale, width, height, mapWidth, mapHeight } = this;
        if (!mapWidth || !mapHeight) return wantedScale;
        return Math.max(wantedScale, Math.min(width / mapWidth, CLOSEST), Math.min(height / mapHeight, CLOSEST));
    }

    /** `width` and `height` of the game area in units of the stage; `pixelsPerUnit` of the screen. */
    resize(width: number, height: number, pixelsPerUnit = 1): void {
        this.width = width;
        this.height = height;
        setPixelsPerUnit(pixelsPerUnit * this.scale);
        this.update();
    }

    setMap(width: number, height: number): void {
        this.mapWidth = width;
        this.mapHeight = height;
        this.update();
    }

    /** Looks where the target is now; answers whether the view changed. */
    update(): boolean {
        const { view, scale, target } = this;
        const width = this.width / scale;
        const height = this.height / scale;
        const x = this.place(target ? target.x : view.x + view.width / 2, width, this.mapWidth);
        const y = this.place(target ? target.y : view.y + view.height / 2, height, this.mapHeight);
        const moved = x !== view.x || y !== view.y || width !== view.width || height !== view.height;
        view.x = x;
        view.y = y;
        view.width = width;
        view.height = height;
        return moved;
    }

    /** Where the view begins along one axis; a figure in its middle stands on the same pixel all the time. */
    private place(centre: number, size: number, mapSize: number): number {
        if (mapSize < size) return toPixel((mapSize - size) / 2);
        const begin = toPixel(centre) - toPixel(size / 2);
        return Math.min(Math.max(begin, 0), toPixel(mapSize - size));
    }
}
