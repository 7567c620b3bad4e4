import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { ProgressBar } from '#kit/ProgressBar';
import { Rect } from '#kit/Rect';
import { baseLayer } from '../MainLayer';

const LAYER = 11;

/** What the player sees while the game loads. */
export class LoadingView extends Group {
    private readonly text = new Label();
    private readonly bar = new ProgressBar();

    constructor() {
        super();
        const cover = new Rect(0x17100d);
        for (const side of [this, cover]) Object.assign(side, { left: 0, right: 0, top: 0, bottom: 0 });
        Object.assign(this.bar, { horizontalCenter: 0, bottom: 70, width: 720, height: 18 });
        Object.assign(this.text, { horizontalCenter: 0, bottom: 100, size: 18, color: 0xe1dac0 });
        for (const part of [cover, this.bar, this.text]) this.addChild(part);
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
        this.bar.maximum = total;
        this.bar.value = done;
    }
}

let own: LoadingView | undefined;

/** The one loading view, made when it is first needed. */
export function loadingView(): LoadingView {
    own ??= new LoadingView();
    return own;
}
