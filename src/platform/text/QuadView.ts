import './quad-pipes';
import {
    type Batch,
    type Batcher,
    type BLEND_MODES,
    type DefaultBatchableMeshElement,
    GraphicsContext,
    type Matrix,
    multiplyHexColors,
    type Texture,
    ViewContainer,
} from 'pixi.js';

/** A picture, or a part of one, in one colour. */
export interface Quad {
    texture: Texture;
    color: number;
    x: number;
    y: number;
    width: number;
    height: number;
}

/** Room for this many more quads: while it lasts, a changed text costs no new order of the whole window. */
const SPARE = 4;

/** The corners of quads, two triangles each; all strips share them. */
const corners: number[] = [];

/** Quads that lie in one picture and have one colour. */
export class Strip implements DefaultBatchableMeshElement {
    readonly batcherName = 'default';
    readonly packAsQuad = false;
    readonly topology = 'triangle-list';
    readonly attributeOffset = 0;
    readonly indexOffset = 0;
    readonly roundPixels = 1;
    positions = new Float32Array(0);
    uvs = new Float32Array(0);
    declare texture: Texture;
    private tint = 0;
    // the renderer's notes on where it has put the strip
    declare _indexStart: number;
    declare _textureId: number;
    declare _attributeStart: number;
    declare _batcher: Batcher;
    declare _batch: Batch;

    constructor(private readonly view: QuadView) {}

    get attributeSize(): number {
        return this.positions.length / 2;
    }

    get indexSize(): number {
        return (this.positions.length / 8) * 6;
    }

    get indices(): number[] {
        while (corners.length < this.indexSize) {
            const at = (corners.length / 6) * 4;
            corners.push(at, at + 1, at + 2, at, at + 2, at + 3);
        }
        return corners;
    }

    get blendMode(): BLEND_MODES {
        return this.view.groupBlendMode;
    }

    get transform(): Matrix {
        return this.view.groupTransform;
    }

    get color(): number {
        const { groupColor, groupAlpha } = this.view;
        return multiplyHexColors(this.tint, groupColor) + ((groupAlpha * 255) << 24);
    }

    /** Takes the quads from `start` up to `end`; answers whether it has the same room as before. */
    fill(quads: readonly Quad[], start: number, end: number): boolean {
        const first = quads[start];
        if (!first) return true;
        const room = Math.ceil((end - start) / SPARE) * SPARE * 8;
        const isSame = room === this.positions.length;
        if (!isSame) {
            this.positions = new Float32Array(room);
            this.uvs = new Float32Array(room);
        }
        const { positions, uvs } = this;
        this.texture = first.texture;
        const { color } = first;
        this.tint = ((color & 0xff) << 16) | (color & 0xff00) | (color >> 16); // blue first
        let at = 0;
        for (let index = start; index < end; index++) {
            const quad = quads[index];
            if (!quad) continue;
            const { x, y, width, height } = quad;
            const { x0, y0, x2, y2 } = quad.texture.uvs;
            positions[at] = positions[at + 6] = x;
            positions[at + 1] = positions[at + 3] = y;
            positions[at + 2] = positions[at + 4] = x + width;
            positions[at + 5] = positions[at + 7] = y + height;
            uvs[at] = uvs[at + 6] = x0;
            uvs[at + 1] = uvs[at + 3] = y0;
            uvs[at + 2] = uvs[at + 4] = x2;
            uvs[at + 5] = uvs[at + 7] = y2;
            at += 8;
        }
        positions.fill(0, at);
        return isSame;
    }
}

/** Many small pictures, such as the characters of a text, that are drawn as one object. */
export class QuadView extends ViewContainer {
    override readonly renderPipeId = 'quads';
    readonly batched = true;
    strips: Strip[] = [];
    private quads: readonly Quad[] = [];
    private isPacked = true;
    private drawing: GraphicsContext | null = null;

    constructor() {
        super({ eventMode: 'none' });
        this.roundPixels = true;
    }

    /** The same as a drawing, for the renderer without WebGL. */
    get context(): GraphicsContext {
        if (!this.drawing) {
            this.drawing = new GraphicsContext();
            for (const { texture, color, x, y, width, height } of this.quads)
                this.drawing.texture(texture, color, x, y, width, height);
        }
        return this.drawing;
    }

    show(quads: readonly Quad[]): void {
        this.quads = quads;
        this.isPacked = false;
        this.drawing = null;
        this.onViewUpdate();
    }

    /** For the renderer: puts the quads into strips; answers whether these need as much room as before. */
    pack(): boolean {
        if (this.isPacked) return true;
        this.isPacked = true;
        const { quads, strips } = this;
        let [count, start, isSame] = [0, 0, true];
        for (let end = 1; end <= quads.length; end++) {
            const [first, next] = [quads[start], quads[end]];
            if (next && next.color === first?.color && next.texture.source === first.texture.source) continue;
            let strip = strips[count++];
            if (!strip) {
                strip = new Strip(this);
                strips.push(strip);
            }
            isSame = strip.fill(quads, start, end) && isSame;
            start = end;
        }
        if (strips.length > count) {
            strips.length = count;
            return false;
        }
        return isSame;
    }

    protected override updateBounds(): void {
        const bounds = this._bounds;
        bounds.clear();
        for (const { x, y, width, height } of this.quads) bounds.addFrame(x, y, x + width, y + height);
        if (!bounds.isValid) bounds.set(0, 0, 0, 0);
    }
}
