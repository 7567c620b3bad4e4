import { Container, NineSliceSprite, Sprite, Texture } from '#platform/display';
import { type Edges, pictures } from '#platform/pictures';
import type { Size } from './Box';
import { Control } from './Control';

/** A picture by name, path or address, as large as it is drawn unless told otherwise. Where it has edges, only the middle stretches. */
export class Image extends Control {
    private sprite: Sprite | NineSliceSprite = new Sprite(Texture.EMPTY);
    private shownSource = '';
    private edges: Edges | null = null;
    private release: (() => void) | null = null;
    private flip = { x: false, y: false };
    private readonly waiting = new Set<(texture: Texture | null) => void>();

    constructor(source = '') {
        super(new Container({ eventMode: 'none' }));
        this.view.addChild(this.sprite);
        this.onDispose(() => this.release?.());
        this.source = source;
    }

    /** An empty one clears the picture; so does an unknown one. */
    get source(): string {
        return this.shownSource;
    }

    set source(source: string) {
        if (source === this.shownSource) return;
        const release = this.release;
        this.shownSource = source;
        this.release = null;
        if (!source) this.texture = Texture.EMPTY;
        else {
            let isThere = false;
            this.release = pictures.use(source, texture => {
                isThere = true;
                this.texture = texture ?? Texture.EMPTY;
                for (const tell of this.waiting) tell(texture);
            });
            if (!isThere) this.texture = Texture.EMPTY;
        }
        release?.(); // after the new one is held: both may lie in one sheet
    }

    /** What is shown now; set it for pictures that have no name. */
    get texture(): Texture {
        return this.sprite.texture;
    }

    set texture(texture: Texture) {
        if (texture === this.sprite.texture) return;
        this.sprite.texture = texture;
        this.invalidate();
    }

    /** Edges that don't stretch: left, top, right, bottom; `null`: those that the picture brings along. */
    get grid(): Edges | null {
        return this.edges ?? pictures.grid(this.shownSource);
    }

    set grid(edges: Edges | null) {
        this.edges = edges;
        this.invalidate();
    }

    get tint(): number {
        return Number(this.sprite.tint);
    }

    set tint(tint: number) {
        this.sprite.tint = tint;
    }

    /** Mirrored within its box. */
    get flipX(): boolean {
        return this.flip.x;
    }

    set flipX(flip: boolean) {
        this.flip.x = flip;
        this.invalidate();
    }

    get flipY(): boolean {
        return this.flip.y;
    }

    set flipY(flip: boolean) {
        this.flip.y = flip;
        this.invalidate();
    }

    /** Called whenever a picture has been loaded, and at once if one is shown; `null`: it can't be had. */
    onLoaded(loaded: (texture: Texture | null) => void): () => void {
        this.waiting.add(loaded);
        if (this.texture !== Texture.EMPTY) loaded(this.texture);
        return () => this.waiting.delete(loaded);
    }

    protected override get maskShape(): Container {
        return this.sprite;
    }

    /** Where it may not be as large as its picture, it keeps the picture's shape. */
    protected override measureContent(): Size {
        if (this.texture === Texture.EMPTY) return { width: 0, height: 0 };
        const { width, height } = this.texture;
        const scale = Math.min(1, this.maxWidth / width, this.maxHeight / height);
        return { width: width * scale, height: height * scale };
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        const { texture } = this;
        const isStretched = width !== texture.width || height !== texture.height;
        const edges = isStretched && texture !== Texture.EMPTY ? this.grid : null; // nine pieces cost much more than one
        if ((edges !== null) !== this.sprite instanceof NineSliceSprite) this.replaceSprite(edges !== null);
        const { sprite, flip } = this;
        if (sprite instanceof NineSliceSprite && edges) {
            [sprite.leftWidth, sprite.topHeight, sprite.rightWidth, sprite.bottomHeight] = edges;
            sprite.setSize(width, height);
            sprite.scale.set(flip.x ? -1 : 1, flip.y ? -1 : 1);
        } else {
            const across = width / texture.width;
            const down = height / texture.height;
            sprite.scale.set(flip.x ? -across : across, flip.y ? -down : down);
        }
        sprite.position.set(flip.x ? width : 0, flip.y ? height : 0);
    }

    private replaceSprite(hasEdges: boolean): void {
        const old = this.sprite;
        this.sprite = hasEdges ? new NineSliceSprite(old.texture) : new Sprite(old.texture);
        this.sprite.tint = old.tint;
        this.view.addChild(this.sprite);
        old.destroy();
    }
}
