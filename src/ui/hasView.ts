import { UIType } from '#core/registries/UIType';
import { isBuilt } from './classes';

const names = new Map<number, string[]>();
for (const [name, uiType] of Object.entries(UIType)) names.set(uiType, [...(names.get(uiType) ?? []), name]);

/** Whether somebody has built the window of this type: no button leads nowhere. */
export const hasView = (uiType: number): boolean => names.get(uiType)?.some(isBuilt) ?? false;
