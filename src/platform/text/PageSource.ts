import { ExtensionType, extensions, type GLTextureUploader, glUploadImageResource, ImageSource } from 'pixi.js';

/** A canvas that is filled bit by bit: after the first time only rows with changes travel to the graphics card. */
export class PageSource extends ImageSource {
    declare resource: HTMLCanvasElement;
    override uploadMethodId = 'page';
    private top = Number.POSITIVE_INFINITY;
    private bottom = 0;

    /** What was drawn between these rows is seen after the next `flush`. */
    change(top: number, bottom: number): void {
        this.top = Math.min(this.top, top);
        this.bottom = Math.max(this.bottom, bottom);
    }

    flush(): void {
        if (this.bottom <= this.top) return;
        this.update();
        this.top = Number.POSITIVE_INFINITY;
        this.bottom = 0;
    }

    /** Into the texture that is bound, which has its size already. */
    send(gl: WebGL2RenderingContext, { target, format, type }: { target: number; format: number; type: number }): void {
        const { top, bottom, pixelWidth, resource } = this;
        if (bottom <= top) return;
        gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
        gl.texSubImage2D(target, 0, 0, top, pixelWidth, bottom - top, format, type, resource);
        gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    }
}

const uploader: GLTextureUploader = {
    id: 'page',
    upload(source, texture, gl, version, ...rest) {
        const isNew = texture.width !== source.pixelWidth;
        if (isNew || version < 2 || !(source instanceof PageSource))
            glUploadImageResource.upload(source, texture, gl, version, ...rest);
        else source.send(gl, texture);
    },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: 'page', ref: uploader });
