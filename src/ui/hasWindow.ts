import { Logic } from '#core/Logic';
import { hasView } from './hasView';

/** Whether a window is there and open to the player: no button leads to another one. */
export const hasWindow = (uiType: number): boolean => Logic.checkOpenLevel(uiType) && hasView(uiType);
