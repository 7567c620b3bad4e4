/** A text field of the browser, and the keys that somebody presses in it. */
class TextElement extends EventTarget {
    /** Where the next letter comes. */
    selectionStart = 0;
    readonly style: Partial<CSSStyleDeclaration> = {};
    private isSelected = false;
    private text = '';

    constructor(readonly tagName: string) {
        super();
    }

    get value(): string {
        return this.text;
    }

    set value(text: string) {
        this.text = text;
        this.selectionStart = text.length;
    }

    setSelectionRange(start: number): void {
        this.selectionStart = start;
    }

    focus(): void {
        Object.assign(document, { activeElement: this });
    }

    select(): void {
        this.isSelected = true;
    }

    blur(): void {
        if (document.activeElement !== (this as unknown)) return;
        Object.assign(document, { activeElement: null });
        this.dispatchEvent(new Event('blur'));
    }

    remove(): void {
        this.blur();
    }

    /** Types at the caret, or in place of what is selected. */
    type(text: string): void {
        for (const letter of text) {
            const { value, selectionStart: at } = this;
            this.value = this.isSelected ? letter : value.slice(0, at) + letter + value.slice(at);
            if (!this.isSelected) this.selectionStart = at + letter.length;
            this.isSelected = false;
            this.dispatchEvent(new Event('input'));
        }
    }

    press(key: string, fields: { isComposing?: boolean; keyCode?: number } = {}): void {
        this.dispatchEvent(Object.assign(new Event('keydown'), { key, ...fields }));
    }
}

/** Gives the page text fields. Answers the one that is open. */
export function textFields(): () => TextElement | null {
    const { createElement } = document;
    const make = (name: string): unknown =>
        /^(input|textarea)$/.test(name) ? new TextElement(name.toUpperCase()) : createElement(name);
    Object.assign(document, { createElement: make });
    Object.assign(document.body, { appendChild() {} });
    return () => document.activeElement as unknown as TextElement | null;
}
