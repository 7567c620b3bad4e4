import { Capability } from '#core/Capability';
import { UIType } from '#core/registries/UIType';
import { classNamed } from '../classes';
import { UIBase } from '../UIBase';

const names = new Map<number, string[]>();
for (const [name, uiType] of Object.entries(UIType)) names.set(uiType, [...(names.get(uiType) ?? []), name]);

/** The class behind a ui type; where two share it, the device decides. `null`: nobody has built it yet. */
export function viewClass(uiType: number): (new () => UIBase) | null {
    const all = names.get(uiType) ?? [];
    const name = all.find(one => one.startsWith('H5') === Capability.mobileUI) ?? all[0];
    return classNamed(name ?? `The view ${uiType}`, UIBase);
}
