/*
 * Shows a single strip of text centred on the stage. The strip is built at the first show and
 * reused for later texts; hiding disposes of it, and the next show builds a new one.
 */
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Rect } from '#kit/Rect';
import { stage } from '#platform/stage';

const COLOR = 0xd1c8af;
const [WIDTH, HEIGHT] = [620, 60];

/** One line of text in the middle of the stage, above everything: how the connection is doing. */
class Notice {
    private box: Group | null = null;
    private label: Label | null = null;
    /**
     * Does nothing until a strip is open, so hide may be called before any show.
     */
    private stopListening = (): void => {};

    show(text: string): void {
        if (!this.box) this.open();
        if (this.label) this.label.text = text;
    }

    hide(): void {
        this.stopListening();
        this.box?.dispose();
        this.box = this.label = null;
    }

    private open(): void {
        const box = new Group();
        for (const back of [new Rect(0x000000, 0.5), new Image('hud_strip')])
            box.addChild(Object.assign(back, { left: 0, right: 0, top: 0, bottom: 0 }));
        this.label = box.addChild(new Label());
        Object.assign(this.label, { color: COLOR, size: 20, stroke: 1, horizontalCenter: 0, verticalCenter: 0 });
        Object.assign(box, { width: WIDTH, height: HEIGHT });
        const place = (): void => {
            Object.assign(box, { x: (stage.width - WIDTH) / 2, y: (stage.height - HEIGHT) / 2 });
        };
        place();
        this.stopListening = stage.onResize(place);
        // Hangs on the stage's root and not in a scene, so a change of scene leaves it standing.
        stage.root.addChild(box.view);
        this.box = box;
    }
}

export const notice = new Notice();
