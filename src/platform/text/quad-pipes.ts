import { ExtensionType, extensions, type Graphics, type InstructionSet, type Renderer, type RenderPipe } from 'pixi.js';
import type { QuadView } from './QuadView';

/** Hands the strips of quad views to the renderer, together with all other pictures. */
class QuadPipe implements RenderPipe<QuadView> {
    static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'quads' };

    constructor(private readonly renderer: Renderer) {}

    /** Whether the window has to be put in order again. */
    validateRenderable(view: QuadView): boolean {
        if (view.globalDisplayStatus < SHOWN) return false; // put in order when it is shown
        // what serves as a mask has never been put in order
        return !view.pack() || view.strips.some(strip => !strip._batcher?.checkAndUpdateTexture(strip, strip.texture));
    }

    addRenderable(view: QuadView, instructions: InstructionSet): void {
        view.pack();
        for (const strip of view.strips) this.renderer.renderPipes.batch.addToBatch(strip, instructions);
    }

    updateRenderable(view: QuadView): void {
        for (const strip of view.strips) strip._batcher.updateElement(strip);
    }

    destroy(): void {}
}

/** Draws quad views as drawings where there is no WebGL. */
class CanvasQuadPipe implements RenderPipe<QuadView> {
    static readonly extension = { type: [ExtensionType.CanvasPipes], name: 'quads' };

    constructor(private readonly renderer: Renderer) {}

    validateRenderable(): boolean {
        return false;
    }

    addRenderable(view: QuadView, instructions: InstructionSet): void {
        this.renderer.renderPipes.batch.break(instructions);
        instructions.add(view);
    }

    updateRenderable(): void {}

    execute(view: QuadView): void {
        // a quad view has all that this pipe asks of a drawing
        const pipe = this.renderer.renderPipes.graphics as unknown as { execute(drawing: Graphics): void };
        pipe.execute(view as unknown as Graphics);
    }

    destroy(): void {}
}

/** What the display library calls an object that is visible with all its parents. */
const SHOWN = 7;

extensions.add(QuadPipe, CanvasQuadPipe);
