/** A place in a markup file, counted from 1. */
export interface Place {
    line: number;
    column: number;
}

export interface Attribute extends Place {
    value: string;
}

export interface Element extends Place {
    tag: string;
    attributes: Map<string, Attribute>;
    children: Element[];
}

/** A fault in a markup file; its text starts with the place. */
export class MarkupError extends Error {
    constructor(file: string, { line, column }: Place, text: string) {
        super(`${file}:${line}:${column}: ${text}`);
        this.name = 'MarkupError';
    }
}

const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };
const NAME = /[\w.:-]+/y;
const BLANK = /\s*/y;

/** Reads elements, attributes and comments; text between the elements is refused. */
class Reader {
    private at = 0;
    private line = 1;
    private lineStart = 0;

    constructor(
        private readonly source: string,
        private readonly file: string,
    ) {}

    readDocument(): Element {
        this.skip();
        if (this.at === this.source.length) this.fail('the file is empty');
        const root = this.readElement();
        this.skip();
        if (this.at < this.source.length) this.fail('nothing may follow the outermost element');
        return root;
    }

    private readElement(): Element {
        const place = this.place();
        if (!this.take('<')) this.fail('expected an element, found text');
        const element: Element = { ...place, tag: this.readName(), attributes: new Map(), children: [] };
        for (this.match(BLANK); /\w/.test(this.source.charAt(this.at)); this.match(BLANK)) this.readAttribute(element);
        if (this.take('/>')) return element;
        if (!this.take('>')) this.fail(`<${element.tag}> is not closed`);
        for (this.skip(); !this.take('</'); this.skip()) {
            if (this.at === this.source.length) this.fail(`<${element.tag}> has no end`, place);
            element.children.push(this.readElement());
        }
        const end = this.place();
        const tag = this.readName();
        if (tag !== element.tag) this.fail(`</${tag}> ends <${element.tag}>`, end);
        this.match(BLANK);
        if (!this.take('>')) this.fail(`</${tag}> is not closed`);
        return element;
    }

    private readAttribute({ attributes }: Element): void {
        const place = this.place();
        const name = this.readName();
        this.match(BLANK);
        if (!this.take('=')) this.fail(`"${name}" has no value`, place);
        this.match(BLANK);
        const quote = this.take('"')
            ? '"'
            : this.take("'")
              ? "'"
              : this.fail(`the value of "${name}" is not in quotes`);
        const end = this.source.indexOf(quote, this.at);
        if (end < 0) this.fail(`the value of "${name}" has no end`, place);
        const value = this.source.slice(this.at, end).replace(/&(#x?)?(\w+);/g, (text, code, name) => {
            if (code) return String.fromCodePoint(Number.parseInt(name, code === '#x' ? 16 : 10));
            return ENTITIES[name] ?? this.fail(`${text} is unknown`, place);
        });
        this.at = end + 1;
        if (attributes.has(name)) this.fail(`"${name}" is given twice`, place);
        attributes.set(name, { ...place, value });
    }

    private readName(): string {
        return this.match(NAME) || this.fail('expected a name');
    }

    /** Passes blanks, comments and the declaration. */
    private skip(): void {
        this.match(BLANK);
        for (const [start, end] of [
            ['<!--', '-->'],
            ['<?', '?>'],
        ] as const) {
            const place = this.place();
            if (!this.take(start)) continue;
            const until = this.source.indexOf(end, this.at);
            if (until < 0) this.fail(`${start} has no end`, place);
            this.at = until + end.length;
            this.skip();
        }
    }

    private take(text: string): boolean {
        if (!this.source.startsWith(text, this.at)) return false;
        this.at += text.length;
        return true;
    }

    private match(pattern: RegExp): string {
        pattern.lastIndex = this.at;
        const [found = ''] = pattern.exec(this.source) ?? [];
        this.at += found.length;
        return found;
    }

    private place(): Place {
        for (let end = this.nextLine(); end > 0 && end <= this.at; end = this.nextLine()) {
            this.line++;
            this.lineStart = end;
        }
        return { line: this.line, column: this.at - this.lineStart + 1 };
    }

    private nextLine(): number {
        return this.source.indexOf('\n', this.lineStart) + 1;
    }

    private fail(text: string, place = this.place()): never {
        throw new MarkupError(this.file, place, text);
    }
}

export const readXml = (source: string, file: string): Element => new Reader(source, file).readDocument();
