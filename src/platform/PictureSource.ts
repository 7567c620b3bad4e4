/*
 * Sends pictures to the graphics card by an uploader of its own, found by the id that
 * `PictureSource` carries. Pixels still at hand are uploaded and then let go. If they are gone
 * when an upload is asked for again, a blank texture of the same size is made while `renew` reads
 * them anew, and its `update` leads back to the upload.
 */
import { ExtensionType, extensions, type GLTextureUploader, glUploadImageResource, ImageSource } from 'pixi.js';
import { clock } from './clock';

export type Pixels = HTMLImageElement | ImageBitmap;

const TRY_AGAIN = 30_000;

/**
 * A loaded picture. Unpacked pixels take much memory: they are let go once the graphics card has them, and read anew if it
 * has lost them.
 */
export class PictureSource extends ImageSource {
    declare resource: Pixels;
    override uploadMethodId = 'picture';
    override autoGarbageCollect = false; // it stays until `unload`

    constructor(
        resource: Pixels,
        private readonly readAgain: () => Promise<Pixels | null>,
    ) {
        super({ resource });
    }

    /** The card has them. */
    sent(): void {
        // A closed bitmap has width 0, by which `upload` knows that its pixels are gone; an image
        // element has no `close` and can be sent again.
        if ('close' in this.resource) this.resource.close();
    }

    async renew(): Promise<void> {
        const pixels = await this.readAgain();
        if (this.destroyed) return;
        if (!pixels) {
            // Tried again every 30 s until pixels come or the source is destroyed.
            clock.after(TRY_AGAIN, () => this.renew());
            return;
        }
        this.resource = pixels;
        this.update();
    }
}

const uploader: GLTextureUploader = {
    id: 'picture',
    upload(source, texture, gl, version, ...rest) {
        const { pixelWidth, pixelHeight } = source;
        if (!(source instanceof PictureSource)) return;
        if (source.resource.width) {
            glUploadImageResource.upload(source, texture, gl, version, ...rest);
            source.sent();
            return;
        }
        const { target, internalFormat, format, type } = texture;
        gl.texImage2D(target, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
        Object.assign(texture, { width: pixelWidth, height: pixelHeight });
        void source.renew();
    },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: 'picture', ref: uploader });
