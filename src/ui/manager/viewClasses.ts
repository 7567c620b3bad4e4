import { Capability } from '#core/Capability';
import { UIType } from '#core/registries/UIType';
import { classes, classNamed } from '../classes';
import { UIBase } from '../UIBase';

const names = new Map<number, string[]>();
for (const [name, uiType] of Object.entries(UIType)) names.set(uiType, [...(names.get(uiType) ?? []), name]);

/** The class behind a ui type; where two share it, the device decides. `null`: nobody has built it yet. */
export function viewClass(uiType: number): (new () => UIBase) | null {
    return classNamed(nameOf(uiType) ?? `The view ${uiType}`, UIBase);
}

/** Whether its class comes with the second script. */
export const isViewComing = (uiType: number): boolean => classes.isComing(nameOf(uiType) ?? '');

function nameOf(uiType: number): string | undefined {
    const all = names.get(uiType) ?? [];
    return all.find(one => one.startsWith('H5') === Capability.mobileUI) ?? all[0];
}
