import type { Filter } from '#platform/display';
import { filters } from '#platform/filters';
import type { Control } from '../Control';
import { Group } from '../Group';
import { makeLayout } from '../lists/layouts';
import { RadioGroup } from '../RadioGroup';
import type { SkinNode, SkinTree, SkinValue, SkinValues } from './SkinTree';
import { classOf } from './skins';

export type Part = Control | RadioGroup;

/** Something that differs between the states. */
interface Change {
    on: Control;
    name: string;
    usual: unknown;
    /** State -> value. */
    values: Map<string, unknown>;
}

/** What these answer comes from the layout; this is what they are while nobody sets them. */
const UNSET: Record<string, unknown> = { x: 0, y: 0, width: Number.NaN, height: Number.NaN };

/** The children that a control got from a skin. */
export class Skin {
    /** By id; groups of radio buttons are parts, too. */
    readonly parts: Record<string, Part> = {};
    private readonly children: Control[];
    private readonly changes: Change[] = [];
    private readonly references: (() => void)[] = [];
    private shownState = '';

    /** Makes the controls in `into`, which also gets what the skin says of itself, such as its size. */
    constructor(tree: SkinTree, into: Group) {
        this.children = (tree.children ?? []).map(child => into.addChild(this.make(child)));
        this.dress(into, tree);
        for (const set of this.references) set();
        this.references.length = 0;
    }

    /** One of the skin's states; any other name shows it as it usually is. */
    get state(): string {
        return this.shownState;
    }

    set state(state: string) {
        if (state === this.shownState) return;
        this.shownState = state;
        for (const { on, name, usual, values } of this.changes)
            setAt(on, name, values.has(state) ? values.get(state) : usual);
    }

    dispose(): void {
        for (const child of this.children) child.dispose();
    }

    private make(node: SkinNode): Control {
        const control = new (classOf(node.tag))();
        if (node.id) {
            this.parts[node.id] = control;
            control.name = node.id;
        }
        if (node.children && control instanceof Group)
            for (const child of node.children) control.addChild(this.make(child));
        this.dress(control, node);
        return control;
    }

    private dress(control: Control, { set = {}, in: states = {} }: SkinNode): void {
        for (const [name, value] of Object.entries(set)) this.set(value, found => setAt(control, name, found));
        const changes = new Map<string, Change>();
        for (const [state, values] of Object.entries(states)) {
            for (const [name, value] of Object.entries(values)) {
                const change = changes.get(name) ?? { on: control, name, usual: null, values: new Map() };
                changes.set(name, change);
                this.set(value, found => change.values.set(state, found));
            }
        }
        for (const change of changes.values()) {
            this.changes.push(change);
            this.references.push(() => {
                change.usual = usualOf(control, change.name, set);
            });
        }
    }

    /** Hands on what a value stands for: at once, or when all parts are there. */
    private set(value: SkinValue, use: (value: unknown) => void): void {
        if (typeof value !== 'object' || Array.isArray(value)) use(value);
        else if ('part' in value) this.references.push(() => use(this.partOf(value.part)));
        else if ('layout' in value) use(makeLayout(value.layout, value.options));
        else if ('filter' in value) use([filterOf(value.filter)]);
        else if ('control' in value) use(classOf(value.control));
        else {
            this.parts[value.group] ??= new RadioGroup();
            use(this.parts[value.group]);
        }
    }

    private partOf(id: string): Part {
        const part = this.parts[id];
        if (!part) throw new Error(`The skin has no part ${id}.`);
        return part;
    }
}

function filterOf(name: string): Filter {
    const filter = new Map<string, Filter>(Object.entries(filters)).get(name);
    if (!filter) throw new Error(`There is no filter "${name}".`);
    return filter;
}

function usualOf(control: Control, name: string, set: SkinValues): unknown {
    const given = set[name];
    if (given !== undefined && typeof given !== 'object') return given;
    const [owner, own] = reach(control, name);
    return own in UNSET ? UNSET[own] : Reflect.get(owner, own);
}

function setAt(control: Control, name: string, value: unknown): void {
    const [owner, own] = name.includes('.') ? reach(control, name) : [control, name];
    Reflect.set(owner, own, value);
}

/** The control at the end of a path such as "caption.size", and the last name of the path. */
export function reach(control: object, name: string): [owner: object, own: string] {
    const steps = name.split('.');
    const own = steps.pop() ?? '';
    let owner: object = control;
    for (const step of steps) {
        const inner: unknown = Reflect.get(owner, step);
        if (!inner || typeof inner !== 'object') throw new Error(`There is no "${step}" for "${name}".`);
        owner = inner;
    }
    return [owner, own];
}
