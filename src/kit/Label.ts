import { TextLayout } from '#platform/text/TextLayout';
import { PLAIN, type TextLook, type TextRun } from '#platform/text/TextRun';
import { TextView } from '#platform/text/TextView';
import { isSet, type Size } from './Box';
import { Control } from './Control';
import type { ControlEvent } from './touch';

/** What the game decides for all labels. */
export const labelRules = {
    /** What the number of a style stands for. */
    style: (_style: string): Partial<TextLook> | null => null,
    /** Every text passes it before it is shown. */
    rewrite: (text: string): string => text,
};

/** A text that shrinks to fit gets no smaller than this; a longer one wraps. */
const SMALLEST = 14;

/** Text: plain (`text`), or in runs of their own colour, size and links (`runs`). It wraps where its width is given or limited. */
export class Label extends Control {
    declare readonly view: TextView;
    /** One line keeps its size, however narrow the label is: text fields cut it off instead. */
    keepsSize = false;
    private look: TextLook = { ...PLAIN };
    private content = '';
    private flow: readonly TextRun[] | null = null;
    private styleName = '';
    private wraps = true;
    private shrinks = false;
    private mostLines = Number.POSITIVE_INFINITY;
    private standing: 'top' | 'middle' | 'bottom' = 'top';
    private laidOut = new TextLayout([], PLAIN);
    /** The same before it knew how high the label is. */
    private measured = this.laidOut;

    constructor(text: string | number = '') {
        super(new TextView());
        this.content = String(text);
        this.view.outdated = () => this.invalidate();
    }

    /** What was set; with runs, their text. */
    get text(): string {
        return this.flow ? this.flow.map(run => run.text).join('') : this.content;
    }

    set text(value: string | number) {
        const text = String(value);
        if (!this.flow && text === this.content) return;
        this.content = text;
        this.flow = null;
        this.invalidate();
    }

    get runs(): readonly TextRun[] | null {
        return this.flow;
    }

    set runs(runs: readonly TextRun[] | null) {
        this.flow = runs;
        this.content = '';
        this.handCursor = runs?.some(run => run.link) ?? false;
        this.invalidate();
    }

    /** The number of a text style; sets what that style knows: size, colour … */
    get style(): string {
        return this.styleName;
    }

    set style(style: string | number) {
        this.styleName = String(style);
        this.change(labelRules.style(this.styleName) ?? {});
    }

    get size(): number {
        return this.look.size;
    }

    set size(size: number) {
        this.change({ size });
    }

    get color(): number {
        return this.look.color;
    }

    set color(color: number) {
        this.change({ color });
    }

    get bold(): boolean {
        return this.look.bold;
    }

    set bold(bold: boolean) {
        this.change({ bold });
    }

    /** Width of the black line around the characters. */
    get stroke(): number {
        return this.look.stroke;
    }

    set stroke(stroke: number) {
        this.change({ stroke });
    }

    /** Room between two lines; a line is as high as its text's size. */
    get lineSpacing(): number {
        return this.look.lineSpacing;
    }

    set lineSpacing(lineSpacing: number) {
        this.change({ lineSpacing });
    }

    get letterSpacing(): number {
        return this.look.letterSpacing;
    }

    set letterSpacing(letterSpacing: number) {
        this.change({ letterSpacing });
    }

    get align(): TextLook['align'] {
        return this.look.align;
    }

    set align(align: TextLook['align']) {
        this.change({ align });
    }

    /** Where the text stands when the label is higher. */
    get verticalAlign(): 'top' | 'middle' | 'bottom' {
        return this.standing;
    }

    set verticalAlign(align: 'top' | 'middle' | 'bottom') {
        this.standing = align;
        this.invalidate();
    }

    /** False: one line, which gets smaller where the label is too narrow. */
    get wrap(): boolean {
        return this.wraps;
    }

    set wrap(wrap: boolean) {
        this.wraps = wrap;
        this.invalidate();
    }

    /** Whether a text that is too wide for the label gets smaller instead of wrapping. */
    get autoShrink(): boolean {
        return this.shrinks;
    }

    set autoShrink(shrink: boolean) {
        this.shrinks = shrink;
        this.invalidate();
    }

    /** How many lines a text may fill before it gets smaller. */
    get maxLines(): number {
        return this.mostLines;
    }

    set maxLines(lines: number) {
        this.mostLines = lines;
        this.invalidate();
    }

    /** The text as it stands: its lines, their widths, the place of each character. */
    get layout(): TextLayout {
        this.validate();
        return this.laidOut;
    }

    /** Width of the text alone, however wide the label is. */
    get textWidth(): number {
        return this.layout.width;
    }

    get textHeight(): number {
        return this.layout.height;
    }

    /** The link that is written at a point of the stage. */
    linkAt(stageX: number, stageY: number): string | undefined {
        const { x, y } = this.fromStage(stageX, stageY);
        return this.laidOut.runAt(x, y)?.link;
    }

    /** Calls `tapped` with the link of a tapped run. */
    onLink(tapped: (link: string, event: ControlEvent) => void): () => void {
        return this.onTap(event => {
            const link = this.linkAt(event.x, event.y);
            if (!link) return;
            event.stop();
            tapped(link, event);
        });
    }

    protected override measureContent(width: number): Size {
        const room = isSet(width) ? width : Number.POSITIVE_INFINITY;
        const isOneLine = this.shrinks || !this.wraps;
        this.laidOut = this.lay(1, isOneLine ? Number.POSITIVE_INFINITY : room);
        if (isOneLine && !this.keepsSize && this.laidOut.width > room)
            this.laidOut = this.lay(room / this.laidOut.width, room);
        for (let size = this.size - 1; this.laidOut.lines.length > this.mostLines && size >= SMALLEST; size--)
            this.laidOut = this.lay(size / this.size, room);
        this.measured = this.laidOut;
        return this.laidOut;
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        this.laidOut = this.measured;
        for (let size = this.size - 1; this.isTooHigh(height) && size >= SMALLEST; size--)
            this.laidOut = this.lay(size / this.size, width);
        const part = { top: 0, middle: 0.5, bottom: 1 }[this.standing];
        this.laidOut.place(width, (height - this.laidOut.height) * part);
        this.view.write(this.laidOut);
    }

    private isTooHigh(height: number): boolean {
        return this.laidOut.lines.length > 1 && this.laidOut.height > height;
    }

    /** Lays the text out at a part of its size. */
    private lay(part: number, room = Number.POSITIVE_INFINITY): TextLayout {
        const { look } = this;
        const smaller = (size: number): number =>
            part < 1 ? Math.min(size, Math.max(SMALLEST, Math.floor(size * part))) : size;
        const runs = (this.flow ?? [{ text: this.content }]).map(run => ({
            ...run,
            text: labelRules.rewrite(run.text),
            ...(run.size && { size: smaller(run.size) }),
        }));
        return new TextLayout(runs, { ...look, size: smaller(look.size), lineSpacing: look.lineSpacing * part }, room);
    }

    private change(look: Partial<TextLook>): void {
        this.look = { ...this.look, ...look };
        this.invalidate();
    }
}
