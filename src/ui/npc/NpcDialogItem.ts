import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { type ControlEvent, whilePressed } from '#kit/touch';
import { ItemRendererBase } from '../ItemRendererBase';

const [WIDTH, HEIGHT] = [396, 44];

/** A line of a talk's list. Those that derive from it write `txt1` in `toInitDataBase` and act in `touchevt`. */
export class NpcDialogItem<T = unknown> extends ItemRendererBase<T> {
    readonly txt1 = new Label();

    override createChildren(): void {
        super.createChildren();
        Object.assign(this, { width: WIDTH, height: HEIGHT, touchEnabled: true });
        this.addChild(Object.assign(new Image('btn_npcfh_03'), { left: 0, right: 0, top: 0, bottom: 0 }));
        this.addChild(
            Object.assign(this.txt1, { style: 57, size: 18, left: 18, right: 18, verticalCenter: 0, autoShrink: true }),
        );
        this.onTap(event => this.touchevt(event));
        whilePressed(this, isPressed => {
            this.alpha = isPressed ? 0.7 : 1;
        });
    }

    touchevt(_event: ControlEvent): void {}
}
