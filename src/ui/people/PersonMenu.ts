import { Lang } from '#core/Lang';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { vertical } from '#kit/layouts';
import { Rect } from '#kit/Rect';

/** What the menu offers: words and what they do. */
export type MenuEntries = readonly (readonly [text: string, run: () => void])[];

const [WIDTH, ROW, MARGIN] = [150, 48, 10];

/** A small menu beside what was tapped. It fills its page, so that a tap anywhere else closes it. */
export class PersonMenu extends Group {
    private readonly shade = this.addChild(new Rect(0x000000, 0.01));
    private readonly panel = this.addChild(new Group());

    constructor() {
        super();
        Object.assign(this.shade, { left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true });
        this.shade.onTap(() => this.close());
        this.visible = false;
    }

    /** Stands as near to the middle of `beside` as the page has room. */
    open(beside: Control, entries: MenuEntries): void {
        const { panel } = this;
        this.visible = true; // else it has no size yet
        panel.disposeChildren();
        const height = entries.length * ROW + 2 * MARGIN;
        const back = Object.assign(new Image('panel_small'), { left: 0, right: 0, top: 0, bottom: 0 });
        panel.addChild(back).touchEnabled = true;
        const rows = panel.addChild(Object.assign(new Group(), { x: MARGIN, y: MARGIN }));
        rows.layout = vertical({ gap: ROW - 42 });
        for (const [text, run] of entries) {
            const button = new Button('btn_bronze_s', Lang.get(text));
            Object.assign(button, { width: WIDTH - 2 * MARGIN, height: 42 }).caption.size = 18;
            rows.addChild(button).onTap(() => {
                this.close();
                run();
            });
        }
        const { x, y } = this.fromStage(...middleOf(beside));
        Object.assign(panel, {
            x: Math.min(x, this.width - WIDTH),
            y: Math.max(0, Math.min(y - height / 2, this.height - height)),
            width: WIDTH,
            height,
        });
    }

    close(): void {
        this.visible = false;
    }
}

function middleOf(control: Control): [x: number, y: number] {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    return [x, y];
}
