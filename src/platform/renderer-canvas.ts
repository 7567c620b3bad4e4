import { type CanvasOptions, CanvasRenderer } from 'pixi.js';

/** Loaded only where there is no WebGL: old desktop pages, and tests without a browser. */
export class PlainRenderer extends CanvasRenderer {
    /** The library remembers the blend mode of what it drew last, but a restored drawing state brings back another one. */
    override async init(options: Partial<CanvasOptions>): Promise<void> {
        await super.init(options);
        const { canvasContext } = this;
        const setBlendMode = canvasContext.setBlendMode.bind(canvasContext);
        canvasContext.setBlendMode = mode => {
            canvasContext._activeBlendMode = 'inherit';
            setBlendMode(mode);
        };
        // a filter costs as much as the area that it may reach: without an end, the whole canvas for every picture
        const push = this.filter.push.bind(this.filter);
        this.filter.push = instruction => {
            const { filterEffect: effect, container } = instruction;
            const { filterArea } = effect;
            effect.filterArea = filterArea ?? container?.getLocalBounds().rectangle;
            push(instruction);
            effect.filterArea = filterArea;
        };
        // it would remember each drawing for ever, though it keeps nothing for them
        Reflect.get(this.renderPipes.graphics, '_managedGraphics').add = () => false;
    }
}
