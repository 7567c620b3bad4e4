import { stage } from '../stage';
import { font } from './font';

interface TextFieldOptions {
    text: string;
    /** Where it lies, in units of the stage. */
    x: number;
    y: number;
    width: number;
    height: number;
    size: number;
    lineSpacing: number;
    color: number;
    align: 'left' | 'center' | 'right';
    isMultiline: boolean;
    keyboard: 'text' | 'numeric' | 'tel';
    /** Gives the text that may stand there in place of what was typed. */
    check(text: string): string;
    /** After every change. */
    changed(text: string): void;
    /** Enter was pressed in a field of one line, which closes it. */
    entered(): void;
    /** The player has finished. */
    closed(): void;
}

/** The browser's own text field over a label: keyboard, selection and Chinese input as the device has them. */
export class TextField {
    private readonly element: HTMLInputElement | HTMLTextAreaElement;
    /** Chinese is composed from letters that are not the text yet. */
    private isComposing = false;

    /** Must be called while a tap is being handled: phones open their keyboard only then. */
    constructor(private readonly options: TextFieldOptions) {
        const { text, isMultiline, keyboard } = options;
        this.element = document.createElement(isMultiline ? 'textarea' : 'input');
        const { element } = this;
        element.value = text;
        element.inputMode = keyboard;
        element.autocomplete = 'off';
        element.spellcheck = false;
        element.enterKeyHint = isMultiline ? 'enter' : 'done';
        this.place();
        element.addEventListener('compositionstart', () => {
            this.isComposing = true;
        });
        element.addEventListener('compositionend', () => {
            this.isComposing = false;
            this.read();
        });
        element.addEventListener('input', () => this.read());
        element.addEventListener('keydown', event => {
            const isEnter = event instanceof KeyboardEvent && event.key === 'Enter' && !event.isComposing;
            if (!isEnter || isMultiline) return;
            element.blur();
            options.entered();
        });
        element.addEventListener('blur', () => this.finish(), { once: true });
        window.visualViewport?.addEventListener('resize', this.place);
        document.body.appendChild(element);
        element.focus();
        if (keyboard === 'numeric') element.select(); // typing replaces a count
    }

    close(): void {
        this.element.blur();
    }

    private read(): void {
        if (this.isComposing) return;
        const { element, options } = this;
        const text = options.check(element.value);
        if (text !== element.value) element.value = text;
        options.changed(text);
    }

    private finish(): void {
        this.isComposing = false;
        this.read();
        window.visualViewport?.removeEventListener('resize', this.place);
        this.element.remove();
        this.options.closed();
    }

    /** Over its label, or just above the keyboard if that covers the label. */
    private readonly place = (): void => {
        const { x, width, size, lineSpacing, color, align, isMultiline } = this.options;
        const room = isMultiline ? 0 : size / 3; // browsers cut letters off that reach below their line
        const [y, height] = [this.options.y - room, this.options.height + 2 * room];
        const { scale } = stage;
        const corner = stage.toStage(0, 0);
        const visible = window.visualViewport?.height ?? window.innerHeight;
        const wanted = (y - corner.y) * scale;
        const top = Math.min(wanted, visible - height * scale);
        Object.assign(this.element.style, {
            position: 'fixed',
            left: `${(x - corner.x) * scale}px`,
            top: `${top}px`,
            width: `${width * scale}px`,
            height: `${height * scale}px`,
            font: font.css(size * scale, false),
            lineHeight: isMultiline ? `${(size + lineSpacing) * scale}px` : '',
            color: `#${color.toString(16).padStart(6, '0')}`,
            textAlign: align,
            background: top < wanted ? '#1c1010' : 'none',
            border: '0',
            outline: '0',
            padding: '0',
            margin: '0',
            resize: 'none',
            zIndex: '10',
        });
    };
}
