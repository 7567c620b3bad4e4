import { ResKind, ResUrl } from '#core/ResUrl';
import { Rectangle, Texture } from '#platform/display';
import { loader } from '#platform/loader';
import { type FrameBox, pictures } from '#platform/pictures';

/** The small picture of the current map, cut from an atlas that holds those of all maps. */
export class Minimap {
    /** `null` when the atlas has no such map, or is not here yet. */
    picture: Texture | null = null;
    private _miniTexture: Texture | null = null;
    private _miniJson: { frames: Record<string, FrameBox> } | null = null;
    private mapId = 0;

    /** The atlas stays for the whole run. */
    load(): void {
        const { MINIMAP_ATLAS, PNGExt, JsonExt } = ResUrl;
        pictures.use(ResUrl.url(MINIMAP_ATLAS + PNGExt, ResKind.minimap), texture => this.loadImgCompFunc(texture));
        loader
            .json<{ frames: Record<string, FrameBox> }>(ResUrl.url(MINIMAP_ATLAS + JsonExt, ResKind.minimap), 'frames')
            .then(json => this.loadJsonCompFunc(json));
    }

    loadImgCompFunc(texture: Texture | null): void {
        this._miniTexture = texture;
        this.checkMinimap(this.mapId);
    }

    loadJsonCompFunc(json: { frames: Record<string, FrameBox> } | null): void {
        this._miniJson = json;
        this.checkMinimap(this.mapId);
    }

    checkMinimap(mapId: number): void {
        this.mapId = mapId;
        this.picture?.destroy();
        const box = this._miniJson?.frames[mapId];
        const atlas = this._miniTexture;
        this.picture =
            atlas && box
                ? new Texture({ source: atlas.source, frame: new Rectangle(box.x, box.y, box.w, box.h) })
                : null;
    }
}
