import { frame } from '../frame';
import { stage } from '../stage';
import { font } from './font';

interface TextFieldOptions {
    text: string;
    /** Where it lies now, in units of the stage. */
    area(): { x: number; y: number; width: number; height: number };
    size: number;
    lineSpacing: number;
    color: number;
    align: 'left' | 'center' | 'right';
    isMultiline: boolean;
    keyboard: 'text' | 'numeric' | 'tel';
    /** Gives the text that may stand there in place of what was typed, which ends at the caret. */
    check(text: string, caret: number): string;
    /** After every change. */
    changed(text: string): void;
    /** Enter was pressed in a field of one line, which closes it. */
    entered(): void;
    /** The player has finished. */
    closed(): void;
}

type TextElement = HTMLElement &
    Pick<HTMLInputElement, 'value' | 'autocomplete' | 'select' | 'selectionStart' | 'setSelectionRange'>;

/** What a key that still belongs to a Chinese word is called, also by browsers that take the word for finished. */
const COMPOSES = 229;

/** The browser's own text field over a label: keyboard, selection and Chinese input as the device has them. */
export class TextField {
    private readonly element: TextElement;
    /** Chinese is composed from letters that are not the text yet. */
    private isComposing = false;
    private readonly stopFollowing: () => void;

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
        element.addEventListener('keydown', ({ key, isComposing, keyCode }) => {
            if (isComposing || keyCode === COMPOSES) return;
            const isEnter = key === 'Enter' && !isMultiline;
            if (isEnter || key === 'Escape') element.blur();
            if (isEnter) options.entered();
        });
        element.addEventListener('blur', () => this.finish(), { once: true });
        this.stopFollowing = frame.add('draw', () => this.place());
        document.body.appendChild(element);
        element.focus();
        if (keyboard === 'numeric') element.select(); // typing replaces a count
    }

    close(): void {
        this.element.blur();
    }

    /** The text has changed without the player. A word that is being composed comes first. */
    show(text: string): void {
        const { element } = this;
        if (!this.isComposing && element.value !== text) element.value = text;
    }

    private read(): void {
        if (this.isComposing) return;
        const { element, options } = this;
        const typed = element.value;
        const caret = element.selectionStart ?? typed.length;
        const text = options.check(typed, caret);
        this.show(text);
        options.changed(text);
        const { value } = element;
        const place = value.length - (typed.length - caret);
        if (value !== typed && value.endsWith(typed.slice(caret))) element.setSelectionRange(place, place);
    }

    private finish(): void {
        this.isComposing = false;
        this.read();
        this.stopFollowing();
        this.element.remove();
        this.options.closed();
    }

    /** Over its label, or at the edge of what the keyboard leaves to see: phones move the page up, too. */
    private place(): void {
        const { size, lineSpacing, color, align, isMultiline } = this.options;
        const area = this.options.area();
        const { x, width } = area;
        const room = isMultiline ? 0 : size / 3; // browsers cut letters off that reach below their line
        const [y, height] = [area.y - room, area.height + 2 * room];
        const { scale } = stage;
        const corner = stage.toStage(0, 0);
        const { offsetTop: highest = 0, height: visible = window.innerHeight } = window.visualViewport ?? {};
        const wanted = (y - corner.y) * scale;
        const top = Math.max(highest, Math.min(wanted, highest + visible - height * scale));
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
            background: top !== wanted ? '#1c1010' : 'none',
            border: '0',
            outline: '0',
            padding: '0',
            margin: '0',
            resize: 'none',
            zIndex: '10',
        });
    }
}
