import type { ActionSheet } from '#platform/clips';
import type { Texture } from '#platform/display';
import { pictures } from '#platform/pictures';
import { ActionClip } from './ActionClip';

/** The action sheets that were loaded: frame lists for good, pictures while somebody shows them or there is room. */
export class CacheManager {
    static readonly Instance = new CacheManager();
    private readonly lists = new Map<string, ActionSheet>();
    private readonly clips = new WeakMap<Texture, ActionClip>();

    /** Bytes of all pictures in memory. */
    get cacheSize(): number {
        return pictures.bytes;
    }

    hasList(url: string): boolean {
        return this.lists.has(url);
    }

    addList(url: string, list: ActionSheet): void {
        this.lists.set(url, list);
    }

    /** `null` unless the frame list and the picture at `url` are here. */
    getClip(url: string, action: number): ActionClip | null {
        const list = this.lists.get(url);
        const picture = list && pictures.get(url);
        if (!picture) return null;
        let clip = this.clips.get(picture);
        if (!clip) {
            clip = new ActionClip(action, picture, list);
            this.clips.set(picture, clip);
        }
        return clip;
    }
}
