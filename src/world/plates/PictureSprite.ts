import { Sprite, Texture } from '#platform/display';
import { pictures } from '#platform/pictures';

/** A picture of the scene that loads what it shows, and lets go of it when it shows something else. */
export class PictureSprite extends Sprite {
    /** Called when the picture has come. */
    loaded: (() => void) | null = null;
    private shown = '';
    private letGo: (() => void) | null = null;

    constructor(source = '') {
        super({ texture: Texture.EMPTY, eventMode: 'none' });
        this.source = source;
    }

    get source(): string {
        return this.shown;
    }

    /** As in `pictures.use`; '' shows nothing. */
    set source(source: string) {
        if (source === this.shown) return;
        this.shown = source;
        const { letGo } = this;
        this.letGo = null;
        if (!source) this.texture = Texture.EMPTY;
        else {
            this.letGo = pictures.use(source, texture => {
                if (source !== this.shown || this.destroyed) return;
                this.texture = texture ?? Texture.EMPTY;
                if (texture) this.loaded?.();
            });
        }
        letGo?.();
    }

    override destroy(): void {
        this.source = '';
        this.loaded = null;
        super.destroy();
    }
}
