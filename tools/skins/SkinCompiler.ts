import path from 'node:path';
import type { SkinNode, SkinTree, SkinValue, SkinValues } from '#kit/skins/SkinTree';
import { type ClassInfo, ClassReader } from './ClassReader';
import { MarkupFiles } from './MarkupFiles';
import { describe, isLayoutOption, nearest, readForm, readLayout } from './values';
import { type Attribute, type Element, MarkupError, type Place } from './xml';

export interface CompiledSkin {
    name: string;
    tree: SkinTree;
    /** Its parts and their classes. */
    parts: Map<string, ClassInfo>;
    /** Classes that have to be there when it is built. */
    classes: Map<string, ClassInfo>;
    /** Every file that went into it. */
    files: Set<string>;
}

/** Where an element stands. */
interface Context {
    /** Its own file; inside a block that is the block's. */
    file: string;
    /** What it becomes a part of. */
    skin: CompiledSkin;
    /** The class whose members the parts join. */
    host: ClassInfo;
    states: readonly string[];
    /** Files of the blocks around it. */
    blocks: readonly string[];
    /** Skins written inside this one, for the cells of lists. */
    inner: CompiledSkin[];
    /** In a block: reads what its user has put into the element of this name, or all that is left. */
    take?: (name?: string) => SkinNode[];
}

/** The skin of a list's cells, written inside the list. */
const ITEM = 'Item';
/** Where a block takes what its user puts into it. */
const CONTENT = 'Content';

/** Turns skins into trees; whatever is wrong is told with its file and line. */
export class SkinCompiler {
    readonly files: MarkupFiles;
    private readonly classes: ClassReader;

    /** `folders`: where markup is looked for. */
    constructor(root: string, folders: readonly string[] = ['src']) {
        this.classes = new ClassReader(path.join(root, 'src'));
        this.files = new MarkupFiles(root, folders);
    }

    /** The skin of this name, and after it those written inside it. */
    compile(name: string): CompiledSkin[] {
        const file = this.files.find('Skin', name);
        if (!file) throw new Error(`There is no skin ${name}.`);
        return this.compileRoot(this.files.read(file), name, file);
    }

    private compileRoot(root: Element, name: string, file: string): CompiledSkin[] {
        const tree: SkinTree = { tag: 'Group' };
        const skin: CompiledSkin = { name, tree, parts: new Map(), classes: new Map(), files: new Set([file]) };
        const attributes = new Map(root.attributes);
        const states = attributes.get('states')?.value.split(/[ ,]+/) ?? [];
        attributes.delete('states');
        const host = this.hostOf(name);
        const context: Context = { file, skin, host, states, blocks: [], inner: [] };
        if (states.length) tree.states = states;
        Object.assign(tree, this.readValues(attributes, host, context));
        this.readChildren(root, tree, context);
        return [skin, ...context.inner];
    }

    private hostOf(skin: string): ClassInfo {
        const view = skin.includes('.') ? 'ItemRenderer' : 'UIBase';
        const own = this.classes.find(skin.replace(/^.*\.|Skin$/g, ''))?.base;
        return own ?? this.classes.find(view) ?? this.classOf('Component');
    }

    private readChildren({ children }: Element, into: SkinNode, context: Context): void {
        if (children.length) into.children = this.readAll(children, context);
    }

    private readAll(elements: readonly Element[], context: Context): SkinNode[] {
        return elements.flatMap(element =>
            element.tag === CONTENT && context.take
                ? context.take(element.attributes.get('of')?.value)
                : this.readNode(element, context),
        );
    }

    private readNode(element: Element, context: Context): SkinNode {
        const { tag, attributes, children } = element;
        const block = this.files.find('Block', tag);
        if (block) return this.readBlock(element, block, context);
        const info = this.useClass(tag, element, context);
        const node: SkinNode = {
            tag,
            ...this.readId(attributes, info, context),
            ...this.readValues(attributes, info, context),
        };
        const [item] = children;
        const isRow = item?.attributes.get('layout')?.value === 'horizontal';
        if (tag === 'Scroller' && isRow && !attributes.has('policyX'))
            throw new MarkupError(context.file, element, 'a row in a <Scroller> is cut off without policyX="auto"');
        if (item?.tag === ITEM) {
            if (!node.id) throw new MarkupError(context.file, element, `a <${tag}> with an <${ITEM}> needs an id`);
            const itemSkin = `${context.skin.name}.${node.id}`;
            context.inner.push(...this.compileRoot(item, itemSkin, context.file));
            node.set = { ...node.set, itemSkin };
        } else this.readChildren(element, node, context);
        return node;
    }

    /** A block becomes a group. "{name}" in it stands for the attribute that its user gives or the block itself has. */
    private readBlock(user: Element, file: string, context: Context): SkinNode {
        if (context.blocks.includes(file)) throw new MarkupError(context.file, user, `<${user.tag}> holds itself`);
        const block = this.files.read(file);
        const group = this.useClass('Group', user, context);
        const own = new Map<string, Attribute>();
        const given = new Map([['id', user.attributes.get('id')?.value ?? '']]);
        for (const [name, attribute] of block.attributes)
            if (group.attributes.has(name) || describesLayout(name, group)) own.set(name, attribute);
            else given.set(name, attribute.value);
        for (const [name, attribute] of user.attributes)
            if (given.has(name)) given.set(name, attribute.value);
            else own.set(name, attribute);
        const node: SkinNode = {
            tag: 'Group',
            ...this.readId(user.attributes, group, context),
            ...this.readValues(own, group, context),
        };
        context.skin.files.add(file);
        let left = user.children;
        const take = (name?: string): SkinNode[] => {
            const taken = name ? left.filter(({ tag }) => tag === name) : left;
            left = left.filter(child => !taken.includes(child));
            return this.readAll(name ? taken.flatMap(({ children }) => children) : taken, context);
        };
        const inside = { ...context, file, blocks: [...context.blocks, file], take };
        const children = [...this.readAll(fill(block, given, file).children, inside), ...take()];
        return children.length ? { ...node, children } : node;
    }

    private readId(
        attributes: ReadonlyMap<string, Attribute>,
        info: ClassInfo,
        context: Context,
    ): Pick<SkinNode, 'id'> {
        const id = attributes.get('id');
        if (!id) return {};
        this.addPart(id, info, context);
        return { id: id.value };
    }

    private addPart(id: Attribute, info: ClassInfo, { file, skin, host }: Context): void {
        const fail = (text: string): never => {
            throw new MarkupError(file, id, `"${id.value}" ${text}`);
        };
        if (!/^[A-Za-z_]\w*$/.test(id.value)) fail('is no name for a part');
        if (skin.parts.has(id.value)) fail('is the name of another part');
        if (host.members.has(id.value)) fail(`can't be a part: every ${host.name} has a member of that name`);
        skin.parts.set(id.value, info);
    }

    private readValues(
        attributes: ReadonlyMap<string, Attribute>,
        info: ClassInfo,
        context: Context,
    ): Pick<SkinNode, 'set' | 'in'> {
        const set: SkinValues = {};
        const states: Record<string, SkinValues> = {};
        const layout = new Map<string, Attribute>();
        const sorted = [...attributes].sort(([a], [b]) => rank(a) - rank(b));
        for (const [name, attribute] of sorted) {
            if (name === 'id') continue;
            if (describesLayout(name, info)) {
                layout.set(name, attribute);
                continue;
            }
            const steps = name.split('.');
            const state = context.states.includes(steps.at(-1) ?? '') ? steps.pop() : undefined;
            let target = set;
            if (state !== undefined) target = states[state] ??= {};
            this.readValue(steps, attribute, info, target, context);
        }
        if (layout.size) {
            const value = readLayout(layout, (attribute, text) => {
                throw new MarkupError(context.file, attribute, text);
            });
            if (value) set.layout = value;
        }
        return { ...(Object.keys(set).length && { set }), ...(Object.keys(states).length && { in: states }) };
    }

    /** `steps`: the attribute's name, after those of the inner controls that lead to it. */
    private readValue(
        steps: string[],
        attribute: Attribute,
        info: ClassInfo,
        target: SkinValues,
        context: Context,
    ): void {
        const { value: text } = attribute;
        const path = steps.join('.');
        const name = steps.at(-1) ?? '';
        const owner = this.ownerOf(steps, info);
        if (owner && name === 'style' && !/^\d*$/.test(text)) {
            for (const [own, value] of this.styleOf(text, attribute, owner, context))
                this.readValue([...steps.slice(0, -1), ...own.split('.')], value, info, target, context);
            return;
        }
        if (/^(?:width|height)$/.test(name) && /^[\d.]+%$/.test(text)) {
            const percent = name === 'width' ? 'percentWidth' : 'percentHeight';
            target[path.slice(0, -name.length) + percent] = Number.parseFloat(text);
            return;
        }
        const form = owner?.attributes.get(name);
        if (!form) {
            const near = nearest(path, info.attributes.keys());
            const hint = near ? `; did you mean "${near}"?` : '';
            throw new MarkupError(context.file, attribute, `<${info.name}> has no attribute "${path}"${hint}`);
        }
        const value = readForm(form, text);
        if (value === null)
            throw new MarkupError(context.file, attribute, `${path}="${text}" is not ${describe(form)}`);
        target[path] = value;
        this.noteReference(value, attribute, context);
    }

    /** The class that has the attribute at the end of these steps. */
    private ownerOf(steps: readonly string[], info: ClassInfo): ClassInfo | null {
        const [first = '', ...rest] = steps;
        if (!rest.length) return info;
        const inner = this.classes.find(info.inner.get(first) ?? '');
        return inner && this.ownerOf(rest, inner);
    }

    private styleOf(
        name: string,
        place: Place,
        info: ClassInfo,
        { file, skin }: Context,
    ): ReadonlyMap<string, Attribute> {
        for (let at: ClassInfo | null = info; at; at = at.base) {
            const style = this.files.styleOf(at.name, name);
            if (!style) continue;
            skin.files.add(style.file);
            return style.attributes;
        }
        throw new MarkupError(file, place, `<${info.name}> has no style "${name}"`);
    }

    /** What a value names has to be there at run time. */
    private noteReference(value: SkinValue, attribute: Attribute, context: Context): void {
        if (typeof value !== 'object') return;
        if ('control' in value) this.useClass(value.control, attribute, context);
        if ('group' in value && !context.skin.parts.has(value.group))
            this.addPart(attribute, this.classOf('RadioGroup'), context);
    }

    private useClass(name: string, place: Place, { file, skin }: Context): ClassInfo {
        const info = this.classes.find(name, file.replace(/^src\//, ''));
        if (!info?.attributes.has('alpha')) {
            const near = nearest(name, [...this.classes.names, ...this.files.names('Block')]);
            throw new MarkupError(file, place, `${name} is no control${near ? `; did you mean ${near}?` : ''}`);
        }
        skin.classes.set(name, info);
        return info;
    }

    private classOf(name: string): ClassInfo {
        const info = this.classes.find(name);
        if (!info) throw new Error(`The sources have no class ${name}.`);
        return info;
    }
}

/** A style comes before what else is given and may change it; a value has to come after its limits. */
const rank = (name: string): number => (/\bstyle\b/.test(name) ? 0 : /^value\b/.test(name) ? 2 : 1);

const describesLayout = (name: string, { attributes }: ClassInfo): boolean =>
    isLayoutOption(name) && attributes.has('layout') && (name === 'layout' || !attributes.has(name));

/** The block with what its user gives in place of "{name}". */
function fill(element: Element, given: ReadonlyMap<string, string>, file: string): Element {
    const attributes = new Map<string, Attribute>();
    for (const [name, attribute] of element.attributes) {
        const value = attribute.value.replace(/\{([a-z]\w*)\}/gi, (_, key: string) => {
            const found = given.get(key);
            if (found === undefined) throw new MarkupError(file, attribute, `the block has no attribute "${key}"`);
            return found;
        });
        attributes.set(name, { ...attribute, value });
    }
    return { ...element, attributes, children: element.children.map(child => fill(child, given, file)) };
}
