import { Container, Graphics, GraphicsContext } from '#platform/display';
import { Control } from './Control';

/** One square for all: resizing only scales it. */
const SQUARE = new GraphicsContext().rect(0, 0, 1, 1).fill(0xffffff);
/** Not to be seen. On a plain canvas a mask without any size would hide nothing. */
const THIN = 0.001;

/** A filled rectangle; also a mask. */
export class Rect extends Control {
    private readonly shape = new Graphics(SQUARE);

    constructor(color = 0x000000, alpha = 1) {
        super(new Container({ eventMode: 'none' }));
        this.view.addChild(this.shape);
        this.color = color;
        this.alpha = alpha;
    }

    get color(): number {
        return Number(this.shape.tint);
    }

    set color(color: number) {
        this.shape.tint = color;
    }

    protected override get maskShape(): Container {
        return this.shape;
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        this.shape.scale.set(width || THIN, height || THIN);
    }
}
