import { ResKind, ResUrl } from '#core/ResUrl';
import type { Texture } from '#platform/display';
import { pictures } from '#platform/pictures';
import { type ILimitedPoolItem, LimitedPool } from './LimitedPool';

/** One ground picture that is being loaded or shown. */
export class MapLoaderInfo implements ILimitedPoolItem {
    private static readonly pool = new LimitedPool<MapLoaderInfo>(MapLoaderInfo, 60);
    /** The picture's number, row by row from 0. */
    index = 0;
    url = '';
    private letGo: (() => void) | null = null;

    /** A record from the pool. */
    static get instance(): MapLoaderInfo {
        return MapLoaderInfo.pool.pop();
    }

    /** `extra`: the map. The picture stays in memory until `dispose`. */
    doLoad(extra: number, done: (info: MapLoaderInfo, texture: Texture | null) => void): void {
        this.url = ResUrl.url(this.index + ResUrl.JPGExt, ResKind.mapTile, extra);
        let hasFailed = false;
        const letGo = pictures.use(this.url, texture => {
            hasFailed = !texture;
            done(this, texture);
        });
        if (hasFailed)
            letGo(); // at once: this record may serve another picture by now
        else this.letGo = letGo;
    }

    dispose(): void {
        this.letGo?.();
        this.letGo = null;
        pictures.release(this.url); // ground is large and rarely seen again soon
        MapLoaderInfo.pool.push(this);
    }

    returnToPool(): void {
        this.letGo = null;
        this.index = 0;
        this.url = '';
    }

    disposePermanent(): void {}
}
