import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/** How the value of an attribute is written. */
export type Form =
    | 'number'
    | 'value'
    | 'text'
    | 'truth'
    | 'numbers'
    | 'layout'
    | 'part'
    | 'group'
    | 'filter'
    | 'control'
    | readonly string[];

/** What markup needs to know of a control's class. */
export interface ClassInfo {
    name: string;
    /** For `import`. */
    module: string;
    base: ClassInfo | null;
    /** What can be set from markup, with all that its bases have. */
    attributes: ReadonlyMap<string, Form>;
    /** Controls that belong to it, such as a button's caption -> their class. */
    inner: ReadonlyMap<string, string>;
    /** Names that a part of its skin must not have. */
    members: ReadonlySet<string>;
}

/** Types of settable members; members of any other type can't be set from markup. */
const FORMS: Record<string, Form> = {
    number: 'number',
    string: 'text',
    'string | number': 'text',
    RadioValue: 'value',
    boolean: 'truth',
    Edges: 'numbers',
    Layout: 'layout',
    'Control | Container': 'part',
    RadioGroup: 'group',
    'readonly Filter[]': 'filter',
    RendererClass: 'control',
    "TextLook['align']": ['left', 'center', 'right'],
    BLEND_MODES: ['normal', 'add', 'multiply', 'screen'],
};

/** What follows a class's name; the first group is its base, also where `needs` or `skinned` wrap it. */
const HERITAGE = '(?: extends (?:needs<[\\s\\S]*?>\\(\\)\\(|skinned\\(\\s*)?(\\w+))?';
const MODIFIERS = '(?:(?:private|protected|public|override|readonly|static|abstract|async|declare|get|set) )*';
const MEMBER = new RegExp(`^ {4}${MODIFIERS}(\\w+)\\??[(=:;!<]|^ {4}${MODIFIERS}(\\w+) =`, 'gm');
const SETTER = /^ {4}(?:override )?set (\w+)\(\w+: ([^)]+)\) \{/gm;
const FIELD = /^ {4}(\w+)(?:: ([^=;]+?))?(?: = ([^;]+))?;/gm;
const INNER = /^ {4}readonly (\w+)(?:: (\w+);| = this\.addChild\(new (\w+)\()/gm;

/** Reads the classes of controls from their sources: what can be set in a class can be set in markup. */
export class ClassReader {
    /** Class name -> its file, seen from the folder of the sources. */
    private readonly files = new Map<string, string>();
    private readonly known = new Map<string, ClassInfo | null>();

    constructor(private readonly sources: string) {
        for (const file of readdirSync(sources, { recursive: true, encoding: 'utf8' }))
            if (/\.ts$/.test(file) && !/\.\w+\.ts$/.test(file)) this.files.set(path.basename(file, '.ts'), file);
    }

    /** The classes that have files of their own. */
    get names(): string[] {
        return [...this.files.keys()].filter(name => /^[A-Z]/.test(name));
    }

    /** `beside`: a file in whose folder the class may share the file of another one. */
    find(name: string, beside = ''): ClassInfo | null {
        const known = this.known.get(name);
        if (known !== undefined) return known;
        this.known.set(name, null); // a class in its own line of bases would be asked for without end
        const info = this.read(name, beside);
        if (info) this.known.set(name, info);
        else this.known.delete(name);
        return info;
    }

    private read(name: string, beside: string): ClassInfo | null {
        const declared = new RegExp(
            `^(?:export )?(?:abstract )?class ${name}\\b(?:<[^{}]*?>(?= [ei{]))?${HERITAGE}`,
            'm',
        );
        const file = this.files.get(name) ?? this.findBeside(beside, declared);
        if (!file) return null;
        const source = readFileSync(path.join(this.sources, file), 'utf8');
        const head = declared.exec(source);
        if (!head) return null;
        const [text, extended] = head;
        const start = source.indexOf('{', head.index + text.length);
        const body = source.slice(start, source.indexOf(source[start + 1] === '}' ? '}' : '\n}', start));
        const base = extended ? this.find(extended, file) : null;
        const attributes = new Map(base?.attributes);
        const add = (member: string, type: string): void => {
            const form = formOf(type, source);
            if (form) attributes.set(member, form);
        };
        for (const [, member = '', type, value = ''] of body.matchAll(FIELD)) add(member, type ?? typeOf(value));
        for (const [, member = '', type = ''] of body.matchAll(SETTER)) add(member, type);
        const inner = new Map(base?.inner);
        for (const [, member = '', type, made] of body.matchAll(INNER)) inner.set(member, type ?? made ?? '');
        const members = new Set(base?.members);
        for (const [, member, field] of body.matchAll(MEMBER)) members.add(member ?? field ?? '');
        const module = `#${file.replace(/\.ts$/, '').split(path.sep).join('/')}`;
        return { name, module, base, attributes, inner, members };
    }

    /** Small cells share the file of the window that uses them. */
    private findBeside(beside: string, declared: RegExp): string | undefined {
        const folder = path.dirname(beside);
        if (!beside || !existsSync(path.join(this.sources, folder))) return undefined;
        return readdirSync(path.join(this.sources, folder))
            .filter(file => /^\w+\.ts$/.test(file))
            .map(file => path.join(folder, file))
            .find(file => declared.test(readFileSync(path.join(this.sources, file), 'utf8')));
    }
}

function formOf(type: string, source: string): Form | null {
    const plain = type.replace(/ \| null$/, '');
    const form = FORMS[plain];
    if (form) return form;
    if (/^'[^']*'(?: \| '[^']*')*$/.test(plain)) return plain.split(' | ').map(one => one.slice(1, -1));
    const alias = /^\w+$/.test(plain) && new RegExp(`^(?:export )?type ${plain} = ([^;]+);`, 'm').exec(source)?.[1];
    return alias ? formOf(alias, source) : null;
}

function typeOf(value: string): string {
    if (/^(?:-?[\d.]+|0x[\da-f]+|Number\.\w+)$/i.test(value)) return 'number';
    return /^'/.test(value) ? 'string' : /^(?:true|false)$/.test(value) ? 'boolean' : '';
}
