import type { Control } from '../Control';
import type { SkinTree } from './SkinTree';

export type ControlClass = new () => Control;

const trees = new Map<string, SkinTree>();
const classes = new Map<string, () => ControlClass>();

/** Called by each compiled skin file. Classes are asked for when they are first needed: they may wear this very skin. */
export function addSkins(skins: Record<string, SkinTree>, controls: Record<string, () => ControlClass>): void {
    for (const [name, tree] of Object.entries(skins)) trees.set(name, tree);
    for (const [tag, control] of Object.entries(controls)) classes.set(tag, control);
}

export function treeOf(name: string): SkinTree {
    const tree = trees.get(name);
    if (!tree) throw new Error(`The skin ${name} is not loaded.`);
    return tree;
}

export function classOf(tag: string): ControlClass {
    const control = classes.get(tag);
    if (!control) throw new Error(`No loaded skin uses the control ${tag}.`);
    return control();
}
