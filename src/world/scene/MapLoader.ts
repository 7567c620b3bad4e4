import { clock } from '#platform/clock';
import type { Texture } from '#platform/display';
import { MapLoaderInfo } from './MapLoaderInfo';

/** The rest of the network belongs to figures and windows. */
const AT_ONCE = 6;
const TRY_AGAIN = 30_000;

/** Fetches the ground pictures of the current map, those that are wanted most first. */
export class MapLoader {
    static readonly Instance = new MapLoader();
    /** Takes a picture that has come; the record keeps it in memory until it is disposed of. */
    onLoaded: (info: MapLoaderInfo, picture: Texture) => void = info => info.dispose();
    private mapId = 0;
    private wanted: readonly number[] = [];
    private readonly underWay = new Map<number, MapLoaderInfo>();
    private readonly failedAt = new Map<number, number>();

    /** Forgets what the last map still waited for. */
    setMap(mapId: number): void {
        this.clear();
        this.mapId = mapId;
    }

    clear(): void {
        this.wanted = [];
        for (const info of this.underWay.values()) info.dispose();
        this.underWay.clear();
        this.failedAt.clear();
    }

    /** Replaces the list of missing pictures, the most urgent first. */
    load(wanted: readonly number[]): void {
        this.wanted = wanted;
        this.next();
    }

    loadComplete(info: MapLoaderInfo, picture: Texture | null): void {
        if (this.underWay.get(info.index) !== info) return; // from a map that was left
        this.underWay.delete(info.index);
        this.wanted = this.wanted.filter(wanted => wanted !== info.index); // asked for again while it came
        if (picture) this.onLoaded(info, picture);
        else {
            this.failedAt.set(info.index, clock.now);
            info.dispose();
        }
        this.next();
    }

    /** A picture that is in memory comes at once, while this runs. */
    private next(): void {
        while (this.underWay.size < AT_ONCE) {
            const index = this.wanted.find(wanted => this.canFetch(wanted));
            if (index === undefined) return;
            this.wanted = this.wanted.filter(wanted => wanted !== index);
            const info = MapLoaderInfo.instance;
            info.index = index;
            this.underWay.set(index, info);
            info.doLoad(this.mapId, (loaded, picture) => this.loadComplete(loaded, picture));
        }
    }

    private canFetch(index: number): boolean {
        const failedAt = this.failedAt.get(index) ?? Number.NEGATIVE_INFINITY;
        return !this.underWay.has(index) && clock.now - failedAt >= TRY_AGAIN;
    }
}
