import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { GameTime, IUpdateable } from '#core/GameTime';
import { ResKind, ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import type { ActionSheet } from '#platform/clips';
import { clock } from '#platform/clock';
import { loader } from '#platform/loader';
import { pictures } from '#platform/pictures';
import { CacheManager } from './CacheManager';
import { SkinConfig } from './SkinConfig';

/** What is on the screen now; any other level waits until all of these are loaded. */
export const URGENT = 1;
export const LAZY = 2;

const CHECK_EVERY = 500;
/** After the first entry the network belongs to what is on the screen for a while. */
const HEAD_START = 10_000;
/** Models above this are wings. */
const WINGS = 50_000;
/** The network may be back after this time: a phone on the way loses it now and then. */
const TRY_AGAIN = 30_000;
/** What fails so often is not there. */
const HOPELESS = 3;

/** Waits for an action sheet. */
export interface SheetRequester {
    /** The sheet is here, or will never be. */
    sheetLoaded(sourceId: string): void;
}

interface LoaderInfo {
    sourceId: string;
    url: string;
    dataUrl: string;
    level: number;
    model: number;
    completes: SheetRequester[];
    /** How many asked for it. */
    inuse: number;
    failures: number;
    /** When to try again. */
    due: number;
}

/**
 * Fetches action sheets, one at a time: those on the screen first. `load` asks for one; when it is there,
 * `CacheManager` has its clip. A sheet that could not be had, three times over, is never asked for again.
 */
export class ActionLoader implements IUpdateable {
    static readonly Instance = new ActionLoader();
    enabled = true;
    private readonly _loadData = new Map<string, LoaderInfo>();
    private readonly _queue: LoaderInfo[] = [];
    private readonly _lazyQueue: LoaderInfo[] = [];
    private readonly _faildRes = new Set<string>();
    /** Those that may yet be there. */
    private readonly failedOnce = new Set<LoaderInfo>();
    private _isLoading = false;
    private _nextUpdate = 0;
    /** From when on the lazy queue is served. */
    private _startTime = 0;

    /** How many sheets are waited for. */
    get pending(): number {
        return this._loadData.size;
    }

    /** The picture's address of a sheet. */
    static address(model: number, sourceId: string): string {
        const isSmall = js_gameVars.miniModel && cm.mini_modelInfo[model];
        if (isSmall) return ResUrl.url(sourceId + ResUrl.PNGExt, ResKind.miniAction, model);
        const { ending = ResUrl.PNGExt } = SkinConfig.getModelConfig(0, model);
        return ResUrl.url(sourceId + ending, ResKind.action, model);
    }

    hasFailed(sourceId: string): boolean {
        return this._faildRes.has(sourceId);
    }

    /** `type`: the layer it is for. `force`: also while the game is in the background. */
    load(
        model: number,
        action: number,
        dir: number,
        level: number,
        _type: number,
        requester: SheetRequester | null,
        force = false,
    ): void {
        const sourceId = ResUrl.getSourceID(model, action, dir);
        if (this._faildRes.has(sourceId)) return;
        const known = this._loadData.get(sourceId);
        if (known) {
            if (requester && !known.completes.includes(requester)) known.completes.push(requester);
            known.inuse++;
            if (level === URGENT && known.level !== URGENT) this.hurry(known);
            return;
        }
        const url = ActionLoader.address(model, sourceId);
        const dataUrl = url.slice(0, url.lastIndexOf('.')) + ResUrl.JsonExt;
        const info = {
            sourceId,
            url,
            dataUrl,
            level,
            model,
            completes: requester ? [requester] : [],
            inuse: 1,
            failures: 0,
            due: 0,
        };
        this._loadData.set(sourceId, info);
        this.enqueue(info);
        if (!this._isLoading && (force || !Capability.onBack)) this.loadNextData();
    }

    /** Called at the first entry into the game. */
    startTime(time: number): void {
        this._startTime = time + HEAD_START;
    }

    update({ totalGameTime }: GameTime): void {
        if (totalGameTime < this._nextUpdate) return;
        this._nextUpdate = totalGameTime + CHECK_EVERY;
        this.checkLoad();
    }

    /** A requester no longer waits; what nobody waits for is not fetched. */
    cancel(sourceId: string, requester: SheetRequester): void {
        const info = this._loadData.get(sourceId);
        const at = info?.completes.indexOf(requester) ?? -1;
        if (!info || at < 0) return;
        info.completes.splice(at, 1);
        info.inuse--;
    }

    clearLoaderInfo(sourceId: string): void {
        this._loadData.delete(sourceId);
    }

    /** Goes on after a stop: the cache was full, the game in the background, or the lazy queue had to wait. */
    private checkLoad(): void {
        for (const info of this.failedOnce) {
            if (clock.now < info.due) continue;
            this.failedOnce.delete(info);
            this.enqueue(info);
        }
        if (!this._isLoading && !Capability.onBack) this.loadNextData();
    }

    private enqueue(info: LoaderInfo): void {
        (info.level === URGENT ? this._queue : this._lazyQueue).push(info);
    }

    private hurry(info: LoaderInfo): void {
        info.level = URGENT;
        const at = this._lazyQueue.indexOf(info);
        if (at < 0) return; // it is being loaded, or failed a short time ago
        this._lazyQueue.splice(at, 1);
        this._queue.push(info);
    }

    private loadNextData(): void {
        const { cacheSize } = CacheManager.Instance;
        for (let info = this._queue[0]; info; info = this._queue[0]) {
            if (Capability.mobileUI && cacheSize > 2 * Capability.ActionCacheMax) return;
            this._queue.shift();
            if (this.begin(info)) return;
        }
        if (clock.now < this._startTime) return;
        for (let info = this._lazyQueue[0]; info; info = this._lazyQueue[0]) {
            if (cacheSize > 2 * Capability.LazyCacheMax) return;
            this._lazyQueue.shift();
            if (info.model > WINGS && cacheSize >= Capability.WingCacheMax) {
                this._lazyQueue.push(info);
                return;
            }
            if (this.begin(info)) return;
        }
    }

    private begin(info: LoaderInfo): boolean {
        if (this._loadData.get(info.sourceId) !== info) return false;
        if (info.inuse <= 0) {
            this.clearLoaderInfo(info.sourceId);
            return false;
        }
        this._isLoading = true;
        const hasList = CacheManager.Instance.hasList(info.url);
        const list = hasList ? Promise.resolve(null) : loader.json<ActionSheet>(info.dataUrl, 'frames');
        const letGo = pictures.use(info.url, texture => {
            list.then(found => {
                if (found?.frames.length) CacheManager.Instance.addList(info.url, found);
                this.finish(info, texture !== null && CacheManager.Instance.hasList(info.url));
                letGo();
            });
        });
        return true;
    }

    private finish(info: LoaderInfo, isThere: boolean): void {
        this._isLoading = false;
        if (!isThere && ++info.failures < HOPELESS) {
            info.due = clock.now + TRY_AGAIN;
            this.failedOnce.add(info);
            this.loadNextData();
            return;
        }
        this.clearLoaderInfo(info.sourceId);
        if (!isThere) this._faildRes.add(info.sourceId);
        for (const requester of info.completes) requester.sheetLoaded(info.sourceId);
        if (!this._isLoading) this.loadNextData();
    }
}
