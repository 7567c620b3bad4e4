import { ResKind, ResUrl } from '#core/ResUrl';
import { clock } from '#platform/clock';
import { Rectangle, Texture } from '#platform/display';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { type FrameBox, pictures } from '#platform/pictures';
import type { OriginalTile } from './OriginalTile';

const TRY_AGAIN = 30_000;

/** A loaded sheet: its pictures by name. */
interface SourceData {
    sp: Map<string, Texture>;
    /** How many tiles have taken a picture from it. */
    isuse: number;
    letGo(): void;
}

interface Waiting {
    sourceId: string;
    completes: OriginalTile[];
}

/** Fetches the sheets of maps that are drawn from cells, one at a time, in the order in which they were asked for. */
export class OriginalMapLoader {
    static readonly Instance = new OriginalMapLoader();
    readonly sources = new Map<string, SourceData>();
    private readonly _loadData = new Map<string, Waiting>();
    private readonly _queue: Waiting[] = [];
    private _isLoading = false;

    /** The tile's `resetSource` is called when the sheet is here. */
    load(sheet: string, tile: OriginalTile): void {
        const known = this._loadData.get(sheet);
        if (known) {
            known.completes.push(tile);
            return;
        }
        const waiting = { sourceId: sheet, completes: [tile] };
        this._loadData.set(sheet, waiting);
        this._queue.push(waiting);
        if (!this._isLoading) this.loadNext();
    }

    /** A picture of a loaded sheet; counts its use. */
    take([sheet, frame]: readonly [string, string]): Texture | null {
        const source = this.sources.get(sheet);
        if (!source) return null;
        source.isuse++;
        return source.sp.get(frame) ?? Texture.EMPTY;
    }

    /** Forgets all sheets, and what is still waited for. */
    clear(): void {
        for (const { sp, letGo } of this.sources.values()) {
            for (const texture of sp.values()) texture.destroy();
            letGo();
        }
        this.sources.clear();
        this._loadData.clear();
        this._queue.length = 0;
    }

    private loadNext(): void {
        const next = this._queue.shift();
        if (!next) return;
        this._isLoading = true;
        const url = ResUrl.url(next.sourceId + ResUrl.PNGExt, ResKind.cellTile);
        const list = loader.json<{ frames: Record<string, FrameBox> }>(
            ResUrl.url(next.sourceId + ResUrl.JsonExt, ResKind.cellTile),
            'frames',
        );
        const letGo = pictures.use(url, picture => {
            list.then(json => {
                this._isLoading = false;
                const isWanted = this._loadData.get(next.sourceId) === next;
                if (isWanted) this._loadData.delete(next.sourceId);
                this.loadNext();
                if (isWanted && picture && json) {
                    const release = (): void => {
                        letGo();
                        pictures.release(url);
                    };
                    this.sources.set(next.sourceId, { sp: cut(picture, json.frames), isuse: 0, letGo: release });
                    for (const tile of next.completes) if (tile.sourceid === next.sourceId) tile.resetSource();
                } else {
                    letGo();
                    if (!isWanted) return;
                    log.warn(`资源加载失败${next.sourceId}`);
                    clock.after(TRY_AGAIN, () => this.askAgain(next));
                }
            });
        });
    }

    /** For the tiles that still show nothing. */
    private askAgain({ sourceId, completes }: Waiting): void {
        for (const tile of completes) if (tile.sourceid === sourceId) tile.setSource([sourceId, tile.sourcename]);
    }
}

const cut = ({ source }: Texture, frames: Record<string, FrameBox>): Map<string, Texture> =>
    new Map(
        Object.entries(frames).map(([name, { x, y, w, h }]) => [
            `${name}.png`,
            new Texture({ source, frame: new Rectangle(x, y, w, h) }),
        ]),
    );
