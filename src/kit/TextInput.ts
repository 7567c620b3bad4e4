import { TextField } from '#platform/text/TextField';
import { Group } from './Group';
import { Image } from './Image';
import { Label } from './Label';
import { Rect } from './Rect';
import { Signal } from './Signal';

/** Chinese keyboards write digits as wide as characters. */
const FULL_WIDTH = /[０-９]/g;
const narrow = (digit: string): string => String(digit.charCodeAt(0) - '０'.charCodeAt(0));

/** Text that the player writes: a tap opens the device's own field over it. */
export class TextInput extends Group {
    readonly background = this.addChild(new Image());
    readonly label = this.addChild(new Label());
    readonly promptLabel = this.addChild(new Label());
    private readonly window = this.addChild(new Rect());
    /** False: only shown, like a label. */
    enabled = true;
    /** Most characters; 0: any number. */
    maxLength = 0;
    digitsOnly = false;
    keyboard: 'text' | 'numeric' | 'tel' = 'text';
    private isMultiline = false;
    private field: TextField | null = null;
    private readonly changes = new Signal<string>();
    private readonly focus = new Signal<boolean>();
    private readonly enters = new Signal();

    /** Without a picture it looks like a plain label. */
    constructor(source = 'input') {
        super();
        this.background.source = source;
        Object.assign(this.background, { left: 0, right: 0, top: 0, bottom: 0 });
        const margin = source ? 10 : 0;
        for (const label of [this.label, this.promptLabel])
            Object.assign(label, { left: margin, right: margin, size: 18, verticalCenter: 0, wrap: false });
        this.label.keepsSize = true;
        this.promptLabel.color = 0x9a8a78;
        Object.assign(this.window, { left: margin, right: margin, top: 4, bottom: 4, visible: false });
        this.view.cursor = 'text';
        this.onTap(() => this.open());
        this.onDispose(() => this.field?.close());
    }

    get text(): string {
        return this.label.text;
    }

    /** Replaces the text without telling anybody. */
    set text(text: string | number) {
        this.label.text = text;
        this.field?.show(this.text);
        this.showPrompt();
    }

    /** Shown as long as there is no text. */
    get prompt(): string {
        return this.promptLabel.text;
    }

    set prompt(prompt: string) {
        this.promptLabel.text = prompt;
    }

    get multiline(): boolean {
        return this.isMultiline;
    }

    set multiline(multiline: boolean) {
        this.isMultiline = multiline;
        for (const label of [this.label, this.promptLabel]) {
            label.wrap = multiline;
            label.verticalCenter = multiline ? Number.NaN : 0;
            label.top = multiline ? label.left : Number.NaN;
            label.bottom = multiline ? label.left : Number.NaN;
        }
    }

    get isFocused(): boolean {
        return this.field !== null;
    }

    /** Called after each change that the player makes. */
    onChange(changed: (text: string) => void): () => void {
        return this.changes.add(changed);
    }

    /** Called with true when the player starts to write, with false at the end. */
    onFocus(changed: (isFocused: boolean) => void): () => void {
        return this.focus.add(changed);
    }

    /** Called when the player ends a line with the enter key. */
    onEnter(entered: () => void): () => void {
        return this.enters.add(entered);
    }

    /** What typing does: the text as far as it is allowed, and everybody hears of it. */
    write(text: string): void {
        const allowed = this.check(text);
        if (allowed === this.text) return;
        this.text = allowed;
        this.changes.send(allowed);
    }

    /** Opens the device's field; only while a tap is being handled. */
    open(): void {
        if (!this.enabled || this.field) return;
        const { label } = this;
        this.field = new TextField({
            text: this.text,
            area() {
                const { x, y } = label.toStage();
                const end = label.toStage(label.width, label.height);
                return { x, y, width: end.x - x, height: end.y - y };
            },
            size: label.size,
            lineSpacing: label.lineSpacing,
            color: label.color,
            align: label.align,
            isMultiline: this.isMultiline,
            keyboard: this.digitsOnly ? 'numeric' : this.keyboard,
            check: (text, caret) => this.check(text, caret),
            changed: text => this.write(text),
            entered: () => this.enters.send(),
            closed: () => this.closed(),
        });
        label.alpha = 0;
        this.focus.send(true);
    }

    /** What is too long for the field is cut off. */
    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        const { label, window } = this;
        const isLong = label.textWidth > label.width || label.textHeight > height;
        if (isLong === window.visible) return;
        window.visible = isLong;
        label.mask = isLong ? window : null;
    }

    private closed(): void {
        this.field = null;
        if (!this.isDisposed) this.label.alpha = 1;
        this.focus.send(false);
    }

    /** Where the text grows too long, what was typed before the caret gives way. */
    private check(text: string, caret = text.length): string {
        const before = this.allowed(text.slice(0, caret));
        const after = this.allowed(text.slice(caret));
        const most = this.maxLength || before.length + after.length;
        return [...before.slice(0, Math.max(0, most - after.length)), ...after].slice(0, most).join('');
    }

    private allowed(text: string): string[] {
        const plain = this.keyboard === 'text' && !this.digitsOnly ? text : text.replace(FULL_WIDTH, narrow);
        return [...(this.digitsOnly ? plain.replace(/\D/g, '') : plain)];
    }

    private showPrompt(): void {
        this.promptLabel.alpha = this.text ? 0 : 1;
    }
}
