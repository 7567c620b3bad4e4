import type { Container } from '#platform/display';
import { TextLayout } from '#platform/text/TextLayout';
import { PLAIN, type TextLook } from '#platform/text/TextRun';
import { TextView } from '#platform/text/TextView';
import { type ILimitedPoolItem, LimitedPool } from '../scene/LimitedPool';

const SIZE = 18;
const STROKE = 3;
/** Room for one line. */
const LINE_HEIGHT = SIZE + 2;
const LOOK: TextLook = { ...PLAIN, size: SIZE, stroke: STROKE, lineSpacing: 2, align: 'center' };

/** A text over an entity, centred on its place. It is laid out when it changes, not when it moves. */
export class PlateText implements ILimitedPoolItem {
    private static readonly pool = new LimitedPool<PlateText>(PlateText, 300);
    readonly view = new TextView();
    width = 0;
    height = LINE_HEIGHT;
    private content = '';
    private look = LOOK;

    constructor() {
        this.view.outdated = () => this.write();
    }

    static create(parent: Container): PlateText {
        const text = PlateText.pool.pop();
        parent.addChild(text.view);
        return text;
    }

    get text(): string {
        return this.content;
    }

    set text(text: string) {
        if (text === this.content) return;
        this.content = text;
        this.write();
    }

    set bold(bold: boolean) {
        if (bold !== this.look.bold) this.restyle({ ...this.look, bold });
    }

    set size(size: number) {
        if (size !== this.look.size) this.restyle({ ...this.look, size });
    }

    /** Of the letters; the line around them stays black. */
    get color(): number {
        return Number(this.view.tint);
    }

    set color(color: number) {
        if (color !== this.color) this.view.tint = color;
    }

    dispose(): void {
        PlateText.pool.push(this);
    }

    returnToPool(): void {
        this.view.removeFromParent();
        this.view.position.set(0);
        this.view.visible = true;
        this.look = LOOK;
        this.text = '';
        this.color = PLAIN.color;
    }

    disposePermanent(): void {
        this.view.destroy();
    }

    private restyle(look: TextLook): void {
        this.look = look;
        this.write();
    }

    private write(): void {
        const layout = new TextLayout([{ text: this.content }], this.look);
        layout.place(layout.width);
        this.width = layout.width;
        this.height = Math.max(LINE_HEIGHT, layout.height + 2);
        this.view.pivot.x = Math.floor(layout.width / 2);
        this.view.write(layout);
    }
}
