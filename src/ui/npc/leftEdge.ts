import { getMiniGameSafeAreaTop } from '#core/logic/views';
import { mStage } from '#core/mStage';
import { isMiniGame } from '#core/settings';

/** Where things at the left edge of the stage begin, clear of a notch. */
export const leftEdge = (): number => (isMiniGame() ? getMiniGameSafeAreaTop() : mStage.safeLeft);
