import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { Group } from '../Group';
import { reach, Skin } from './Skin';
import type { SkinNode, SkinTree } from './SkinTree';
import { classOf, treeOf } from './skins';

/** Skins that the content server sent in place of our own, before and after the first look at them. */
const offered = new Map<string, unknown>();
const accepted = new Map<string, SkinTree>();

/** Takes a theme file, which the skin compiler writes: `{"skins": {"StoreSkin": …}}`. */
export function useTheme(theme: unknown): void {
    const skins = isRecord(theme) ? theme.skins : null;
    if (!isRecord(skins)) {
        log.warn('The theme file has no skins.');
        return;
    }
    for (const [name, tree] of Object.entries(skins)) offered.set(name, tree);
}

/** A resource configuration names themes like any other resource; those of the first groups are there before their windows. */
loader.keep(['theme'], {
    async load(_name, { url }) {
        const theme = await loader.json(url);
        if (theme !== null) useTheme(theme);
        return theme !== null;
    },
    release() {}, // windows may be open in it
});

/** Makes the controls of a skin in `into` and binds its parts there, each under its id. */
export function buildSkin(name: string, into: Group): Skin {
    const skin = new Skin(themedTree(name), into);
    Object.assign(into, skin.parts);
    return skin;
}

/** The skin of this name: the theme's if it fits, else our own. */
function themedTree(name: string): SkinTree {
    const own = treeOf(name);
    const offer = offered.get(name);
    if (offer !== undefined) {
        offered.delete(name);
        try {
            accepted.set(name, tryOn(offer, own));
        } catch (error) {
            log.warn(`The theme's ${name} is refused: ${error instanceof Error ? error.message : error}`);
        }
    }
    return accepted.get(name) ?? own;
}

/** Builds both once: a window must find every part that its code uses. */
function tryOn(offer: unknown, own: SkinTree): SkinTree {
    if (!isNode(offer, new Group())) throw new Error('it is no skin');
    const [theirs, ours] = [new Skin(offer, new Group()), new Skin(own, new Group())];
    for (const [id, part] of Object.entries(ours.parts)) {
        const kind = part.constructor;
        if (!(theirs.parts[id] instanceof kind)) throw new Error(`"${id}" is no ${kind.name}`);
    }
    for (const id of Object.keys(theirs.parts)) if (!ours.parts[id]) throw new Error(`it may have no part "${id}"`);
    theirs.dispose();
    ours.dispose();
    return offer;
}

function isNode(node: unknown, control?: object): node is SkinNode {
    if (!isRecord(node) || typeof node.tag !== 'string') return false;
    const { set = {}, in: states = {}, children = [] } = node;
    const sample = control ?? new (classOf(node.tag))();
    const fits = (values: unknown): boolean =>
        isRecord(values) && Object.keys(values).every(name => isSettable(sample, name));
    if (!fits(set) || !isRecord(states) || !Object.values(states).every(fits)) return false;
    return Array.isArray(children) && children.every(child => isNode(child));
}

/** Whether the name leads to a value and not to an operation. */
function isSettable(control: object, path: string): boolean {
    const [owner, name] = reach(control, path);
    for (let at: object | null = owner; at; at = Object.getPrototypeOf(at)) {
        const found = Object.getOwnPropertyDescriptor(at, name);
        if (found) return found.set !== undefined || typeof found.value !== 'function';
    }
    return false;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
    typeof value === 'object' && value !== null && !Array.isArray(value);
