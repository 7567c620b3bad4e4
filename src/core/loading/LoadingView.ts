import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { Rect } from '#kit/Rect';
import { baseLayer } from '../MainLayer';

const LAYER = 11;
const BAR = { width: 720, height: 10, bottom: 70, horizontalCenter: 0 };

/** What the player sees while the game loads; drawn without pictures, since they are what is being loaded. */
export class LoadingView extends Group {
    private readonly text = new Label();
    private readonly fill = new Rect(0xd7a53c);

    constructor() {
        super();
        const cover = new Rect(0x17100d);
        for (const part of [this, cover]) Object.assign(part, { left: 0, right: 0, top: 0, bottom: 0 });
        const bar = Object.assign(new Group(), BAR);
        const back = Object.assign(new Rect(0x3a2a1e), { left: 0, right: 0, top: 0, bottom: 0 });
        Object.assign(this.fill, { left: 0, top: 0, bottom: 0, width: 0 });
        Object.assign(this.text, { horizontalCenter: 0, bottom: 92, size: 18, color: 0xe1dac0 });
        bar.addChild(back);
        bar.addChild(this.fill);
        for (const part of [cover, bar, this.text]) this.addChild(part);
    }

    show(): void {
        if (!this.parent) baseLayer.getLayerByUIType(LAYER).addChild(this);
    }

    hide(): void {
        this.removeFromParent();
    }

    setText(text: string): void {
        this.text.text = text;
    }

    setProgress(done: number, total: number): void {
        this.fill.width = total > 0 ? BAR.width * Math.min(1, done / total) : 0;
    }
}

let own: LoadingView | undefined;

/** The one loading view, made when it is first needed. */
export function loadingView(): LoadingView {
    own ??= new LoadingView();
    return own;
}
