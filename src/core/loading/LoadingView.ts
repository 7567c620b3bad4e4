import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Rect } from '#kit/Rect';
import { stage } from '#platform/stage';
import { baseLayer } from '../MainLayer';

const LAYER = 11;
const FULL = { left: 0, right: 0, top: 0, bottom: 0 };
const PICTURE = { width: 1280, height: 720 };
const BAR = { width: 1023, height: 44, horizontalCenter: 0, bottom: 84 };
const FILL = { x: 50, y: 8, width: 923, height: 28 };

/** What the player sees while the game loads: the picture and the bar that the front showed before. */
export class LoadingView extends Group {
    private readonly picture = new Image('bg_loading_01_jpg');
    private readonly text = new Label();
    private readonly filled = new Rect();

    constructor() {
        super();
        const bar = Object.assign(new Group(), BAR);
        const frame = Object.assign(new Image('bg_loading_02'), { width: BAR.width, height: BAR.height });
        const fill = Object.assign(new Image('bg_loading_03'), FILL, { mask: this.filled });
        Object.assign(this.filled, FILL, { width: 0 });
        for (const part of [frame, fill, this.filled]) bar.addChild(part);
        const logo = Object.assign(new Image('logo'), { horizontalCenter: 0, top: 70 });
        Object.assign(this.text, { horizontalCenter: 0, bottom: 46, size: 20, color: 0xfff3c4, stroke: 2 });
        Object.assign(this, FULL);
        for (const part of [Object.assign(new Rect(0x17100d), FULL), this.picture, logo, bar, this.text])
            this.addChild(part);
    }

    show(): void {
        if (!this.parent) baseLayer.getLayerByUIType(LAYER).addChild(this);
        stage.isWaiting = () => this.isOnStage;
    }

    hide(): void {
        this.removeFromParent();
    }

    setText(text: string): void {
        this.text.text = text;
    }

    setProgress(done: number, total: number): void {
        this.filled.width = total > 0 ? FILL.width * Math.min(1, done / total) : 0;
    }

    /** The picture fills the stage. */
    protected override arrangeContent(width: number, height: number): void {
        const scale = Math.max(width / PICTURE.width, height / PICTURE.height);
        const size = { width: PICTURE.width * scale, height: PICTURE.height * scale };
        Object.assign(this.picture, size, { x: (width - size.width) / 2, y: (height - size.height) / 2 });
        super.arrangeContent(width, height);
    }
}

let own: LoadingView | undefined;

/** The one loading view, made when it is first needed. */
export function loadingView(): LoadingView {
    own ??= new LoadingView();
    return own;
}
