import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';
import { isBuilt } from './classes';

/** Whether a window is there and open to the player: no button leads to another one. */
export const hasWindow = (uiType: number): boolean =>
    Logic.checkOpenLevel(uiType) && Object.entries(UIType).some(([name, one]) => one === uiType && isBuilt(name));
